import { ManagerGroutTaskInfo } from "@/Logic/GroutTask/ManagerGroutTaskInfo";
import { lobbyNews } from "@/Logic/Main/lobbyNews";
import { TaskType } from "@/Logic/Task/TaskType";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

export default function listen(): void {
  Net.listen(Ptl.PushGroutTaskUpate, ({ taskData, currentStep, bLoginPush, bFinish }) => {
    const manager = ManagerGroutTaskInfo.getInstance();
    manager.saveTaskData(taskData, currentStep, bLoginPush, bFinish);
    if (bLoginPush || !taskData || taskData.score <= 0) return;
    lobbyNews.addTaskType(TaskType.GROUT_TASK_TYPE);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyGroutTaskUpdate);
  });
}
