/*
 * Plays whole fights of a randomly tapping player against a server inside the test, and expects
 * both ends to agree. The number of a fight is the seed of its deck, its taps and its hold-ups, so
 * a failing one can be played again. The fights share one server and one player.
 */
import { beforeAll, expect, test } from "vitest";
import { prepareClient } from "@/start";
import { Duel } from "@/testing/Duel";
import { act, changeDeck } from "@/testing/randomPlayer";
import { ServerInside } from "@/testing/ServerInside";
import { Random } from "../../../server/fight/Random";
import type { Player } from "../../../server/players/Player";
import { FightStatus } from "./FightScene";

/*
 * Fights by random taps over a bad line. `npm run fights:taps` plays a hundred, each to its end.
 */

const isLong = import.meta.env.MODE === "long";
const FIGHTS = isLong ? 100 : 5;
/** Seconds after which the player gives up. */
const PATIENCE = isLong ? Number.POSITIVE_INFINITY : 80;

/** Seconds. */
const DELAYS = [0.2, 0, 0.6];
const LONGEST_HOLD_UP = 6;

let server: ServerInside;
let player: Player;

beforeAll(async () => {
  server = new ServerInside();
  await prepareClient();
  player = await server.logIn("u1");
});

test.each(Array.from({ length: FIGHTS }, (_, i) => i + 1))(
  "client and server see the same fight (%i)",
  async (seed) => {
    // Fight 1 has no delay, fight 2 has 0.6 seconds and fight 3 has 0.2.
    server.delay = DELAYS[seed % DELAYS.length]!;
    const random = new Random(seed);
    changeDeck(player, random);
    const duel = await Duel.begin(server, player, seed);
    while (!duel.match.end) {
      // Often several in one frame.
      while (duel.isRunning && random.below(3) === 0) act(duel, server, random);
      // About one step in 300 blocks the line, for less than 6 seconds.
      if (random.below(300) === 0) server.holdUp(random.below(10 * LONGEST_HOLD_UP) / 10);
      await duel.run(0.1);
      // The time of the fight is in milliseconds.
      if (duel.match.fight.time > 1000 * PATIENCE) duel.match.giveUp();
    }
    expect(duel.comparisons).toBeGreaterThan(200);
    expect(duel.manaBehind.slice(-300)).toContain(0);
    // The client may hear of the end only after the longest hold-up.
    await duel.run(LONGEST_HOLD_UP + 3);
    expect(duel.scene.status).toBe(FightStatus.End);
  },
  60_000,
);
