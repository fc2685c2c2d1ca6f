import type { Random } from "../../server/fight/Random";
import { proto } from "../../src/Protocol/client_protocol";
import { tab } from "../../src/Table/table_gen";

const { CardType_Hero, CardType_Lord } = tab.CardType;

/** Cups of somebody who uses everything. */
const EXPERIENCED = 1000;

/** Five heroes and a lord, by their ids. */
export interface Deck {
  readonly heroes: readonly number[];
  readonly lord: number;
}

/** What a card has to be stored at, to be of a level as players see it. */
function levelOf(card: number, shownLevel: number): number {
  const quality = tab.Data.ItemTableByID.getValue(card)?.Quality ?? 0;
  return shownLevel - (tab.Data.CardUpLevelTableByQuality.getValue(quality)?.ExtraAddLv ?? 0);
}

/** Those that players can have at a level. */
const cardsAt = (type: tab.CardType, shownLevel: number): number[] =>
  tab.Data.CardTable.filter(
    ({ ID, Type, UnlockRankLevel }) =>
      Type === type && UnlockRankLevel >= 0 && levelOf(ID, shownLevel) > 0,
  ).map(({ ID }) => ID);

export const heroesAt = (shownLevel: number): number[] => cardsAt(CardType_Hero, shownLevel);
export const lordsAt = (shownLevel: number): number[] => cardsAt(CardType_Lord, shownLevel);

export function drawDeck(
  random: Random,
  shownLevel: number,
  from: readonly number[] = heroesAt(shownLevel),
): Deck {
  const left = [...from];
  const heroes = Array.from({ length: 5 }, () => left.splice(random.below(left.length), 1)[0]!);
  return { heroes, lord: random.oneOf(lordsAt(shownLevel)) };
}

export function fighterWith({ heroes, lord }: Deck, shownLevel: number): proto.FightData {
  const card = (staticId: number) =>
    new proto.FightCardData({ staticId, level: levelOf(staticId, shownLevel) });
  return new proto.FightData({
    deckData: heroes.map(card),
    lordData: card(lord),
    rankScore: EXPERIENCED,
  });
}

export const nameOf = (card: number): string =>
  tab.Data.CardTableByID.getValue(card)?.Name ?? String(card);
