import { tab } from "@/Table/table_gen";

const { SummonPoolType_Normal } = tab.SummonPoolType;

/**
 * In percent: how likely the other heroes of a quality are, where a featured one has `percent`.
 * What is left over falls to the common ones.
 */
export function rateBeside(percent: number, quality: tab.ItemQuality): number {
  const rows = tab.Data.SummonCardWeightTable.filter(
    ({ SummonPoolType }) => SummonPoolType === SummonPoolType_Normal,
  );
  const total = rows.reduce((sum, { CardWeight }) => sum + CardWeight, 0);
  const weight = rows.find(({ CardQuality }) => CardQuality === quality)?.CardWeight ?? 0;
  return Math.max(1, Math.floor(((100 - percent) * weight) / total));
}
