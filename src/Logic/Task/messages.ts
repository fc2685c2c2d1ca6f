/*
 * Keeps the player's stored task data in step with the server, whether or not the task window is
 * open. A claim or a replacement that succeeds first changes Role.Instance.taskData and refreshes
 * the goal box in the lobby; then the reward is shown, if there is one, and local messages tell
 * open views what to animate or hide. Claims of tasks and gifts also ask for the whole task info a
 * little later, and its answer replaces what was changed here.
 */
import { after } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { lobby } from "@/Logic/Main/lobby";
import { lobbyNews } from "@/Logic/Main/lobbyNews";
import { popRewardLayer_Ex, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

export default function listen(): void {
  Net.listen(Ptl.TaskPushTaskInfo, ({ tasks }) => {
    // A task pushed twice counts once, with its last state in its first place: ids 7, 8, 7 give
    // the second 7, then 8.
    const latest = [...new Map(tasks.map((task) => [task.taskId, task])).values()];
    lobbyNews.taskPush.push(...latest);
    const known = Role.Instance.taskData?.dailyTasks ?? [];
    for (const task of latest) {
      const index = known.findIndex(({ taskId }) => taskId === task.taskId);
      // Only stored tasks are updated; a pushed one that isn't among them is not added.
      if (index >= 0) known[index] = task;
    }
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ShowTaskTips);
    refreshTaskBox();
  });

  Net.listen(Ptl.TaskInfoRsp, (tasks) => {
    Role.Instance.taskData = tasks;
  });

  // Whoever has closed the window by now still sees what they got.

  Net.listen(Ptl.TaskGetRewardRsp, ({ result, taskInfo: { taskId }, rewards }) => {
    if (result !== proto.Msg_TaskGetRewardRsp.ErrorCode.Succeed) return;
    change((tasks) => {
      tasks.goalBoxScore += tab.Data.TaskTableByTaskId.getValue(taskId)?.Score ?? 0;
      tasks.dailyTasks = tasks.dailyTasks.filter((task) => task.taskId !== taskId);
    });
    popRewardLayer_Ex(rewards, () => {
      // The score message goes first, while the claimed row hasn't been told to hide.
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_TaskFlyScore, taskId);
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_TaskNodeToHide, taskId);
      askInAMoment();
    });
  });

  Net.listen(Ptl.TaskGetGiftRsp, ({ result, giftUUId, rewards }) => {
    if (result !== proto.Msg_TaskGetGiftRsp.ErrorCode.Succeed) return;
    change(({ dailyGifts }) => {
      const gift = dailyGifts.find(({ UUId }) => UUId === giftUUId);
      if (gift) gift.state = proto.TaskState.HaveReward;
    });
    popRewardLayer_Ex(rewards, () => {
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_TaskGiftFlyScore, giftUUId);
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_TodayAD_Check_ADTicket);
    });
    // Asked for right away, not on closing the reward as for a task; the gift's points aren't
    // added above.
    askInAMoment();
  });

  Net.listen(Ptl.TaskGetGoalBoxRsp, ({ result, refreshBoxGroupId, goalBoxScore, rewards }) => {
    if (result !== proto.Msg_TaskGetGoalBoxRsp.ErrorCode.Succeed) return;
    change((tasks) => Object.assign(tasks, { boxGroupId: refreshBoxGroupId, goalBoxScore }));
    popRewardLayer_Ex(rewards);
  });

  Net.listen(Ptl.TaskRefreshRsp, (answer) => {
    if (answer.result !== proto.Msg_TaskRefreshRsp.ErrorCode.Succeed) {
      ShowTipsOfCustomString(`错误码${answer.result}`);
      return;
    }
    change((tasks) => {
      tasks.taskFreeRefreshTimes = answer.taskFreeRefreshTimes;
      tasks.adRefreshLeftSec = answer.ADRefreshLeftSec;
      tasks.ADReplaceRefreshTimes = answer.ADReplaceRefreshTimes;
      tasks.DemondUseRefreshTimes = answer.DemondUseRefreshTimes;
      const index = tasks.dailyTasks.findIndex(({ UUId }) => UUId === answer.taskUUId);
      // A replacement takes the old task's place in the list; an added task matches none and goes
      // to the end.
      if (index >= 0) tasks.dailyTasks[index] = answer.taskInfo;
      else tasks.dailyTasks.push(answer.taskInfo);
    });
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_TodayAD_Check_ADTicket);
  });
}

function change(how: (tasks: proto.Msg_TaskInfoRsp) => void): void {
  // With no task data yet the change is dropped, but the box is still refreshed.
  if (Role.Instance.taskData) how(Role.Instance.taskData);
  refreshTaskBox();
}

/** By then the points have reached the goal box. */
function askInAMoment(): void {
  after(1, () => Net.request(Ptl.TaskInfoReq));
}

async function refreshTaskBox(): Promise<void> {
  // A fight ends with such news, too, and the line may be cut before the script is there.
  if (!lobby()) return;
  const { BattleLayer } = await import("@/Logic/Main/BattleLayer");
  // Asked for again, since the lobby may have gone while the script loaded.
  lobby()?.getBattleNode().get(BattleLayer)?.setTaskBoxView();
}
