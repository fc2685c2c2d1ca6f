/*
 * Plays tournaments on the shared testWorld: selection, rounds, bets and market. Time is moved by
 * hand to the moments that the calendar gives, followed by a tick in which the server acts on
 * them. To bring about a certain pairing, tests write into the bracket directly, then let the
 * players get ready, come and open the fight by their messages. Results are read from notices,
 * from the info of the tournament and from the coins won.
 */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterEach, beforeAll, expect, test } from "vitest";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { settleRanked } from "../matches/result";
import { Store } from "../Store";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";
import { now } from "../time";
import { NOBODY, replace } from "../tournament/bracket";
import {
  afterThat,
  hurry,
  roundsOf,
  runningSince,
  selectionEndOf,
  takeTime,
} from "../tournament/calendar";
import { Tournament } from "../tournament/Tournament";

const { NoCert, NoReady, Already } = proto.PeakMatchPlayerStatus;
const { Top64, Top32, Top16 } = proto.PeakMatchTopType;
const Ready = proto.Msg_PeakMatchReadyRsp.ErrorCode;
const Bought = proto.Msg_PeakMatchMarketBuyRsp.ErrorCode;

const COIN = proto.ConstItemID.CTI_PeakMatchCoin;

const Bet = proto.Msg_PeakMatchBetRsp.ErrorCode;

// The world and the calendar are shared by all tests, so the short calendar set by hurry is taken
// back and a fresh tournament replaces the one that was played.
afterEach(() => {
  takeTime();
  testWorld.tournament = new Tournament(testWorld);
});

function infoOf(client: TestPlayer): proto.Msg_GetPeakMatchInfoRsp {
  client.send(Ptl.GetPeakMatchInfoReq);
  return client.received(Ptl.GetPeakMatchInfoRsp);
}

/** To the second of a moment, where the server looks at its clock. */
function passUntil(time: number): void {
  // The clock moves by a span, so the distance from now is worked out first. The tick is needed
  // for the server to notice.
  pass(time - now());
  testWorld.tick();
}

// Robots invite whoever is alone.
beforeAll(() => void new TestPlayer());

test("a tournament's stages follow each other around the day that it is; nobody plays", () => {
  const info = infoOf(new TestPlayer());
  // The starts of all three stages and their ends, in the order they are told: ten moments, which
  // have to be ascending already. toSorted works on a copy, so the comparison is with the
  // untouched order.
  const { term, selectTime, outTime, championTime } = info;
  const moments = [selectTime, outTime, championTime].flatMap((stage) => [
    ...stage!.startTime,
    stage!.OverTime,
  ]);
  expect(moments).toEqual(moments.toSorted((a, b) => a - b));
  expect(moments).toHaveLength(10);
  // Once one is over, the next is told.
  expect(moments.at(-1)).toBeGreaterThan(now());
  expect(info).toMatchObject({ roleStatus: NoCert, pkInfo: null });

  // A day after the last moment, the next term has begun.
  passUntil(moments.at(-1)! + 24 * 3600);
  expect(infoOf(new TestPlayer()).term).toBe(term + 1);
});

/** Developers are let into a tournament that takes minutes. */
function enter(count = 1): TestPlayer[] {
  // The calendar is shortened before the tournament is made. Once the selection has ended there is
  // a bracket, which the clients then enter by asking for the info.
  hurry();
  testWorld.tournament = new Tournament(testWorld);
  passUntil(selectionEndOf(runningSince()));
  const clients = Array.from({ length: count }, () => new TestPlayer());
  for (const client of clients) infoOf(client);
  return clients;
}

/**
 * Unless a pkId is given, it is asked for anew on each call, as it changes with the round. This
 * needs a player who is still in the tournament, since pkInfo is null for others.
 */
const ready = (client: TestPlayer, pkId = infoOf(client).pkInfo!.id) => {
  client.send(Ptl.PeakMatchReadyReq, { pkId });
  return client.received(Ptl.PeakMatchReadyRsp).result;
};

const come = (client: TestPlayer) =>
  client.send(Ptl.PeakMatchPkReq, { pkId: infoOf(client).pkInfo!.id });

const open = (client: TestPlayer) => {
  // The id of the fight is known from the start message alone, so both must have come before this.
  const { fightInstanceId } = client.received(Ptl.StartMatchFightRsp);
  client.send(FightPtl.FightReadyReq, { fightInstanceId });
};

const rivalOf = (client: TestPlayer): string =>
  infoOf(client).pkInfo!.players.find(({ roleId }) => roleId !== client.player.role.id)!.roleId;

