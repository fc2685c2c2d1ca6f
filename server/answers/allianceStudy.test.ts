/*
 * Tests the alliances' weekly study: members hand in materials for points, claim daily rewards and
 * tasks, draw cards after the week and trade materials with each other. Helpers at the top found
 * an alliance, read a member's state and hand in items through the same messages a client sends.
 * Time passes only through `pass`, and most changes of day or week show after a tick of the shared
 * world. One test builds worlds of its own in a temporary folder to see what is stored.
 */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { expect, test, vi } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { countEachDeed } from "../players/deeds";
import { mailsOf } from "../players/mails";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";
import { nextWeek, now } from "../time";
import { World } from "../World";

const Sent = proto.Msg_AllianceStudySendRsp.ErrorCode;
const Drawn = proto.Msg_AllianceStudyGetRewardRsp.ErrorCode;
const Traded = proto.Msg_AllianceStudyExchangeItemRsp.ErrorCode;
const { AllianceStudyExchange, AllianceStudyExchangeComplete } = proto.GlobalMessageType;

/**
 * Two item ids that the study accepts; one BOOK brings 10 points, so ten of them fill a member's
 * day.
 */
const [NOTES, BOOK] = [201, 203];
const DAY = 24 * 3600;

let count = 0;

/** Players who have an alliance of their own; `recruits` of robots come if asked. */
function alliance(members: number, recruits = false): TestPlayer[] {
  const [founder, ...others] = Array.from({ length: members }, () => new TestPlayer());
  const found = testWorld.alliances.found(founder!.player, {
    name: `学者${++count}`,
    icon: 1,
    instruction: "",
    joinType: 0,
    joinMinScore: 0,
  });
  // With no recruits left, no robot joins and adds points that a test doesn't expect.
  if (!recruits) found.recruits = [];
  // The tests count on the others being members right after asking.
  for (const { player } of others) testWorld.alliances.ask(player, found);
  for (const client of [founder!, ...others]) client.inbox.clear();
  return [founder!, ...others];
}

const allianceOf = ({ player }: TestPlayer) => testWorld.alliances.of(player.role.id)!;

function info(client: TestPlayer) {
  client.send(Ptl.AllianceStudyRoleGetInfoReq);
  const { commonData, roleData } = client.received(Ptl.AllianceStudyRoleGetInfoRsp);
  return { week: commonData!, today: roleData! };
}

/**
 * Without a seasonId the current week is asked for first, which sends one more request before the
 * hand-in.
 */
function handIn(client: TestPlayer, itemId: number, seasonId = info(client).week.seasonId) {
  client.send(Ptl.AllianceStudySendReq, { seasonId, itemId });
  return client.received(Ptl.AllianceStudySendRsp);
}

/**
 * The material depends on the boss the player has today, so two members can need different ones.
 */
const materialOf = (client: TestPlayer): number =>
  tab.Data.AllianceStudyBossTableByID.getValue(info(client).today.todayBossId)!.NeedItem;

/**
 * The titles of a player's study letters only; other mail is left out.
 */
const titles = ({ player }: TestPlayer) =>
  mailsOf(player)
    .map(({ letter }) => letter.title)
    .filter((title) => title.startsWith("公会研究"));
const tick = () => testWorld.tick();

test("what members hand in lifts the alliance, up to the day's limit", () => {
  const [one, other] = alliance(2) as [TestPlayer, TestPlayer];
  const own = materialOf(one);
  expect(own).not.toBe(materialOf(other));
  one.player.add({ [BOOK]: 12, [own]: 1, [materialOf(other)]: 1 });
  const week = info(one).week.seasonId;
  // NOTES are accepted but the player has none. The other's material is in the bag but doesn't fit
  // this player's boss, and item 1 is no material at all.
  expect([NOTES, materialOf(other), 1].map((item) => handIn(one, item).result)).toEqual([
    Sent.NotEnough,
    Sent.Failed,
    Sent.Failed,
  ]);
  // A hand-in that names last week is refused, though the player has the book.
  expect(handIn(one, BOOK, week - 1).result).toBe(Sent.Failed);
  // Cleared so that the push read below can only come from the next hand-in.
  other.inbox.clear();
  expect(handIn(one, own).roleData?.todayPoint).toBe(10);
  // The alliance's progress moves for the other member too, but the points of the day stay each
  // player's own.
  expect(other.received(Ptl.AllianceStudyChangePush)).toMatchObject({
    commonData: { phaseId: 0, phaseVal: 10 },
    roleData: { todayPoint: 0 },
  });
  for (let i = 0; i < 9; i++) handIn(one, BOOK);
  // One material and nine books make 100 points, which ends the first stage exactly and leaves 0
  // towards the next.
  expect(info(other)).toMatchObject({
    week: { phaseId: 1, phaseVal: 0 },
    today: { todayPoint: 0 },
  });
  expect(handIn(one, BOOK).result).toBe(Sent.SendMax);
  // Nine of the twelve books were used, and the refused one wasn't taken.
  expect(one.player.item(BOOK)?.count).toBe(3);

  const { diamond } = one.player.role;
  const claim = (client: TestPlayer) => {
    client.send(Ptl.AllianceStudyGetTodayRewardReq);
    return client.received(Ptl.AllianceStudyGetTodayRewardRsp).result;
  };
  // The other member has no points today and is refused; the first succeeds once and is refused
  // the second time.
  expect([claim(other), claim(one), claim(one)]).toEqual([1, 0, 1]);
  expect(one.player.role.diamond).toBe(diamond + 20);
});

