/*
 * Lists the rewards of one ranking, which the opener picks by calling one of the public set
 * methods; until then the list is empty. Each of them ends in the private setList, which replaces
 * rows and note and reloads. Only the arena has both a daily and a weekly list, and `isOfArena`
 * lets the tabs switch between them.
 */
import type { Label, Prefab, Toggle } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { getTip } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";
import type { ArenaContestRewardItem, RankReward } from "./ArenaContestRewardItem";

/** What the places of a ranking bring. Whoever opens it says of which. */
export class ArenaContestRewardViewNode extends PopLayer {
  togDaily!: Toggle;
  togWeekly!: Toggle;
  /** When the rewards come. */
  lbnote!: Label;
  list!: InfiniteList;
  cell!: Prefab<ArenaContestRewardItem>;

  private rows: readonly RankReward[] = [];
  private isOfArena = false;

  override onLoad(): void {
    this.list.InitRows(() => this.rows, this.cell);
  }

  setList_ARenaContestRewardView(): void {
    // Has to be set before onTogEvent, which otherwise returns at once.
    this.isOfArena = true;
    this.togDaily.checked = true;
    // Called directly, so that the list is filled whether or not setting `checked` sends an event.
    this.onTogEvent();
  }

  /** Lists what the raid boss's ranking brings. */
  setList_ex(): void {
    // The weekly tab stays visible, as this ranking has weekly rewards only. `isOfArena` is still
    // false, so a tap on it can't bring up the arena's list.
    this.togDaily.node.active = false;
    this.togWeekly.checked = true;
    const note = getTip("RaidpvebossRewardViewNode_lbweekly");
    this.setList(tab.Data.RaidPveBossActivitytWeeklyRankReward, note);
  }

  /** Lists what the last players standing get. */
  setListDST(): void {
    this.hideToggles();
    this.setList(tab.Data.TaoshaRankRewardTable, getTip("DTSRewardViewNode_lbdaily"));
  }

  setLegendList(): void {
    this.hideToggles();
    this.setList(tab.Data.LimitActivityLegendGameRankReward);
  }

  setAllianceRankList(): void {
    this.hideToggles();
    this.setList(tab.Data.AllianceStudyRankTable);
  }

  private hideToggles(): void {
    for (const { node } of [this.togDaily, this.togWeekly]) node.active = false;
  }

  onTogEvent(): void {
    if (!this.isOfArena) return;
    const { ArenaContestDailyRankReward, ArenaContestWeeklyRankReward } = tab.Data;
    if (this.togDaily.checked)
      this.setList(ArenaContestDailyRankReward, getTip("ArenaContestRewardViewNode_lbdaily"));
    else this.setList(ArenaContestWeeklyRankReward, getTip("ArenaContestRewardViewNode_lbweekly"));
  }

  /**
   * Without a note the label is emptied, as for the lists that pass only their rows.
   */
  private setList(rows: readonly RankReward[], note = ""): void {
    this.rows = rows;
    this.lbnote.text = note;
    this.list.Reload();
  }
}
