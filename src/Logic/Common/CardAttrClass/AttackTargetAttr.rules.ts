import { tab } from "@/Table/table_gen";
import { CardAttr, type CardAttrResult, noValue } from "./CardAttr.rules";

/** Whom a card attacks: a text, not a number. */
export class AttackTargetAttr extends CardAttr {
  getAttrValue(): CardAttrResult {
    return noValue();
  }

  override getAttrDescription(): string {
    const skill = this.getAttrSkillData();
    const target = skill && tab.Data.SkillAtkTargetDesTableByID.getValue(skill.Target);
    return target?.TargetString ?? "-";
  }
}
