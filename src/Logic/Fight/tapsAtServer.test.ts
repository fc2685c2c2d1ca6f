import { beforeAll, expect, test } from "vitest";
import { prepareClient } from "@/start";
import { Duel } from "@/testing/Duel";
import { ServerInside } from "@/testing/ServerInside";
import { tap } from "@/testing/stage";
import { Random } from "../../../server/fight/Random";
import type { Player } from "../../../server/players/Player";
import { type FightScene, FightStatus } from "./FightScene";

/*
 * Fights by random taps over a bad line. `npm run fights:taps` plays a hundred, each to its end.
 */

const isLong = import.meta.env.MODE === "long";
const FIGHTS = isLong ? 100 : 3;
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

/** What players do, without a plan. */
function act({ scene }: Duel, random: Random): void {
  const cells = scene.bottomGridNode.children;
  const dice = random.below(100);
  if (dice < 45) tap(scene.btnBuild.node);
  else if (dice < 80) for (const cell of findPair(scene, random)) tap(cells[cell]!);
  else if (dice < 92) tap(random.oneOf(cells));
  else if (dice < 97) tap(random.oneOf(scene.bottomPortraits).node);
  else tap(scene.bottomMaster.node);
}

/** Two cells with towers that can merge, if there are any. */
function findPair(scene: FightScene, random: Random): readonly number[] {
  const towers = [...scene.bottomTowerGrid.entries()];
  const pairs = towers.flatMap(([source, dragged]) =>
    towers.flatMap(([target, other]) =>
      source !== target && scene.canCompound(dragged, other) ? [[source, target]] : [],
    ),
  );
  return pairs.length > 0 ? random.oneOf(pairs) : [];
}

test.each(Array.from({ length: FIGHTS }, (_, i) => i + 1))(
  "client and server see the same fight (%i)",
  async (seed) => {
    server.delay = DELAYS[seed % DELAYS.length]!;
    const duel = await Duel.begin(server, player, seed);
    const random = new Random(seed);
    while (!duel.match.end) {
      // Often several in one frame.
      while (duel.isRunning && random.below(3) === 0) act(duel, random);
      if (random.below(300) === 0) server.holdUp(random.below(10 * LONGEST_HOLD_UP) / 10);
      await duel.run(0.1);
      if (duel.match.fight.time > 1000 * PATIENCE) duel.match.giveUp();
    }
    expect(duel.comparisons).toBeGreaterThan(200);
    expect(duel.manaBehind.slice(-300)).toContain(0);
    await duel.run(LONGEST_HOLD_UP + 3);
    expect(duel.scene.status).toBe(FightStatus.End);
  },
  60_000,
);
