/*
 * Shows the goals for fighting the world boss or for summoning it, depending on the tab.
 * `refreshView` reads the toggle each time and takes text, total and goals for that side from the
 * record. Changing tabs therefore refills the one list and doesn't swap nodes.
 */
import type { Label, Prefab, Toggle } from "@/engine";
import { ActivityPage } from "@/Logic/Activity/window/ActivityPage";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { tab } from "@/Table/table_gen";
import {
  ActivityCellType,
  type ActivityInvitefriendcell,
  type PlayGoal,
} from "./ActivityInvitefriendcell";

const { WorldBossChallgeTimesCell, WorldBossSummonTimesCell } = ActivityCellType;

/** Rewards for summoning and fighting the world's boss. */
export class ActivityWorldBoss extends ActivityPage {
  togChallenge!: Toggle;
  togSummon!: Toggle;
  lbWhat!: Label;
  lbCount!: Label;
  m_list!: InfiniteList;
  goalCell!: Prefab<ActivityInvitefriendcell>;

  protected readonly id = tab.LimitActivityID.LimitActivityID_WorldBoss;

  private goals: readonly PlayGoal[] = [];

  override onLoad(): void {
    super.onLoad();
    this.m_list.InitRows(() => this.goals, this.goalCell);
    this.togChallenge.checked = true;
  }

  onClickTab(): void {
    this.refreshView();
    // The other tab's goals are a different list, so the old scroll position means nothing there.
    this.m_list.scrollToTop(0);
  }

  protected refreshView(): void {
    const { activityWorldBoss: boss } = this.record;
    const isSummon = this.togSummon.checked;
    this.lbWhat.text = isSummon ? "召唤次数：" : "挑战次数：";
    this.lbCount.text = (isSummon ? boss?.curTotalSummonTimes : boss?.curTotalChallengeTimes) ?? 0;
    // Must follow the same choice as the cells below, since the kind decides which table a cell
    // reads and which award type it claims.
    const kind = isSummon ? WorldBossSummonTimesCell : WorldBossChallgeTimesCell;
    const cells = isSummon ? boss?.summonAwardStatus : boss?.challengeAwardStatus;
    // Without boss data the list is empty and the count above is 0.
    this.goals = cells?.map(({ cnt, status }) => ({ kind, cnt, status })) ?? [];
    this.m_list.Reload(true);
  }
}
