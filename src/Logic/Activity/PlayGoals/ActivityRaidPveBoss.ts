/*
 * Shows the week's raid goals on one tab and the ranking on the other. The goals come from the
 * activity's record through `refreshView`, while the ranking is asked from the server separately
 * and arrives in `showRanking`. Switching tabs only shows and hides nodes, so both sides keep what
 * they were given.
 */
import type { Label, Node, Prefab, Toggle } from "@/engine";
import { ActivityPage } from "@/Logic/Activity/window/ActivityPage";
import type { ActivityRanking } from "@/Logic/Activity/window/ActivityRanking";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { openPopup, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import {
  ActivityCellType,
  type ActivityInvitefriendcell,
  type PlayGoal,
} from "./ActivityInvitefriendcell";

/** Places behind those that are told all look the same. */
const BEHIND = 51;

/** Rewards for raids, and who was best in them this week. */
export class ActivityRaidPveBoss extends ActivityPage {
  togFights!: Toggle;
  togRanking!: Toggle;
  countLine!: Node;
  lbCount!: Label;
  btnRewards!: Node;
  m_list!: InfiniteList;
  goalCell!: Prefab<ActivityInvitefriendcell>;
  ranking!: ActivityRanking;

  protected readonly id = tab.LimitActivityID.LimitActivityID_RaidPveBoss;

  private goals: readonly PlayGoal[] = [];

  override onLoad(): void {
    super.onLoad();
    this.m_list.InitRows(() => this.goals, this.goalCell);
    // Listens before the request below goes out, so that its answer finds a listener.
    Net.listen(Ptl.ActivityRaidPveBossRankDataRsp, this.showRanking, this);
    Net.keepUpToDate(() => Net.request(Ptl.ActivityRaidPveBossRankDataReq), this);
    this.togFights.checked = true;
    // Brings the visible nodes in line with the toggle set above.
    this.onClickTab();
  }

  onClickTab(): void {
    const isRanking = this.togRanking.checked;
    this.ranking.node.active = isRanking;
    this.btnRewards.active = isRanking;
    this.m_list.node.active = !isRanking;
    this.countLine.active = !isRanking;
  }

  protected refreshView(): void {
    const { cnt = 0, rewardStatus = [] } = this.record.RaidPveBoss ?? {};
    this.lbCount.text = cnt;
    const kind = ActivityCellType.RaidPveBossCell;
    // The `cnt` in here is the goal's own and hides the total number of raids above.
    this.goals = rewardStatus.map(({ cnt, status }) => ({ kind, cnt, status }));
    this.m_list.Reload(true);
  }

  private showRanking({ result, RankData, score }: proto.Msg_ActivityRaidPveBossRankDataRsp): void {
    // After a failure the ranking keeps what it showed before.
    if (result !== proto.CommonErrorCode.Succeed) {
      ShowTipsOfCustomString("排行信息请求失败");
      return;
    }
    const { list = [], rankNum = 0 } = RankData ?? {};
    // Place 340 becomes 51, while place 12 stays 12. Without ranking data the list is empty, and
    // place and score are both 0.
    this.ranking.show(list, Math.min(rankNum, BEHIND), RankData ? score : 0);
  }

  async onClickRank(): Promise<void> {
    (await openPopup("prefab/ArenaContestRewardViewNode"))?.setList_ex();
  }
}
