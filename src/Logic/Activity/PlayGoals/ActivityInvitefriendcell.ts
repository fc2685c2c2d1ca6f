/*
 * Draws one goal with its rewards and sends the claim for it. Pages of several activities share
 * this cell: each goal carries a kind, and the kind picks the title, the reward table and the
 * request. The answer isn't handled here; the listeners change the activity's data.
 */
import { RewardRow, RowState } from "@/Logic/Activity/window/RewardRow";
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { AIncomplete, ACanReceive } = proto.ActivityRewardStatus;
const { challengeType, summonType } = proto.ActivityWorldBossAwardType;

export enum ActivityCellType {
  WorldBossChallgeTimesCell,
  WorldBossSummonTimesCell,
  InvitedFriendCell,
  RaidPveBossCell,
}

/** What brings a reward once it was done so many times. */
export interface PlayGoal {
  readonly kind: ActivityCellType;
  readonly cnt: number;
  /** From `AReceived` on it was taken. */
  readonly status: number;
}

const { WorldBossChallgeTimesCell, WorldBossSummonTimesCell, InvitedFriendCell, RaidPveBossCell } =
  ActivityCellType;

/**
 * Each kind needs an entry here, or its cells fail on the lookup. The count serves as key of the
 * reward table and also names the goal in the claim.
 */
const kinds = {
  [InvitedFriendCell]: {
    title: (cnt: number) => `合作邀请${cnt}名玩家`,
    row: (cnt: number) => tab.Data.InvitePveActivityRewardTableByPlayerCnt.getValue(cnt),
    claim: (playerCnt: number) =>
      Net.requestOnce(Ptl.ReceiveActivityInvitePveTaskReq, { playerCnt }),
  },
  [WorldBossChallgeTimesCell]: {
    title: (cnt: number) => `挑战首领${cnt}次`,
    row: (cnt: number) =>
      tab.Data.WorldBossChallengeActivityRewardTableByChallengeCnt.getValue(cnt),
    claim: (awardCnt: number) => claimOfWorldBoss(awardCnt, challengeType),
  },
  [WorldBossSummonTimesCell]: {
    title: (cnt: number) => `召唤首领${cnt}次`,
    row: (cnt: number) => tab.Data.WorldBossSummonActivityRewardTableBySummonCnt.getValue(cnt),
    claim: (awardCnt: number) => claimOfWorldBoss(awardCnt, summonType),
  },
  [RaidPveBossCell]: {
    title: (cnt: number) => `恶魔战役参与${cnt}次`,
    row: (cnt: number) => tab.Data.RaidPveBossActivityRewardByFightCnt.getValue(cnt),
    claim: (rewardCnt: number) =>
      Net.requestOnce(Ptl.ReceiveActivityRaidPveBossTaskReq, { rewardCnt }),
  },
};

/**
 * The two world boss kinds share a request, so the award type must tell them apart.
 */
const claimOfWorldBoss = (awardCnt: number, awardType: proto.ActivityWorldBossAwardType): void =>
  Net.requestOnce(Ptl.ReceiveActivityWorldBossTaskReq, { awardCnt, awardType });

export class ActivityInvitefriendcell extends RewardRow<PlayGoal> {
  private goal: PlayGoal | null = null;

  UpdateContent(goal: PlayGoal): void {
    this.goal = goal;
    const { kind, cnt, status } = goal;
    this.lbTitle.text = kinds[kind].title(cnt);
    const row = kinds[kind].row(cnt);
    // Compares by order instead of testing for one value, so a status raised past `AReceived`
    // still counts as taken.
    const isTaken = status > ACanReceive;
    // A count without a table row gives no rewards, but title and state are still set.
    this.setRewards(row ? rewardsOf(row.RewardId, row.RewardCount, row.RewardType) : [], () => ({
      isTaken,
    }));
    if (isTaken) this.setState(RowState.Done);
    else this.setState(status === AIncomplete ? RowState.Todo : RowState.Claim);
  }

  override onClickClaim(): void {
    // Before the first `UpdateContent` there is no goal, and a click does nothing.
    if (this.goal) kinds[this.goal.kind].claim(this.goal.cnt);
  }
}