/** Into the place across from the other one, whoever stands there. */
function pairUp(one: TestPlayer, other: TestPlayer): void {
  const { bracket } = testWorld.tournament;
  // The rival is looked up before anything moves. Then the other one's old place goes to "r1", and
  // only after that does the other one take the rival's place; the reverse order would have the
  // same player in two places.
  const rival = rivalOf(one);
  replace(bracket!, other.player.role.id, "r1");
  replace(bracket!, rival, other.player.role.id);
}

test("three victories in the selection lead among the last 64, where nobody else gets in", () => {
  // Goes a minute into the next tournament, so that the victories fall into its selection.
  pass(afterThat(runningSince()) - now() + 60);
  testWorld.tick();
  const clients = [3, 2].map((victories) => {
    const client = new TestPlayer();
    client.player.role.rankData.historyMaxScore = 100_000;
    // Each victory brings 10 points: 30 for the first client and 20 for the second, which turn out
    // to be too few.
    for (let i = 0; i < victories; i++)
      expect(settleRanked(client.player, true).addPeakMatchScore).toBe(10);
    return client;
  });
  testWorld.players.save();
  passUntil(selectionEndOf(runningSince()));
  const [first, second] = clients.map(infoOf);
  expect([first?.roleStatus, first?.pkInfo?.topType]).toEqual([NoReady, Top64]);
  expect(second).toMatchObject({ roleStatus: NoCert, pkInfo: null });
  clients[0]!.send(Ptl.GetPeakMatchOutInfoReq);
  const { zones } = clients[0]!.received(Ptl.GetPeakMatchOutInfoRsp);
  // Zones, their sides and the pairs are flattened into one list. Counting different ids shows
  // that 64 separate players got in.
  const ids = zones.flatMap(({ outSideList }) => outSideList.flatMap(({ players }) => players));
  expect(new Set(ids.map(({ roleId }) => roleId)).size).toBe(64);
});

test("whoever is ready and comes fights for the next round, and others are out", () => {
  const [client, other, late] = enter(3) as [TestPlayer, TestPlayer, TestPlayer];
  pairUp(client, other);
  const [start, next] = roundsOf(runningSince());
  // A pkId that isn't the player's own is refused, and that doesn't hinder the right one
  // afterwards.
  expect([ready(client, "another's"), ready(client), ready(other)]).toEqual([
    Ready.Failed,
    Ready.Succeed,
    Ready.Succeed,
  ]);
  passUntil(start!);
  // This one never said to be ready, and so is out as soon as the round starts.
  expect(late.received(Ptl.PushPeakMatchResultNotice).winerId).not.toBe(late.player.role.id);
  come(client);
  // One player alone doesn't start the fight; it takes the second to come.
  expect(client.unread).not.toContain("StartMatchFightRsp");
  come(other);
  for (const one of [client, other]) open(one);
  testWorld.matches.of(other.player)!.win();
  expect(other.received(FightPtl.FightEnd)).toMatchObject({
    isWin: true,
    isLastPeakmatch: false,
    addPeakMatchScore: 500,
  });
  expect(other.player.item(COIN)?.count).toBe(30);
  // Who wins by fighting learns it from the end of the fight, not from a notice as well.
  expect(other.unread).not.toContain("PushPeakMatchResultNotice");
  passUntil(start! + 200);
  // The winner is in the next round, but has to get ready again: being ready holds for one round.
  expect(infoOf(other)).toMatchObject({ roleStatus: NoReady, pkInfo: { topType: Top32 } });

  expect(ready(other)).toBe(Ready.Succeed);
  const { pkInfo } = infoOf(other);
  other.send(Ptl.PeakMatchGiveUpReq, { pkId: pkInfo!.id });
  // Giving up counts at once: the loss is told a minute before the round would start, though the
  // player was ready.
  passUntil(next! - 60);
  expect(other.received(Ptl.PushPeakMatchResultNotice).winerId).not.toBe(other.player.role.id);
});

test("who waits in vain for the other one wins, also while away", () => {
  const [client, other] = enter(2) as [TestPlayer, TestPlayer];
  pairUp(client, other);
  const [start] = roundsOf(runningSince());
  for (const one of [client, other]) ready(one);
  passUntil(start!);
  come(client);
  // The wait goes on without the player, as the other one doesn't come within the 180 seconds.
  client.leave();
  passUntil(start! + 180);
  client.comeBack();
  client.send(Ptl.GetPeakMatchInfoReq);
  // The first info after the return still shows the round that was won, and the notice of its
  // result is there to be read as well.
  expect(client.received(Ptl.GetPeakMatchInfoRsp).pkInfo?.topType).toBe(Top64);
  expect(client.received(Ptl.PushPeakMatchResultNotice)).toMatchObject({
    winerId: client.player.role.id,
    peakScore: 500,
  });
  expect(other.received(Ptl.PushPeakMatchResultNotice).winerId).toBe(client.player.role.id);
  // The coins were credited without the player being there.
  expect(client.player.item(COIN)?.count).toBe(30);
});