test("a new alliance renews nothing, and without one nothing is answered but a refusal", () => {
  const [one] = alliance(1) as [TestPlayer];
  one.player.add({ [BOOK]: 2 });
  handIn(one, BOOK);
  const before = info(one).today;
  testWorld.alliances.leave(one.player);
  one.send(Ptl.AllianceStudyRoleGetInfoReq);
  expect(one.received(Ptl.AllianceStudyRoleGetInfoRsp).result).toBe(1);
  testWorld.alliances.ask(one.player, testWorld.alliances.find("ra1")!);
  expect(before.todayPoint).toBe(10);
  // Points and tasks of the day belong to the player, so a change of alliance must neither reset
  // nor redraw them.
  expect(info(one).today).toEqual(before);
});

test("five tasks bring common materials for 60 points, and four bosses' that are for others", () => {
  const [one] = alliance(1) as [TestPlayer];
  const tasks = info(one).today.todayTaskList;
  expect([tasks.length, new Set(tasks.map(({ taskId }) => taskId)).size]).toEqual([5, 5]);
  one.inbox.clear();
  // Counts 50 of each deed, enough to finish all five tasks at once.
  countEachDeed(one.player, 50);
  const claim = (taskId: string) => {
    one.send(Ptl.AllianceStudyGetTaskRewardReq, { taskId });
    return one.received(Ptl.AllianceStudyGetTaskRewardRsp);
  };
  const told = one.received(Ptl.AllianceStudyTaskChangePush).changeTasks;
  expect(told[0]?.state).toBe(1);
  const awards = tasks.flatMap(({ UUId }) => claim(UUId).awards);
  expect(claim(tasks[0]!.UUId).result).toBe(1);
  const { StudyMaterial, StudyMaterialValue } = tab.Data.GetKeyValue_ConfigTable();
  const common = awards.map(
    ({ rewardId, rewardCount }) =>
      rewardCount * (StudyMaterialValue[StudyMaterial.indexOf(rewardId)] ?? 0),
  );
  expect(common.reduce((sum, points) => sum + points)).toBe(60);
  const special = awards.filter(({ rewardId }) => !StudyMaterial.includes(rewardId));
  expect(special.length).toBe(4);
  // The special materials are never the player's own, which is what makes trading worthwhile.
  expect(special.map(({ rewardId }) => rewardId)).not.toContain(materialOf(one));
});

test("what wasn't claimed by midnight comes by mail; members there hear of the new day", () => {
  const [one] = alliance(1) as [TestPlayer];
  const tasks = info(one).today.todayTaskList;
  countEachDeed(one.player, 50);
  one.player.add({ [BOOK]: 10 });
  for (let i = 0; i < 10; i++) handIn(one, BOOK);
  // One task is claimed by hand, so the mail is about the other tasks and the day's reward.
  one.send(Ptl.AllianceStudyGetTaskRewardReq, { taskId: tasks[0]!.UUId });
  one.inbox.clear();
  pass(DAY);
  tick();
  // Everything unclaimed comes in one letter.
  expect(titles(one)).toEqual(["公会研究奖励"]);
  expect(one.received(Ptl.AllianceStudyChangePush).roleData?.todayPoint).toBe(0);
  const { diamond } = one.player.role;
  one.takeMail();
  // The 20 diamonds are the day's reward, the same amount as when it is claimed by hand.
  expect(one.player.role.diamond).toBe(diamond + 20);
  pass(DAY);
  tick();
  // A day without any work brings no second letter.
  expect(titles(one).length).toBe(1);
});

