/*
 * Tests the daily tasks from the client's side: how they begin, progress, pay, get replaced and
 * fill up again. Deeds are counted directly on the player, and `testWorld.tick()` then sends what
 * has changed, so news is expected after a tick and not right after a deed. Claims, gifts, the
 * goal box and refreshes are requests with a reply of their own. `client.unread` shows that a
 * message did not come.
 */
import { expect, test } from "vitest";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { RankedFight } from "../matches/RankedFight";
import { countDeed, timesDone } from "../players/deeds";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";

const { Open, Reward, HaveReward } = proto.TaskState;
const { TRT_Replace_Diamond, TRT_Replace_AD, TRT_Diamond, TRT_AD } = proto.TaskRefreshType;
const { RewardType_BoxType } = tab.RewardType;
const { TaskFinishType } = tab;
const [SUCCEED, FAILED] = [0, 1];
const DAY = 24 * 3600;

function look(client: TestPlayer) {
  client.send(Ptl.TaskInfoReq);
  return client.received(Ptl.TaskInfoRsp);
}

const rowOf = ({ taskId }: proto.TaskData) => tab.Data.TaskTableByTaskId.getValue(taskId)!;

/**
 * Counts the whole amount that the task asks for at once, so one call is enough to finish it.
 */
function finish(client: TestPlayer, task: proto.TaskData): void {
  const { Type, Param } = rowOf(task);
  countDeed(client.player, Type, Param);
}

function claim(client: TestPlayer, { UUId: taskUUId }: proto.TaskData) {
  client.send(Ptl.TaskGetRewardReq, { taskUUId });
  return client.received(Ptl.TaskGetRewardRsp);
}

/**
 * `taskUUId` names the task to be replaced. The kinds of refresh that add one leave it empty.
 */
function refresh(client: TestPlayer, refreshType: proto.TaskRefreshType, taskUUId = "") {
  client.send(Ptl.TaskRefreshReq, { refreshType, taskUUId });
  return client.received(Ptl.TaskRefreshRsp);
}

function takeGift(client: TestPlayer, giftUUId: string) {
  client.send(Ptl.TaskGetGiftReq, { giftUUId });
  return client.received(Ptl.TaskGetGiftRsp);
}

function openBox(client: TestPlayer, boxGroupId: number) {
  client.send(Ptl.TaskGetGoalBoxReq, { boxGroupId });
  return client.received(Ptl.TaskGetGoalBoxRsp);
}

/**
 * Reports a watched advert, which a later gift or refresh can use up. The place has to match: one
 * watched for gifts is reported under another type than one for replacing a task.
 */
const watchAdvert = (client: TestPlayer, AdvertType: tab.AdvertPosType) =>
  client.send(Ptl.ReportedAdvertTypeReq, { AdvertType, viewStatus: 1 });

test("they begin by themselves once the tutorial is over", () => {
  // At step 300 the tutorial is still running, and even a direct request gets no answer.
  const client = new TestPlayer({ guideTrunk: 300 });
  testWorld.tick();
  client.send(Ptl.TaskInfoReq);
  expect(client.unread).not.toContain("TaskInfoRsp");

  client.send(Ptl.GuideSetStepReq, { guideStepID: 301, isTrunk: true });
  // No new request is sent: after step 301 the tick brings the tasks by itself.
  testWorld.tick();
  const { dailyTasks, dailyGifts, goalBoxScore } = client.received(Ptl.TaskInfoRsp);
  expect(dailyTasks).toMatchObject([Open, Open, Open].map((state) => ({ state, score: 0 })));
  expect(dailyGifts.map(({ UUId, state }) => [UUId, state])).toEqual([
    ["1", Open],
    ["2", Open],
    ["3", Open],
  ]);
  expect(goalBoxScore).toBe(0);
  // The tasks have been announced, so another tick must not send them again.
  testWorld.tick();
  expect(client.unread).not.toContain("TaskInfoRsp");
});

