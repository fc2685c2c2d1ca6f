import { cardsOfSeason } from "@/Logic/cardpool/cardsOfSeason.rules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { draw, drawPlace } from "../draw";
import { countDeed } from "./deeds";
import type { Player } from "./Player";
import { itemReward } from "./rewards";

/** By quality: how many copies one draw gives. */
const COPIES = [8, 4, 2, 1];
/** Where it is promised, every so many draws one is golden for sure. */
export const GOLDEN_EVERY = 10;

export const qualityOf = (cardId: number): tab.ItemQuality =>
  tab.Data.ItemTableByID.getValue(cardId)?.Quality ?? tab.ItemQuality.ItemQuality_White;

export const copiesOf = (cardid: number): proto.CardInfo =>
  new proto.CardInfo({ cardid, count: COPIES[qualityOf(cardid)] });

export function drawQuality(pool: tab.SummonPoolType): tab.ItemQuality {
  const rows = tab.Data.SummonCardWeightTable.filter((row) => row.SummonPoolType === pool);
  const drawn = rows[drawPlace(rows.map(({ CardWeight }) => CardWeight))];
  return drawn?.CardQuality ?? tab.ItemQuality.ItemQuality_White;
}

/** Any hero of a quality whom the player's season has, but for some. */
export function drawHero(
  { role }: Player,
  quality: tab.ItemQuality,
  without: readonly number[] = [],
): proto.CardInfo {
  const cards = cardsOfSeason(role.rankData.fightId, quality).filter((id) => !without.includes(id));
  const [card = 0] = draw(cards, 1);
  return copiesOf(card);
}

/** Each counts as a hero summoned. */
export function giveCards(player: Player, cards: readonly proto.CardInfo[]): void {
  countDeed(player, tab.TaskFinishType.TaskFinishType_HeroZhaoHuanChouKa, cards.length);
  player.give(cards.map(({ cardid, count }) => itemReward(cardid, count)));
}