test("nobody is needed against nobody, nor against who never opens the fight", () => {
  const [alone, client, other] = enter(3) as [TestPlayer, TestPlayer, TestPlayer];
  pairUp(client, other);
  // Comes after pairUp, which may have changed who stands across from this one.
  replace(testWorld.tournament.bracket!, rivalOf(alone), NOBODY);
  const [start] = roundsOf(runningSince());
  for (const one of [client, other]) ready(one);
  passUntil(start!);
  // Against an empty place the round is won at its start, without getting ready or coming.
  expect(alone.received(Ptl.PushPeakMatchResultNotice).winerId).toBe(alone.player.role.id);
  for (const one of [client, other]) come(one);
  // Both came, but just one opens the fight. After 61 seconds the tick of the matches ends it in
  // favour of that one, and both are told.
  open(other);
  pass(61);
  testWorld.matches.tick();
  for (const one of [client, other])
    expect(one.received(Ptl.PushPeakMatchResultNotice).winerId).toBe(other.player.role.id);
  expect(other.player.item(COIN)?.count).toBe(30);
});

test("who has waited and gone isn't fought, and who runs away from the fight loses it", () => {
  const [client, other] = enter(2) as [TestPlayer, TestPlayer];
  pairUp(client, other);
  for (const one of [client, other]) ready(one);
  passUntil(roundsOf(runningSince())[0]!);
  come(client);
  client.leave();
  // Coming back doesn't restore the wait: the client has to come again, and until then the other
  // one finds nobody to fight.
  client.comeBack();
  come(other);
  expect(other.unread).not.toContain("StartMatchFightRsp");
  come(client);
  open(client);
  // Asking for another fight while this one runs counts as running away, so the other one wins.
  client.send(Ptl.StartMatchFightReq, { type: proto.FightType.PvP });
  expect(other.received(Ptl.PushPeakMatchResultNotice).winerId).toBe(other.player.role.id);
});

test("a restart neither stops a round nor keeps anybody in it", () => {
  const folder = mkdtempSync(join(tmpdir(), "tournament-"));
  const store = new Store(folder);
  // Stands for a restart: a new tournament that reads what the former one left in the same store.
  const begin = () => {
    testWorld.tournament = new Tournament(testWorld, store);
  };
  begin();
  const [, start] = roundsOf(runningSince());
  // A minute before the second round, the first one is settled and the places of the second are
  // filled.
  passUntil(start! - 60);
  const { bracket } = testWorld.tournament;
  const clients = Array.from({ length: 4 }, () => new TestPlayer());
  // Puts the four into the first two pairs of the second round: i >> 1 is the pair and i & 1 the
  // side, so client 3 gets side 1 of pair 1.
  for (const [i, { player }] of clients.entries())
    replace(bracket!, bracket![1]![i >> 1]!.players[i & 1 ? 1 : 0], player.role.id);
  for (const client of clients) ready(client);
  passUntil(start!);

  begin();
  // Being ready outlasted the restart, so coming is enough for the fights to start.
  for (const client of clients) come(client);
  for (const client of clients) open(client);
  // The first pair is decided by the first client; the third and fourth are left in the middle of
  // their fight.
  const [winner, , ...cutOff] = clients;
  testWorld.matches.of(winner!.player)!.win();
  expect(infoOf(winner!)).toMatchObject({ roleStatus: NoReady, pkInfo: { topType: Top16 } });

  passUntil(start! + 180);
  // The time of the round is up, but a fight that still runs keeps both in it.
  for (const client of cutOff) expect(infoOf(client).roleStatus).toBe(Already);
  begin();
  testWorld.tick();
  // After another restart that fight is gone, and neither of its two players goes on.
  for (const client of cutOff) expect(infoOf(client).roleStatus).toBe(NoCert);
  rmSync(folder, { recursive: true });
});