test("progress is told once for all that has changed, and not of what was done before", () => {
  const client = new TestPlayer();
  // The cast promises a first element, so `one` needs no check; the others may be undefined for
  // the type checker and get a `!`.
  const [one, other, third] = look(client).dailyTasks as [proto.TaskData, ...proto.TaskData[]];
  // Lets one tick pass and gives the pushed tasks as pairs of ID and state, or an empty list when
  // nothing was pushed. Asking `unread` first matters, as there may be no message to receive.
  const news = () => {
    testWorld.tick();
    if (!client.unread.includes("TaskPushTaskInfo")) return [];
    return client.received(Ptl.TaskPushTaskInfo).tasks.map(({ taskId, state }) => [taskId, state]);
  };
  expect(news()).toEqual([]);
  // Four deeds before a single tick: the push has one entry for each of the two tasks, not one for
  // each deed.
  for (let i = 0; i < 3; i++) finish(client, one);
  finish(client, other!);
  expect(news()).toEqual([
    [one.taskId, Reward],
    [other!.taskId, Reward],
  ]);
  // The first task is done already, so counting it further is no news, and the push names the
  // third alone.
  finish(client, one);
  finish(client, third!);
  expect(news()).toEqual([[third!.taskId, Reward]]);
  expect(news()).toEqual([]);
  // The deed was counted four times over, but the score stops at what the task asks for.
  expect(look(client).dailyTasks[0]!.score).toBe(rowOf(one).Param);
  // A finished task is a deed too. It counts when it is done, as none of the three has been
  // claimed here.
  expect(timesDone(client.player, TaskFinishType.TaskFinishType_DailyTaskCount)).toBe(3);
});

test("whoever fights hears of it at the end", () => {
  const client = new TestPlayer();
  client.player.role.rankData.score = 100;
  const { dailyTasks } = look(client);
  testWorld.matches.begin(client.player, RankedFight);
  const { fightInstanceId } = client.received(Ptl.StartMatchFightRsp);
  client.send(FightPtl.FightReadyReq, { fightInstanceId });
  // All three are finished during the fight, and the tick after it must stay silent.
  for (const task of dailyTasks) finish(client, task);
  testWorld.tick();
  expect(client.unread).not.toContain("TaskPushTaskInfo");
  client.send(FightPtl.FightSurrender);
  // Matches have a tick of their own. It has to deal with the surrender before the world's tick
  // can bring the news that was held back.
  for (let i = 0; i < 2; i++) testWorld.matches.tick();
  testWorld.tick();
  expect(client.received(Ptl.TaskPushTaskInfo).tasks).toHaveLength(3);
});

test("whoever never had a grade hears of it with the first: until then there is no entry", () => {
  const client = new TestPlayer();
  const { rankData } = client.player.role;
  const cups = rankData.historyMaxScore;
  finish(client, look(client).dailyTasks[0]!);
  // Without a best score the push waits. Restoring the score brings it with the next tick, so what
  // was done meanwhile isn't lost.
  rankData.historyMaxScore = 0;
  testWorld.tick();
  expect(client.unread).not.toContain("TaskPushTaskInfo");
  rankData.historyMaxScore = cups;
  testWorld.tick();
  expect(client.received(Ptl.TaskPushTaskInfo).tasks).toHaveLength(1);
});

test("a task pays once, when it is done, and fills the goal box; what is left over counts on", () => {
  const client = new TestPlayer();
  const { dailyTasks, boxGroupId } = look(client);
  expect(claim(client, dailyTasks[0]!).result).toBe(FAILED);
  for (const task of dailyTasks) finish(client, task);
  for (const task of dailyTasks) {
    const { result, taskInfo, rewards } = claim(client, task);
    expect([result, taskInfo.taskId, taskInfo.state]).toEqual([SUCCEED, task.taskId, HaveReward]);
    expect(rewards[0]!.rewardId).toBe(rowOf(task).TaskRewardId);
    // The same task a second time: it has been paid and must not pay again.
    expect(claim(client, task).result).toBe(FAILED);
  }
  watchAdvert(client, tab.AdvertPosType.AdvertPosType_TaskEveryDayGift);
  takeGift(client, "1");
  // Three tasks at 20 each and 10 for the gift make 70. Claimed tasks are no longer listed.
  expect(look(client)).toMatchObject({ dailyTasks: [], goalBoxScore: 70 });

  // The request has to name the current box; any other group is refused although the score would
  // be enough.
  expect(openBox(client, boxGroupId + 1).result).toBe(FAILED);
  const { result, refreshBoxGroupId, goalBoxScore, rewards } = openBox(client, boxGroupId);
  // The box takes 60 of the 70, and the 10 left over count towards the next one.
  expect([result, goalBoxScore]).toEqual([SUCCEED, 10]);
  expect(rewards[0]).toMatchObject({ rewardType: RewardType_BoxType, rewardId: 1 });
  // The first entry is the box itself, and what was in it follows.
  expect(rewards.length).toBeGreaterThan(1);
  expect(refreshBoxGroupId).not.toBe(boxGroupId);
  // The new group is the right one now, but 10 points don't open it.
  expect(openBox(client, refreshBoxGroupId).result).toBe(FAILED);
});

