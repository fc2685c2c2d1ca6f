import { ofAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { ItemState } from "@/Logic/Common/SeasonRankCommonFunc";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const { TaskState } = proto;

/** How far the player is with a level of the ladder. */
export enum RainbowTaskState {
  UnOpen = 0,
  /** Its task isn't known, so that nothing can be said of its progress. */
  AlreadyOpen = 1,
  UnFinish = 2,
  AlreadyFinish = 3,
}

export function getLevelState({ state, taskId, score }: proto.RainbowTaskData): RainbowTaskState {
  if (state === TaskState.UnOpen) return RainbowTaskState.UnOpen;
  const task = tab.Data.RainbowTaskTableByID.getValue(taskId);
  if (!task) return RainbowTaskState.AlreadyOpen;
  const { AlreadyFinish, UnFinish } = RainbowTaskState;
  return score >= task.FinishCondition ? AlreadyFinish : UnFinish;
}

const itemStates: Readonly<Record<proto.TaskState, ItemState>> = {
  [TaskState.Open]: ItemState.NONE,
  [TaskState.Reward]: ItemState.CAN_RECEIVE,
  [TaskState.HaveReward]: ItemState.ALREADY_RECEIVE,
  [TaskState.UnOpen]: ItemState.LOCK,
};

/** How a reward of a level shows. */
export function getRewardItemState(reward: proto.TaskState, level: RainbowTaskState): ItemState {
  const { UnOpen, UnFinish } = RainbowTaskState;
  return level === UnOpen || level === UnFinish ? ItemState.LOCK : itemStates[reward];
}

/** What outlives the window of the rainbow tasks, whose levels stand on a ladder. */
export class ManagerRainbowTask {
  static readonly getInstance = ofAccount(() => new ManagerRainbowTask());

  /** The levels that the window was last given; its own list. */
  taskList: proto.RainbowInfoData[] = [];

  private _cacheOpenTaskIdx = 0;
  private _bCanUpLvTask = false;
  private _overUTC = 0;
  private _leftWatchAdCount = 0;
  private _bCanFreeRefreshTask = false;
  private _pushTaskData: proto.RainbowTaskPushData | null = null;
  private hasRewards = true;

  /** The highest level that is open. It only falls with a new ladder. */
  saveOpenTaskIdx(index: number): void {
    this._cacheOpenTaskIdx = Math.max(this._cacheOpenTaskIdx, index);
  }

  getOpenTaskIdx(): number {
    return this._cacheOpenTaskIdx;
  }

  /** Whether the left rewards are still for sale. */
  saveUpLvTask(canBuy: boolean): void {
    this._bCanUpLvTask = canBuy;
  }

  getUpLvTask(): boolean {
    return this._bCanUpLvTask;
  }

  saveTaskOverUTC(seconds: number): void {
    this._overUTC = seconds;
  }

  getTaskOverUTC(): number {
    return this._overUTC;
  }

  /** The tasks that can still be replaced for an advert today. */
  saveLeftWatchAdCount(count: number): void {
    this._leftWatchAdCount = count;
  }

  getLeftWatchAdCount(): number {
    return this._leftWatchAdCount;
  }

  decreaseLeftWatchAdCount(): void {
    this._leftWatchAdCount = Math.max(0, this._leftWatchAdCount - 1);
  }

  saveCanFreeRefreshTask(isFree: boolean): void {
    this._bCanFreeRefreshTask = isFree;
  }

  getCanFreeRefreshTask(): boolean {
    return this._bCanFreeRefreshTask;
  }

  savePushRainbowTaskData(task: proto.RainbowTaskPushData): void {
    this._pushTaskData = task;
  }

  /** The progress that the lobby has yet to tell. */
  getPushRainbowTaskData(): proto.RainbowTaskPushData | null {
    return this._pushTaskData;
  }

  cleanPushRainbowTaskData(): void {
    this._pushTaskData = null;
  }

  saveRainbowTaskOverState(hasRewards: boolean): void {
    this.hasRewards = hasRewards;
  }

  /** Whether there are rewards to take. */
  getRainbowFinishOverState(): boolean {
    return this.hasRewards;
  }

  // --- The ladder goes on ---

  /** With a new season. */
  beginAnew(): void {
    this._cacheOpenTaskIdx = 0;
    this.taskList = [];
  }

  /** The running task has come on; once it is done, its rewards can be taken. */
  saveRunningTask(running: proto.RainbowTaskPushData): void {
    Role.Instance.RoleData.runningRainbowTask = running;
    const level = this.taskList[running.taskStarLv];
    if (level?.data.UUId !== running.data.UUId) return;
    level.data = running.data;
    if (getLevelState(level.data) !== RainbowTaskState.AlreadyFinish) return;
    release(level.rightReward);
    if (!this._bCanUpLvTask) release(level.leftReward);
  }

  /** The left rewards were bought. */
  unlockLeftRewards(): void {
    this._bCanUpLvTask = false;
    for (const { data, leftReward } of this.taskList)
      if (data.state !== TaskState.UnOpen) release(leftReward);
  }

  /** Answers the task that runs from now on, or null if the player was as far as that. */
  reachLevel(starLevel: number): proto.RainbowTaskPushData | null {
    const level = this.taskList[starLevel];
    const before = Role.Instance.RoleData.runningRainbowTask?.taskStarLv ?? 0;
    if (!level || starLevel <= before) return null;
    const data = new proto.RainbowTaskData({ ...level.data, state: TaskState.Open });
    const running = new proto.RainbowTaskPushData({ data, taskStarLv: starLevel });
    Role.Instance.RoleData.runningRainbowTask = running;
    return running;
  }

  /** The window shows the level that was reached, once the player has seen the reward before it. */
  openReachedLevel(): void {
    const { runningRainbowTask: running } = Role.Instance.RoleData;
    if (!running) return;
    this.saveOpenTaskIdx(running.taskStarLv);
    this.saveRunningTask(running);
  }

  /** Whether all was taken that the player has a right to. */
  isAllTaken(): boolean {
    const isTaken = ({ rewardState }: proto.RainbowRewardData) =>
      rewardState === TaskState.HaveReward;
    return this.taskList.every(
      ({ leftReward, rightReward }) =>
        isTaken(rightReward) && (this._bCanUpLvTask || isTaken(leftReward)),
    );
  }
}

function release(reward: proto.RainbowRewardData): void {
  if (reward.rewardState !== TaskState.HaveReward) reward.rewardState = TaskState.Reward;
}
