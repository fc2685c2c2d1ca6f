/*
 * Connects the server's answers and the item updates with the gift manager. The handlers read
 * cardlvManager when they run, which matters because the variable is reassigned for another
 * account; a method bound here would keep serving the old one.
 */
import { popRewardLayer_Ex, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { cardlvManager } from "./CardLvGiftManager";

export default function listen(): void {
  Net.listen(Ptl.CardLvGiftInfoRsp, (info) => cardlvManager.setInfo(info));

  Net.listen(Ptl.GetCardLvGiftRsp, ({ result, Rewards, lv }) => {
    // A failure ends here, so neither the counts nor the rows change.
    if (result !== proto.CommonErrorCode.Succeed) {
      ShowTipsOfCustomString("购买失败");
      return;
    }
    popRewardLayer_Ex(Rewards, () => Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Recharge_Success));
    // Stands outside the callback above, so the count and the row do not depend on the reward
    // popup.
    cardlvManager.addTaken(lv);
  });

  // Comes with any change of items; checkLevel does nothing unless the hero's level has risen.
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateItemData, () => cardlvManager.checkLevel());
}