test("each gift takes an advert that was watched", () => {
  const client = new TestPlayer({ gold: 0 });
  expect(takeGift(client, "1").result).toBe(FAILED);
  // An advert is watched before each attempt, so the two failures have other reasons: gift 1 was
  // taken already, and there is no gift 4.
  const results = ["1", "1", "2", "4", "3"].map((gift) => {
    watchAdvert(client, tab.AdvertPosType.AdvertPosType_TaskEveryDayGift);
    return takeGift(client, gift).result;
  });
  expect(results).toEqual([SUCCEED, FAILED, SUCCEED, FAILED, SUCCEED]);
  // The player began without gold, so this is what the three gifts brought together.
  expect(client.player.role.gold).toBe(500);
  const { dailyGifts } = look(client);
  expect(dailyGifts.map(({ state }) => state)).toEqual([HaveReward, HaveReward, HaveReward]);
});

test("another task is free once, then costs diamonds or an advert; one that is done stays", () => {
  // 15 diamonds pay for one replacement at 10, and the 5 left are too few for another.
  const client = new TestPlayer({ diamond: 15 });
  const { dailyTasks } = look(client);
  const [first, second, third] = dailyTasks.map(({ UUId }) => UUId);
  // The first replacement of the day is free: the diamonds are still 15 further down.
  const free = refresh(client, TRT_Replace_Diamond, first);
  expect(free).toMatchObject({ result: SUCCEED, taskFreeRefreshTimes: 0, taskUUId: first });
  expect(dailyTasks.map(({ taskId }) => taskId)).not.toContain(free.taskInfo.taskId);
  expect(look(client).dailyTasks[0]).toEqual(free.taskInfo);
  // A second press finds the task gone.
  expect(refresh(client, TRT_Replace_Diamond, first).result).toBe(FAILED);
  expect(client.player.role.diamond).toBe(15);

  expect(refresh(client, TRT_Replace_Diamond, second).result).toBe(SUCCEED);
  expect(client.player.role.diamond).toBe(5);
  expect(refresh(client, TRT_Replace_Diamond, third).result).toBe(FAILED);
  // No advert has been watched for this yet.
  expect(refresh(client, TRT_Replace_AD, third).result).toBe(FAILED);
  watchAdvert(client, tab.AdvertPosType.AdvertPosType_ChangeEveryDayTask);
  // A finished task can't be replaced, even with an advert at hand. The refusal doesn't use the
  // advert up, as the next refresh works without watching another.
  finish(client, dailyTasks[2]!);
  expect(refresh(client, TRT_Replace_AD, third).result).toBe(FAILED);
  const open = look(client).dailyTasks.find(({ state }) => state === Open)!;
  expect(refresh(client, TRT_Replace_AD, open.UUId)).toMatchObject({
    result: SUCCEED,
    ADReplaceRefreshTimes: 2,
  });
});

test("while there are fewer than three, diamonds or an advert add one", () => {
  const client = new TestPlayer({ diamond: 1000 });
  // Makes room first: the first task is finished and claimed, which leaves two, and then the
  // refresh adds one.
  const add = (type: proto.TaskRefreshType) => {
    const [task] = look(client).dailyTasks as [proto.TaskData];
    finish(client, task);
    claim(client, task);
    return refresh(client, type);
  };
  look(client);
  watchAdvert(client, tab.AdvertPosType.AdvertPosType_ResetEveryDayTask);
  // Three tasks are there, so none can be added. The advert watched above isn't spent and pays for
  // the next call.
  expect(refresh(client, TRT_AD).result).toBe(FAILED);
  const forAdvert = add(TRT_AD);
  expect([forAdvert.result, forAdvert.taskUUId]).toEqual([SUCCEED, ""]);
  expect(forAdvert.ADRefreshLeftSec).toBeGreaterThan(0);
  expect(forAdvert.ADRefreshLeftSec).toBeLessThan(DAY);
  // Each round claims one task and adds one, until the fourth is refused and the count stays at 3.
  // The refusal costs nothing: 3 * 30 = 90 diamonds are gone in the end.
  const added = Array.from({ length: 4 }, () => add(TRT_Diamond));
  expect(added.map(({ result }) => result)).toEqual([SUCCEED, SUCCEED, SUCCEED, FAILED]);
  expect(added.map((answer) => answer.DemondUseRefreshTimes)).toEqual([1, 2, 3, 3]);
  expect(client.player.role.diamond).toBe(1000 - 3 * 30);
  // A fresh advert doesn't help: no time has passed since the first, and the wait it started is
  // still running.
  watchAdvert(client, tab.AdvertPosType.AdvertPosType_ResetEveryDayTask);
  expect(refresh(client, TRT_AD).result).toBe(FAILED);
});

