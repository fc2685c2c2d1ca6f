/*
 * Shows one task of an event in a list and lets its button do what the task's state calls for.
 * UpdateContent keeps the task and sets texts, reward and button from its table row; onClick later
 * reads the same kept task to choose between claiming, watching an advert and pressOpen.
 * Subclasses supply the event with its state numbers, the requests and what an open task does. The
 * cell changes no state itself: it waits to be given the task anew.
 */
import type { Label, Node, ProgressBar, Sprite } from "@/engine";
import { earnByAdvert } from "@/Logic/Common/CommonInterface";
import { rewardOf } from "@/Logic/Common/items/rewardsOf.rules";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { setGray, setTexture } from "@/Logic/Utils/GameUtils";
import {
  advertRewardOf,
  type DayTask,
  type DayTaskEvent,
  type DayTaskRow,
} from "./dayTaskEvents.rules";

/** A task of an event, with its reward. An advert may bring another one. */
export abstract class DayTaskCell extends InfiniteCell<DayTask> {
  taskitemshow!: SimpleItem;
  progress!: ProgressBar;
  progresstxt!: Label;
  taskname!: Label;
  destxt!: Label;
  avdflag!: Node;
  aleadyGet!: Node;
  btnNode!: Node;
  btnground!: Sprite;
  /** The button's faces. */
  btnOpen!: Node;
  btnGetAward!: Node;
  /** What a claim adds to the score. */
  addscore!: Label;
  addscorenot!: Label;

  /**
   * The task shown last. List cells may be given another one, so onClick must read it from here.
   */
  private info: DayTask | null = null;

  protected abstract readonly event: DayTaskEvent;
  protected abstract claim(taskId: number): void;
  protected abstract claimByAdvert(taskId: number): void;
  /** Whether the button of a task that isn't finished leads to where it is done. */
  protected abstract readonly leadsToTasks: boolean;
  /** A tap on a task that isn't finished. */
  protected abstract pressOpen(row: DayTaskRow): void;

  UpdateContent(task: DayTask): void {
    this.info = task;
    const row = this.event.tasks().find(({ ID }) => ID === task.taskID);
    // A task without a table row leaves the cell as it was, and onClick ignores it as well.
    if (!row) return;
    const { FinishCondition: target, ADRewardScore, RewardScore } = row;
    this.taskname.text = row.Title;
    this.destxt.text = row.Desc;
    this.progress.progress = task.taskProgress / target;
    // Progress beyond the target isn't told: 7 of 5 reads 5/5.
    this.progresstxt.text = `${Math.min(task.taskProgress, target)}/${target}`;

    const { open, finished, claimed, claimedTwice } = this.event.states;
    const isOpen = task.state === open;
    const hasMore = ADRewardScore > 0;
    // Which reward is shown, the plain one or the advert's. With scores of 15 and 5, the cell says
    // 15 until the first claim and 5 after it; without an advert's score it stays at 15.
    const isFirst = !hasMore || isOpen || task.state === finished;
    this.addscore.text = `积分+${isFirst ? RewardScore : ADRewardScore}`;
    this.addscorenot.text = `积分+${RewardScore}`;
    this.taskitemshow.setView(isFirst ? rewardOf(row) : advertRewardOf(row), true);

    // Without an advert's reward, one claim is all there is.
    const isDone = task.state === claimedTwice || (task.state === claimed && !hasMore);
    this.avdflag.active = task.state === claimed && hasMore;
    this.aleadyGet.active = isDone;
    this.btnNode.active = !isDone;
    const leads = this.leadsToTasks;
    setTexture(this.btnground, `UI/button_${isOpen && leads ? "blue" : "green"}`);
    // Gray only where a tap on an open task leads nowhere.
    setGray(this.btnground, isOpen && !leads);
    this.btnOpen.active = isOpen;
    this.btnGetAward.active = !isOpen;
  }

  /**
   * Goes by the task's state, not by which face of the button is visible.
   */
  onClick(): void {
    const { info, event } = this;
    const row = event.tasks().find(({ ID }) => ID === info?.taskID);
    if (!info || !row) return;
    const { taskID, state } = info;
    if (state === event.states.finished) this.claim(taskID);
    else if (state === event.states.claimed)
      earnByAdvert(event.advert, () => this.claimByAdvert(taskID));
    else this.pressOpen(row);
  }
}
