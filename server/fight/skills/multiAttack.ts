/*
 * Sorts the side's targets by how far they have come and strikes as many as the tower's attribute
 * allows. All blows go out in one record; with a count of 5 and three enemies there are three.
 */
import { tab } from "@/Table/table_gen";
import { recordHits, strike } from "../hits";
import type { SkillKind } from "./SkillKind";

const { CardExtraAttrType_DamageTimes } = tab.CardExtraAttrType;

/** A shot each for the foremost enemies. */
export const multiAttack: SkillKind = {
  strike(use) {
    const { fight, side, tower } = use;
    const foremost = fight.targetsOf(side).sort((one, other) => other.way - one.way);
    const count = tower.attribute(CardExtraAttrType_DamageTimes);
    const hits = foremost.slice(0, count).map((enemy) => strike(use, enemy));
    recordHits(fight, hits);
  },
};
