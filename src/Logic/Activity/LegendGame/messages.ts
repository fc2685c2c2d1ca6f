/*
 * Applies the server's answers about the legend game to the stored activity data. Successful
 * claims and purchases first show their awards, then change the data through one helper that fixes
 * the activity and its field. Pushed progress takes the same way, without a popup.
 */
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { popRewardLayer_Ex, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { LimitActivityID_LegendGame } = tab.LimitActivityID;

export default function listen(): void {
  Net.listen(Ptl.GetLegendTaskRewardRsp, ({ result, taskId, awards }) => {
    if (result !== proto.Msg_GetLegendTaskRewardRsp.ErrorCode.Successed) return;
    popRewardLayer_Ex(awards);
    change((game) => {
      const task = game.rewardStatus.find(({ id }) => id === taskId);
      if (!task) return;
      task.status = proto.ActivityRewardStatus.AReceived;
      // The claimed task moves to the end of the list, behind those still open; the rest keep
      // their order.
      game.rewardStatus = [...game.rewardStatus.filter((other) => other !== task), task];
    });
  });

  Net.listen(Ptl.BuyLegendGiftRsp, ({ result, giftId, boughtNum, awards }) => {
    if (result !== proto.Msg_BuyLegendGiftRsp.ErrorCode.Successed) {
      ShowTipsOfCustomString("礼包购买错误");
      return;
    }
    popRewardLayer_Ex(awards);
    // The answer carries the total bought, so it replaces the old count and is not added to it.
    change(({ boughtGift }) => boughtGift.set(giftId, boughtNum));
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Recharge_Success);
  });

  Net.listen(Ptl.LegendChangeRsp, ({ cardCnt, changeTasks }) => {
    change((game) => {
      game.cardCnt = cardCnt;
      for (const { id, cnt, status } of changeTasks) {
        const task = game.rewardStatus.find((task) => task.id === id);
        // Only count and status are overwritten; a change for an unknown id is dropped.
        if (task) Object.assign(task, { cnt, status });
      }
    });
  });
}

const change = (apply: (game: proto.LegendGameData) => void): boolean =>
  ActivityController.getInstance().change(LimitActivityID_LegendGame, "LegendGame", apply);