test("rounds that the clock skips are settled in turn, up to a champion and the next tournament", () => {
  const [client] = enter() as [TestPlayer];
  // Kept from before the jump, as the world has the next tournament afterwards.
  const { bracket } = testWorld.tournament;
  passUntil(afterThat(runningSince()) + 1);
  // A single tick settles all six rounds, each of which needs the winners of the one before. Every
  // pair has a winner, down to the final.
  expect(bracket!.map((round) => round.filter(({ winner }) => winner !== null).length)).toEqual([
    32, 16, 8, 4, 2, 1,
  ]);
  expect(infoOf(client)).toMatchObject({ term: 2, pkInfo: null });
  client.send(Ptl.GetPeakMatchRanklistReq);
  const { lastRanklist } = client.received(Ptl.GetPeakMatchRanklistRsp);
  expect(lastRanklist[0]?.roleBaseData?.roleUUID).toBe(bracket!.at(-1)![0]!.winner);
});

test("a good bet brings back twice the stake, any other the stake", () => {
  const [client, ...others] = enter(3) as [TestPlayer, TestPlayer, TestPlayer];
  // A bet has to be on a fight of others. At most one of the two can be the client's rival, so the
  // remaining one's fight will do.
  const other = others.find(({ player }) => player.role.id !== rivalOf(client))!;
  const { id: pkId, players, topType: topStatus } = infoOf(other).pkInfo!;
  const [one, two] = players.map(({ roleId }) => roleId);
  const bet = (roleId: string, isSwitch = false) => {
    client.send(Ptl.PeakMatchBetReq, { pkId, roleId, topStatus, isSwitch });
    return client.received(Ptl.PeakMatchBetRsp).result;
  };
  expect(bet(one!)).toBe(Bet.CoinLack);
  other.player.add({ [COIN]: 20 });
  other.send(Ptl.PeakMatchBetReq, { pkId, roleId: one, topStatus });
  // Having the coins doesn't help: nobody may bet on their own fight.
  expect(other.received(Ptl.PeakMatchBetRsp).result).toBe(Bet.Failed);
  client.player.add({ [COIN]: 20 });
  // First a player who isn't in this fight, then a good bet. A second one is refused while the
  // first stands, unless it is meant as a switch.
  expect([bet("r999"), bet(one!), bet(two!), bet(two!, true)]).toEqual([
    Bet.Failed,
    Bet.Succeed,
    Bet.Failed,
    Bet.Succeed,
  ]);
  // The stake of 10 was taken once; switching costs nothing more.
  expect(client.player.item(COIN)?.count).toBe(10);
  const [start] = roundsOf(runningSince());
  passUntil(start!);
  // From the start of the round, the bet can't be moved any more.
  expect(bet(one!, true)).toBe(Bet.Failed);
  passUntil(start! + 180);
  const { winner } = testWorld.tournament.bracket![0]!.find(({ players }) =>
    players.includes(one!),
  )!;
  // What a bet brings back comes by mail, so it has to be taken before counting.
  client.takeMail();
  // The switched bet is on the second player. If that one won, twice the stake is added to the 10
  // left, otherwise the stake alone. Who wins isn't fixed, so the test covers both.
  expect(client.player.item(COIN)?.count).toBe(winner === two ? 30 : 20);
});

test("the market sells for tournament coins, each thing so often in a tournament", () => {
  const client = new TestPlayer({ gold: 0 });
  const market = () => {
    client.send(Ptl.PeakMatchMarketInfoReq);
    return client.received(Ptl.PeakMatchMarketInfoRsp).goodsList;
  };
  const buy = (id: number) => {
    client.send(Ptl.PeakMatchMarketBuyReq, { id });
    return client.received(Ptl.PeakMatchMarketBuyRsp).result;
  };
  const free = market().find(({ cost }) => cost === 0)!;
  const paid = market().find(({ cost }) => cost > 0)!;
  // The free one can be had once; the other needs coins, which are missing yet; 99 is no id of the
  // market.
  expect([buy(free.id), buy(free.id), buy(paid.id), buy(99)]).toEqual([
    Bought.Succeed,
    Bought.SellOut,
    Bought.NotEnoughMoney,
    Bought.Failed,
  ]);
  // The player began without gold, so all of it comes from the free goods. The refused second
  // purchase added nothing.
  expect(client.player.role.gold).toBe(free.rewards[0]!.rewardCount);
  client.player.add({ [COIN]: paid.cost + 1 });
  expect(buy(paid.id)).toBe(Bought.Succeed);
  expect(client.player.item(COIN)?.count).toBe(1);
  // The refused attempts aren't counted, neither for lack of coins nor when sold out.
  expect(market().map(({ buyTimes }) => buyTimes)).toEqual([1, 1, 0, 0, 0, 0, 0, 0, 0]);

  // Ten days lead into another tournament, where the purchases count from zero again.
  pass(10 * 24 * 3600);
  expect(market().every(({ buyTimes }) => buyTimes === 0)).toBe(true);
});
