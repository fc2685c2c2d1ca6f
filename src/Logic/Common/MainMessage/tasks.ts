/*
 * Takes the progress of ordinary, rainbow and grout tasks. Each handler stores the new state first
 * and sends its local message afterwards, so that listeners read current data. What the lobby
 * should still show the player is collected in lobbyNews.
 */
import { Role } from "@/Logic/Common/Role";
import { ManagerGroutTaskInfo } from "@/Logic/GroutTask/ManagerGroutTaskInfo";
import { lobby } from "@/Logic/Main/lobby";
import { lobbyNews } from "@/Logic/Main/lobbyNews";
import { ManagerRainbowTask } from "@/Logic/RainbowTask/ManagerRainbowTask";
import { TaskType } from "@/Logic/Task/TaskType";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { on } from "./handler";

export const taskHandlers = [
  on(Ptl.TaskPushTaskInfo, ({ tasks }) => {
    // Keeps the last entry of each task, at the place of its first: A1, B, A2 becomes A2, B.
    const latest = [...new Map(tasks.map((task) => [task.taskId, task])).values()];
    lobbyNews.taskPush.push(...latest);
    const known = Role.Instance.taskData?.dailyTasks ?? [];
    for (const task of latest) {
      const index = known.findIndex(({ taskId }) => taskId === task.taskId);
      if (index >= 0) known[index] = task;
    }
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ShowTaskTips);
    // Not awaited, so the task box is refreshed some time after this handler has returned.
    refreshTaskBox();
  }),

  on(Ptl.PushRainbowTaskUpdate, ({ data }) => {
    saveRainbowTask(data);
    lobbyNews.addTaskType(TaskType.RAINBOW_TASK_TYPE);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyRainbowTaskProgress, data);
  }),

  // Its time is over: it begins anew.
  on(Ptl.PushRainbowTaskExpireRefresh, ({ runningTaskData }) => {
    // Wrapped into the type that an ordinary update has, so both are stored the same way. No task
    // type is added to the lobby's news for a restart.
    saveRainbowTask(new proto.RainbowTaskPushData({ data: runningTaskData }));
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyRainbowTaskProgress, runningTaskData);
  }),

  on(Ptl.PushRainbowTaskRedDotStatus, ({ bHave }) => {
    ManagerRainbowTask.getInstance().saveRainbowTaskOverState(bHave);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_RefreshRainbowRedDot, bHave);
  }),

  on(Ptl.PushGroutTaskUpate, ({ taskData, currentStep, bLoginPush, bFinish }) => {
    const manager = ManagerGroutTaskInfo.getInstance();
    manager.saveTaskData(taskData, currentStep, bLoginPush, bFinish);
    // The data is saved in any case, but what comes with a login, without task data or with a
    // score of 0 isn't news.
    if (bLoginPush || !taskData || taskData.score <= 0) return;
    lobbyNews.addTaskType(TaskType.GROUT_TASK_TYPE);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyGroutTaskUpdate);
  }),
];

/**
 * Role and manager are given the same object, and both handlers go through here to keep the two in
 * step.
 */
function saveRainbowTask(task: proto.RainbowTaskPushData): void {
  Role.Instance.RoleData.runningRainbowTask = task;
  ManagerRainbowTask.getInstance().savePushRainbowTaskData(task);
}

async function refreshTaskBox(): Promise<void> {
  // Loaded on demand. If there is no lobby, or no BattleLayer in it, nothing happens.
  const { BattleLayer } = await import("@/Logic/Main/BattleLayer");
  (await lobby())?.getBattleNode().get(BattleLayer)?.setTaskBoxView();
}
