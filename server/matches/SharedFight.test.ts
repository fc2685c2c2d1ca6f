/*
 * Sends two test clients through fights together, from the request or a room's number to the end
 * message, and checks what each of them is told, paid and charged. Clients act through protocol
 * messages, while the tests move the fight on by ticking the matches and, where waiting matters,
 * by moving the clock too. A fight begins once each half has either been opened by its player or
 * been taken over by the server. The side tags in the fight's `automatic` set tell whom the server
 * plays for, and several tests read or change that set directly.
 */
import { expect, test } from "vitest";
import { COOPERATION_BOX, cooperationReward } from "@/Logic/Fight/cooperationReward.rules";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { raidContest } from "../boards/contests";
import { cooperationToday } from "../players/cooperation";
import { fightLogOf } from "../players/fightLog";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";

const { PvE, WorldChannelPvE, WorldChannelRaidPveBoss } = proto.FightType;
const { WorldChannel } = proto.ChatChannelType;
const { CTI_PveBossPowerId, CTI_YuanShi, CTI_Gold } = proto.ConstItemID;
const Joined = proto.Msg_AllianceFightAcceptRsp.ErrorCode;

/** Far enough for fights together and raids. */
const veteran = (goods = {}): TestPlayer => {
  const client = new TestPlayer({ level: 30 });
  Object.assign(client.player.role.rankData, { score: 3000, historyMaxScore: 3000 });
  if (Object.keys(goods).length > 0) client.player.add(goods);
  client.inbox.clear();
  return client;
};

/**
 * Answers the start message with its own instance id, so the match must have been made before this
 * is called.
 */
function open(client: TestPlayer): void {
  const { fightInstanceId } = client.received(Ptl.StartMatchFightRsp);
  client.send(FightPtl.FightReadyReq, { fightInstanceId });
}

/**
 * Throws for a player without a match, so it has to come after the requests that make one.
 */
const fightOf = (client: TestPlayer) => testWorld.matches.of(client.player)!.fight;

/** Both halves are played by the server from now on. */
function playToTheEnd(client: TestPlayer): proto.Msg_FightEnd {
  for (const { tag } of fightOf(client).sides) fightOf(client).automatic.add(tag);
  // The limit keeps a fight that never ends from hanging the test. At ten ticks a second it stands
  // for 6000 seconds.
  for (let i = 0; i < 60_000 && !client.unread.includes("FightEnd"); i++) {
    // Clearing comes before the tick, so a FightEnd sent by this tick is seen by the loop's
    // condition before the next clearing could drop it. The first round also throws away whatever
    // was unread before.
    if (i % 100 === 0) client.inbox.clear();
    testWorld.matches.tick();
  }
  return client.received(FightPtl.FightEnd);
}

test("two who look for a partner hold out together, and whoever gives up leaves the other one a robot", () => {
  const [one, other] = [veteran(), veteran()];
  for (const client of [one, other]) client.send(Ptl.StartMatchFightReq, { type: PvE });
  for (const client of [one, other]) open(client);
  const { sides } = fightOf(one);
  // Sides stand in the order of the requests, so the second client has tag 1. The next test relies
  // on that.
  expect(sides.map(({ fighter }) => fighter.roleId)).toEqual(
    [one, other].map(({ player }) => player.role.id),
  );
  other.send(FightPtl.FightSurrender);
  expect(other.received(FightPtl.FightEnd)).toMatchObject({ isSurrender: true, rewards: [] });
  expect(testWorld.matches.isFighting(other.player)).toBe(false);
  one.received(FightPtl.FightPartnerLeft);

  // The server now plays both halves, so the remaining player needs no input to get past wave 20.
  const { waveNum, rewards, isSurrender } = playToTheEnd(one);
  expect([waveNum > 20, isSurrender]).toEqual([true, false]);
  const { gold, box } = cooperationReward(waveNum, false);
  expect(rewards.find(({ rewardId }) => rewardId === CTI_Gold)?.rewardCount).toBe(gold);
  // A reward of no boxes leaves no such item behind, so a missing one counts as 0.
  expect(one.player.item(COOPERATION_BOX)?.count ?? 0).toBe(box);
  // The best wave is the one reached, the day's best is one less: ending at wave 25 gives 25 and
  // 24.
  expect(one.player.role).toMatchObject({ maxWaveNum: waveNum, pveDailyMaxWave: waveNum - 1 });
  testWorld.players.save();
  one.send(Ptl.GetCooperationRankingListReq);
  const { selfData, selfRankLv, rankingList } = one.received(Ptl.GetCooperationRankingListRsp);
  // The partner still stands in the record, although they gave up early.
  expect(selfData?.rightPlayerData?.roleData.roleUUID).toBe(other.player.role.id);
  // Ranks count from 1 and the list from 0, so rank 1 is found at index 0.
  expect(rankingList[selfRankLv - 1]).toEqual(selfData);
  // Whoever held out has used up one of the day's fights. Giving up before the end cost the other
  // one none.
  const used = [one, other].map(({ player }) => cooperationToday(player).cooperation.used);
  expect(used).toEqual([1, 0]);
});

