import { Role } from "@/Logic/Common/Role";
import { lobbyNews } from "@/Logic/Main/lobbyNews";
import { ManagerRainbowTask } from "@/Logic/RainbowTask/ManagerRainbowTask";
import { TaskType } from "@/Logic/Task/TaskType";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

export default function listen(): void {
  Net.listen(Ptl.PushRainbowTaskUpdate, ({ data }) => {
    saveRainbowTask(data);
    lobbyNews.addTaskType(TaskType.RAINBOW_TASK_TYPE);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyRainbowTaskProgress, data);
  });

  // Its time is over: it begins anew.
  Net.listen(Ptl.PushRainbowTaskExpireRefresh, ({ runningTaskData }) => {
    saveRainbowTask(new proto.RainbowTaskPushData({ data: runningTaskData }));
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyRainbowTaskProgress, runningTaskData);
  });

  Net.listen(Ptl.PushRainbowTaskRedDotStatus, ({ bHave }) => {
    ManagerRainbowTask.getInstance().saveRainbowTaskOverState(bHave);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_RefreshRainbowRedDot, bHave);
  });
}

function saveRainbowTask(task: proto.RainbowTaskPushData): void {
  Role.Instance.RoleData.runningRainbowTask = task;
  ManagerRainbowTask.getInstance().savePushRainbowTaskData(task);
}
