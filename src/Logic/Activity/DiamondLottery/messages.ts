/*
 * Takes the server's reply to a draw: it stores the new count, tells the page and updates the red
 * dot. A failed draw shows a tip and changes nothing.
 */
import { runningScene } from "@/engine";
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { popRewardLayer_Ex, ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { DiamondLotteryNode } from "./DiamondLotteryNode";

const { LimitActivityID_DiamondLottery } = tab.LimitActivityID;

export default function listen(): void {
  Net.listen(Ptl.DiamondLotteryRsp, (reply) => {
    if (reply.result !== proto.Msg_DiamondLotteryRsp.ErrorCode.Succeed) {
      ShowTips("Msg_DiamondLotteryRsp_error");
      return;
    }
    const activities = ActivityController.getInstance();
    const { diamondLotteryData: lottery } = activities.getActivityDataByID(
      LimitActivityID_DiamondLottery,
    );
    if (!lottery) return;
    // Has to come before the message below, as the page refreshes from this record when it hears
    // of the draw. The whole reply goes along, since the page needs the slot and the rewards from
    // it.
    lottery.lotteryCount = reply.lotteryCount;
    Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_DiamondLottery_Success, reply);
    // The page shows them once its wheel has stopped.
    if (!runningScene()?.getBelow(DiamondLotteryNode))
      popRewardLayer_Ex(reply.reward, undefined, true);
    activities.updateReddot(LimitActivityID_DiamondLottery);
  });
}
