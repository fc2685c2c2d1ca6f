import { tab } from "@/Table/table_gen";

/**
 * Of one quality, in a grade of the ladder. The server draws from them, and the rates name them.
 * Before the first grade, boxes hold the same as in it: those that are bought have every quality.
 */
export const cardsInBox = (
  { CardPoolType }: tab.BoxTable,
  quality: tab.ItemQuality,
  grade: number,
): tab.CardTable[] =>
  tab.Data.BoxCardWeightTable.filter(
    (row) => row.CardPoolType === CardPoolType && row.UnlockRankLevel <= Math.max(1, grade),
  ).flatMap(({ CardId }) => {
    const card = tab.Data.CardTableByID.getValue(CardId);
    const isIn =
      card?.Type !== tab.CardType.CardType_Special &&
      tab.Data.ItemTableByID.getValue(CardId)?.Quality === quality;
    return card && isIn ? [card] : [];
  });
