import { showShopSection } from "@/Logic/shop/showShopSection";
import { shoppage1manager } from "@/Logic/shop/weekly/shoppage1manager";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** Leaves a summon for the goods with which it is paid. */
export function showWeeklyGoods(): void {
  if (!shoppage1manager.checkFunctionIsOpen()) {
    ShowTipsOfCustomString("功能未开启");
    return;
  }
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_SummonCardResultHide);
  showShopSection("WeekGiftNode");
}
