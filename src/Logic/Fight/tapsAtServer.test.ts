import { beforeAll, expect, test } from "vitest";
import { proto } from "@/Protocol/client_protocol";
import { prepareClient } from "@/start";
import { tab } from "@/Table/table_gen";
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

/** Each fight is played with other cards. */
function changeDeck(random: Random): void {
  const cardsOf = (type: tab.CardType) =>
    tab.Data.CardTable.filter(
      ({ ID, Type }) => Type === type && tab.Data.ItemTableByID.getValue(ID),
    );
  const heroes = cardsOf(tab.CardType.CardType_Hero);
  const draw = () => heroes.splice(random.below(heroes.length), 1)[0]!;
  const chosen = Array.from({ length: 5 }, draw);
  const lord = random.oneOf(cardsOf(tab.CardType.CardType_Lord));
  const itemOf = ({ ID }: tab.CardTable): string => {
    if (!player.item(ID)) player.add({ [ID]: 1 });
    return player.item(ID)!.id;
  };
  const deck = new proto.DeckData({ deckItems: chosen.map(itemOf), lord: itemOf(lord) });
  player.role.decks[player.role.deckIndex] = deck;
}

/** What players do without a plan, but that they save for the lord and then spend all at once. */
function act({ scene, match }: Duel, random: Random): void {
  const cells = scene.bottomGridNode.children;
  const { fight } = match;
  if (fight.time >= fight.side(0).lord.readyAt) {
    if (scene.currentMana < scene.lordSkillCost + 2 * scene.currentCost) return;
    tap(scene.bottomMaster.node);
    // That hurts most when the line lags.
    server.holdUp(random.below(20) / 10);
    return;
  }
  const dice = random.below(100);
  if (dice < 45) tap(scene.btnBuild.node);
  else if (dice < 80) for (const cell of findPair(scene, random)) tap(cells[cell]!);
  else if (dice < 92) tap(random.oneOf(cells));
  else tap(random.oneOf(scene.bottomPortraits).node);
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
    const random = new Random(seed);
    changeDeck(random);
    const duel = await Duel.begin(server, player, seed);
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
