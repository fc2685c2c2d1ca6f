/*
 * Tests two series of tasks that open day by day, the hero road and May Day, by sending requests
 * as a client and reading the responses. Deeds are counted straight on the player, without a
 * fight, and `pass` moves the clock on by seconds. The steps within a test build on each other:
 * progress, rewards and the time that has passed carry over from one to the next, so their order
 * matters.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { worthOf } from "../economy";
import { newDay } from "../occasions";
import { countDeed, countEachDeed } from "../players/deeds";
import { mailsOf } from "../players/mails";
import { TestPlayer } from "../TestPlayer";
import { now, startOf, today } from "../time";

const { TaskOpen, Award, GetNormalAward, GetADAward } = proto.HLTaskType;
const { NormalTaskType, ADTaskType } = proto.HLAwardType;
const Claim = proto.Msg_ReceiveHeroLoadTaskRewardRsp.ErrorCode;
const StepClaim = proto.Msg_ReceiveHeroLoadTaskStepRewardRsp.ErrorCode;
const DAY = 24 * 60 * 60;

function look(client: TestPlayer) {
  client.send(Ptl.HeroLoadTaskListReq);
  return client.received(Ptl.HeroLoadTaskListRsp);
}

/**
 * Claims the normal reward unless told otherwise; the one for an advert is a claim of its own for
 * the same task.
 */
function claim(client: TestPlayer, taskId: number, ntype = NormalTaskType) {
  client.send(Ptl.ReceiveHeroLoadTaskRewardReq, { taskId, ntype });
  return client.received(Ptl.ReceiveHeroLoadTaskRewardRsp);
}

function claimStep(client: TestPlayer, scoreID: number) {
  client.send(Ptl.ReceiveHeroLoadTaskStepRewardReq, { scoreID });
  return client.received(Ptl.ReceiveHeroLoadTaskStepRewardRsp).result;
}

const watchAdvert = (client: TestPlayer) =>
  client.send(Ptl.ReportedAdvertTypeReq, {
    AdvertType: tab.AdvertPosType.AdvertPosType_HeroLoadADGetAward,
    viewStatus: 1,
  });

/** By their rows: fights of the first and the second day, and a task without an advert. */
const [FIGHTS, LATER_FIGHTS, NO_ADVERT] = [101, 201, 105];
const fight = (client: TestPlayer, times: number) =>
  countDeed(client.player, tab.TaskFinishType.TaskFinishType_FightCount, times);

test("the road's tasks count from their own day, and pay once, and again for an advert", () => {
  const client = new TestPlayer({ gold: 0 });
  // These fights come before the first look at the road and must not count: no push is sent, and
  // afterwards every task is still at TaskOpen.
  fight(client, 50);
  expect(client.unread).not.toContain("PushHeroLoadTaskUpate");
  const { unlockDay, endUTC, tasks } = look(client);
  expect([unlockDay, endUTC]).toEqual([1, startOf(today() + 10)]);
  expect(new Set(tasks.map(({ state }) => state))).toEqual(new Set([TaskOpen]));

  // The task wants three fights: two are refused, and the third makes it ready.
  fight(client, 2);
  expect(claim(client, FIGHTS).result).toBe(Claim.Failed);
  fight(client, 1);
  // There are two pushes, one for the two fights together and one for the third. The first is read
  // and dropped, so that the next line sees the progress of 3.
  client.received(Ptl.PushHeroLoadTaskUpate);
  const [pushed] = client.received(Ptl.PushHeroLoadTaskUpate).tasks;
  expect(pushed).toMatchObject({ taskID: FIGHTS, taskProgress: 3, state: Award });
  expect(claim(client, LATER_FIGHTS).result).toBe(Claim.TaskUnOpen);
  expect(claim(client, 9999).result).toBe(Claim.TaskInExistence);

  // Nothing is paid for an advert before the first reward, or without having seen one.
  watchAdvert(client);
  // This refusal must not use up the advert: the claim that succeeds further down relies on the
  // same one.
  expect(claim(client, FIGHTS, ADTaskType).result).toBe(Claim.Failed);
  expect(claim(client, FIGHTS)).toMatchObject({
    result: Claim.Succeed,
    HLScore: 15,
    taskCells: { state: GetNormalAward },
  });
  expect(claim(client, FIGHTS).result).toBe(Claim.AlreadyReceived);
  // Checked after the refused second claim, to show that it added nothing to the 500.
  expect(client.player.role.gold).toBe(500);
  const more = claim(client, FIGHTS, ADTaskType);
  expect(more).toMatchObject({ HLScore: 20, taskCells: { state: GetADAward } });
  expect(claim(client, FIGHTS, ADTaskType).result).toBe(Claim.AlreadyReceived);
  // The advert brought 1000 more, and 5 more score: 15 became 20.
  expect(client.player.role.gold).toBe(1500);

  countEachDeed(client.player, 50);
  claim(client, NO_ADVERT);
  watchAdvert(client);
  // The task is done, its first reward claimed and an advert watched, so what is left to refuse it
  // is that its row has none.
  expect(claim(client, NO_ADVERT, ADTaskType).result).toBe(Claim.Failed);

  pass(DAY);
  const next = look(client);
  expect(next.unlockDay).toBe(2);
  // The 50 deeds of each kind from the day before don't count for a task that opens today.
  expect(next.tasks.find(({ taskID }) => taskID === LATER_FIGHTS)?.taskProgress).toBe(0);
});

