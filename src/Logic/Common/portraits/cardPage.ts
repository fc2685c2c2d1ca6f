import { Role } from "@/Logic/Common/account/Role";
import { type ComponentOf, openPopup } from "@/Logic/Utils/GameUtils";

type CardDetail = ComponentOf<"prefab/CardDetail">;

/** The page that tells all about a card; whoever opens it says which. */
export function openCardPage(): Promise<CardDetail | null> {
  return openPopup("prefab/CardDetail", { showAction: false });
}

interface DeckCard {
  readonly staticId: number;
  readonly level: number;
  readonly isSelf: boolean;
  /** Of another player's card, where they are known. */
  readonly coreLevels: readonly number[];
}

/** Adds the cores of a card of a deck, the player's or another's, to its page. */
export function showCores(
  page: CardDetail,
  { staticId, level, isSelf, coreLevels }: DeckCard,
): void {
  const own = isSelf && Role.Instance.RoleItemAtrr.getItemByStaticID(staticId);
  if (own) {
    page.setUUid(own.id);
    page.showSelfCores(false);
  } else if (!isSelf && coreLevels.length > 0) page.showOtherCores(coreLevels, level);
}
