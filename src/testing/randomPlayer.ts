import type { FightScene } from "@/Logic/Fight/FightScene";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { Random } from "../../server/fight/Random";
import type { Player } from "../../server/players/Player";
import type { Duel } from "./Duel";
import type { ServerInside } from "./ServerInside";
import { tap } from "./stage";

/* A player who taps around without a plan. */

/** Each fight is played with other cards. */
export function changeDeck(player: Player, random: Random): void {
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
export function act({ scene, match }: Duel, server: ServerInside, random: Random): void {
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
