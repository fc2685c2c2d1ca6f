import type { CardAttrResult } from "./CardAttr.rules";

/**
 * A level is promised to bring the difference of what players read before and after it, however
 * both were rounded.
 */
export function promiseGain(result: CardAttrResult, next: CardAttrResult): void {
  const sign = Math.sign(result.nextAttrVal) || 1;
  // The difference of two decimals has a long tail.
  const gain = (value: "curAttrVal" | "minCurAttrVal") =>
    sign * Number(Math.abs(next[value] - result[value]).toPrecision(9));
  result.nextAttrVal = gain("curAttrVal");
  result.bChange = result.nextAttrVal !== 0;
  if (result.minNextAttrVal !== -1) result.minNextAttrVal = gain("minCurAttrVal");
}
