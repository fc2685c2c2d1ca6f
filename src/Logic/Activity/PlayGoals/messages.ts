import { ActivityController } from "@/Logic/Activity/ActivityController";
import { popRewardLayer_Ex, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { LimitActivityID_WorldBoss, LimitActivityID_RaidPveBoss, LimitActivityID_InvitePve } =
  tab.LimitActivityID;
const { Succeed } = proto.CommonErrorCode;

/** A goal is told by the count that it asks for. */
export default function listen(): void {
  Net.listen(Ptl.ReceiveActivityWorldBossTaskRsp, ({ result, awardType, awardCnt, rewards }) => {
    if (result !== Succeed) return;
    popRewardLayer_Ex(rewards);
    change(LimitActivityID_WorldBoss, ({ activityWorldBoss: goals }) => {
      const isChallenge = awardType === proto.ActivityWorldBossAwardType.challengeType;
      const steps = goals?.[isChallenge ? "challengeAwardStatus" : "summonAwardStatus"];
      const step = steps?.find(({ cnt }) => cnt === awardCnt);
      if (step) step.status++;
    });
  });

  Net.listen(Ptl.ReceiveActivityRaidPveBossTaskRsp, ({ result, rewardCnt, rewards }) => {
    if (result !== Succeed) {
      ShowTipsOfCustomString("领取失败");
      return;
    }
    popRewardLayer_Ex(rewards);
    change(LimitActivityID_RaidPveBoss, ({ RaidPveBoss: goals }) => {
      const step = goals?.rewardStatus.find(({ cnt }) => cnt === rewardCnt);
      if (step) step.status = proto.ActivityRewardStatus.AReceived;
    });
  });

  Net.listen(Ptl.ReceiveActivityInvitePveTaskRsp, ({ result, playerCnt, rewards }) => {
    if (result !== Succeed) return;
    popRewardLayer_Ex(rewards);
    change(LimitActivityID_InvitePve, ({ invitePveInfo: goals }) => {
      const step = goals?.awardStatus.find(({ cnt }) => cnt === playerCnt);
      if (step) step.bget++;
    });
  });
}

function change(id: tab.LimitActivityID, apply: (activity: proto.ActivityInfo) => void): void {
  const activities = ActivityController.getInstance();
  const activity = activities.Data.getValue(id);
  if (!activity) return;
  apply(activity);
  activities.updateReddot(id);
}
