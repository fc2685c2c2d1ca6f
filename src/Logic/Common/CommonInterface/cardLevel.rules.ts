import { tab } from "@/Table/table_gen";

/** Each quality adds some levels to the stored one. */
export function getCardVisibleLevel(level: number, cardId: number): number {
  const item = tab.Data.ItemTableByID.getValue(cardId);
  const upgrades = item && tab.Data.CardUpLevelTableByQuality.getValue(item.Quality);
  return level + (upgrades?.ExtraAddLv ?? 0);
}
