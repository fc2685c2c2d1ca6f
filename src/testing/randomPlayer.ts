import type { FightScene } from "@/Logic/Fight/FightScene";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { Random } from "../../server/fight/Random";
import type { Player } from "../../server/players/Player";
import type { Duel } from "./Duel";
import type { ServerInside } from "./ServerInside";
import { tap } from "./stage";

/* A player who taps around without a plan. */

const { CompoundType } = tab;

/** They change places with others, copy, raise or feed them. */
const moving: readonly tab.CompoundType[] = [
  CompoundType.CompoundType_Switch,
  CompoundType.CompoundType_Copy,
  CompoundType.CompoundType_AddCompoudLv,
  CompoundType.CompoundType_Buff,
];

/** Who moves or hatches: that is where what the player sees and what the server knows part. */
const isRestless = ({ CompoundType, TransformSkill }: tab.CardTable): boolean =>
  TransformSkill > 0 || moving.includes(CompoundType);

/** Five heroes, all restless in every other deck, and a lord. */
export function drawCards(random: Random): number[] {
  const cardsOf = (type: tab.CardType) =>
    tab.Data.CardTable.filter(
      ({ ID, Type }) => Type === type && tab.Data.ItemTableByID.getValue(ID),
    );
  const all = cardsOf(tab.CardType.CardType_Hero);
  const heroes = random.below(2) === 0 ? all.filter(isRestless) : all;
  const draw = () => heroes.splice(random.below(heroes.length), 1)[0]!;
  const chosen = Array.from({ length: 5 }, draw);
  return [...chosen, random.oneOf(cardsOf(tab.CardType.CardType_Lord))].map(({ ID }) => ID);
}

/** Each fight is played with other cards. */
export function changeDeck(player: Player, random: Random): void {
  const items = drawCards(random).map((card) => {
    if (!player.item(card)) player.add({ [card]: 1 });
    return player.item(card)!.id;
  });
  const deck = new proto.DeckData({ deckItems: items.slice(0, -1), lord: items.at(-1) });
  player.role.decks[player.role.deckIndex] = deck;
}

/** What players do without a plan, but that they save for the lord and then spend all at once. */
export function act(
  { scene, match }: Duel,
  line: Pick<ServerInside, "holdUp">,
  random: Random,
): void {
  const cells = scene.bottomGridNode.children;
  const { fight } = match;
  if (fight.time >= fight.side(0).lord.readyAt) {
    if (scene.currentMana < scene.lordSkillCost + 2 * scene.currentCost) return;
    tap(scene.bottomMaster.node);
    // That hurts most when the line lags.
    line.holdUp(random.below(20) / 10);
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
