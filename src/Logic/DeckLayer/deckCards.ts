import { Role } from "@/Logic/Common/account/Role";
import {
  sortCardStaticIDVec,
  sortCardUUIDVec,
  sortDevilCard,
} from "@/Logic/Common/CommonInterface";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const { CardType_Hero, CardType_Lord } = tab.CardType;

/** What the deck page lists below a deck, in the order in which it shows. */
export interface DeckCards {
  /** The player's heroes that aren't in the deck, by the ids of their items. */
  readonly owned: readonly string[];
  /** All lords but the deck's own, by `CardTable` id; those that the player has come first. */
  readonly lords: readonly number[];
  /** Heroes that are still to be won, by `CardTable` id. */
  readonly unowned: readonly number[];
  readonly ownedLords: number;
  readonly allLords: number;
}

export function cardsBeside(deck: proto.DeckData, sortType: tab.SortType): DeckCards {
  const itemOf = (id: number) => Role.Instance.RoleItemAtrr.getItemByStaticID(id);
  const isOwned = (id: number) => itemOf(id) !== undefined;
  const isMissing = (id: number) => !isOwned(id);

  const heroes = idsOf(CardType_Hero);
  const owned = heroes.flatMap((id) => itemOf(id)?.id ?? []);
  const resting = owned.filter((uuid) => !deck.deckItems.includes(uuid));
  const unowned = heroes.filter(isMissing);
  sortCardUUIDVec(resting, sortType);
  sortCardStaticIDVec(unowned);

  const lords = idsOf(CardType_Lord);
  const restingLords = lords.filter((id) => isOwned(id) && itemOf(id)?.id !== deck.lord);
  sortDevilCard(restingLords, sortType);

  return {
    owned: resting,
    lords: [...restingLords, ...lords.filter(isMissing)],
    unowned,
    ownedLords: deck.lord === "" ? 0 : lords.filter(isOwned).length,
    allLords: lords.length,
  };
}

export const idsOf = (type: tab.CardType): number[] =>
  tab.Data.CardTable.filter((card) => card.Type === type).map(({ ID }) => ID);

/** In which the card detail goes from one card to the next. */
export const steppingOrder = (
  { deckItems, lord }: proto.DeckData,
  { lords, owned, unowned }: DeckCards,
): (string | number)[] => [
  ...deckItems,
  ...(lord === "" ? [] : [lord]),
  ...lords,
  ...owned,
  ...unowned,
];
