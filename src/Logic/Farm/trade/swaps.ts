import { Role } from "@/Logic/Common/account/Role";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { cardpool } from "@/Logic/cardpool/CardPoolTables";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

/* What sprites are swapped for. */

export const countSprites = (): number =>
  Role.Instance.RoleItemAtrr.getItemCount(proto.ConstItemID.CTI_FarmCurrency);

/** The player's own cards of a quality. Golden ones come with their season. */
export function cardsToSwap(quality: tab.ItemQuality): number[] {
  const isGolden = quality === tab.ItemQuality.ItemQuality_Golden;
  const pool = isGolden ? cardpool.getGoldPool_Sort() : null;
  return tab.Data.CardTable.filter(
    ({ ID, Type }) =>
      Type !== tab.CardType.CardType_Special &&
      Role.Instance.RoleItemAtrr.getItemByStaticID(ID) !== undefined &&
      tab.Data.ItemTableByID.getValue(ID)?.Quality === quality &&
      (pool?.includes(ID) ?? true),
  ).map(({ ID }) => ID);
}

/** With what it is good at and its name, but without its level. */
export function showOwnCard(card: PlayerCard, cardId: number): void {
  card.setVisibleLevel(false);
  card.initData(cardId, Role.Instance.RoleItemAtrr.getCardLevel(cardId), true);
  card.setJOb();
}
