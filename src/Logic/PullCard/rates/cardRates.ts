/** Texts round to as many digits. */
const round = (percent: number): number => Math.round(percent * 1000) / 1000;

/** The percentages of `count` cards that share one; the last takes what rounding leaves. */
export function cardRates(percent: number, count: number): number[] {
  const each = round(percent / count);
  const last = round(percent - each * (count - 1));
  return Array.from({ length: count }, (_, i) => (i === count - 1 ? last : each));
}

export const percentText = (percent: number): string => `${percent.toFixed(3)}%`;
