import { tab } from "@/Table/table_gen";

const { CardPoolType_Normal } = tab.CardPoolType;
const { ItemQuality_Violet, ItemQuality_Golden } = tab.ItemQuality;

/** What can be won in a season. The server draws from the same rows. */
export const rowsOfSeason = (season: number, quality: tab.ItemQuality): tab.BoxCardWeightTable[] =>
  tab.Data.BoxCardWeightTable.filter(
    (row) =>
      row.CardPoolType === CardPoolType_Normal &&
      row.UnlockSeasonID <= season &&
      tab.Data.ItemTableByID.getValue(row.CardId)?.Quality === quality,
  );

export const cardsOfSeason = (season: number, quality: tab.ItemQuality): number[] =>
  rowsOfSeason(season, quality).map(({ CardId }) => CardId);

/** Several tables name a pool from which the player chooses a card. */
export const qualityOfPool = (poolId: number): tab.ItemQuality =>
  poolId === 1 ? ItemQuality_Violet : ItemQuality_Golden;
