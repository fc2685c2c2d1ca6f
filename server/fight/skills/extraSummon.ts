import { buffTower } from "../buffs";
import { drawCard, place, recordBuilt, unforetold } from "../towers";
import type { SkillKind } from "./SkillKind";

/** A merge brings another tower, for free. What came of the merge is the weaker for it. */
export const extraSummon: SkillKind = {
  merged({ fight, side, tower, skill: { BuffID } }, { dstGridIndex }) {
    const united = side.towers[dstGridIndex];
    if (united) buffTower(fight, united, BuffID, tower.attribute(BuffID));
    const cell = fight.random.oneOf(side.emptyCells);
    const hatchling = place(fight, side, cell, drawCard(side, unforetold(fight)), 1);
    recordBuilt(fight, Object.assign(hatchling, { free: true }));
  },
};
