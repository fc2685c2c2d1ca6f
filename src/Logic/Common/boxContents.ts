import type { tab } from "@/Table/table_gen";

export interface BoxCards {
  readonly quality: number;
  readonly count: number;
  /** Others may be missing. */
  readonly isSure: boolean;
}

export function getBoxCards({ CardCount, CardType, CardWeight }: tab.BoxTable): BoxCards[] {
  return CardCount.map((count, i) => ({
    count,
    quality: CardType[i] ?? 0,
    isSure: isSure(CardWeight[i] ?? 0),
  })).filter(({ count }) => count > 0);
}

/** Whether a box holds cards of this weight at any rate. */
export const isSure = (weight: number): boolean => weight >= 1000;
