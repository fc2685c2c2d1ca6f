/*
 * Plays battles of thirty-six with one or two test clients, the server filling the other places.
 * Clients ask for a battle, wait until it is put together, open it with the id from the start
 * message and then follow who falls. `wait` moves the clock and the matches together, since making
 * up a battle and fighting it both take time. Places are given from the last to the first, so the
 * first to drop out is 36th.
 */
import { expect, test } from "vitest";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { testWorld } from "../../TestClient";
import { TestPlayer } from "../../TestPlayer";
import { Board } from "./Board";

const { MultiplePvp } = proto.FightType;
const { Random, SelectTarget } = proto.MultiPvpTargetRule;

function veteran(): TestPlayer {
  const client = new TestPlayer();
  Object.assign(client.player.role.rankData, { score: 1500, historyMaxScore: 1500 });
  return client;
}

/** `seconds` of the world's time. */
function wait(seconds: number, step = 1): void {
  // The clock jumps by a whole step first, and the ten ticks for each of its seconds follow.
  for (let i = 0; i < seconds; i += step) {
    pass(step);
    for (let tick = 0; tick < 10 * step; tick++) testWorld.matches.tick();
  }
}

/**
 * Fails with a clear message if the player has no match or one of another kind, and gives the
 * tests the type `Board`.
 */
const boardOf = ({ player }: TestPlayer): Board => {
  const match = testWorld.matches.of(player)?.match;
  if (!(match instanceof Board)) throw new Error("The player isn't in a battle");
  return match;
};

function enter(...clients: readonly TestPlayer[]): void {
  // The requests go out together before the wait, so that the clients land in the same battle.
  for (const client of clients) client.send(Ptl.StartMatchFightReq, { type: MultiplePvp });
  wait(16);
  for (const client of clients) {
    const { fightInstanceId, multiPvpBattle, otherData } = client.received(Ptl.StartMatchFightRsp);
    expect([multiPvpBattle?.players.length, otherData ?? null]).toEqual([36, null]);
    client.send(FightPtl.FightReadyReq, { fightInstanceId });
  }
  wait(1);
}

test("thirty-six fight until one is left, and each gets a place of their own", () => {
  const client = veteran();
  enter(client);
  const rule = client.received(FightPtl.FightMultiPvpSetTargetRuleRsp);
  expect(rule.targetRule).toBe(Random);
  const board = boardOf(client);
  // The client's own side is played by the server as well, so the test needs no moves.
  board.fight.automatic.add(0);
  const fallen: proto.MultiPvpPlayer[] = [];
  // An hour of the world's time at most, in case somebody never falls.
  for (let seconds = 0; seconds < 3600 && fallen.length < 36; seconds++) {
    wait(1);
    // Several can fall within one second, so the inbox is emptied of these messages before
    // anything is cleared below.
    while (client.unread.includes("PushMultiplePlayerInfo"))
      fallen.push(client.received(FightPtl.PushMultiplePlayerInfo).player);
    if (seconds % 20 === 0) client.inbox.clear();
  }
  // The ranks run from 36 down to 1 without gaps or ties, so the winner is announced too.
  expect(fallen.map(({ rank }) => rank)).toEqual(Array.from({ length: 36 }, (_, i) => 36 - i));
  expect(client.unread).not.toContain("FightEnd");
  expect(testWorld.matches.isFighting(client.player)).toBe(false);
});

test("whoever gives up is out; a chosen target that falls is replaced", () => {
  const [one, other] = [veteran(), veteran()];
  enter(one, other);
  const { number } = boardOf(other);
  one.inbox.clear();
  const choose = (targetNumber: number) =>
    one.send(FightPtl.FightMultiPvpSetTargetRuleReq, { targetRule: SelectTarget, targetNumber });
  // Neither oneself nor a number beyond the thirty-six can be a target, and such requests get no
  // answer.
  choose(boardOf(one).number);
  choose(99);
  expect(one.unread).not.toContain("FightMultiPvpSetTargetRuleRsp");
  choose(number);
  expect(one.received(FightPtl.FightMultiPvpSetTargetRuleRsp).targetNumber).toBe(number);

  other.send(FightPtl.FightSurrender);
  // The one who gave up is told of their own fall just like the others.
  for (const client of [one, other]) {
    expect(client.received(FightPtl.PushMultiplePlayerInfo).player).toMatchObject({
      num: number,
      rank: 36,
    });
  }
  const next = one.received(FightPtl.FightMultiPvpSetTargetRuleRsp);
  expect(next.targetRule).toBe(SelectTarget);
  // The new target must be somebody else who is still in: not 0, not the fallen one and not the
  // player.
  expect([0, number, boardOf(one).number]).not.toContain(next.targetNumber);
  other.send(Ptl.GetDTSBoxRewardStatusReq);
  expect(other.received(Ptl.GetDTSBoxRewardStatusRsp).maxRank).toBe(36);
});

test("the battle doesn't wait for who never opens it", () => {
  const [one, other] = [veteran(), veteran()];
  for (const client of [one, other]) client.send(Ptl.StartMatchFightReq, { type: MultiplePvp });
  wait(16);
  const { fightInstanceId } = one.received(Ptl.StartMatchFightRsp);
  one.send(FightPtl.FightReadyReq, { fightInstanceId });
  // One ready player isn't enough while the other is still being waited for.
  expect(one.unread).not.toContain("FightReadyRsp");
  wait(21);
  expect(one.received(FightPtl.FightReadyRsp).result).toBe(proto.CommonErrorCode.Succeed);
  // The server has built towers for the player who never came.
  expect(boardOf(other).side.towers.some(Boolean)).toBe(true);
});

test("who turns to another fight before the battle has begun needn't be beaten", () => {
  const [one, other] = [veteran(), veteran()];
  for (const client of [one, other]) client.send(Ptl.StartMatchFightReq, { type: MultiplePvp });
  wait(16);
  const { fightInstanceId, multiPvpBattle } = one.received(Ptl.StartMatchFightRsp);
  one.send(FightPtl.FightReadyReq, { fightInstanceId });
  other.inbox.clear();
  // Asking for another fight counts as dropping out, even though the battle hasn't begun. It then
  // begins without waiting for them.
  other.send(Ptl.StartMatchFightReq, { type: proto.FightType.PvP });
  expect(one.received(FightPtl.PushMultiplePlayerInfo).player).toMatchObject({ num: 2, rank: 36 });
  wait(1);
  expect(one.received(FightPtl.FightReadyRsp).result).toBe(proto.CommonErrorCode.Succeed);
  expect(other.unread).not.toContain("FightReadyRsp");
  expect(multiPvpBattle?.players).toHaveLength(36);
});

test("developers see how it is to win", () => {
  const client = veteran();
  enter(client);
  // If there were no match, nothing would be won here and the rank below would be missing.
  testWorld.matches.of(client.player)?.win();
  wait(4);
  client.send(Ptl.GetDTSBoxRewardStatusReq);
  expect(client.received(Ptl.GetDTSBoxRewardStatusRsp).maxRank).toBe(1);
});
