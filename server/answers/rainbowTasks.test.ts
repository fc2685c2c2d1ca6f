/*
 * Follows players up the rainbow ladder, whose levels each hold a task with a right reward for all
 * and a left one that diamonds open. `Climber` wraps the requests and does the tasks by counting
 * deeds, so the tests can speak of working, claiming and climbing. Most of them check the purse or
 * the task list after a fixed order of calls, since each level opens only when the one before it
 * is claimed. Time and season are moved by the shared clock and settings.
 */
import { afterEach, expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { worthOf } from "../economy";
import { countDeed } from "../players/deeds";
import { canDo } from "../players/openTasks";
import { seasonsEnd } from "../players/season";
import { settings } from "../settings";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";
import { now } from "../time";

const { CTI_Gold, CTI_Diamond, CTI_RoleExp } = proto.ConstItemID;
const { Open, Reward, HaveReward, UnOpen } = proto.TaskState;
const Upgrade = proto.Msg_UpLvRainbowRsp.ErrorCode;
const Finish = proto.Msg_ImmFinishRainbowTaskRsp.ErrorCode;
const Refresh = proto.Msg_RefreshRainbowTaskRsp.ErrorCode;
/**
 * Each response has its own enum, so the two results that they have in common are compared as
 * plain numbers.
 */
const [SUCCEED, FAILED] = [0, 1];
const DAY = 24 * 3600;

afterEach(() => {
  // The settings are shared by all tests here and one of them changes the season, so it is put
  // back after each.
  settings.season = 0;
});

/** Of a player who has just come to the ladder. */
class Climber extends TestPlayer {
  constructor(cups = 320) {
    // Starting with an empty purse makes each later sum exactly what the test added or earned.
    super({ gold: 0, diamond: 0 });
    // The ladder opens by the highest score ever reached, and 320 is just enough for it; a test
    // below uses 319 to stay outside.
    this.player.role.rankData.historyMaxScore = cups;
  }

  look(): proto.Msg_RainbowTaskListRsp {
    this.send(Ptl.RainbowTaskListReq);
    return this.received(Ptl.RainbowTaskListRsp);
  }

  get running(): proto.RainbowTaskPushData {
    // For players who are on the ladder. It is read anew each time, because a claim or a refresh
    // puts another task here.
    return this.player.role.runningRainbowTask!;
  }

  /** Does so much of what the running task asks for. */
  work(part = 1): void {
    const { Type, FinishCondition } = rowOf(this.running.data);
    // Rounds up, so that some work is always done: half of a task that asks for 5 counts 3, and
    // half of one that asks for 1 completes it.
    countDeed(this.player, Type, Math.ceil(part * FinishCondition));
  }

  claim(taskStarLv: number, bLeftReward = false): proto.Msg_ReceiveRainbowRewardRsp {
    this.send(Ptl.ReceiveRainbowRewardReq, { taskStarLv, bLeftReward });
    return this.received(Ptl.ReceiveRainbowRewardRsp);
  }

  climb(levels: number): void {
    for (let i = 0; i < levels; i++) {
      this.work();
      // Claims only the right reward, so the left ones of all levels passed stay open for later.
      this.claim(this.running.taskStarLv);
    }
  }

  /**
   * The default is evaluated at each call, so it means whichever task is running then. Tests pass
   * an old or closed id to be refused.
   */
  finish(taskUUID = this.running.data.UUId, bCostGold = false) {
    this.send(Ptl.ImmFinishRainbowTaskReq, { taskUUID, bCostGold });
    return this.received(Ptl.ImmFinishRainbowTaskRsp);
  }

  refresh(taskUUID = this.running.data.UUId) {
    const { taskStarLv } = this.running;
    // Only the id can be out of date here; the level sent is that of the task now running.
    this.send(Ptl.RefreshRainbowTaskReq, { taskUUID, taskStarLv });
    return this.received(Ptl.RefreshRainbowTaskRsp);
  }

  upgrade(): number {
    this.send(Ptl.UpLvRainbowReq);
    return this.received(Ptl.UpLvRainbowRsp).result;
  }

  /** Of progress that the lobby tells. */
  news(): number[] {
    // The news goes out with the world's tick and not with the deed, so nothing would be unread
    // without it.
    testWorld.tick();
    const count = this.unread.filter((name) => name === "PushRainbowTaskUpdate").length;
    // The messages are counted first and then read one by one. Each becomes a share of its task,
    // so 1 means finished, whatever the task asks for.
    return Array.from({ length: count }, () => {
      const { data } = this.received(Ptl.PushRainbowTaskUpdate).data;
      return data.score / rowOf(data).FinishCondition;
    });
  }
}

const rowOf = ({ taskId }: proto.RainbowTaskData) =>
  tab.Data.RainbowTaskTableByID.getValue(taskId)!;

test("a finished level pays once, and opens the next", () => {
  const client = new Climber();
  // In turn: a level that isn't finished, one that isn't open, and one that doesn't exist.
  expect([client.claim(0).result, client.claim(1).result, client.claim(-1).result]).toEqual(
    Array(3).fill(FAILED),
  );
  client.work();
  const [first, second] = client.look().taskList;
  // A finished task stays `Open` until its reward is claimed; only the state of the right reward
  // shows that it is done.
  expect(first).toMatchObject({
    data: { state: Open },
    leftReward: { rewardState: UnOpen },
    rightReward: { rewardState: Reward },
  });
  expect(second).toMatchObject({ data: { state: UnOpen }, rightReward: { rewardState: UnOpen } });

  const { rewardId, rewardCount } = first!.rightReward.rewardInfo;
  const before = client.player.item(rewardId)?.count ?? 0;
  // The left one isn't paid for.
  expect([client.claim(0, true).result, client.claim(0).result]).toEqual([FAILED, SUCCEED]);
  expect(client.claim(0).result).toBe(FAILED);
  expect(client.player.item(rewardId)?.count).toBe(before + rewardCount);

  // The task that opens is the very one that the list had shown ahead, with only its state
  // changed.
  expect(client.running).toMatchObject({ taskStarLv: 1, data: { ...second!.data, state: Open } });
  expect(client.look().taskList[0]?.rightReward.rewardState).toBe(HaveReward);
});

test("the lobby tells once of all progress, and of none before the ladder opens", () => {
  // One cup short of the ladder, so the work that follows is told to nobody.
  const client = new Climber(319);
  client.work();
  expect(client.news()).toEqual([]);
  client.player.role.rankData.historyMaxScore = 320;
  client.climb(5);
  // Five tasks were finished and claimed within one tick, so no progress is left to tell.
  expect(client.news()).toEqual([]);
  client.work(0.4);
  client.work(0.6);
  client.work();
  // Three pieces of work give a single message, and the surplus of the last is cut off: the share
  // is 1, not 2.
  expect(client.news()).toEqual([1]);
  expect(client.news()).toEqual([]);
  // More work on a finished task changes nothing and so isn't told.
  client.work();
  expect(client.news()).toEqual([]);
});

test("gold or diamonds finish the running task at once, and are taken once", () => {
  const client = new Climber();
  const { player } = client;
  const closed = client.look().taskList[1]!.data.UUId;
  // In turn: the running task without the diamonds for it, an id that no task has, and the task of
  // the next level, which isn't open yet.
  const results = [client.finish(), client.finish("", true), client.finish(closed)];
  expect(results.map(({ result }) => result)).toEqual([
    Finish.DiamondNotEnough,
    Finish.TaskInExistence,
    Finish.TaskUnOpen,
  ]);
  // Passing undefined picks the default id, so that gold can be chosen for the running task.
  expect(client.finish(undefined, true).result).toBe(Finish.GoldNotEnough);

  player.add({ [CTI_Diamond]: 100, [CTI_Gold]: 5000 });
  const { data, result } = client.finish();
  expect(result).toBe(SUCCEED);
  expect(data.data.score).toBe(rowOf(data.data).FinishCondition);
  // A finished task can't be finished again, and the sums below show that nothing was taken for
  // trying.
  expect(client.finish().result).toBe(FAILED);
  expect(client.claim(0).result).toBe(SUCCEED);
  expect(client.finish(undefined, true).result).toBe(SUCCEED);
  // The first level took 20 of 100 diamonds and the second 1,000 of 5,000 gold.
  expect([player.role.diamond, player.role.gold]).toEqual([80, 4000]);
});

test("a day has one free replacement and three for adverts, with the same rewards", () => {
  const client = new Climber();
  // On the first levels half a task may be all of it.
  client.climb(10);
  const before = client.look();
  expect(before).toMatchObject({ bFreeRefreshTask: true, leftAdCount: 3 });
  // Some progress is made first, so that the score of 0 after the refresh proves something.
  client.work(0.5);
  const old = client.running.data;
  const { result, newTask } = client.refresh();
  expect(result).toBe(SUCCEED);
  // Ten levels were climbed, so the running one has index 10. Its rewards have to be as they were
  // before, while the task is new and starts from nothing.
  expect(newTask).toMatchObject({ ...before.taskList[10], data: { state: Open, score: 0 } });
  expect(newTask.data.taskId).not.toBe(old.taskId);
  expect(client.running.data.UUId).toBe(newTask.data.UUId);
  // A second press.
  expect(client.refresh(old.UUId).result).toBe(Refresh.TaskInExistence);
  // The refused second press used up none of the day's adverts.
  expect(client.look()).toMatchObject({ bFreeRefreshTask: false, leftAdCount: 3 });

  // With the free one gone, three more are paid with adverts and the fourth is refused.
  const results = [1, 2, 3, 4].map(() => client.refresh().result);
  expect(results).toEqual([SUCCEED, SUCCEED, SUCCEED, FAILED]);
  expect(client.look().leftAdCount).toBe(0);
  pass(DAY);
  // A finished task can't be replaced, even on a new day, and the refusal leaves the day's free
  // refresh unspent.
  client.work();
  expect(client.refresh().result).toBe(FAILED);
  expect(client.look().bFreeRefreshTask).toBe(true);
});

test("diamonds open the left rewards of all levels, but not on the season's last day", () => {
  const client = new Climber();
  // Levels 0 and 1 are finished now and level 2 is running, which is why the last of the three
  // left rewards below is refused.
  client.climb(2);
  expect(client.upgrade()).toBe(Upgrade.DiamondNotEnough);
  client.player.add({ [CTI_Diamond]: 700 });
  expect([client.upgrade(), client.upgrade()]).toEqual([SUCCEED, Upgrade.AlreadyUpLv]);
  // The upgrade costs 300, and the second try took nothing: 700 - 300 = 400.
  expect(client.player.role.diamond).toBe(400);
  expect([0, 1, 2].map((level) => client.claim(level, true).result)).toEqual([
    SUCCEED,
    SUCCEED,
    FAILED,
  ]);
  expect(client.look().bCanUpLv).toBe(false);

  const late = new Climber();
  late.player.add({ [CTI_Diamond]: 700 });
  // Moves to half a day before the season's end, well within the last day on which upgrading is
  // barred.
  pass(seasonsEnd() - now() - DAY / 2);
  expect(late.upgrade()).toBe(Upgrade.BanLvUpTime);
  // The flag is still true here, so it doesn't tell of the bar in time; above, it turned false
  // with the upgrade.
  expect(late.look().bCanUpLv).toBe(true);
  pass(DAY);
});

test("with the season ends its ladder, and brings what was earned and not taken", () => {
  const client = new Climber();
  const [first, second] = client.look().taskList.map(({ rightReward }) => rightReward.rewardInfo);
  client.climb(1);
  // Level 0 is finished and claimed, level 1 finished only. This is the difference that the
  // rewards below have to show.
  client.work();
  const { overUTC } = client.look();
  settings.season = 30;
  // The old task counts as over as soon as the season has changed, although the list still shows
  // the old ladder and its end until the rank reward is opened.
  expect(client.finish().result).toBe(Finish.TaskOver);
  expect(client.look().overUTC).toBe(overUTC);
  // Clears what came before, so that the messages read below are those that opening the reward
  // brings.
  client.inbox.clear();

  client.send(Ptl.OpenRankRewardReq);
  const { seasonBoxRewards } = client.received(Ptl.OpenRankRewardRsp);
  expect(seasonBoxRewards).toContainEqual(second);
  expect(seasonBoxRewards).not.toContainEqual(first);
  expect(client.received(Ptl.PushRainbowTaskRedDotStatus).bHave).toBe(true);
  const { runningTaskData } = client.received(Ptl.PushRainbowTaskExpireRefresh);
  // The new ladder starts at level 0 with the task that was pushed.
  expect(client.running).toMatchObject({ taskStarLv: 0, data: { ...runningTaskData, score: 0 } });
  // What was earned on level 1 of the old ladder came with the season's box, so it can't be
  // claimed here again.
  expect(client.claim(1).result).toBe(FAILED);
  client.climb(1);
  expect(client.running.taskStarLv).toBe(1);
});

test("whoever has taken everything hears so at each login", () => {
  const client = new Climber();
  // The inbox is emptied after each look, so that the message of one login isn't found again at
  // the next.
  const isTold = () => {
    client.comeBack(false);
    const isTold = client.unread.includes("PushRainbowTaskRedDotStatus");
    client.inbox.clear();
    return isTold;
  };
  const last = client.look().taskList.length - 1;
  // Climbing as many levels as the last index leaves the last level running, with all the others
  // claimed on the right.
  client.climb(last);
  client.work();
  client.comeBack(false);
  expect(client.received(Ptl.SyncRole).data?.runningRainbowTask?.taskStarLv).toBe(last);
  // The right reward of the last level still waits, so the message stays away; it comes once that
  // is claimed.
  expect(isTold()).toBe(false);
  client.claim(last);
  expect(isTold()).toBe(true);
  client.player.add({ [CTI_Diamond]: 300 });
  // Upgrading opens the left rewards of all levels, so there is something to take again and the
  // message stops.
  client.upgrade();
  expect(isTold()).toBe(false);
});

test("no level pays for being finished at once, and each has another task to offer", () => {
  const client = new Climber();
  const levels = client.look().taskList;
  for (const [level, { leftReward, rightReward }] of levels.entries()) {
    const rewards = [leftReward, rightReward].map(({ rewardInfo }) => rewardInfo);
    for (const { rewardId } of rewards) expect([CTI_Gold, CTI_Diamond]).not.toContain(rewardId);
    const isLast = level === levels.length - 1;
    // The last level's left reward is experience, which `worthOf` counts as 0; all other left
    // rewards are worth 40 and the right ones 20.
    expect(rewards.map(worthOf)).toEqual([isLast ? 0 : 40, 20]);
    if (isLast) expect(rewards[0]?.rewardId).toBe(CTI_RoleExp);
    const tasks = tab.Data.RainbowTaskTable.filter(
      ({ Level, Type }) => Level === level && canDo(client.player, Type),
    );
    // A refresh has to bring a different task, so each level needs at least two that this player
    // can do.
    expect(tasks.length).toBeGreaterThan(1);
  }
});
