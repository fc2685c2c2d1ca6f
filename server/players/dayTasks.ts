/*
 * Runs an event whose tasks open day by day. A deed reaches `count`, which raises the progress of
 * the open tasks that ask for it and tells the player. `claim` then turns a finished task into a
 * reward and score, and `claimStep` turns enough score into further rewards. These three work on
 * one record per player, which `keepRound` keeps under the event's name, and `openDays` gates them
 * all. What was finished but never claimed is worked out by `takeRest`.
 */
import { rewardOf } from "@/Logic/Common/items/rewardsOf.rules";
import {
  advertRewardOf,
  type DayTask,
  type DayTaskEvent,
  type DayTaskRow,
} from "@/Logic/DayTasks/dayTaskEvents.rules";
import type { proto } from "@/Protocol/client_protocol";
import { deed } from "../occasions";
import { today } from "../time";
import { takeWatchedAdvert } from "./adverts";
import type { Deed } from "./deeds";
import type { Player } from "./Player";
import { eachOnce } from "./rewards";
import { keepRound } from "./rounds";

interface Schedule {
  /** As players know it. */
  readonly title: string;
  /** The number of its first day; infinite while that isn't known. */
  readonly firstDay: (player: Player) => number;
  /** How many days it runs: the tasks may open earlier. */
  readonly length: number;
  /** Tasks have made progress. */
  readonly tell: (player: Player, tasks: DayTask[]) => void;
}

/** The messages of both events call their results so. */
interface Claimed {
  /**
   * `TaskInExistence` is the answer for an id that none of the event's tasks has, `TaskUnOpen` for
   * a task whose day hasn't come or whose event doesn't run.
   */
  result: "Succeed" | "Failed" | "AlreadyReceived" | "TaskInExistence" | "TaskUnOpen";
  task?: DayTask;
  reward?: proto.RewardSimpleInfo[];
}

interface StepClaimed {
  result: "Succeed" | "Failed" | "AlreadyReceived" | "UnFinishTaskStep";
  reward: proto.RewardSimpleInfo[];
}

/**
 * Tasks without progress have no entry, so readers must take a missing one as 0. `score` grows
 * when a task's reward is claimed, not when the task is finished.
 */
const untouched = {
  /** By task, how often it was done since its day began. */
  counts: {} as Record<number, number>,
  /** By task, how many of its rewards were taken. */
  taken: {} as Record<number, number>,
  score: 0,
  steps: [] as number[],
};
type Kept = typeof untouched;

/** An event whose days each open some tasks. */
export class DayTasks {
  private readonly kept: (player: Player) => Kept;

  constructor(
    private readonly event: DayTaskEvent,
    private readonly schedule: Schedule,
  ) {
    const { title, firstDay, length } = schedule;
    this.kept = keepRound(event.name, untouched, {
      title,
      // One number must stand for the whole event. With a first day of 100 and a length of 7 it's
      // -1 up to day 99, 100 on days 100 to 106, and 107 from then on.
      now(player) {
        const first = firstDay(player);
        if (today() < first) return -1;
        return today() < first + length ? first : first + length;
      },
      left: (_player, kept) => this.takeRest(kept),
    });
    deed.on((player, what, times) => this.count(player, what, times));
  }

  list(player: Player) {
    const { score, steps } = this.kept(player);
    return {
      tasks: this.event.tasks().map((row) => this.show(player, row)),
      unlockDay: this.openDays(player),
      score,
      alreadyGetIDList: steps,
    };
  }

  claim(player: Player, taskId: number, isForAdvert: boolean): Claimed {
    const row = this.event.tasks().find(({ ID }) => ID === taskId);
    if (!row) return { result: "TaskInExistence" };
    if (row.BelongToDay > this.openDays(player)) return { result: "TaskUnOpen" };
    const kept = this.kept(player);
    const taken = kept.taken[taskId] ?? 0;
    // `taken` goes from 0 to 1 with the task's own reward and to 2 with the advert's. At 1 the
    // plain claim is refused here while the advert's goes on; at 2 both are refused.
    if (taken > (isForAdvert ? 1 : 0)) return { result: "AlreadyReceived" };
    // The advert is asked for last, so a claim that fails for another reason doesn't reach
    // `takeWatchedAdvert`.
    const isDue = isForAdvert
      ? taken === 1 && row.ADRewardScore > 0 && takeWatchedAdvert(player, this.event.advert)
      : isFinished(row, kept);
    if (!isDue) return { result: "Failed" };
    // Has to come before `show` below, which reads the new number for the state it answers.
    kept.taken[taskId] = taken + 1;
    kept.score += isForAdvert ? row.ADRewardScore : row.RewardScore;
    const reward = player.give([isForAdvert ? advertRewardOf(row) : rewardOf(row)]);
    return { result: "Succeed", task: this.show(player, row), reward };
  }

