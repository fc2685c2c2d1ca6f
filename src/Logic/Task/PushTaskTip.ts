/*
 * Fills a lobby banner with a task's title, text and progress, then plays it. The caller passes
 * the score and the kind of task; rowOf looks up the rest in that kind's table and gives the
 * columns common names.
 */
import type { Label, Node, ProgressBar } from "@/engine";
import { Banner } from "@/Logic/Main/banners/Banner";
import { tab } from "@/Table/table_gen";
import { TaskType } from "./TaskType";

const { NORMAL_TASK_TYPE, GROUT_TASK_TYPE, RAINBOW_TASK_TYPE } = TaskType;

/** What all tasks have, whatever their kind. */
interface Task {
  readonly taskId: number;
  readonly score: number;
}

/** Tells in the lobby how far a task has come. */
export class PushTaskTip extends Banner {
  taskname!: Label;
  taskdes!: Label;
  taskprogress!: ProgressBar;
  progresstxt!: Label;
  spr_task_icon!: Node;
  spr_grout_task_icon!: Node;
  spr_rainbow_flag!: Node;

  setView({ taskId, score }: Task, type = NORMAL_TASK_TYPE): void {
    this.spr_task_icon.active = type === NORMAL_TASK_TYPE;
    this.spr_grout_task_icon.active = type === GROUT_TASK_TYPE;
    this.spr_rainbow_flag.active = type === RAINBOW_TASK_TYPE;
    // An id without a table row leaves the texts and the bar as they were, but the banner still
    // plays.
    const row = rowOf(taskId, type);
    if (row) {
      // Progress past the target is cut off: 12 of 10 shows as 10/10 with a full bar.
      const done = Math.min(score, row.target);
      this.taskname.text = row.title;
      this.taskdes.text = row.text;
      this.taskprogress.progress = done / row.target;
      this.progresstxt.text = `${done}/${row.target}`;
    }
    this.play();
  }
}

function rowOf(id: number, type: TaskType) {
  if (type === NORMAL_TASK_TYPE) {
    const task = tab.Data.TaskTableByTaskId.getValue(id);
    return task && { title: task.Title, text: task.Describe, target: task.Param };
  }
  const { GroutTaskTableByID, RainbowTaskTableByID } = tab.Data;
  // A kind that is neither normal nor GROUT falls through to the rainbow table, so a new kind
  // needs its own case here.
  const task = (type === GROUT_TASK_TYPE ? GroutTaskTableByID : RainbowTaskTableByID).getValue(id);
  return task && { title: task.Title, text: task.Desc, target: task.FinishCondition };
}
