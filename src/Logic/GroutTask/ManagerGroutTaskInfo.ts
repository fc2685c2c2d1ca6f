import { ofAccount } from "@/Logic/Common/account/account";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

type Task = proto.GroutTaskData | null;

/** Where a new player stands in the chain of tasks. */
export class ManagerGroutTaskInfo {
  static readonly getInstance = ofAccount(() => new ManagerGroutTaskInfo());

  private running: Task = null;
  private untold: Task = null;
  private step = 1;
  private isFinished = false;
  private taskCount = 1;
  private openTask = 0;

  /** The state at a login is no progress to tell of. */
  saveTaskData(task: Task, step: number, isLogin: boolean, isFinished: boolean): void {
    this.isFinished = isFinished;
    this.running = task;
    if (!isLogin) this.untold = task;
    if (step >= this.step) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyRefreshGroutStepTask);
    this.step = step;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyUpdateRunningGroutTask);
  }

  getRunningTaskData(): Task {
    return this.running;
  }

  /** The progress that the lobby has yet to tell. */
  getPushData(): Task {
    return this.untold;
  }

  cleanPushData(): void {
    this.untold = null;
  }

  getTaskStep(): number {
    return this.step;
  }

  checkGroutEntryIsOpen(): boolean {
    return !this.isFinished;
  }

  // --- What the window shows ---

  setTotalTaskCount(count: number): void {
    this.taskCount = count;
  }

  getTotalTaskCount(): number {
    return this.taskCount;
  }

  /** The position in the list that it scrolls to. */
  saveOpenTaskIdx(position: number): void {
    this.openTask = position;
  }

  getOpenTaskIdx(): number {
    return this.openTask;
  }
}
