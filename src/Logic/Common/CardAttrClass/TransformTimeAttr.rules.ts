/*
 * Reuses the attack-speed calculation for the skill that the card's TransformSkill names. The type
 * of that skill decides whether levels shorten or lengthen the time, and how strength and compound
 * levels enter. One card has its level capped, both in the time itself and in the gain.
 */
import { CardDisplayType } from "@/Logic/Common/CommonInterface/constants.rules";
import { tab } from "@/Table/table_gen";
import { AttackSpdAttr } from "./AttackSpdAttr.rules";
import { type CardAttrCalcInput, isStarOrSynthesisView } from "./CardAttr.rules";

const { SkillLvUpType, SkillType } = tab;

/** Its clock gets no faster from this level on. */
const CLOCK = { id: 14092, topLevel: 15 };

/** How long a hero takes to turn into something else. */
export class TransformTimeAttr extends AttackSpdAttr {
  override getAttrSkillData(): tab.SkillTable | undefined {
    const card = tab.Data.CardTableByID.getValue(this._card_id);
    return card && tab.Data.SkillTableByID.getValue(card.TransformSkill);
  }

  private get _skillType(): tab.SkillType | undefined {
    return this.getAttrSkillData()?.Type;
  }

  /** Some get faster as they grow, others slower; the rest stay as they are. */
  override getRightCalcType(): CardAttrCalcInput["calcType"] {
    switch (this._skillType) {
      case SkillType.SkillType_RandomTransform:
        return SkillLvUpType.SkillLvUpType_MinusOrDivide;
      case SkillType.SkillType_AddCompoundLvTransform:
        return SkillLvUpType.SkillLvUpType_PlusOrMultiply;
      default:
        return null;
    }
  }

  /**
   * Not rounded outside the star and synthesis views, whereas calcAttrValueWithStarAndCompound
   * rounds down in each view.
   */
  override calcCurAttrValue(input: CardAttrCalcInput): number {
    return isStarOrSynthesisView(input.displayType)
      ? this.calcAttrValueWithStarAndCompound(input)
      : this.timeOfCardLv(input);
  }

  override calcAttrValueWithStarAndCompound(input: CardAttrCalcInput): number {
    const { strengthLv, compoundLv, calcType } = input;
    const time = this.timeOfCardLv(input);
    if (!isStarOrSynthesisView(input.displayType)) return Math.floor(time);
    // A random transform takes the compound step as a fixed amount and gets 0 for strength; the
    // other types take both as percentages.
    return Math.floor(
      this._skillType === SkillType.SkillType_RandomTransform
        ? this.calcStrengthenAttrValueFromFixed(
            time,
            0,
            input.compoundVal,
            strengthLv,
            compoundLv,
            calcType,
          )
        : this.calcStrengthenAttrValueFromPercent(
            time,
            input.strengthValPrecent,
            input.compoundValPrecent,
            strengthLv,
            compoundLv,
            calcType,
          ),
    );
  }

  private timeOfCardLv({ baseVal, upLvVal, cardLv, calcType }: CardAttrCalcInput): number {
    // At level 18 the clock is worked out as at 15, so its time stays put.
    const level = this._card_id === CLOCK.id ? Math.min(cardLv, CLOCK.topLevel) : cardLv;
    return this.calcAttrValueFromFixed(baseVal, upLvVal, level, calcType);
  }

  override calcNextLvAttrValue(
    current: number,
    cardLv: number,
    strengthLv: number,
    compoundLv: number,
    displayType: CardDisplayType,
  ): number {
    // The gain view wants the change itself, not the next time. Other views leave the work to the
    // parent class.
    if (displayType !== CardDisplayType.CARD_DISPLAY_TYPE_ATTR)
      return super.calcNextLvAttrValue(current, cardLv, strengthLv, compoundLv, displayType);
    // At level 14 the step to 15 still counts; from 15 on there is none.
    if (this._card_id === CLOCK.id && cardLv >= CLOCK.topLevel) return 0;
    const skill = this.getAttrSkillData();
    // With || a CDLevel of 0 gives way to CDLvPercent, which ?? would not do.
    return skill?.CDLevel || skill?.CDLvPercent || 0;
  }
}