test("midnight fills up to three, and what is there stays", () => {
  const client = new TestPlayer();
  // The three tasks go different ways: one is finished but not claimed, one is replaced, and one
  // is claimed and gone.
  const [done, begun, claimed] = look(client).dailyTasks as [proto.TaskData, ...proto.TaskData[]];
  finish(client, claimed!);
  claim(client, claimed!);
  finish(client, done);
  refresh(client, TRT_Replace_Diamond, begun!.UUId);
  const { diamond } = client.player.role;
  pass(DAY);
  // Just then nobody pays for what comes by itself.
  expect(refresh(client, TRT_Diamond).result).toBe(FAILED);
  expect(client.player.role.diamond).toBe(diamond);
  client.received(Ptl.PushDailyRefresh);
  // This message wasn't asked for: it comes with the new day. Two tasks were left, so one was
  // added to make three.
  const { dailyTasks, taskFreeRefreshTimes, goalBoxScore } = client.received(Ptl.TaskInfoRsp);
  expect(dailyTasks).toHaveLength(3);
  expect(dailyTasks[0]).toMatchObject({ taskId: done.taskId, state: Reward });
  // The free replacement used yesterday is back, while the 20 points from the claimed task outlast
  // midnight.
  expect([taskFreeRefreshTimes, goalBoxScore]).toEqual([1, 20]);
});

/**
 * Kinds of task that a new player must not get, because they need something not yet open to them.
 * The test below compares exact sets, so a kind that is missing here, or listed without need,
 * makes it fail.
 */
const forLater: readonly tab.TaskFinishType[] = [
  TaskFinishType.TaskFinishType_TeamworkCount,
  TaskFinishType.TaskFinishType_TeamworkWave,
  TaskFinishType.TaskFinishType_ChallengeBossCount,
  TaskFinishType.TaskFinishType_AllianceDonateTimes,
  TaskFinishType.TaskFinishType_AllianceHotspringAction,
  TaskFinishType.TaskFinishType_FarmHatchCount,
  TaskFinishType.TaskFinishType_FarmStrokeEgg,
  TaskFinishType.TaskFinishType_FarmPickUpWizard,
  // For owners of a stone, which is worth three tasks.
  TaskFinishType.TaskFinishType_HeroZhaoHuanChouKa,
];

test("nobody is asked for what is locked, nor twice for the same kind of thing", () => {
  // Replaces tasks 300 times, going round the three places, and gathers the kinds that turn up.
  // The draws are random, and that many make it very likely that each possible kind is seen. The
  // first replacement is free and 299 at 10 diamonds cost 2990, so 10,000 are enough.
  const kindsFor = (client: TestPlayer) => {
    const kinds = new Set<tab.TaskFinishType>();
    for (let i = 0; i < 300; i++) {
      const { dailyTasks } = look(client);
      const types = dailyTasks.map((task) => rowOf(task).Type);
      // Three different kinds among three tasks, checked again after each replacement.
      expect(new Set(types).size).toBe(3);
      for (const type of types) kinds.add(type);
      refresh(client, TRT_Replace_Diamond, dailyTasks[i % 3]!.UUId);
    }
    return kinds;
  };
  const beginner = kindsFor(new TestPlayer({ diamond: 10_000 }));
  const all = tab.Data.TaskTable.map(({ Type }) => Type);
  expect(beginner).toEqual(new Set(all.filter((type) => !forLater.includes(type))));

  const member = new TestPlayer({ diamond: 10_000 });
  // A high best score, an alliance and one stone together open the kinds that were held back, so
  // the whole table must turn up.
  member.player.role.rankData.historyMaxScore = 3000;
  member.player.role.allianceData = new proto.RoleAllianceData({ allianceID: "a" });
  member.player.add({ [proto.ConstItemID.CTI_SummonXingshi]: 1 });
  expect(kindsFor(member)).toEqual(new Set(all));
});
