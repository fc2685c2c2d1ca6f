import { tab } from "@/Table/table_gen";
import { buffTower } from "../buffs";
import type { Tower } from "../Tower";
import { cellsAround, towersIn } from "../targets";
import type { SkillKind, Use } from "./SkillKind";

const { SkillTarget_Other } = tab.SkillTarget;

export const buff: SkillKind = {
  bless(use, give) {
    const { tower, skill } = use;
    for (const other of receivers(use)) give(other, skill.BuffID, tower.attribute(skill.BuffID));
  },

  join({ fight, tower, skill: { BuffID } }, other) {
    buffTower(fight, other, BuffID, tower.attribute(BuffID), tower.durationOf(BuffID));
  },
};

/** Those beside it; or the opponent's who stands opposite, with those beside that one. */
function receivers({ fight, side, tower: { cell }, skill }: Use): Tower[] {
  if (skill.Target !== SkillTarget_Other) return towersIn(side, cellsAround(cell));
  const rival = fight.rules.rivalOf(fight, side);
  // It lies on the other half of this board: in a battle of many there is none.
  return rival?.fight === fight ? towersIn(rival, [cell, ...cellsAround(cell)]) : [];
}
