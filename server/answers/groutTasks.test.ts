/*
 * Takes players through the chain of tasks: claims in and out of turn, the pushes to the lobby,
 * the rewards of all steps, and whether a new player can do what is asked. Progress is made by
 * counting deeds directly, and pushes appear only after a tick of the test world. Most tests look
 * at the list first, since that is what starts the chain.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { countDeed } from "../players/deeds";
import { canDo } from "../players/openTasks";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";

const { Open, Reward, HaveReward, UnOpen } = proto.TaskState;
const Task = proto.Msg_ReceiveGroutTaskRewardRsp.ErrorCode;
const Step = proto.Msg_ReceiveGroutTaskStepRewardRsp.ErrorCode;

/**
 * Not just a read: the first call moves the chain from step 0 to step 1.
 */
function look(client: TestPlayer, taskStep = 1) {
  client.send(Ptl.GroutTaskListReq, { taskStep });
  return client.received(Ptl.GroutTaskListRsp);
}

const statesOf = (client: TestPlayer, step?: number) =>
  look(client, step).taskDataList.map(({ taskData }) => taskData.state);

/**
 * Counts all that the task asks for in one go, which finishes it if it is running and is lost
 * otherwise.
 */
function work({ player }: TestPlayer, taskId: number): void {
  const { Type, FinishCondition } = tab.Data.GroutTaskTableByID.getValue(taskId)!;
  countDeed(player, Type, FinishCondition);
}

function claim(client: TestPlayer, taskUUID: string): number {
  client.send(Ptl.ReceiveGroutTaskRewardReq, { taskUUID });
  return client.received(Ptl.ReceiveGroutTaskRewardRsp).result;
}

function claimStep(client: TestPlayer, taskStep: number): number {
  client.send(Ptl.ReceiveGroutTaskStepRewardReq, { taskStep });
  return client.received(Ptl.ReceiveGroutTaskStepRewardRsp).result;
}

/**
 * The list is read once, but its order matters: each claim sets the next task running, and only
 * then does work on it count.
 */
function finishStep(client: TestPlayer, step: number): void {
  for (const { taskData } of look(client, step).taskDataList) {
    work(client, taskData.taskId);
    expect(claim(client, taskData.UUId)).toBe(Task.Succeed);
  }
}

test("tasks open one after the other, and pay once", () => {
  const client = new TestPlayer({ gold: 0 });
  const [first, second] = look(client).taskDataList.map(({ taskData }) => taskData);
  expect(statesOf(client)).toEqual([Open, UnOpen, UnOpen, UnOpen]);
  // Before its turn a task doesn't count.
  work(client, second!.taskId);
  // The first task runs but isn't done, the second has yet to open, and no task has the id 0.
  expect([first!.UUId, second!.UUId, "0"].map((id) => claim(client, id))).toEqual([
    Task.Failed,
    Task.TaskUnOpen,
    Task.TaskInExistence,
  ]);
  work(client, first!.taskId);
  expect(statesOf(client)[0]).toBe(Reward);
  expect([1, 2].map(() => claim(client, first!.UUId))).toEqual([
    Task.Succeed,
    Task.AlreadyReceived,
  ]);
  expect(client.player.role.gold).toBe(500);
  // The second is Open and not Reward, so the work done before its turn was dropped.
  expect(statesOf(client)).toEqual([HaveReward, Open, UnOpen, UnOpen]);
});

test("the lobby hears of progress from the first look on, once for all of it", () => {
  const client = new TestPlayer();
  // Null means that the tick brought no push.
  const news = () => {
    testWorld.tick();
    if (!client.unread.includes("PushGroutTaskUpate")) return null;
    const { taskData, bLoginPush } = client.received(Ptl.PushGroutTaskUpate);
    return { score: taskData?.score, bLoginPush };
  };
  const [first] = tab.Data.GroutTaskTable;
  // Before the first look no task is running, so this work is lost and the login stays silent.
  work(client, first!.ID);
  client.comeBack(false);
  expect(news()).toBeNull();

  look(client);
  work(client, first!.ID);
  // Twice the work still shows the score at its target, and both deeds share one push.
  work(client, first!.ID);
  expect(news()).toEqual({ score: first!.FinishCondition, bLoginPush: false });
  expect(news()).toBeNull();
  client.comeBack(false);
  expect(news()).toEqual({ score: first!.FinishCondition, bLoginPush: true });
});

test("a step's reward leads to the next step, and the last one ends the chain", () => {
  const client = new TestPlayer();
  look(client);
  // The step's tasks are still open, so its reward isn't due.
  expect(claimStep(client, 1)).toBe(Step.UnFinishTaskStep);
  for (const step of [1, 2, 3, 4, 5]) {
    finishStep(client, step);
    // Leaves only the messages of this claim, so that their order can be compared.
    client.inbox.clear();
    client.send(Ptl.ReceiveGroutTaskStepRewardReq, { taskStep: step });
    const names = client.unread;
    expect(names.indexOf("PushGroutTaskUpate")).toBeLessThan(
      names.indexOf("ReceiveGroutTaskStepRewardRsp"),
    );
    expect(client.received(Ptl.ReceiveGroutTaskStepRewardRsp).result).toBe(Step.Succeed);
    // After step 1 the push names step 2 and its first task. After step 5 the number stays at 5,
    // no task is left and the chain is finished.
    expect(client.received(Ptl.PushGroutTaskUpate)).toMatchObject({
      currentStep: Math.min(step + 1, 5),
      bFinish: step === 5,
      taskData: step === 5 ? null : { score: 0, state: Open },
    });
  }
  // Step 5 lies behind the chain, which now stands at 6; there is no row for 6, so that counts as
  // unfinished.
  expect([5, 6].map((step) => claimStep(client, step))).toEqual([
    Step.AlreadyReceived,
    Step.UnFinishTaskStep,
  ]);
  expect(look(client, 5).bReceivedList).toEqual(Array(5).fill(true));
  expect(statesOf(client, 5)).toEqual(Array(4).fill(HaveReward));
});

test("new players can do all that is asked", () => {
  const { player } = new TestPlayer();
  // A task that a new player can't do would block all those behind it.
  const closed = tab.Data.GroutTaskTable.filter(({ Type }) => !canDo(player, Type));
  expect(closed).toEqual([]);
});
