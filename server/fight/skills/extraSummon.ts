import { drawCard, place, recordBuilt, unforetold } from "../towers";
import type { SkillKind } from "./SkillKind";

/** A merge brings another tower, for free. */
export const extraSummon: SkillKind = {
  merged({ fight, side }) {
    const cell = fight.random.oneOf(side.emptyCells);
    const tower = place(fight, side, cell, drawCard(side, unforetold(fight)), 1);
    recordBuilt(fight, Object.assign(tower, { free: true }));
  },
};
