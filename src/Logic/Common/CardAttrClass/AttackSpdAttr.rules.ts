/*
 * Works out how long a card waits between two blows from the cooldown of its attack skill, first
 * in milliseconds, then in seconds, rounded as the attribute's row asks. The present interval
 * leaves out stars and merges. The next one depends on the view: a difference, the interval a
 * level higher, or the interval with the card's stars and merges. Both come from calcInterval, so
 * they share one formula.
 */
import { CardDisplayType } from "@/Logic/Common/CommonInterface/constants.rules";
import { tab } from "@/Table/table_gen";
import {
  CardAttr,
  type CardAttrCalcInput,
  type CardAttrResult,
  noValue,
  valueWithStep,
} from "./CardAttr.rules";

const { CARD_DISPLAY_TYPE_ATTR, CARD_DISPLAY_TYPE_LEVELUP } = CardDisplayType;

/** The seconds from one blow to the next. */
export class AttackSpdAttr extends CardAttr {
  getAttrValue(
    cardLv: number,
    strengthLv: number,
    compoundLv: number,
    displayType: CardDisplayType,
  ): CardAttrResult {
    if (!this.getAttrSkillData()) return noValue();
    const current = this.calcInterval(cardLv, 0, 1, displayType);
    const next = this.calcNextLvAttrValue(current, cardLv, strengthLv, compoundLv, displayType);
    const curAttrVal = this.getAttrPrecisionValue(current / 1000);
    const nextAttrVal = this.getAttrPrecisionValue(next / 1000);
    return valueWithStep(curAttrVal, nextAttrVal);
  }

  /** In milliseconds; 0 for a card that doesn't attack. */
  calcInterval(
    cardLv: number,
    strengthLv: number,
    compoundLv: number,
    displayType: CardDisplayType,
  ): number {
    const skill = this.getAttrSkillData();
    if (!skill) return 0;
    return this.calcCurAttrValue({
      baseVal: skill.CD,
      upLvVal: skill.CDLevel,
      upLvValPrecent: skill.CDLvPercent,
      compoundVal: skill.CDCompoundMS,
      compoundValPrecent: skill.CDCompound,
      strengthValPrecent: skill.CDStrength,
      cardLv,
      strengthLv,
      compoundLv,
      displayType,
      calcType: this.getRightCalcType(),
    });
  }

  protected getRightCalcType(): CardAttrCalcInput["calcType"] {
    // Steps are taken off and percents divide, so growth shortens the interval: 1000 ms with 30
    // percent for one merge gives 1000 / 1.3, floored to 769.
    return tab.SkillLvUpType.SkillLvUpType_MinusOrDivide;
  }

  calcNextLvAttrValue(
    current: number,
    cardLv: number,
    strengthLv: number,
    compoundLv: number,
    displayType: CardDisplayType,
  ): number {
    switch (displayType) {
      case CARD_DISPLAY_TYPE_ATTR:
        // With 1000 ms and 50 less a level, level 3 has 900 and level 4 has 850, which gives 50.
        // The minus sign is added when the text is written.
        return Math.abs(current - this.calcInterval(cardLv + 1, 0, 1, displayType));
      case CARD_DISPLAY_TYPE_LEVELUP:
        return this.calcInterval(cardLv + 1, 0, 1, displayType);
      default:
        return this.calcInterval(cardLv, strengthLv, compoundLv, displayType);
    }
  }
}
