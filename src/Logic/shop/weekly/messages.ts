/*
 * Passes the server's answers about the week's gifts on to `shoppage1manager`. A new list replaces
 * the one held there. A purchase that succeeded shows its rewards and is counted; one that failed
 * shows a tip and leaves the counts alone.
 */
import { popRewardLayer_Ex, ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { shoppage1manager } from "./shoppage1manager";

const { Succeed, TimesNotEnough } = proto.Msg_BuyWeeklyGiftBagRsp.ErrorCode;

export default function listen(): void {
  Net.listen(Ptl.GetWeeklyGiftBagInfoRsp, (gifts) => shoppage1manager.setWeekGift(gifts));

  Net.listen(Ptl.BuyWeeklyGiftBagRsp, ({ result, rewards, id, buyTimes }) => {
    if (result === TimesNotEnough) ShowTips("Msg_BuyWeeklyGiftBagRsp_TimesNotEnough");
    else if (result !== Succeed) ShowTips("Msg_BuyWeeklyGiftBagRsp_fail");
    else {
      popRewardLayer_Ex(rewards, undefined, true);
      shoppage1manager.countPurchase(id, buyTimes);
    }
  });
}
