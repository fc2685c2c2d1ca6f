import { popRewardLayer_Ex, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { DayTask, DayTaskEvent, DayTaskRow, ScoreStepRow } from "./dayTaskEvents.rules";

/** What the server tells of an event. */
interface DayTaskList {
  readonly unlockDay: number;
  score: number;
  tasks: DayTask[];
  alreadyGetIDList: number[];
}

/** What outlives the window of an event's tasks. */
export abstract class DayTaskManager<List extends DayTaskList = DayTaskList> {
  abstract readonly event: DayTaskEvent;

  data: List | null = null;
  /** So many days are open. */
  maxDay = 0;

  setList(list: List): void {
    this.data = list;
    this.maxDay = Math.min(list.unlockDay, this.event.days);
  }

  /** Those that aren't known are none of this event's. */
  changeTasks(tasks: readonly DayTask[]): void {
    if (!this.data) return;
    this.data.tasks = this.data.tasks.map(
      (held) => tasks.find(({ taskID }) => taskID === held.taskID) ?? held,
    );
  }

  rowOf({ taskID }: DayTask): DayTaskRow | undefined {
    return this.event.tasks().find(({ ID }) => ID === taskID);
  }

  tasksOf(day: number): DayTask[] {
    const tasks = this.data?.tasks.filter((task) => this.rowOf(task)?.BelongToDay === day) ?? [];
    return tasks.sort((one, other) => one.state - other.state);
  }

  // --- The score ---

  get fullScore(): number {
    return this.event.steps().at(-1)?.NeedScore || 1;
  }

  isReached({ NeedScore }: ScoreStepRow): boolean {
    return this.data !== null && NeedScore <= this.data.score;
  }

  isTaken({ ScoreID }: ScoreStepRow): boolean {
    return this.data?.alreadyGetIDList.includes(ScoreID) ?? false;
  }

  // --- Red dots ---

  /** Whether anything can be claimed. */
  getBRedOrNot(): boolean {
    const canClaim = (step: ScoreStepRow) => this.isReached(step) && !this.isTaken(step);
    return this.getDayRed().length > 0 || this.event.steps().some(canClaim);
  }

  /** The days with something to claim. */
  getDayRed(): number[] {
    const { finished } = this.event.states;
    const tasks = this.data?.tasks.filter(({ state }) => state === finished) ?? [];
    return tasks
      .flatMap((task) => this.rowOf(task)?.BelongToDay ?? [])
      .filter((day) => day <= this.maxDay);
  }
}

/** Also if the window was closed before the answer: an advert may have been paid for. */
export function showTaskReward(reward: readonly proto.RewardSimpleInfo[]): void {
  popRewardLayer_Ex(reward, () =>
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_TodayAD_Check_ADTicket),
  );
}

const reasons: Readonly<Record<string, string>> = {
  TaskInExistence: "任务不存在",
  TaskUnOpen: "任务未开启",
  AlreadyReceived: "奖励已领取",
  UnFinishTaskStep: "阶段任务未完成，不能领取",
};

/** `codes`: what the message calls its results. */
export function tellRefusal(result: number, codes: Readonly<Record<number, string>>): void {
  ShowTipsOfCustomString(reasons[codes[result] ?? ""] ?? `错误码${result}`);
}