/** A week in which all of them do a day's work. */
function study(members: readonly TestPlayer[]): void {
  for (const client of members) {
    client.player.add({ [BOOK]: 10 });
    for (let i = 0; i < 10; i++) handIn(client, BOOK);
  }
  // Goes one minute into the new week; the tick after it closes the old one.
  pass(nextWeek() - now() + 60);
  tick();
}

test("after the week whoever took part draws a card, another one if somebody was faster", () => {
  const [one, other, idle] = alliance(3) as [TestPlayer, TestPlayer, TestPlayer];
  study([one, other]);
  // Whoever handed in nothing isn't among last week's players, and the new week starts at stage 0
  // with no points.
  expect(info(one).week).toMatchObject({
    lastWeekPhaseId: 1,
    phaseId: 0,
    phaseVal: 0,
    lastWeekPlayers: [one, other].map(({ player }) => player.role.id),
  });
  const pool = () => {
    one.send(Ptl.AllianceStudyRewardInfoReq);
    return one.received(Ptl.AllianceStudyRewardInfoRsp).rewardList;
  };
  // One card for each of the two who took part, and what is on them stays hidden until they are
  // turned.
  expect(pool().map(({ status, rewards }) => [status, rewards.length])).toEqual([
    [0, 0],
    [0, 0],
  ]);
  const drawCard = (client: TestPlayer, id: number) => {
    client.send(Ptl.AllianceStudyGetRewardReq, { id });
    return client.received(Ptl.AllianceStudyGetRewardRsp);
  };
  expect(drawCard(idle, 0).result).toBe(Drawn.NotJoin);
  expect(drawCard(one, 1)).toMatchObject({ result: Drawn.Successed, id: 1 });
  expect(drawCard(one, 0).result).toBe(Drawn.Received);
  // Card 1 is already gone, so the answer names card 0 instead of refusing.
  expect(drawCard(other, 1)).toMatchObject({ result: Drawn.Successed, id: 0 });
  // A turned card shows who turned it.
  expect(pool()[1]).toMatchObject({ status: 1, roleData: { roleName: one.player.role.name } });
});

test("a card that nobody turned comes by mail when its member leaves or the next week ends", () => {
  const [one, other] = alliance(2) as [TestPlayer, TestPlayer];
  study([one, other]);
  testWorld.alliances.leave(other.player);
  // Leaving alone isn't checked for mail; the letter is expected after the next tick.
  tick();
  expect(titles(other)).toContain("公会研究奖池奖励");
  // The member who stayed has letters for the day and for the ranking, but none for the card,
  // which can still be drawn.
  expect(titles(one)).toEqual(["公会研究奖励", "公会研究排行奖励"]);
  // Once the following week is over as well, the unturned card is sent by mail.
  pass(7 * DAY);
  tick();
  expect(titles(one)).toContain("公会研究奖池奖励");
  // A week at no stage leaves nothing to draw.
  expect(info(one).week).toMatchObject({ lastWeekPlayers: [], lastWeekRewards: [] });
});

test("robots hand in by the clock, so that three of them and a player reach the fifth stage", () => {
  // Starts at the beginning of a week, so that the seven days below all belong to the same one.
  pass(nextWeek() - now() + 60);
  const [one] = alliance(1, true) as [TestPlayer];
  // Two minutes in steps of a second give the robots time to join.
  for (let i = 0; i < 120; i++) {
    pass(1);
    tick();
  }
  for (let day = 0; day < 7; day++) {
    one.player.add({ [BOOK]: 10 });
    for (let i = 0; i < 10; i++) handIn(one, BOOK);
    pass(DAY);
    tick();
  }
  expect(info(one).week.lastWeekPhaseId).toBe(5);
  // The three robots and the player, all of whom took part.
  expect(info(one).week.lastWeekPlayers.length).toBe(4);
  one.send(Ptl.AllianceStudyRankingReq);
  const { infoList } = one.received(Ptl.AllianceStudyRankingRsp);
  expect(infoList.length).toBeGreaterThan(20);
});

/**
 * Posts an offer and returns its id, which is the part of the alliance's newest chat line before
 * the first bar.
 */
function offer(client: TestPlayer, selfItemId: number, targetItemId: number): string {
  client.send(Ptl.AllianceStudySendExchangeMsgReq, { selfItemId, targetItemId });
  client.received(Ptl.AllianceStudySendExchangeMsgRsp);
  return allianceOf(client).lines.at(-1)!.content!.split("|")[0]!;
}

const [TOOTH, BADGE] = [211, 212];

