/*
 * Shows one task as a row and acts on a tap by the state the task is in. setData fixes the task
 * first; setView then derives the state from the ID lists. A tap doesn't change the state itself:
 * it sends a request or turns to QQ, and the row changes when the view calls setView again.
 */
import { Component, type Label, type Sprite } from "@/engine";
import { rewardOf } from "@/Logic/Common/items/rewardsOf.rules";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { setGray } from "@/Logic/Utils/GameUtils";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { doTask } from "./doTask";

export enum TaskStatus {
  Unknown = -1,
  ToDo = 0,
  Claimable = 1,
  Claimed = 2,
}

const texts = {
  [TaskStatus.Unknown]: "",
  [TaskStatus.ToDo]: "前往完成",
  [TaskStatus.Claimable]: "领取",
  [TaskStatus.Claimed]: "已完成",
};

export class QQGameClientTaskCell extends Component {
  button!: Sprite;
  btntxt!: Label;
  taskTitle!: Label;
  taskDesc!: Label;
  award!: SimpleItem;

  private taskId = 0;
  private status = TaskStatus.Unknown;

  setData(task: tab.QQClientTaskTable): void {
    this.taskId = task.ID;
    this.taskTitle.text = task.QQTaskTitle;
    this.taskDesc.text = task.QQTaskDesc;
    const { RewardIDSet: RewardID, RewardTypeSet: RewardType, RewardCountSet: RewardCount } = task;
    this.award.setView(rewardOf({ RewardID, RewardType, RewardCount }));
  }

  setView({ awardIDSet, compeleteIDSet }: proto.Msg_GetQQClientTaskInfoRsp): TaskStatus {
    // Claimed is tested first, since a claimed task can be among the done ones too: done [1, 2]
    // and claimed [1] make task 1 Claimed and task 2 Claimable.
    if (awardIDSet.includes(this.taskId)) this.status = TaskStatus.Claimed;
    else if (compeleteIDSet.includes(this.taskId)) this.status = TaskStatus.Claimable;
    else this.status = TaskStatus.ToDo;
    this.btntxt.text = texts[this.status];
    setGray(this.button, this.status === TaskStatus.Claimed);
    return this.status;
  }

  onClick(): void {
    const { taskId: taskID } = this;
    if (this.status === TaskStatus.Claimable)
      Net.requestOnce(Ptl.ReceiveQQClientTaskReq, { taskID });
    if (this.status !== TaskStatus.ToDo) return;
    const task = tab.Data.QQClientTaskTableByID.getValue(taskID);
    // The server hears of it only once QQ has reported success.
    if (task) doTask(task.QQTaskType, () => Net.request(Ptl.DoQQClientTaskReq, { taskID }));
  }
}
