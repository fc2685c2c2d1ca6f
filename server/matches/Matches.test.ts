/*
 * Plays through the world's matches with test players: how fights start, how they fail, and how
 * random they are. Some tests use the shared testWorld, where requests sent by a client and direct
 * calls on its matches meet. Those that replace newId build a World of their own, so that the
 * changed ids don't reach the other tests. Time moves by hand, through pass for the clock and tick
 * for the matches.
 */
import { expect, test, vi } from "vitest";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";
import { World } from "../World";
import { Battle } from "./lastStanding/Battle";
import { TrainingFight } from "./TrainingFight";

const { Succeed, Failed } = proto.Msg_StartMatchFightRsp.ErrorCode;
const { PvP, PvE, MultiplePvp, WorldChannelPvP } = proto.FightType;
const { WorldChannel } = proto.ChatChannelType;

test("a deck with a hero that the tables don't know is refused, and others fight", () => {
  const error = vi.spyOn(console, "error").mockImplementation(() => {});
  const [broken, other] = [new TestPlayer(), new TestPlayer()];
  broken.player.itemById(broken.player.role.decks[0]!.deckItems[0])!.staticId = 999_999;
  for (const player of [broken, other]) player.send(Ptl.StartMatchFightReq);
  // A search lasts 10 to 30 ticks, so 31 answer both, whatever was drawn.
  for (let tick = 0; tick < 31; tick++) testWorld.matches.tick();
  expect(broken.received(Ptl.StartMatchFightRsp).result).toBe(Failed);
  expect(error.mock.calls.join()).toContain(broken.player.role.id);
  expect(other.received(Ptl.StartMatchFightRsp).result).toBe(Succeed);
  error.mockRestore();
});

test("nothing that happens in a fight follows from its id, which clients know", () => {
  const { matches } = new World();
  // With the same id both rounds would draw the same two numbers, if adding a match didn't reseed
  // the fight and its seats.
  matches.newId = () => 1;
  const numbers = [1, 2].flatMap(() => {
    const { player } = new TestPlayer();
    matches.begin(player, TrainingFight);
    const { fight, random } = matches.of(player)!;
    return [fight.random.whole(), random.whole()];
  });
  expect(new Set(numbers).size).toBe(4);
});

test("nor in one between robots, which players watch", () => {
  // Each call counts its ids from 1 in a new world, so both watch a fight with the same id and the
  // same pair of robots. Only the reseeding can make the towers differ.
  const watch = () => {
    const { matches } = new World();
    let id = 0;
    matches.newId = () => ++id;
    const client = new TestPlayer();
    matches.rooms.listFor(client.player);
    for (let tick = 0; tick < 100; tick++) matches.tick();
    matches.rooms.requestBoard(client.player, 1);
    matches.tick();
    return client.received(FightPtl.FightSnapshotRsp).tower;
  };
  expect(watch()).not.toEqual(watch());
});

const search = (type: proto.FightType) => (client: TestPlayer) =>
  client.send(Ptl.StartMatchFightReq, { type });

function invite(client: TestPlayer): void {
  client.send(Ptl.AllianceFightInvitationReq, { type: WorldChannelPvP, channel: WorldChannel });
}

/** Whatever the invitation says: the client may not know yet that it is gone. */
function accept(client: TestPlayer): void {
  const { roomID } = client.received(Ptl.PushAllianceFightInvite).fightInvite;
  const fields = { roomID, type: WorldChannelPvP, channel: WorldChannel };
  client.send(Ptl.AllianceFightAcceptReq, fields);
}

/**
 * What is waited for, how the first player begins to wait, and how the second would meet them.
 */
const waits = [
  ["a partner", search(PvE), search(PvE)],
  ["a battle", search(MultiplePvp), search(MultiplePvp)],
  ["somebody to accept", invite, accept],
] as const;

// Three waits times two ways of leaving make six cases.
test.each(
  waits.flatMap(([what, wait, meet]) => [
    { what, wait, meet, way: "goes", leave: (client: TestPlayer) => client.leave() },
    { what, wait, meet, way: "turns to something else", leave: search(PvP) },
  ]),
)("who has waited for $what and $way is in nobody's fight", ({ wait, meet, leave }) => {
  const [one, other] = [new TestPlayer(), new TestPlayer()];
  for (const { player } of [one, other])
    Object.assign(player.role.rankData, { score: 3000, historyMaxScore: 3000 });
  wait(one);
  leave(one);
  meet(other);
  pass(16);
  // One tick only: whoever turned to PvP searches for at least 10, so a fight found now could only
  // come from the wait they left.
  testWorld.matches.tick();
  // The other may have no fight at all, which is just as good: then the list is empty.
  const seats = testWorld.matches.of(other.player)?.match.seats ?? [];
  expect(seats.map(({ player }) => player)).not.toContain(one.player);
  expect(testWorld.matches.isFighting(one.player)).toBe(false);
});

const fail = () => {
  throw new Error("damaged");
};

test("when somebody can't go into a battle of many, nobody waits for it any longer", () => {
  const [first, second] = [new TestPlayer(), new TestPlayer()];
  for (const { player } of [first, second]) testWorld.matches.joinBattle(player);
  pass(120);
  // Set only now, because joining also withdraws invitations and would use up the single failure.
  // In the tick it strikes while the players leave what they did, and the catch in startAll
  // answers all of them.
  vi.spyOn(testWorld.invitations, "withdraw").mockImplementationOnce(fail);
  testWorld.matches.tick();
  expect(second.received(Ptl.StartMatchFightRsp).result).toBe(Failed);
});

test("a battle of many that fails stops no other fight", () => {
  const [first, second] = [new TestPlayer(), new TestPlayer()];
  testWorld.matches.joinBattle(first.player);
  pass(120);
  testWorld.matches.tick();
  // On the prototype, since the battle was made inside tick and isn't at hand here.
  const broken = vi.spyOn(Battle.prototype, "tick").mockImplementation(fail);
  testWorld.matches.search(second.player);
  // More than the 30 ticks a search can take, so the second player has a seat to spy on.
  for (let i = 0; i < 40; i++) testWorld.matches.tick();
  const ticked = vi.spyOn(testWorld.matches.of(second.player)!.match, "tick");
  testWorld.matches.tick();
  // Before the expectations, so that one that fails doesn't leave later tests with a broken
  // battle.
  broken.mockRestore();
  expect(ticked).toHaveBeenCalled();
  expect(testWorld.matches.of(first.player)).toBeUndefined();
});
