import { getNumberText } from "@/Logic/Common/CardAttrClass/numberText.rules";

/** In percent, from white to golden, as players read them: together they always make a hundred. */
export function drawRates(weights: readonly number[]): string[] {
  const total = weights.reduce((sum, weight) => sum + weight, 0);
  // Without the noise of binary numbers, which would count as more.
  const parts = (weight = 0) => Number(getNumberText((weight * 10000) / total));
  const blue = Math.floor(parts(weights[1]));
  const violet = Math.floor(parts(weights[2]));
  const golden = Math.ceil(parts(weights[3]));
  const white = 10000 - blue - violet - golden;
  return [(white / 100).toFixed(2), ...[blue, violet, golden].map((part) => String(part / 100))];
}
