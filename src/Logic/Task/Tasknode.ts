/*
 * Shows one daily task as a row with its texts, its progress and a button for replacing it.
 * setView stores the task and fills the row from the task table; a tap on the button asks in a
 * popup, and the popup's callbacks send the request through taskRefresh. The new task isn't
 * written here: the row changes when setView is called again. A claimed row hides itself on a
 * local message.
 */
import { Component, type Label, type Node, type ProgressBar } from "@/engine";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { Taskitemshow } from "./Taskitemshow";
import { refreshForAdvert, refreshForDiamonds, refreshTask, settledTasks } from "./taskRefresh";

const { TRT_Replace_Diamond, TRT_Replace_AD } = proto.TaskRefreshType;

/** A daily task, which the player may have replaced while it isn't done. */
export class Tasknode extends Component {
  taskitemshow!: Taskitemshow;
  progress!: ProgressBar;
  progresstxt!: Label;
  taskname!: Label;
  destxt!: Label;
  refreshBtn!: Node;

  infoTask: proto.TaskData | null = null;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_TaskNodeToHide, this.onClaimed, this);
  }

  private onClaimed(taskId: number): void {
    // Each row hears the message, so the id decides whose task was claimed.
    if (this.infoTask?.taskId === taskId) this.node.active = false;
  }

  setView(task: proto.TaskData): void {
    this.infoTask = task;
    this.taskitemshow.setTaskView(task);
    const row = tab.Data.TaskTableByTaskId.getValue(task.taskId);
    if (!row) return;
    const { Title, Describe, Param } = row;
    this.taskname.text = Title;
    this.destxt.text = Describe;
    this.progress.progress = task.score / Param;
    // A score above the goal is capped in the text: 7 of 5 reads 5/5.
    this.progresstxt.text = `${Math.min(task.score, Param)}/${Param}`;
    this.refreshBtn.active = task.score < Param;
  }

  async task_freshbtnclick(): Promise<void> {
    const tasks = settledTasks();
    if (!tasks) return;
    // Taken before the popup loads, so the request names the task that was shown at the tap.
    const taskUUId = this.infoTask?.UUId;
    // The free replacement sends this same request as the one for diamonds.
    const paid = { refreshType: TRT_Replace_Diamond, taskUUId };
    if (tasks.taskFreeRefreshTimes > 0) {
      const question = await openPopup("prefab/changeTasklayer");
      question?.setOkClickCallback(() => refreshTask(paid));
      return;
    }
    const offer = await openPopup("prefab/BuychangeTasklayer");
    const { TaskUpdateCostDiamond } = tab.Data.GetKeyValue_ConfigTable();
    offer?.setCostClickCallback(() => refreshForDiamonds(TaskUpdateCostDiamond, paid));
    offer?.setVideoClickCallback(() => {
      const { AdvertPosType_ChangeEveryDayTask } = tab.AdvertPosType;
      refreshForAdvert(AdvertPosType_ChangeEveryDayTask, { refreshType: TRT_Replace_AD, taskUUId });
    });
  }
}
