/*
 * Works out the damage of a card's blow and the number shown beside it. `getAttrValue` gets the
 * current value from `calcAttack`, passes it to `calcNextLvAttrValue` and joins both; without
 * skill data it ends early.
 */
import { CardDisplayType } from "@/Logic/Common/CommonInterface/constants.rules";
import { tab } from "@/Table/table_gen";
import { CardAttr, type CardAttrResult, noValue, valueWithStep } from "./CardAttr.rules";

const { CARD_DISPLAY_TYPE_ATTR, CARD_DISPLAY_TYPE_LEVELUP } = CardDisplayType;

export class AttackAttr extends CardAttr {
  getAttrValue(
    cardLv: number,
    strengthLv: number,
    compoundLv: number,
    displayType: CardDisplayType,
  ): CardAttrResult {
    if (!this.getAttrSkillData()) return noValue();
    // Strength 0 and merge level 1 are fixed here, whatever the caller passes, so this value
    // follows the card's level alone.
    const curAttrVal = this.getAttrPrecisionValue(this.calcAttack(cardLv, 0, 1, displayType));
    const nextAttrVal = this.getAttrPrecisionValue(
      this.calcNextLvAttrValue(curAttrVal, cardLv, strengthLv, compoundLv, displayType),
    );
    return valueWithStep(curAttrVal, nextAttrVal);
  }

  /** The damage of a blow; 0 for a card that deals none. */
  calcAttack(
    cardLv: number,
    strengthLv: number,
    compoundLv: number,
    displayType: CardDisplayType,
  ): number {
    const skill = this.getAttrSkillData();
    if (!skill) return 0;
    return this.calcCurAttrValue({
      baseVal: skill.Damage + this.getAttrSkinData(),
      upLvVal: skill.FixedDamageLevel,
      upLvValPrecent: skill.DamageLevel,
      compoundVal: 0,
      compoundValPrecent: skill.DamageCompound,
      strengthValPrecent: skill.DamageStrength,
      cardLv,
      strengthLv,
      compoundLv,
      displayType,
      calcType: tab.SkillLvUpType.SkillLvUpType_PlusOrMultiply,
    });
  }

  /**
   * For a level-up this is the whole value at `cardLv + 1`, for attributes only the step, and
   * otherwise the value at the given strength and merges.
   */
  calcNextLvAttrValue(
    current: number,
    cardLv: number,
    strengthLv: number,
    compoundLv: number,
    displayType: CardDisplayType,
  ): number {
    if (displayType === CARD_DISPLAY_TYPE_LEVELUP)
      return this.calcAttack(cardLv + 1, 0, 1, displayType);
    if (displayType !== CARD_DISPLAY_TYPE_ATTR)
      return this.calcAttack(cardLv, strengthLv, compoundLv, displayType);
    const { FixedDamageLevel = 0, DamageLevel = 0 } = this.getAttrSkillData() ?? {};
    // A fixed step goes before the percentage, which is rounded down: 250 with a `DamageLevel` of
    // 7 gives 17.
    return FixedDamageLevel > 0 ? FixedDamageLevel : Math.floor(current * (DamageLevel / 100));
  }
}