test("a partner who doesn't come, or whose line is cut, is played for until they are back", () => {
  const [one, other] = [veteran(), veteran()];
  for (const client of [one, other]) client.send(Ptl.StartMatchFightReq, { type: PvE });
  open(one);
  testWorld.matches.tick();
  expect(one.unread).not.toContain("FightReadyRsp");
  // The patience of 20 seconds has to be exceeded, hence 21. Moving the clock does nothing by
  // itself: the next tick compares it with the time the match was made.
  pass(21);
  testWorld.matches.tick();
  expect(one.unread).toContain("FightReadyRsp");
  // The fight changes this set in place, so the same reference shows the later states as well.
  const { automatic } = fightOf(one);
  expect([...automatic]).toEqual([1]);

  // Opening the fight late takes the half back from the server.
  open(other);
  expect(other.unread).toContain("FightRandomNum");
  expect([...automatic]).toEqual([]);
  other.leave();
  expect([...automatic]).toEqual([1]);
});

// The line can be cut after one's own opening, before anybody has opened, or after the partner
// has. Each order has to lead to a fight that begins.
test.each([
  ["ready", (one: TestPlayer, other: TestPlayer) => [open(one), one.leave(), open(other)]],
  ["on the way", (one: TestPlayer, other: TestPlayer) => [one.leave(), open(other)]],
  ["awaited", (one: TestPlayer, other: TestPlayer) => [open(other), one.leave()]],
])("the server plays for a partner whose line is cut while they are %s", (_, cut) => {
  const [one, other] = [veteran(), veteran()];
  for (const client of [one, other]) client.send(Ptl.StartMatchFightReq, { type: PvE });
  cut(one, other);
  // The clock isn't moved here, so it is the cut line that lets the fight begin, not patience
  // running out.
  for (let i = 0; i < 100; i++) testWorld.matches.tick();
  expect(other.received(FightPtl.FightReadyRsp).result).toBe(proto.CommonErrorCode.Succeed);
  const { side } = testWorld.matches.of(one.player)!;
  // The absent player sends nothing, so a tower on their side must have been built by the server.
  expect(side.towers.some(Boolean)).toBe(true);
  one.comeBack();
  one.send(Ptl.ReconnetFightReq);
  const { fightInstanceId } = one.received(Ptl.ReconnetFightRsp);
  // Coming back takes two steps: the reconnect answer names the fight, and opening it again ends
  // the server's play for this side.
  one.send(FightPtl.FightReadyReq, { fightInstanceId });
  expect(one.received(FightPtl.FightReadyRsp).result).toBe(proto.CommonErrorCode.Succeed);
  expect([...fightOf(one).automatic]).toEqual([]);
});

test("a room's number leads into the fight; who has no fights left helps for a little gold", () => {
  const [host, guest] = [veteran(), veteran()];
  const room = () => {
    host.send(Ptl.CreatePveRoomReq, { type: WorldChannelPvE, channel: WorldChannel });
    return host.received(Ptl.CreatePveRoomRsp).roomID;
  };
  const roomID = room();
  // Asking again while the room is open gives the same number instead of a second room.
  expect(room()).toBe(roomID);
  cooperationToday(guest.player).cooperation.used = 5;
  const join = (number: number) => {
    const fields = { type: WorldChannelPvE, channel: WorldChannel, roomID: number };
    guest.send(Ptl.AllianceFightAcceptReq, fields);
    return guest.received(Ptl.AllianceFightAcceptRsp).result;
  };
  // The wrong number is tried first, and its refusal must not keep the guest from joining the
  // right room afterwards.
  expect([join(roomID + 1), join(roomID)]).toEqual([Joined.OverTime, Joined.Succeed]);
  for (const client of [host, guest]) open(client);
  const { waveNum } = playToTheEnd(guest);
  const { AssistantPveRewardGold: gold, PveFightNotHaveAward } = tab.Data.GetKeyValue_ConfigTable();
  expect(waveNum).toBeGreaterThan(PveFightNotHaveAward);
  // The match still holds the guest's result after the end. Matching against an array also
  // compares its length, so the gold is the single reward.
  expect(testWorld.matches.of(guest.player)?.end?.rewards).toMatchObject([{ rewardCount: gold }]);

  // Helping is free for somebody without fights left, but a room of their own gets no answer.
  guest.send(Ptl.CreatePveRoomReq, { type: WorldChannelPvE, channel: WorldChannel });
  expect(guest.unread).not.toContain("CreatePveRoomRsp");
});

