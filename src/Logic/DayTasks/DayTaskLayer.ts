/*
 * Shows an event's tasks day by day, with a score bar and the rewards along it. The state lives in
 * the manager; this window only draws it. A whole new list comes in by showList, smaller changes
 * by showChange, and both end in setListView, which fetches the selected day's tasks and reloads
 * the rows. Subclasses connect these two methods to their messages, and the manager has to be up
 * to date before either runs.
 */
import type { Label, Node, Prefab, ProgressBar } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { DayTab } from "./DayTab";
import type { DayTaskCell } from "./DayTaskCell";
import type { DayTaskManager } from "./DayTaskManager";
import type { DayTask } from "./dayTaskEvents.rules";
import type { ScoreStep } from "./ScoreStep";

/** The tasks of an event, by days, and what their score leads to. */
export abstract class DayTaskLayer extends PopLayer {
  lbl_totalScore!: Label;
  pro_scoreProgress!: ProgressBar;
  steps!: readonly ScoreStep[];
  days!: readonly DayTab[];
  scr_list!: InfiniteList;
  m_cell_prefab!: Prefab<DayTaskCell>;
  timeNode!: Node;

  /**
   * Counted from 1, while the tabs in `days` are counted from 0. It is 0 when no day is open.
   */
  selectDay = 1;
  /** As many as were open when the list was last told. */
  private openDays = -1;

  /**
   * Replaced as a whole by setListView. The list is given a function, not this array, so that it
   * finds the new one.
   */
  private tasks: readonly DayTask[] = [];

  protected abstract readonly manager: DayTaskManager;
  protected abstract claimStep(scoreID: number): void;

  override onLoad(): void {
    this.scr_list.InitRows(() => this.tasks, this.m_cell_prefab);
    // In the capture phase, so that a touch on a row or a button below closes open tips, too.
    this.node.on(
      "capture:touch-start",
      () => {
        Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyClosedBoxTips);
        Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyClosedItemTips);
      },
      this,
    );
  }

  override start(): void {
    const { steps } = this.manager.event;
    const { width } = this.pro_scoreProgress.node;
    for (const [i, { NeedScore }] of steps().entries()) {
      const step = this.steps[i];
      // Each step stands at its share of the bar: one that needs 30 of 120 is a quarter of the
      // width along.
      if (step) step.node.x = (width * NeedScore) / this.manager.fullScore;
    }
  }

  /** The server has told the list anew. */
  showList(): void {
    const { maxDay } = this.manager;
    // With maxDay at 2, the tabs at 0 and 1 are open and the rest locked.
    for (const [i, { lock }] of this.days.entries()) lock.active = i >= maxDay;
    this.showDots();
    this.setTopScore();
    this.refreshTop();
    // A new day opens with its tasks, after the event none does; else the player stays.
    if (maxDay !== this.openDays) this.selectDay = maxDay;
    this.openDays = maxDay;
    this.markDay();
    this.setListView();
  }

  /** Tasks have moved on, or something was claimed. */
  protected showChange(): void {
    this.refreshTop();
    this.showDots();
    this.setTopScore();
    this.setListView(true);
  }

  /**
   * Before the first list the score counts as 0. The manager's fullScore is never 0, so the
   * division holds.
   */
  protected refreshTop(): void {
    const score = this.manager.data?.score ?? 0;
    this.lbl_totalScore.text = score;
    this.pro_scoreProgress.progress = score / this.manager.fullScore;
  }

  private showDots(): void {
    const red = this.manager.getDayRed();
    for (const [i, { dot }] of this.days.entries()) dot.active = red.includes(i + 1);
  }

  private setTopScore(): void {
    const { manager } = this;
    const rows = manager.event.steps();
    for (const [i, step] of this.steps.entries()) {
      const row = rows[i];
      // Places for which the table has no step are hidden.
      step.node.active = row !== undefined;
      if (!row) continue;
      const isTaken = manager.isTaken(row);
      const canClaim = manager.isReached(row) && !isTaken;
      // Without a claim, the step shows no dot. That goes for steps not reached as well as for
      // those taken.
      step.show(row, isTaken, canClaim ? () => this.claimStep(row.ScoreID) : null);
    }
  }

  onToggleClick(day: number): void {
    const tab = this.days[day - 1];
    if (!tab) return;
    if (tab.lock.active) {
      ShowTipsOfCustomString("未解锁");
      // The tap may have moved the mark to the locked day; this puts it back.
      this.markDay();
      return;
    }
    this.selectDay = day;
    this.markDay();
    this.setListView();
  }

  private markDay(): void {
    for (const [i, { toggle }] of this.days.entries()) toggle.checked = i + 1 === this.selectDay;
  }

  /**
   * `staysPut` keeps the scroll position when the same day is merely refreshed; another day starts
   * at the top.
   */
  private setListView(staysPut = false): void {
    const { data, event } = this.manager;
    if (!data) {
      console.log(`${event.name} data is null`);
      return;
    }
    // Has to come before Reload, which reads these tasks.
    this.tasks = this.manager.tasksOf(this.selectDay);
    this.scr_list.Reload(staysPut);
    if (!staysPut) this.scr_list.scrollToOffset({ x: 0, y: 2 });
  }
}
