/*
 * Shows the current step of the task chain and sends the claims for its tasks and for whole steps.
 * `start` asks for the step's tasks, and `showStep` stores the answer and redraws everything from
 * it. Later messages change that stored list in place and redraw the parts concerned, without
 * asking again. The manager shares the step, the number of tasks and the index of the open task
 * with the rows and others.
 */
import { type Button, type Label, type Node, type Prefab, random } from "@/engine";
import type { HelpPanel } from "@/Logic/Common/dialogs/HelpPanel";
import { rewardOf } from "@/Logic/Common/items/rewardsOf.rules";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { GroutTaskInfo } from "./GroutTaskInfo";
import type { GroutTaskRewardNode } from "./GroutTaskRewardNode";
import { ManagerGroutTaskInfo } from "./ManagerGroutTaskInfo";

const { Open, Reward, HaveReward, UnOpen } = proto.TaskState;

/** A chain of tasks for newcomers: five steps, in each of which one task opens the next. */
export class GroutTaskLayer extends PopLayer {
  btn_help!: Button;
  node_help_info!: HelpPanel;
  _step_reward_list!: readonly GroutTaskRewardNode[];
  lbl_step!: Label;
  lbl_progress!: Label;
  list_view!: InfiniteList;
  pfb_task_info_bar!: Prefab<GroutTaskInfo>;
  lbl_talk_tip!: Label;

  /**
   * In the order of the chain: the task after a claimed one is the one that it opens.
   */
  private tasks: proto.GroutTaskDBData[] = [];
  /**
   * By step from 0, so step 1 is at index 0.
   */
  private isStepTaken: boolean[] = [];

  private readonly manager = ManagerGroutTaskInfo.getInstance();

