/*
 * Applies the server's ladder messages to ManagerRainbowTask and tells the rest of the client
 * through local messages. It works without an open window, so claims and progress count in the
 * lobby too. Handlers save first and notify afterwards, and they run before the window's own
 * listeners, which rely on the state saved here.
 */
import type { TipKey } from "@/generated/tips";
import { lobbyNews } from "@/Logic/Main/lobbyNews";
import { ManagerRainbowTask } from "@/Logic/RainbowTask/ManagerRainbowTask";
import { TaskType } from "@/Logic/Task/TaskType";
import { openedPopup, popRewardLayer_Ex, ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

const Bought = proto.Msg_UpLvRainbowRsp.ErrorCode;
const Finished = proto.Msg_ImmFinishRainbowTaskRsp.ErrorCode;
const Refreshed = proto.Msg_RefreshRainbowTaskRsp.ErrorCode;
const Claimed = proto.Msg_ReceiveRainbowRewardRsp.ErrorCode;
/**
 * Stands for a reward already taken, not for one that is waiting.
 */
const { HaveReward } = proto.TaskState;

/**
 * The answers have separate ErrorCode enums, hence a table for each. A code without an entry shows
 * no tip.
 */
const refusals = {
  buy: {
    [Bought.DiamondNotEnough]: "DiamondNotEnough",
    [Bought.AlreadyUpLv]: "AlreadyUpLv",
    [Bought.BanLvUpTime]: "OverTaskUpLvTip",
    [Bought.TaskOver]: "TaskOver",
  },
  finish: {
    [Finished.DiamondNotEnough]: "DiamondNotEnough",
    [Finished.GoldNotEnough]: "OnlyGoldNotEnough",
    [Finished.TaskInExistence]: "TaskInExistence",
    [Finished.TaskOver]: "TaskOver",
    [Finished.TaskUnOpen]: "TaskUnOpen",
  },
  refresh: {
    [Refreshed.TaskInExistence]: "TaskInExistence",
    [Refreshed.TaskOver]: "TaskOver",
    [Refreshed.TaskUnOpen]: "TaskUnOpen",
  },
} as const satisfies Record<string, Record<number, TipKey>>;

/** Keeps the ladder right and shows what was claimed, whether or not the window is still open. */
export default function listen(): void {
  listenToPushes();
  // Saves the flags, the count and the end time. The task list itself reaches the manager through
  // the window's initData.
  Net.listen(Ptl.RainbowTaskListRsp, (ladder) => {
    const manager = ManagerRainbowTask.getInstance();
    manager.saveCanFreeRefreshTask(ladder.bFreeRefreshTask);
    manager.saveLeftWatchAdCount(ladder.leftAdCount);
    manager.saveUpLvTask(ladder.bCanUpLv);
    manager.saveTaskOverUTC(ladder.overUTC);
  });
  Net.listen(Ptl.UpLvRainbowRsp, ({ result }) => {
    if (result !== Bought.Succeed) return refuse(refusals.buy, result);
    const manager = ManagerRainbowTask.getInstance();
    // Must be done before the window hears the same answer, as it then redraws the rewards and
    // looks for the first one to take.
    manager.unlockLeftRewards();
    // Whoever had taken everything has more to take now.
    if (!manager.getRainbowFinishOverState()) setRewardsLeft(true);
  });
  Net.listen(Ptl.ImmFinishRainbowTaskRsp, ({ result, data }) => {
    if (result !== Finished.Succeed) return refuse(refusals.finish, result);
    ManagerRainbowTask.getInstance().saveRunningTask(data);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyRainbowTaskProgress, data);
  });
  Net.listen(Ptl.RefreshRainbowTaskRsp, onRefreshed);
  Net.listen(Ptl.ReceiveRainbowRewardRsp, onClaimed);
}

function refuse(tips: Readonly<Record<number, TipKey>>, result: number): void {
  const tip = tips[result];
  if (tip) ShowTips(tip);
}

