/*
 * Takes a lord's cooldown from the lords' own skill table, with the card id as the lord's id, and
 * shortens it by a fixed step for each level. Stars and merges play no part.
 */
import { CardDisplayType } from "@/Logic/Common/CommonInterface/constants.rules";
import { tab } from "@/Table/table_gen";
import {
  CardAttr,
  type CardAttrResult,
  noValue,
  valueWithStep,
  withTwoDecimals,
} from "./CardAttr.rules";

/** The seconds from one cast of a lord's skill to the next. */
export class DevilActiveCDAttr extends CardAttr {
  getAttrValue(
    cardLv: number,
    _strengthLv: number,
    _compoundLv: number,
    displayType: CardDisplayType,
  ): CardAttrResult {
    const skill = tab.Data.LordSkillTableByLordID.getValue(this._card_id);
    if (!skill) return noValue();
    const curAttrVal = this.calcAttrValue(skill, cardLv);
    const nextAttrVal = this.calcNextLvAttrValue(skill, cardLv, displayType);
    return valueWithStep(curAttrVal, nextAttrVal);
  }

  calcAttrValue({ ActiveCD, CDLevel }: tab.LordSkillTable, cardLv: number): number {
    // 30000 ms with a step of 500 is 29.5 seconds at level 2.
    return withTwoDecimals((ActiveCD - (cardLv - 1) * CDLevel) / 1000);
  }

  calcNextLvAttrValue(
    { ActiveCD, CDLevel }: tab.LordSkillTable,
    cardLv: number,
    displayType: CardDisplayType,
  ): number {
    const isLevelUp = displayType === CardDisplayType.CARD_DISPLAY_TYPE_LEVELUP;
    // The level-up view gets the whole next cooldown, 29 seconds from level 2; other views get the
    // step, 0.5.
    return (isLevelUp ? ActiveCD - cardLv * CDLevel : CDLevel) / 1000;
  }
}
