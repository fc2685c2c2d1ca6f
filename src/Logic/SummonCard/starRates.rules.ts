import { tab } from "@/Table/table_gen";

const { SummonPoolType_Normal } = tab.SummonPoolType;
const { ItemQuality_Golden, ItemQuality_Violet, ItemQuality_Blue } = tab.ItemQuality;

/**
 * In percent, by quality: how likely other heroes are beside a featured one, who has `percent`.
 * What all the featured ones (`featured`) and the rare ones leave falls to the common ones.
 */
export function ratesBeside(percent: number, featured: number): number[] {
  const rows = tab.Data.SummonCardWeightTable.filter(
    ({ SummonPoolType }) => SummonPoolType === SummonPoolType_Normal,
  );
  const total = rows.reduce((sum, { CardWeight }) => sum + CardWeight, 0);
  const rare = [ItemQuality_Blue, ItemQuality_Violet, ItemQuality_Golden].map((quality) => {
    const weight = rows.find(({ CardQuality }) => CardQuality === quality)?.CardWeight ?? 0;
    return Math.max(1, Math.floor(((100 - percent) * weight) / total));
  });
  const rest = 100 - featured - rare.reduce((sum, rate) => sum + rate, 0);
  return [Math.max(0, rest), ...rare];
}