/** The first one's. */
function startRaid(): [TestPlayer, TestPlayer] {
  // Enough for one raid: it costs 10, which leaves 5.
  const host = veteran({ [CTI_PveBossPowerId]: 15 });
  const guest = veteran();
  const fields = { type: WorldChannelRaidPveBoss, channel: WorldChannel };
  host.send(Ptl.CreatePveRoomReq, { ...fields, raidID: 1 });
  const { roomID } = host.received(Ptl.CreatePveRoomRsp);
  guest.send(Ptl.AllianceFightAcceptReq, { ...fields, roomID });
  for (const client of [host, guest]) open(client);
  return [host, guest];
}

test("whose raid it is pays with energy, and whoever helped gets half", () => {
  const [host, guest] = startRaid();
  const fight = fightOf(host);
  // Five seconds, after which the boss stands on the field as the first enemy.
  for (let i = 0; i < 50; i++) testWorld.matches.tick();
  const [boss] = fight.side(0).enemies;
  // With one point left, the next blow that lands decides the raid, so the test needn't play it
  // out.
  boss!.hp = 1;
  for (const client of [host, guest]) client.inbox.clear();
  const end = playToTheEnd(host);
  expect(end).toMatchObject({ isWin: true, isSurrender: false, waveNum: 0, raidSupporter: false });
  const stones = [host, guest].map(({ player }) => player.item(CTI_YuanShi)?.count);
  expect(stones).toEqual([10, 5]);
  const points = [host, guest].map(({ player }) => raidContest.pointsOf(player).points);
  // Unlike the stones, the contest's points aren't halved for the helper.
  expect(points).toEqual([10, 10]);
  expect(host.player.item(CTI_PveBossPowerId)?.count).toBe(5);
  expect(fightLogOf(host.player)).toMatchObject([{ raidStage: 3 }]);
});

test("who has given up a raid pays for it once, and has no say in it any more", () => {
  const [host] = startRaid();
  const energy = () => host.player.item(CTI_PveBossPowerId)?.count;
  // The second surrender must not charge again: 15 - 10 leaves 5.
  for (let i = 0; i < 2; i++) host.send(FightPtl.FightSurrender);
  expect(energy()).toBe(5);
  host.inbox.clear();
  host.send(FightPtl.FightBuildReq);
  expect(host.received(FightPtl.FightBuildRsp).result).toBe(1);
  // 5 + 15 makes 20. Turning to another fight afterwards must leave that untouched, as the raid
  // has been paid for already.
  host.player.add({ [CTI_PveBossPowerId]: 15 });
  host.send(Ptl.StartMatchFightReq, { type: proto.FightType.PvP });
  expect(energy()).toBe(20);
});

test("in a raid the fallen come back, unless both are down", () => {
  const host = startRaid()[0];
  const fight = fightOf(host);
  // Ten ticks make a second, so `tick(0.1)` is a single tick.
  const tick = (seconds: number) => {
    for (let i = 0; i < 10 * seconds; i++) testWorld.matches.tick();
  };
  for (const { tag } of fight.sides) fight.automatic.add(tag);
  tick(4);
  const [own, other] = fight.sides;
  // One escape takes the last heart. `winners` stays null, which means undecided, because the
  // partner still stands.
  fight.rules.escape(fight, own!, 1);
  expect([own!.hearts, fight.winners]).toEqual([0, null]);
  host.inbox.clear();
  host.send(FightPtl.FightBuildReq);
  expect(host.received(FightPtl.FightBuildRsp).result).toBe(1);
  tick(5);
  host.send(FightPtl.FightSnapshotReq);
  tick(0.1);
  // About 5 of 15 seconds have passed, so 10 are left. The partner hasn't fallen and shows 0.
  expect(host.received(FightPtl.FightSnapshotRsp).playerRebornTimeLeft).toEqual([10, 0]);
  tick(11);
  expect(own!.hearts).toBe(1);
  for (const side of [own, other]) fight.rules.escape(fight, side!, 1);
  // An empty list, unlike null, means that the fight is decided and nobody has won it.
  expect(fight.winners).toEqual([]);
});
