/*
 * Computes an attribute now and one step further from a single row of the level-up table. In the
 * gain view the next value normally comes from the step listed for exactly the next level; the
 * other views evaluate the row again.
 */
import { CardDisplayType } from "@/Logic/Common/CommonInterface/constants.rules";
import type { tab } from "@/Table/table_gen";
import { CardAttr, type CardAttrResult, isStarOrSynthesisView, noValue } from "./CardAttr.rules";

const { CARD_DISPLAY_TYPE_ATTR, CARD_DISPLAY_TYPE_LEVELUP } = CardDisplayType;

/** Whatever grows in steps by a row of the level-up table. */
export class SkillLvUpAttr extends CardAttr {
  getAttrValue(
    cardLv: number,
    strengthLv: number,
    compoundLv: number,
    displayType: CardDisplayType,
  ): CardAttrResult {
    const row = this.getSkillLvUpData();
    if (!row) return noValue();
    const current = this.calcAttrFromSkillLvUpTab(row, cardLv, 0, 1, displayType, false);
    const isGain = displayType === CARD_DISPLAY_TYPE_ATTR;
    // With LevelUp [3, 6] and LevelUpValue [10, 15], a card of level 5 finds 15 and one of level 4
    // finds undefined. If a level is listed twice, the later step wins.
    const stepAhead = isGain
      ? row.LevelUpValue.findLast((_, step) => row.LevelUp[step] === cardLv + 1)
      : undefined;
    const next =
      isGain && !this.getAttrSkillData()?.RandomDamageMinMultiple
        ? this.getCardAttrFormatValue(stepAhead ?? 0)
        : this.calcAttrFromSkillLvUpTab(row, cardLv, strengthLv, compoundLv, displayType, true);
    const curAttrVal = this.getAttrPrecisionValue(current);
    const nextAttrVal = this.getAttrPrecisionValue(next);
    // The gain is rounded again because subtracting decimals can leave a tail: 0.3 - 0.1 is
    // 0.19999999999999998.
    return {
      curAttrVal,
      minCurAttrVal: this.calcMinAttrValue(curAttrVal),
      nextAttrVal:
        stepAhead === undefined
          ? nextAttrVal
          : this.getAttrPrecisionValue(nextAttrVal - curAttrVal),
      minNextAttrVal: this.calcMinAttrValue(nextAttrVal),
      bChange: next !== current && next !== 0,
    };
  }

  /** In the unit that players read. `forNext`: in the level-up view, that of the next level. */
  calcAttrFromSkillLvUpTab(
    row: tab.SkillLvUpTable,
    cardLv: number,
    strengthLv: number,
    compoundLv: number,
    displayType: CardDisplayType,
    forNext: boolean,
  ): number {
    const level = forNext && displayType === CARD_DISPLAY_TYPE_LEVELUP ? cardLv + 1 : cardLv;
    // Strength and compound levels count in the star and synthesis views alone; elsewhere 0 and 1
    // replace them.
    const value = isStarOrSynthesisView(displayType)
      ? this.calcSkillLvUpValue(row, level, strengthLv, compoundLv)
      : this.calcSkillLvUpValue(row, level, 0, 1);
    return this.getCardAttrFormatValue(value);
  }
}
