import { buffTower } from "../buffs";
import { summon } from "../towers";
import type { SkillKind } from "./SkillKind";

/** A merge brings another tower, for free. What came of the merge is the weaker for it. */
export const extraSummon: SkillKind = {
  merged({ fight, side, tower, skill: { BuffID } }, { dstGridIndex }) {
    const united = side.towers[dstGridIndex];
    if (united) buffTower(fight, united, BuffID, tower.attribute(BuffID));
    summon(fight, side);
  },
};
