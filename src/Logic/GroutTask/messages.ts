/*
 * Takes the server's three messages about these tasks. Pushed progress goes to the manager first
 * and then, if it is worth telling, to the lobby. Answers to claims show a refusal or a reward
 * popup, whose callback sends the reward flying and, for a step, leads on to the next one or ends
 * the chain.
 */
import type { Node } from "@/engine";
import { tellRefusal } from "@/Logic/DayTasks/DayTaskManager";
import { ManagerGroutTaskInfo } from "@/Logic/GroutTask/ManagerGroutTaskInfo";
import { lobbyNews } from "@/Logic/Main/lobbyNews";
import { TaskType } from "@/Logic/Task/TaskType";
import { flyResources, openedPopup, popRewardLayer_Ex, ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/**
 * The two answers have separate error codes; a result has to be compared with those of its own
 * message.
 */
const Task = proto.Msg_ReceiveGroutTaskRewardRsp.ErrorCode;
const Step = proto.Msg_ReceiveGroutTaskStepRewardRsp.ErrorCode;

/** Shows what was claimed, whether or not the window is still open. */
export default function listen(): void {
  Net.listen(Ptl.PushGroutTaskUpate, ({ taskData, currentStep, bLoginPush, bFinish }) => {
    const manager = ManagerGroutTaskInfo.getInstance();
    manager.saveTaskData(taskData, currentStep, bLoginPush, bFinish);
    // The manager is up to date by now. A login, a missing task or a score of 0 is no news for the
    // lobby.
    if (bLoginPush || !taskData || taskData.score <= 0) return;
    lobbyNews.addTaskType(TaskType.GROUT_TASK_TYPE);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyGroutTaskUpdate);
  });

  Net.listen(Ptl.ReceiveGroutTaskRewardRsp, ({ result, taskUUID, reward }) => {
    if (result !== Task.Succeed) return tellRefusal(result, Task);
    // The window is looked up when the callback runs, not when the answer comes, since it may have
    // been closed in between; `from` is then undefined.
    popRewardLayer_Ex(reward, () => fly(window()?.rowOf(taskUUID), reward));
  });

  Net.listen(Ptl.ReceiveGroutTaskStepRewardRsp, ({ result, taskStep, reward }) => {
    if (result === Step.AlreadyReceived) ShowTips("MailRewardReceived");
    else if (result === Step.UnFinishTaskStep) ShowTips("NotFinishGroutStepTask");
    if (result !== Step.Succeed) return;
    popRewardLayer_Ex(reward, () => {
      fly(window()?._step_reward_list[taskStep - 1]?.node, reward);
      // Steps count from 1, so the last one equals the number of rows: with five, step 5. There is
      // no further step to ask for then, and `isFinished` closes the entry.
      const isLast = taskStep === tab.Data.GroutStepTable.length;
      if (isLast) ManagerGroutTaskInfo.getInstance().saveTaskData(null, taskStep, false, true);
      else window()?.askForStep();
    });
  });
}

const window = () => openedPopup("prefab/GroutTaskLayer");

/**
 * The first reward alone decides: an empty list or a reward that is no item lets nothing fly.
 */
function fly(from: Node | undefined, [reward]: readonly proto.RewardSimpleInfo[]): void {
  if (reward?.rewardType === tab.RewardType.RewardType_ItemType)
    flyResources(from, reward.rewardId);
}
