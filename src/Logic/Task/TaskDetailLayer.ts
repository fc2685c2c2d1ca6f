/*
 * Keeps the popup's task list in step with the player's data. Server answers and a local message
 * lead to setTask, which redraws the list from Role, reuses rows and offers AddTask when a place
 * is free. The goal box listens for its own updates and lends this layer its score icon as the
 * target for flying points.
 */
import type { Node, Prefab, ScrollView, Vec2 } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { hideFlyResources } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { AddTask } from "./AddTask";
import type { GoalBox } from "./GoalBox";
import type { Tasknode } from "./Tasknode";

const { Open, Reward } = proto.TaskState;

/** With fewer the player may add one. */
const MOST_TASKS = 3;

/** The tasks and gifts of the day, and the box that their points fill. */
export class TaskDetailLayer extends PopLayer {
  boxnode!: GoalBox;
  scrollview!: ScrollView;
  rootlayout!: Node;
  taskRow!: Prefab<Tasknode>;
  lefttimenode!: AddTask;

  /**
   * Row i shows task i. Rows are hidden, not removed, when there are fewer tasks, so that later
   * ones can reuse them.
   */
  private readonly rows: Tasknode[] = [];

  override onLoad(): void {
    Net.listen(Ptl.TaskInfoRsp, this.setTask, this);
    Net.listen(Ptl.TaskRefreshRsp, this.setTask, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_ShowTaskTips, this.setTask, this);
    // The capture phase sees the touch before the children do, so tips close even when the touch
    // hits a button.
    this.node.on("capture:touch-start", this.closeTips, this);
    this.setCloseCallBack(() => {
      // TaskButton listens for this and updates its red dot.
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_TaskBoxGetAward);
      hideFlyResources();
    });
    Net.keepUpToDate(askForTasks, this);
  }

  /** Where flying points land. */
  getScoreFlyPos(): Vec2 {
    return this.boxnode.boxnode_progressLeftIcon.toWorld();
  }

  private setTask(): void {
    const { taskData } = Role.Instance;
    if (!taskData) return;
    const tasks = taskData.dailyTasks.filter(({ state }) => state === Open || state === Reward);
    // The filtered list replaces the one in Role, so other readers of the task data no longer see
    // tasks in other states either.
    taskData.dailyTasks = tasks;
    for (const row of this.rows.slice(tasks.length)) row.node.active = false;
    for (const [i, task] of tasks.entries()) {
      const row = this.rows[i] ?? this.addRow();
      row.node.active = true;
      row.setView(task);
    }
    this.lefttimenode.node.active = tasks.length < MOST_TASKS;
    if (this.lefttimenode.node.active) this.lefttimenode.show(taskData);

    // Without a claimable task this is -1, which the next line turns into 0, the top of the list.
    // With index 2 and rows 148 high, y is 296.
    const claimable = tasks.findLastIndex(({ state }) => state === Reward);
    const y = Math.max(claimable, 0) * (this.rows[0]?.node.height ?? 0);
    this.scheduleOnce(() => this.scrollview.scrollTo({ y }), 0.1);
  }

  private addRow(): Tasknode {
    const row = this.taskRow.instantiate();
    this.rootlayout.addChild(row.node);
    this.rows.push(row);
    return row;
  }
}

function askForTasks(): void {
  Net.request(Ptl.TaskInfoReq);
}
