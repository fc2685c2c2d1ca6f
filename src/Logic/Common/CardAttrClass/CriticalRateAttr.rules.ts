/*
 * Gives the attack skill's critical rate as stored, the same at every level.
 */
import { CardAttr, type CardAttrResult, noValue } from "./CardAttr.rules";

export class CriticalRateAttr extends CardAttr {
  getAttrValue(): CardAttrResult {
    return { ...noValue(), curAttrVal: this.getAttrSkillData()?.CriticalRate ?? 0 };
  }
}