test("two members exchange materials once, while both have theirs", () => {
  const [one, other] = alliance(2) as [TestPlayer, TestPlayer];
  const take = (client: TestPlayer, msgId: string) => {
    client.send(Ptl.AllianceStudyExchangeItemReq, { msgId });
    return client.received(Ptl.AllianceStudyExchangeItemRsp).result;
  };
  one.player.add({ [TOOTH]: 1 });
  const id = offer(one, TOOTH, BADGE);
  // Nobody can take their own offer, the other member doesn't have the badge yet, and no offer is
  // called x.
  expect([take(one, id), take(other, id), take(other, "x")]).toEqual([
    Traded.Failed,
    Traded.Failed,
    Traded.MsgNotFound,
  ]);
  other.player.add({ [BADGE]: 2 });
  one.leave();
  // The one who made the offer has to be there, even though both have their materials now.
  expect(take(other, id)).toBe(Traded.OffLine);
  one.comeBack();
  other.inbox.clear();
  // The trade happens once; after that its id is no longer found.
  expect([take(other, id), take(other, id)]).toEqual([Traded.Successed, Traded.MsgNotFound]);
  expect([one.player.item(BADGE)?.count, other.player.item(TOOTH)?.count]).toEqual([1, 1]);
  // An item whose last piece was given away is gone from the bag, not kept with a count of 0.
  expect([one.player.item(TOOTH), other.player.item(BADGE)?.count]).toEqual([undefined, 1]);
  const told = one.received(Ptl.AllianceStudySelectExchangeResultRsp).infoList;
  expect(told[0]?.itemInfo.rewardId).toBe(BADGE);
  one.send(Ptl.AllianceStudySelectExchangeResultReq);
  // A result is told once, so asking again brings an empty list.
  expect(one.received(Ptl.AllianceStudySelectExchangeResultRsp).infoList).toEqual([]);
  expect(other.received(Ptl.ChatMsgPush).msg[0]?.msgType).toBe(AllianceStudyExchangeComplete);
  const { msgType, content } = allianceOf(one).lines.at(-1)!;
  // The offer's line stays in the chat, and the 1 at its end marks it as done.
  expect([msgType, content?.endsWith("|1")]).toEqual([AllianceStudyExchange, true]);
});

test("robots trade with whoever is alone", () => {
  const client = new TestPlayer();
  testWorld.alliances.ask(client.player, testWorld.alliances.find("ra2")!);
  const needed = materialOf(client);
  // If the player needs one of the two, the other is offered; if neither, it is the first.
  const [spare] = [TOOTH, BADGE].filter((item) => item !== needed);
  client.player.add({ [spare!]: 1 });
  offer(client, spare!, needed);
  pass(5);
  tick();
  // Five seconds are too early for a robot to answer; eleven in all are enough.
  expect(client.player.item(needed)).toBeUndefined();
  pass(6);
  tick();
  expect(client.player.item(needed)?.count).toBe(1);
  pass(600);
  tick();
  const { content } = allianceOf(client).lines.at(-1)!;
  expect(content?.split("|")[1]).toBe(String(needed));
});

test("the week and its cards outlast the server", () => {
  const folder = mkdtempSync(join(tmpdir(), "study-"));
  const first = new World(folder);
  const alliance = first.alliances.find("ra3")!;
  // Points are set directly, so that the week ends with a stage reached and cards to draw.
  first.alliances.studies.of(alliance).points = 150;
  pass(nextWeek() - now() + 60);
  first.tick();
  first.alliances.studies.draw(alliance, "r21");
  first.alliances.studies.of(alliance).points = 70;
  // This tick comes after the last changes, because the second world can only read what the first
  // has stored in the folder.
  first.tick();
  const again = new World(folder).alliances.find("ra3")!;
  expect(again.study).toEqual(alliance.study);
  expect([again.study?.points, again.study?.pool.cards[0]?.drawnBy]).toEqual([70, "r21"]);
  rmSync(folder, { recursive: true });
});

test("who fights hears of a trade when the client asks", () => {
  const [one, other] = alliance(2) as [TestPlayer, TestPlayer];
  one.player.add({ [TOOTH]: 1 });
  other.player.add({ [BADGE]: 1 });
  const msgId = offer(one, TOOTH, BADGE);
  // Everybody counts as fighting during the trade, and it is undone before the client asks.
  const fighting = vi.spyOn(testWorld.matches, "isFighting").mockReturnValue(true);
  other.send(Ptl.AllianceStudyExchangeItemReq, { msgId });
  fighting.mockRestore();
  // The trade went through, but no result was pushed into the fight; it waits for the request
  // below.
  expect(one.unread).not.toContain("AllianceStudySelectExchangeResultRsp");
  one.send(Ptl.AllianceStudySelectExchangeResultReq);
  expect(one.received(Ptl.AllianceStudySelectExchangeResultRsp).infoList.length).toBe(1);
});
