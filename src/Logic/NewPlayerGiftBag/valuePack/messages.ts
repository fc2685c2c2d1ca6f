/*
 * Takes the answers to buying the daily pack and to choosing its hero. Both show the rewards,
 * change the running pack's record in place and have the red dot worked out again. The rewards
 * appear even when there is no running pack to change.
 */
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { popRewardLayer_Ex, popRewardLayer_Vec_Recycle, ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { LimitActivityID_SevenDayValuePack: ID } = tab.LimitActivityID;

export default function listen(): void {
  Net.listen(Ptl.BuySevenDayValuePackRsp, ({ result, selectCardLeftCount, rewardList }) => {
    if (result !== proto.Msg_BuySevenDayValuePackRsp.ErrorCode.Succeed) {
      ShowTips("BuySevenDayValuePackRsp_Error");
      return;
    }
    const pack = runningPack();
    // Done before the popup, so the refresh sent from its callback finds the pack already bought.
    if (pack) Object.assign(pack, { todayCanBuy: false, selectCardLeftCount });
    popRewardLayer_Vec_Recycle(rewardList, () => {
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_SevenDayValuePack_Refresh_View);
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Recharge_Success);
    });
    if (pack) ActivityController.getInstance().updateReddot(ID);
  });

  const Picked = proto.Msg_SevenDayValuePackSelectCardRsp.ErrorCode;
  Net.listen(Ptl.SevenDayValuePackSelectCardRsp, ({ result, reward, selectCardID }) => {
    if (result === Picked.TimesNotEnough) ShowTips("SevenDayValuePackSelectCardRsp_TimesNotEnough");
    else if (result === Picked.InvalidCard) ShowTips("SevenDayValuePackSelectCardRsp_InvalidCard");
    else if (result !== Picked.Succeed) ShowTips("SevenDayValuePackSelectCardRsp_OperateFailed");
    // The tips above don't end the handler; this keeps a refused choice from changing the pack.
    if (result !== Picked.Succeed) return;
    popRewardLayer_Ex(reward, undefined, true);
    const pack = runningPack();
    if (!pack) return;
    // One choice is used up. With 2 before, 1 is left, but todayReceivedCard keeps it from being
    // offered today.
    pack.selectCardLeftCount--;
    pack.todayReceivedCard = true;
    pack.todayReceivedCardID = selectCardID;
    // Sent last, when all three fields are up to date.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_SevenDayValuePack_Refresh_SelectCard);
    ActivityController.getInstance().updateReddot(ID);
  });
}

const runningPack = (): proto.SevenDayValuePackInfo | null =>
  ActivityController.getInstance().getActivityDataByID(ID).SevenDayValuePack;
