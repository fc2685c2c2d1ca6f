/*
 * Takes the flame strength from the level-up row that the card's FlameGainID names. The value of
 * the last step reached is combined with the compound level, and the result is set against the
 * next one: as a difference normally, as a plain value in the star and synthesis views.
 */
import type { CardDisplayType } from "@/Logic/Common/CommonInterface/constants.rules";
import { tab } from "@/Table/table_gen";
import {
  CardAttr,
  type CardAttrCalcInput,
  type CardAttrResult,
  isStarOrSynthesisView,
  noValue,
} from "./CardAttr.rules";
import { getStepValue } from "./stepValue.rules";

type Levels = Pick<CardAttrCalcInput, "cardLv" | "compoundLv">;

/** How strong the flames burn that a hero lights. No card lists it yet. */
export class VarkelPowerAttr extends CardAttr {
  getAttrValue(
    cardLv: number,
    _strengthLv: number,
    compoundLv: number,
    displayType: CardDisplayType,
  ): CardAttrResult {
    // The skill merely decides whether there is a value at all; the numbers come from the row of
    // FlameGainID.
    if (!this.getAttrSkillData()) return noValue();
    const curAttrVal = this.calcCurAttrValue({ cardLv, compoundLv });
    const next = this.calcNextLvAttrValue(cardLv, compoundLv, displayType);
    // toExponential(2) keeps three significant digits, which cuts the tail of the subtraction:
    // 0.19999999999999998 becomes 0.2, but also 1234 becomes 1230.
    return {
      ...noValue(),
      curAttrVal,
      nextAttrVal: isStarOrSynthesisView(displayType)
        ? next
        : Number((next - curAttrVal).toExponential(2)),
      bChange: next !== curAttrVal && next !== 0,
    };
  }

  override calcCurAttrValue({ cardLv, compoundLv }: Levels): number {
    const row = this.getAttrSkillLvUpData();
    if (!row) return 0;
    // With BaseValue 1, LevelUp [3, 6] and LevelUpValue [1.2, 1.5], level 2 starts from 1 and
    // level 5 from 1.2.
    return this.calcAttrValueFrom2Power(
      getStepValue(row, cardLv),
      compoundLv,
      row.CompoundPower,
      tab.SkillLvUpType.SkillLvUpType_Power,
    );
  }

  calcNextLvAttrValue(cardLv: number, compoundLv: number, displayType: CardDisplayType): number {
    return isStarOrSynthesisView(displayType)
      ? this.calcCurAttrValue({ cardLv, compoundLv })
      : this.calcCurAttrValue({ cardLv: cardLv + 1, compoundLv: 1 });
  }

  override getAttrSkillData(): tab.SkillTable | undefined {
    const card = tab.Data.CardTableByID.getValue(this._card_id);
    return card && tab.Data.SkillTableByID.getValue(card.PvpCompoundSkill);
  }

  getAttrSkillLvUpData(): tab.SkillLvUpTable | undefined {
    const card = tab.Data.CardTableByID.getValue(this._card_id);
    return card && tab.Data.SkillLvUpTableByID.getValue(card.FlameGainID);
  }
}