function listenToPushes(): void {
  Net.listen(Ptl.PushRainbowTaskUpdate, ({ data }) => {
    const manager = ManagerRainbowTask.getInstance();
    manager.saveRunningTask(data);
    manager.savePushRainbowTaskData(data);
    lobbyNews.addTaskType(TaskType.RAINBOW_TASK_TYPE);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyRainbowTaskProgress, data);
  });

  // Its time is over: it begins anew.
  Net.listen(Ptl.PushRainbowTaskExpireRefresh, ({ runningTaskData }) => {
    const manager = ManagerRainbowTask.getInstance();
    const running = new proto.RainbowTaskPushData({ data: runningTaskData });
    // Comes before the saves, so that the new task is stored on a ladder already reset.
    manager.beginAnew();
    manager.saveRunningTask(running);
    manager.savePushRainbowTaskData(running);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyRainbowTaskProgress, runningTaskData);
  });

  // Lets the server set the dot for a player who hasn't opened the ladder.
  Net.listen(Ptl.PushRainbowTaskRedDotStatus, ({ bHave }) => setRewardsLeft(bHave));
}

function setRewardsLeft(hasRewards: boolean): void {
  // Despite the method's name, true means that rewards are left.
  ManagerRainbowTask.getInstance().saveRainbowTaskOverState(hasRewards);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_RefreshRainbowRedDot, hasRewards);
}

function onRefreshed({ result, taskStarLv, newTask }: proto.Msg_RefreshRainbowTaskRsp): void {
  if (result !== Refreshed.Succeed) {
    refuse(refusals.refresh, result);
    return;
  }
  const manager = ManagerRainbowTask.getInstance();
  // Adverts are only offered once the free one is used.
  if (manager.getCanFreeRefreshTask()) manager.saveCanFreeRefreshTask(false);
  else manager.decreaseLeftWatchAdCount();
  // Without a loaded ladder there is no entry to replace, and the running task below is still
  // saved.
  if (manager.taskList[taskStarLv]) manager.taskList[taskStarLv] = newTask;
  const running = new proto.RainbowTaskPushData({ data: newTask.data, taskStarLv });
  manager.saveRunningTask(running);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyRefreshRainbowTask, running);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_TodayAD_Check_ADTicket);
}

function onClaimed(claim: proto.Msg_ReceiveRainbowRewardRsp): void {
  // A refused claim changes nothing and shows no tip.
  if (claim.result !== Claimed.Succeed) return;
  const manager = ManagerRainbowTask.getInstance();
  const { taskStarLv, bLeftReward, reward } = claim;
  const level = manager.taskList[taskStarLv];
  // The ladder may not be loaded; then the dot is left as it is, because nothing here can tell
  // whether all is taken.
  if (level) {
    (bLeftReward ? level.leftReward : level.rightReward).rewardState = HaveReward;
    if (manager.isAllTaken()) setRewardsLeft(false);
  }
  // A claim opens the next level, though a fight may begin before the reward was seen.
  const running = manager.reachLevel(taskStarLv + 1);
  // There may be no new level to announce: after the top one, or for a left reward far below the
  // running task.
  if (running) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyRainbowTaskProgress, running);
  // The rest waits until the reward has been seen. The window is looked up at that moment, since
  // it may have been closed or opened again in between.
  popRewardLayer_Ex(reward, () => {
    manager.openReachedLevel();
    openedPopup("prefab/RainbowTaskLayer")?.showNext();
    // Meanwhile a new ladder may have begun.
    const isOpen = manager.getOpenTaskIdx() > taskStarLv;
    // Claiming the right reward of level 3 plays the effect on 4, provided 4 is open. If a new
    // ladder began at 0 meanwhile, 0 > 3 fails and nothing plays. Left rewards open no level.
    if (isOpen && !bLeftReward)
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyPlayOpenTaskEffect, taskStarLv + 1);
  });
}
