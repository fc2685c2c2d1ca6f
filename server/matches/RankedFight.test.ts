/*
 * Checks when a ranked result is kept as missed: the player gives up after a silence, and a
 * heartbeat clears what was kept.
 */
import { expect, test } from "vitest";
import { Ptl } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";
import { missedFightOf, RankedFight } from "./RankedFight";

// The silences of 11 and 9 lie on either side of the limit from which a client counts as silent.
test.each([
  ["is kept for whoever has fallen silent, until they are heard again", 11, true],
  ["isn't kept for whoever is there", 9, false],
])("the result of a fight %s", (_, silence, isKept) => {
  const client = new TestPlayer();
  const { matches } = testWorld;
  matches.begin(client.player, RankedFight);
  const seat = matches.of(client.player)!;
  seat.ready();
  pass(silence);
  seat.giveUp();
  testWorld.tick();
  const isMissed = () => missedFightOf(client.player).missedFight !== null;
  expect(isMissed()).toBe(isKept);
  // In the second case nothing was kept, and the heartbeat must leave it so.
  client.send(Ptl.HeartBeat);
  testWorld.tick();
  expect(isMissed()).toBe(false);
});
