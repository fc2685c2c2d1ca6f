/*
 * Draws one row of the task list. Title, text and goal come from the table by `taskId`, while
 * state and score come from the server's data; `UUId` names the task when its reward is claimed.
 */
import type { Label, Node, ProgressBar } from "@/engine";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { GroutTaskRewardNode } from "./GroutTaskRewardNode";
import { ManagerGroutTaskInfo } from "./ManagerGroutTaskInfo";

/** A task of the chain, with what it brings. */
export class GroutTaskInfo extends InfiniteCell<proto.GroutTaskDBData> {
  lbl_task_title!: Label;
  lbl_task_desc!: Label;
  progress_bar!: ProgressBar;
  lbl_progress!: Label;
  spr_lock_flag!: Node;
  lbl_lock_tip!: Node;
  /** Leads to the next task. */
  spr_arrow_flag!: Node;
  node_task_reward!: GroutTaskRewardNode;

  UpdateContent({ taskData, rewardInfo }: proto.GroutTaskDBData): void {
    const last = ManagerGroutTaskInfo.getInstance().getTotalTaskCount() - 1;
    // With 5 tasks `last` is 4, so rows 0 to 3 have the arrow. The layer must have saved the count
    // before the list draws.
    this.spr_arrow_flag.active = this.dataIndex < last;
    const { UUId, taskId, state, score } = taskData;
    const task = tab.Data.GroutTaskTableByID.getValue(taskId);
    if (task) {
      this.lbl_task_title.text = task.Title;
      this.lbl_task_desc.text = task.Desc;
      // The bar stops at full, while the label below shows the true score: 7 of 5 gives 1 and
      // "7/5".
      this.progress_bar.progress = Math.min(1, score / task.FinishCondition);
      this.lbl_progress.text = `${score}/${task.FinishCondition}`;
    }
    const isLocked = state === proto.TaskState.UnOpen;
    this.spr_lock_flag.active = isLocked;
    this.lbl_lock_tip.active = isLocked;
    // The description gives way to the lock tip while the task is locked.
    this.lbl_task_desc.node.active = !isLocked;
    this.node_task_reward.initData(rewardInfo, state, () =>
      Net.requestOnce(Ptl.ReceiveGroutTaskRewardReq, { taskUUID: UUId }),
    );
  }
}
