/*
 * Feeds the inherited interval formula with the attack skill of the card that this one turns into.
 */
import { tab } from "@/Table/table_gen";
import { AttackSpdAttr } from "./AttackSpdAttr.rules";

/** How fast a hero attacks once it has woken up as another card. */
export class AwakeningAtkSpdAttr extends AttackSpdAttr {
  override getAttrSkillData(): tab.SkillTable | undefined {
    const { CardTableByID, SkillTableByID } = tab.Data;
    const card = CardTableByID.getValue(this._card_id);
    const awakening = card && SkillTableByID.getValue(card.CreateSkill);
    // The list may name the card itself, so its own id is passed over.
    const otherId = awakening?.AwakenCreateCardID.find((id) => id !== this._card_id);
    if (otherId === undefined) return super.getAttrSkillData();
    const other = CardTableByID.getValue(otherId);
    // An id without a card row leaves the awakening skill's own cooldown.
    return other ? SkillTableByID.getValue(other.AttackSkill) : awakening;
  }
}
