import { tab } from "@/Table/table_gen";
import type { SkillKind } from "./SkillKind";

const { CardExtraAttrType_AwakenRate } = tab.CardExtraAttrType;

/** The hero may come in its other shape. */
export const awaken: SkillKind = {
  begin({ fight, tower, skill }) {
    const [first, other] = skill.AwakenCreateCardID;
    // Those who change with time don't do it by chance.
    if (other === undefined || tower.shape !== first || tower.row.TransformSkill > 0) return;
    const rate = tower.attribute(CardExtraAttrType_AwakenRate);
    if (fight.random.below(100) < rate) tower.become(other);
  },
};