  claimStep(player: Player, scoreID: number): StepClaimed {
    const row = this.event.steps().find(({ ScoreID }) => ScoreID === scoreID);
    const { score, steps } = this.kept(player);
    // Steps have no day of their own, so without this check they could still be claimed outside
    // the event.
    if (!row || this.openDays(player) === 0) return { result: "Failed", reward: [] };
    if (steps.includes(scoreID)) return { result: "AlreadyReceived", reward: [] };
    // Score is a threshold and isn't spent: with 60, steps that need 20 and 60 can both be
    // claimed, in either order.
    if (score < row.NeedScore) return { result: "UnFinishTaskStep", reward: [] };
    steps.push(scoreID);
    return { result: "Succeed", reward: player.give([rewardOf(row)]) };
  }

  /** 0 before and after the event. */
  private openDays(player: Player): number {
    // The first day counts as 1. With a first day of 100 and a length of 7, day 106 gives 7, and
    // day 107 gives 8 and so 0. An infinite first day gives minus infinity, which is 0 too.
    const day = today() - this.schedule.firstDay(player) + 1;
    return day >= 1 && day <= this.schedule.length ? day : 0;
  }

  private count(player: Player, what: Deed, times: number): void {
    const days = this.openDays(player);
    if (days === 0) return;
    const kept = this.kept(player);
    // Chosen before anything is counted, so a task that this very deed finishes is still among
    // those the player hears of.
    const changed = this.event
      .tasks()
      .filter((row) => row.Type === what && row.BelongToDay <= days && !isFinished(row, kept));
    // The sum isn't capped: 2 of 3 and a deed done 5 times make 7. After that the filter above
    // leaves the task alone.
    for (const { ID } of changed) kept.counts[ID] = (kept.counts[ID] ?? 0) + times;
    if (changed.length === 0) return;
    this.schedule.tell(
      player,
      changed.map((row) => this.show(player, row)),
    );
  }

  private show(player: Player, row: DayTaskRow): DayTask {
    const kept = this.kept(player);
    const { open, finished, claimed, claimedTwice } = this.event.states;
    const taken = kept.taken[row.ID] ?? 0;
    const untaken = isFinished(row, kept) ? finished : open;
    // `taken` is the index: 0 shows open or finished, 1 claimed, 2 claimed twice.
    return {
      taskID: row.ID,
      taskProgress: kept.counts[row.ID] ?? 0,
      state: [untaken, claimed, claimedTwice][taken] ?? claimedTwice,
    };
  }

  /** What is finished brings its score first, and that may reach further steps. */
  private takeRest(kept: Kept): proto.RewardSimpleInfo[] {
    // Only tasks with no reward taken count; an advert's reward that is still open isn't made up
    // for.
    const tasks = this.event.tasks().filter((row) => isFinished(row, kept) && !kept.taken[row.ID]);
    // With a score of 40 and two such tasks of 10 each it's 60, so a step that needs 60 is
    // included below.
    const score = tasks.reduce((sum, { RewardScore }) => sum + RewardScore, kept.score);
    const steps = this.event
      .steps()
      .filter(({ ScoreID, NeedScore }) => NeedScore <= score && !kept.steps.includes(ScoreID));
    return eachOnce([...tasks, ...steps].map(rewardOf));
  }
}

const isFinished = ({ ID, FinishCondition }: DayTaskRow, { counts }: Kept): boolean =>
  (counts[ID] ?? 0) >= FinishCondition;

/** All that an event brings without adverts. */
export const rewardsOfEvent = ({ tasks, steps }: DayTaskEvent): proto.RewardSimpleInfo[] =>
  [...tasks(), ...steps()].map(rewardOf);
