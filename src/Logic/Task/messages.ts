import { Role } from "@/Logic/Common/Role";
import { lobby } from "@/Logic/Main/lobby";
import { lobbyNews } from "@/Logic/Main/lobbyNews";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

export default function listen(): void {
  Net.listen(Ptl.TaskPushTaskInfo, ({ tasks }) => {
    const latest = [...new Map(tasks.map((task) => [task.taskId, task])).values()];
    lobbyNews.taskPush.push(...latest);
    const known = Role.Instance.taskData?.dailyTasks ?? [];
    for (const task of latest) {
      const index = known.findIndex(({ taskId }) => taskId === task.taskId);
      if (index >= 0) known[index] = task;
    }
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ShowTaskTips);
    refreshTaskBox();
  });
}

async function refreshTaskBox(): Promise<void> {
  const { BattleLayer } = await import("@/Logic/Main/BattleLayer");
  lobby()?.getBattleNode().get(BattleLayer)?.setTaskBoxView();
}
