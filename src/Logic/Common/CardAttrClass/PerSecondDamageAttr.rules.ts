/*
 * Divides the damage of a blow by the seconds between blows, taking the damage from the inherited
 * attack formula and the seconds from a separate interval calculator. Damage and seconds are
 * rounded before the division and the result is floored, so the figure follows from rounded parts.
 */
import { CardAttrType, CardDisplayType } from "@/Logic/Common/CommonInterface/constants.rules";
import { AttackAttr } from "./AttackAttr.rules";
import { AttackSpdAttr } from "./AttackSpdAttr.rules";
import { type CardAttrResult, noValue, valueWithStep, withTwoDecimals } from "./CardAttr.rules";

const { CARD_DISPLAY_TYPE_ATTR, CARD_DISPLAY_TYPE_LEVELUP } = CardDisplayType;

export class PerSecondDamageAttr extends AttackAttr {
  override getAttrValue(
    cardLv: number,
    strengthLv: number,
    compoundLv: number,
    displayType: CardDisplayType,
  ): CardAttrResult {
    if (!this.getAttrSkillData()) return noValue();
    const attack = this.calcAttack(cardLv, 0, 1, displayType);
    const next = this.calcNextLvAttrValue(attack, cardLv, strengthLv, compoundLv, displayType);
    const damage = Math.floor(attack);
    const seconds = this.secondsAt(cardLv, 0, 1, displayType);
    const curAttrVal = Math.floor(damage / seconds);
    // In the gain view next is just the added damage, so it is put on top of the present damage at
    // an unchanged interval: (51 + 6) / 1 - 51 = 6. Other views divide the whole next damage by
    // the next interval: 110 / 0.95 gives 115.
    const nextAttrVal =
      displayType === CARD_DISPLAY_TYPE_ATTR
        ? Math.floor(Math.floor(next + damage) / seconds - curAttrVal)
        : Math.floor(
            Math.floor(next) / this.calcNextLvSpdValue(cardLv, strengthLv, compoundLv, displayType),
          );
    return valueWithStep(curAttrVal, nextAttrVal);
  }

  /** The seconds between two blows after the step that the view shows. */
  calcNextLvSpdValue(
    cardLv: number,
    strengthLv: number,
    compoundLv: number,
    displayType: CardDisplayType,
  ): number {
    return displayType === CARD_DISPLAY_TYPE_LEVELUP
      ? this.secondsAt(cardLv + 1, 0, 1, displayType)
      : this.secondsAt(cardLv, strengthLv, compoundLv, displayType);
  }

  private secondsAt(...at: Parameters<AttackSpdAttr["calcInterval"]>): number {
    const speed = new AttackSpdAttr(this._card_id, CardAttrType.CARD_ATTR_TYPE_ATTACK_SPEED);
    // An interval of 0, or one that rounds to 0, counts as one second, which keeps the division
    // finite.
    return withTwoDecimals(speed.calcInterval(...at) / 1000) || 1;
  }
}
