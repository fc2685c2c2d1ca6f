/*
 * Settles claimed goals in the stored activity data. For each of three activities a successful
 * answer shows the rewards, finds the goal by its count and marks it as taken. A count that no
 * goal has changes nothing, though the rewards are still shown.
 */
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { popRewardLayer_Ex, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { LimitActivityID_WorldBoss, LimitActivityID_RaidPveBoss, LimitActivityID_InvitePve } =
  tab.LimitActivityID;
const { Succeed } = proto.CommonErrorCode;

const activities = () => ActivityController.getInstance();

/** A goal is told by the count that it asks for. */
export default function listen(): void {
  Net.listen(Ptl.ReceiveActivityWorldBossTaskRsp, ({ result, awardType, awardCnt, rewards }) => {
    if (result !== Succeed) return;
    popRewardLayer_Ex(rewards);
    activities().change(LimitActivityID_WorldBoss, "activityWorldBoss", (goals) => {
      const isChallenge = awardType === proto.ActivityWorldBossAwardType.challengeType;
      // Both lists may hold a goal with the same count, so the award type has to pick the list
      // first.
      const steps = goals[isChallenge ? "challengeAwardStatus" : "summonAwardStatus"];
      const step = steps.find(({ cnt }) => cnt === awardCnt);
      // One step up from `ACanReceive`, which the goal cell then shows as taken.
      if (step) step.status++;
    });
  });

  Net.listen(Ptl.ReceiveActivityRaidPveBossTaskRsp, ({ result, rewardCnt, rewards }) => {
    if (result !== Succeed) {
      ShowTipsOfCustomString("领取失败");
      return;
    }
    popRewardLayer_Ex(rewards);
    activities().change(LimitActivityID_RaidPveBoss, "RaidPveBoss", (goals) => {
      const step = goals.rewardStatus.find(({ cnt }) => cnt === rewardCnt);
      if (step) step.status = proto.ActivityRewardStatus.AReceived;
    });
  });

  Net.listen(Ptl.ReceiveActivityInvitePveTaskRsp, ({ result, playerCnt, rewards }) => {
    if (result !== Succeed) return;
    popRewardLayer_Ex(rewards);
    activities().change(LimitActivityID_InvitePve, "invitePveInfo", (goals) => {
      const step = goals.awardStatus.find(({ cnt }) => cnt === playerCnt);
      // The status of an invitation goal is called `bget`; the page renames it for the cell.
      if (step) step.bget++;
    });
  });
}
