/*
 * Shows one daily task with its progress, rewards and state, and handles its buttons. The server's
 * task brings score and state, the table row the wording, the goal and the rewards. UpdateContent
 * keeps the task, and both handlers work on the one shown last.
 */
import { palette } from "@/art/style";
import type { Node, RichText } from "@/engine";
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { taskJump } from "@/Logic/Utils/GameUtils";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { StudyState } from "./AllianceStudyManager";

/** One of the day's tasks. */
export class NewAllianceStudyTaskCell extends InfiniteCell<proto.AllianceStudyTask> {
  text!: RichText;
  rewards!: readonly SimpleItem[];
  btn_go!: Node;
  btn_get!: Node;
  node_received!: Node;

  private task: proto.AllianceStudyTask | null = null;

  /**
   * Before the first task it looks up id 0; callers must allow for undefined.
   */
  private get row(): tab.AllianceStudyTaskTable | undefined {
    return tab.Data.AllianceStudyTaskTableByID.getValue(this.task?.taskId ?? 0);
  }

  UpdateContent(task: proto.AllianceStudyTask): void {
    this.task = task;
    const { row } = this;
    if (!row) return;
    // The progress changes colour on reaching the goal: with a goal of 5, a score of 4 is shown as
    // (4/5) in the bad colour, 5 in the normal one.
    const color = task.score < row.TaskValue ? palette.bad : palette.text;
    this.text.text = `${row.Desc}<color=${color}>(${task.score}/${row.TaskValue})</color>`;
    const rewards = rewardsOf(row.RewardId, row.RewardCountAc, row.RewardTypeAc);
    // A task with one reward hides the second item.
    for (const [i, item] of this.rewards.entries()) {
      item.node.active = rewards[i] !== undefined;
      item.setView(rewards[i]);
    }
    // Button or mark, chosen by state; from claimed upwards it is the mark.
    this.btn_go.active = task.state === StudyState.open;
    this.btn_get.active = task.state === StudyState.claimable;
    this.node_received.active = task.state >= StudyState.claimed;
  }

  onClaim(): void {
    // The claim names this very task by its UUId, while taskId serves to find the table row.
    if (this.task) Net.requestOnce(Ptl.AllianceStudyGetTaskRewardReq, { taskId: this.task.UUId });
  }

  onGo(): void {
    const { row } = this;
    if (!row) return;
    // Goes out before the jump, so the closing message is already sent when taskJump leads
    // elsewhere.
    Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_Close_Pop);
    taskJump(row.TaskType);
  }
}
