import { CardDisplayType } from "@/Logic/Common/CommonInterface/constants.rules";
import { CardAttr, type CardAttrResult, isStarOrSynthesisView, noValue } from "./CardAttr.rules";

/** A count that a table names for each card level. */
export abstract class CountPerLevelAttr extends CardAttr {
  protected abstract countAt(cardLv: number, compoundLv: number): number | undefined;

  getAttrValue(
    cardLv: number,
    _strengthLv: number,
    compoundLv: number,
    displayType: CardDisplayType,
  ): CardAttrResult {
    const curAttrVal = this.calcAttrValue(cardLv);
    const next = this.calcNextLvAttrValue(cardLv, compoundLv, displayType);
    const isGain = displayType === CardDisplayType.CARD_DISPLAY_TYPE_ATTR && next > curAttrVal;
    return {
      ...noValue(),
      curAttrVal,
      nextAttrVal: isGain ? next - curAttrVal : next,
      bChange: next !== curAttrVal && next !== 0,
    };
  }

  /** The card's level where the table ends. */
  calcAttrValue(cardLv: number): number {
    return this.countAt(cardLv, 1) ?? cardLv;
  }

  calcNextLvAttrValue(cardLv: number, compoundLv: number, displayType: CardDisplayType): number {
    const level = isStarOrSynthesisView(displayType) ? cardLv : cardLv + 1;
    return this.countAt(level, compoundLv) ?? cardLv;
  }
}

/** Merges beyond the end of the list change nothing more. */
export const countOfMerges = (counts: readonly number[] | undefined, compoundLv: number) =>
  counts?.[compoundLv - 1] ?? counts?.at(-1);
