/*
 * Works out the attack at this level and the next, formats both, and derives the lower end of each
 * range from the formatted number.
 */
import type { CardDisplayType } from "@/Logic/Common/CommonInterface/constants.rules";
import { AttackAttr } from "./AttackAttr.rules";
import { type CardAttrResult, noValue } from "./CardAttr.rules";

/** An attack that deals anything between two numbers. */
export class RandomDamageAttr extends AttackAttr {
  override getAttrValue(
    cardLv: number,
    strengthLv: number,
    compoundLv: number,
    displayType: CardDisplayType,
  ): CardAttrResult {
    if (!this.getAttrSkillData()) return noValue();
    // Strength 0 and compound 1 go in whatever the caller passed; the real levels reach only the
    // next value.
    const current = this.calcAttack(cardLv, 0, 1, displayType);
    const next = this.calcNextLvAttrValue(current, cardLv, strengthLv, compoundLv, displayType);
    const curAttrVal = this.getAttrPrecisionValue(this.getCardAttrFormatValue(current));
    const nextAttrVal = this.getAttrPrecisionValue(this.getCardAttrFormatValue(next));
    // bChange compares the numbers before formatting, and a next of 0 counts as no change.
    return {
      curAttrVal,
      minCurAttrVal: this.calcMinAttrValue(curAttrVal),
      nextAttrVal,
      minNextAttrVal: this.calcMinAttrValue(nextAttrVal),
      bChange: next !== current && next !== 0,
    };
  }
}
