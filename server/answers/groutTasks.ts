/*
 * Leads a player through steps of tasks, one running at a time, with a reward for each task and
 * each step. The player's position is the step and the number of rewards taken in it; the states
 * shown to the client are derived from these and the score. Deeds raise the score of the running
 * task, and the lobby is told once the player is at rest. Claiming a task moves on within the
 * step, and claiming the step's reward opens the next.
 */
import { rewardOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { atRest, deed, login } from "../occasions";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";

const { Open, Reward, HaveReward, UnOpen } = proto.TaskState;
const Task = proto.Msg_ReceiveGroutTaskRewardRsp.ErrorCode;
const Step = proto.Msg_ReceiveGroutTaskStepRewardRsp.ErrorCode;

/** One task after the other; a step's reward is taken before the next step begins. */
interface Chain {
  /** 0 until the player's first look: in the lobby nothing leads to the tasks. */
  step: number;
  /** How many of its rewards were taken. */
  taken: number;
  /**
   * Of the running task only; it starts at 0 for each one.
   */
  score: number;
  /** The lobby has yet to tell of the score. */
  isNews: boolean;
}

const kept = keep<{ groutTasks: Chain }>({
  groutTasks: { step: 0, taken: 0, score: 0, isNews: false },
});
const chainOf = (player: Player): Chain => kept(player).groutTasks;

const tasksOf = (step: number): tab.GroutTaskTable[] =>
  tab.Data.GroutTaskTable.filter(({ Step }) => Step === step);

/**
 * Undefined when all tasks of the step are taken, which is what makes the step's reward due. It is
 * also undefined before the first look and after the last step.
 */
const runningOf = ({ step, taken }: Chain): tab.GroutTaskTable | undefined => tasksOf(step)[taken];

const show = (chain: Chain, task: tab.GroutTaskTable): proto.GroutTaskData =>
  new proto.GroutTaskData({ UUId: String(task.ID), taskId: task.ID, ...progressOf(chain, task) });

/**
 * At step 2 with 1 taken, all of step 1 and the first task of step 2 have their reward, the second
 * task runs with the real score, and whatever follows is unopened.
 */
function progressOf(chain: Chain, task: tab.GroutTaskTable) {
  const { FinishCondition: target, Step } = task;
  const { step, taken, score } = chain;
  if (task === runningOf(chain)) return { state: score >= target ? Reward : Open, score };
  const isTaken = Step < step || (Step === step && tasksOf(Step).indexOf(task) < taken);
  return isTaken ? { state: HaveReward, score: target } : { state: UnOpen, score: 0 };
}

/**
 * After the last reward the step is one past the table: with 5 steps, 6 is sent as 5 and `bFinish`
 * is true.
 */
function tell(player: Player, bLoginPush: boolean): void {
  const chain = chainOf(player);
  const running = runningOf(chain);
  const steps = tab.Data.GroutStepTable.length;
  player.send(Ptl.PushGroutTaskUpate, {
    taskData: running ? show(chain, running) : null,
    currentStep: Math.min(chain.step, steps),
    bLoginPush,
    bFinish: chain.step > steps,
  });
}

login.on((player) => {
  if (chainOf(player).step > 0) tell(player, true);
});

deed.on((player, done, times) => {
  const chain = chainOf(player);
  const task = runningOf(chain);
  // Without a running task the type is undefined and matches no deed. A finished task takes no
  // more, so it causes no further pushes.
  if (task?.Type !== done || chain.score >= task.FinishCondition) return;
  // With a target of 3, a score of 2 and 5 more times, the score becomes 3.
  chain.score = Math.min(task.FinishCondition, chain.score + times);
  chain.isNews = true;
});

// Several deeds before the rest are told in one push.
atRest.on((player) => {
  const chain = chainOf(player);
  if (!chain.isNews) return;
  chain.isNews = false;
  tell(player, false);
});

answer(Ptl.GroutTaskListReq, ({ taskStep }, player) => {
  const chain = chainOf(player);
  // Has to come before the list is built, or the first task would be shown as unopened.
  chain.step ||= 1;
  player.send(Ptl.GroutTaskListRsp, {
    taskDataList: tasksOf(taskStep).map(
      (task) =>
        new proto.GroutTaskDBData({ taskData: show(chain, task), rewardInfo: rewardOf(task) }),
    ),
    bReceivedList: tab.Data.GroutStepTable.map(({ Step }) => Step < chain.step),
  });
});

answer(Ptl.ReceiveGroutTaskRewardReq, ({ taskUUID }, player) => {
  const refuse = (result: proto.Msg_ReceiveGroutTaskRewardRsp.ErrorCode) =>
    player.send(Ptl.ReceiveGroutTaskRewardRsp, { result, taskUUID });
  const chain = chainOf(player);
  const task = tab.Data.GroutTaskTable.find(({ ID }) => String(ID) === taskUUID);
  if (!task) return refuse(Task.TaskInExistence);
  const { state } = show(chain, task);
  if (state === HaveReward) return refuse(Task.AlreadyReceived);
  if (state === UnOpen) return refuse(Task.TaskUnOpen);
  if (state === Open) return refuse(Task.Failed);
  // Only Reward is left here, and only the running task can have it, so adding one passes exactly
  // this task. News of the old score is dropped with the score itself.
  Object.assign(chain, { taken: chain.taken + 1, score: 0, isNews: false });
  const reward = player.give([rewardOf(task)]);
  player.send(Ptl.ReceiveGroutTaskRewardRsp, { result: Task.Succeed, taskUUID, reward });
});

answer(Ptl.ReceiveGroutTaskStepRewardReq, ({ taskStep }, player) => {
  const chain = chainOf(player);
  const row = tab.Data.GroutStepTableByStep.getValue(taskStep);
  // The reward is due for the current step alone, and only after its last task was claimed.
  const isDue = taskStep === chain.step && !runningOf(chain);
  if (!row || !isDue) {
    const result = row && taskStep < chain.step ? Step.AlreadyReceived : Step.UnFinishTaskStep;
    player.send(Ptl.ReceiveGroutTaskStepRewardRsp, { result, taskStep });
    return;
  }
  // Moving on before `tell` makes the push describe the next step, and a repeated claim finds this
  // one already received.
  Object.assign(chain, { step: chain.step + 1, taken: 0 });
  const reward = player.give([rewardOf(row)]);
  // After the answer the client asks for the step of which it was told last.
  tell(player, false);
  player.send(Ptl.ReceiveGroutTaskStepRewardRsp, { result: Step.Succeed, taskStep, reward });
});