  override onLoad(): void {
    // Given as a function because `showStep` puts a new array in `tasks`; the list has to read the
    // field afresh.
    this.list_view.InitRows(() => this.tasks, this.pfb_task_info_bar);
    this.list_view.node.on("scroll-began", this.closeTips, this);
    this.node.on("capture:touch-start", ({ target }) => {
      // Without this exception a touch on the help button would close the panel, and the click
      // that follows would toggle it open again.
      if (!target.isWithin(this.btn_help.node)) this.closeTips();
    });
    Net.listen(Ptl.GroutTaskListRsp, this.showStep, this);
    Net.listen(Ptl.ReceiveGroutTaskRewardRsp, this.onTaskClaimed, this);
    Net.listen(Ptl.ReceiveGroutTaskStepRewardRsp, this.onStepClaimed, this);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_NotifyUpdateRunningGroutTask,
      this.showRunningTask,
      this,
    );
  }

  override start(): void {
    Net.keepUpToDate(this.askForStep, this);
    const talk = tab.Data.GroutHeroTalkTable;
    // For 10 lines this gives 0 to 9, taken as an id and not as a position. If no line has that
    // id, the label stays as it is.
    const line = tab.Data.GroutHeroTalkTableByID.getValue(Math.floor(talk.length * random()));
    if (line) this.lbl_talk_tip.text = line.TalkTip;
  }

  askForStep(): void {
    Net.request(Ptl.GroutTaskListReq, { taskStep: this.manager.getTaskStep() });
  }

  private showStep({ taskDataList, bReceivedList }: proto.Msg_GroutTaskListRsp): void {
    this.tasks = taskDataList;
    this.isStepTaken = bReceivedList;
    const firstLocked = taskDataList.findIndex(({ taskData }) => taskData.state === UnOpen);
    // The open task is the one before the first locked one: with two unlocked tasks and then
    // locked ones, `firstLocked` is 2 and `open` is 1. If none is locked, it is the last task. A
    // locked first task or an empty list gives -1, which is raised to 0 below.
    const open = (firstLocked < 0 ? taskDataList.length : firstLocked) - 1;
    this.manager.saveOpenTaskIdx(Math.max(0, open));
    // Has to come before the list is reloaded, as the rows compare their index with this count.
    this.manager.setTotalTaskCount(taskDataList.length);
    this.lbl_step.text = this.manager.getTaskStep();
    this.showStepRewards();
    this.showProgress();
    this.list_view.Reload(true);
    this.scheduleOnce(this.scrollToOpenTask, 0.3);
  }

  private showStepRewards(): void {
    for (const [i, node] of this._step_reward_list.entries()) {
      const row = tab.Data.GroutStepTable[i];
      const taskStep = i + 1;
      const claim = () => Net.requestOnce(Ptl.ReceiveGroutTaskStepRewardReq, { taskStep });
      // Items beyond the end of the table are left as they are.
      if (row) node.initData(rewardOf(row), this.stateOfStep(taskStep), claim);
    }
  }

  private stateOfStep(step: number): proto.TaskState {
    const current = this.manager.getTaskStep();
    // At step 3, steps 1 and 2 count as taken and steps 4 and 5 as locked, without a look at the
    // tasks.
    if (step !== current) return step < current ? HaveReward : UnOpen;
    // The last task is enough to look at, since it opens after the others were claimed. An empty
    // list has no last task and gives Open.
    if (this.tasks.at(-1)?.taskData.state !== HaveReward) return Open;
    return this.isStepTaken[step - 1] ? HaveReward : Reward;
  }

  private showProgress(): void {
    const done = this.tasks.filter(({ taskData: { taskId, score } }) => {
      const task = tab.Data.GroutTaskTableByID.getValue(taskId);
      // Goes by the score and not by the state, so a finished task counts before its reward is
      // claimed.
      return task && score >= task.FinishCondition;
    });
    this.lbl_progress.text = `${done.length}/${this.tasks.length}`;
  }

  private scrollToOpenTask(): void {
    this.list_view.ScrollToCell(this.manager.getOpenTaskIdx());
  }

  private showRunningTask(): void {
    const running = this.manager.getRunningTaskData();
    // If no task is running or it belongs to another list, the position is -1 and there is no task
    // at it.
    const task = this.tasks[this.positionOf(running?.UUId)];
    if (!task || !running) return;
    // Replaces the task's data alone; its `rewardInfo` stays.
    task.taskData = running;
    this.showProgress();
    this.list_view.Refresh();
  }

  // --- Claims; `messages.ts` shows the rewards ---

  private onTaskClaimed({ result, taskUUID }: proto.Msg_ReceiveGroutTaskRewardRsp): void {
    const position = this.positionOf(taskUUID);
    const task = this.tasks[position];
    if (result !== proto.Msg_ReceiveGroutTaskRewardRsp.ErrorCode.Succeed || !task) return;
    task.taskData.state = HaveReward;
    const next = this.tasks[position + 1];
    // Opens the next task here, so the list needn't be asked for again. One that is already past
    // UnOpen keeps its state.
    if (next?.taskData.state === UnOpen) next.taskData.state = Open;
    // After the last task the index stays on it: with 5 tasks, claiming position 4 gives 4, not 5.
    this.manager.saveOpenTaskIdx(Math.min(position + 1, this.tasks.length - 1));
    // Claiming the last task makes the step's own reward claimable, so the steps are drawn again.
    this.showStepRewards();
    this.scrollToOpenTask();
    this.list_view.Refresh();
  }

  private onStepClaimed({ result, taskStep }: proto.Msg_ReceiveGroutTaskStepRewardRsp): void {
    if (result !== proto.Msg_ReceiveGroutTaskStepRewardRsp.ErrorCode.Succeed) return;
    this._step_reward_list[taskStep - 1]?.changeRewardState(HaveReward);
  }

  /** The task's row, if it is in sight. */
  rowOf(taskUUID: string): Node | undefined {
    return this.list_view.findCellOfIdx(this.positionOf(taskUUID))?.node;
  }

  /**
   * Gives -1 for an unknown id. Used as an index, that finds undefined, which the callers check
   * for.
   */
  private positionOf(taskUUID: string | undefined): number {
    return this.tasks.findIndex(({ taskData }) => taskData.UUId === taskUUID);
  }

  protected override closeTips(): void {
    this.node_help_info.close();
    super.closeTips();
  }
}