test("steps are paid once their score is reached; the rest comes by mail after the end", () => {
  const client = new TestPlayer();
  // The look is needed although its result isn't used: as the test above shows, deeds before the
  // first one don't count.
  look(client);
  countEachDeed(client.player, 200);
  for (const id of [101, 102, 103, 104]) claim(client, id);
  // Four tasks don't bring enough score for the first step; the fifth, claimed a day later, does.
  expect(claimStep(client, 1)).toBe(StepClaim.UnFinishTaskStep);
  pass(DAY);
  countEachDeed(client.player, 200);
  claim(client, 201);
  // The order matters, since the second claim of step 1 has to find it paid. Step 2 still lacks
  // score, which has another code than the plain failure of 7.
  expect([1, 1, 2, 7].map((step) => claimStep(client, step))).toEqual([
    StepClaim.Succeed,
    StepClaim.AlreadyReceived,
    StepClaim.UnFinishTaskStep,
    StepClaim.Failed,
  ]);

  // With the day that has passed already this makes ten, which is where `endUTC` lies.
  pass(9 * DAY);
  newDay.happen(client.player);
  // The second new day must not send the mail again.
  newDay.happen(client.player);
  const mails = mailsOf(client.player).filter(({ letter }) => letter.title === "英雄之路");
  expect(mails).toHaveLength(1);
  // Five tasks, whose score reaches the second step.
  const worth = mails[0]!.letter.rewards!.reduce((sum, reward) => sum + worthOf(reward), 0);
  // That makes 100. Step 1 was claimed by hand before the end and isn't paid again.
  expect(worth).toBe(5 * 10 + 50);
  expect(look(client).endUTC).toBeLessThanOrEqual(now());
  // After the end nothing can be claimed by hand any more, neither a task nor a step.
  expect(claim(client, 202).result).toBe(Claim.TaskUnOpen);
  expect(claimStep(client, 2)).toBe(StepClaim.Failed);
});

test("May Day's tasks open on its days only", () => {
  const client = new TestPlayer();
  const { WuyiActivityStartTimestamp: start, WuyiActivityEndTimestamp: end } =
    tab.Data.GetKeyValue_ConfigTable();
  const openDays = () => {
    client.send(Ptl.WuYiTaskListReq);
    return client.received(Ptl.WuYiTaskListRsp).unlockDay;
  };
  // Counts deeds anew before each claim, so that a refusal is due to the day and not to missing
  // progress.
  const claimFights = () => {
    countEachDeed(client.player, 200);
    client.send(Ptl.ReceiveWuYiTaskRewardReq, { taskId: FIGHTS });
    return client.received(Ptl.ReceiveWuYiTaskRewardRsp).result;
  };
  // One second before the start. A day of 0 means that nothing is open.
  pass(start - 1 - now());
  expect([openDays(), claimFights()]).toEqual([0, Claim.TaskUnOpen]);
  pass(1);
  expect([openDays(), claimFights()]).toEqual([1, Claim.Succeed]);
  // The last second still belongs to the event, with all five days open; one second later it is
  // over.
  pass(end - now());
  expect(openDays()).toBe(5);
  pass(1);
  expect([openDays(), claimFights()]).toEqual([0, Claim.TaskUnOpen]);
  // No new day is set off here: the requests after the end are enough for the mail to come.
  const [mail] = mailsOf(client.player).filter(({ letter }) => letter.title === "五一活动");
  expect(mail?.letter.rewards).not.toHaveLength(0);
});
