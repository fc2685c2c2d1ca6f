/*
 * Follows the card to its PvpCompoundSkill and from there to a level-up row, which gives the rate
 * for any level. The current rate is then set against that of the next level, or against itself in
 * views that don't raise the level.
 */
import { CardDisplayType } from "@/Logic/Common/CommonInterface/constants.rules";
import { tab } from "@/Table/table_gen";
import { CardAttr, type CardAttrResult, noValue } from "./CardAttr.rules";

const { CARD_DISPLAY_TYPE_ATTR, CARD_DISPLAY_TYPE_LEVELUP } = CardDisplayType;

/** How often a shot at the opponent's heroes misses. */
export class SnipeAttr extends CardAttr {
  getAttrValue(
    cardLv: number,
    strengthLv: number,
    compoundLv: number,
    displayType: CardDisplayType,
  ): CardAttrResult {
    const rate = this.computeValue(0, cardLv, strengthLv, compoundLv);
    // A negative rate is left alone, as Math.floor would turn -2.5 into -3.
    const curAttrVal = rate > 0 ? Math.floor(rate) : rate;
    const isGain = displayType === CARD_DISPLAY_TYPE_ATTR;
    // A card without a row gets its current value back as the fallback, so nothing appears to
    // change.
    const next =
      isGain || displayType === CARD_DISPLAY_TYPE_LEVELUP
        ? this.computeValue(curAttrVal, cardLv + 1, strengthLv, compoundLv)
        : rate;
    // The gain has no sign: from 12 to 10 it is 2.
    return {
      ...noValue(),
      curAttrVal,
      nextAttrVal: isGain ? Math.abs(next - curAttrVal) : next,
      bChange: next !== curAttrVal,
    };
  }

  /** `fallback`: for a card that doesn't snipe. */
  computeValue(fallback: number, cardLv: number, strengthLv: number, compoundLv: number): number {
    const { CardTableByID, SkillTableByID, SkillLvUpTableByID } = tab.Data;
    const card = CardTableByID.getValue(this._card_id);
    const skill = card && SkillTableByID.getValue(card.PvpCompoundSkill);
    const row = skill && SkillLvUpTableByID.getValue(skill.SnipingFailRateID);
    return row ? this.calcSkillLvUpValue(row, cardLv, strengthLv, compoundLv) : fallback;
  }
}
