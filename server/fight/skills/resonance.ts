/*
 * Gives a tower a buff of its own whose strength depends on the other towers of its side. The type
 * of the skill's buff picks a way of counting, and the count multiplies the tower's attribute: 3
 * companions at 10 each give 30. Nothing is remembered between calls, so the result fits the board
 * only as it is when asked.
 */
import { getStepValue } from "@/Logic/Common/CardAttrClass/stepValue.rules";
import { COLUMNS } from "@/Logic/Fight/paths.rules";
import { tab } from "@/Table/table_gen";
import type { Tower } from "../Tower";
import type { SkillKind, Use } from "./SkillKind";

const { BuffType } = tab;

/**
 * Cells are numbered row by row: if there were 5 columns, cell 7 would be in row 1, column 2.
 */
const rowOf = ({ cell }: Tower): number => Math.floor(cell / COLUMNS);
const columnOf = ({ cell }: Tower): number => cell % COLUMNS;

const companions = ({ side, tower }: Use): Tower[] =>
  side.standing.filter((other) => other !== tower && other.card.staticId === tower.card.staticId);

/** Of all of its card, itself included. */
const levels = (use: Use): number =>
  companions(use).reduce((sum, { level }) => sum + level, use.tower.level);

/** No more companions count: otherwise a board full of one hero beats all others. */
const MOST = 5;

/** How often a tower has the buff, by its kind: all these depend on who stands with it. */
const counts: Readonly<Partial<Record<tab.BuffType, (use: Use) => number>>> = {
  [BuffType.BuffType_AtkResonance]: (use) => Math.min(MOST, companions(use).length),
  [BuffType.BuffType_HorizontalSameAtkUp]: (use) =>
    companions(use).filter((other) => rowOf(other) === rowOf(use.tower)).length,
  [BuffType.BuffType_VerticalSameAtkSpeedUp]: (use) =>
    companions(use).filter((other) => columnOf(other) === columnOf(use.tower)).length,
  [BuffType.BuffType_AtkUpSameLv]: ({ side, tower }) =>
    Math.min(
      MOST,
      side.standing.filter((other) => other !== tower && other.level === tower.level).length,
    ),
  // Levels 4, 3 and 5 make 12, which counts once; below 10 there is nothing.
  [BuffType.BuffType_SpeedUp10]: (use) => Math.floor(levels(use) / 10),
  [BuffType.BuffType_AtkUp50]: (use) => {
    const { card, row } = use.tower;
    const threshold = tab.Data.SkillLvUpTableByID.getValue(row.XStarID);
    // All or nothing, and never without a threshold row; the threshold itself depends on the
    // card's level.
    return threshold && levels(use) >= getStepValue(threshold, card.level) ? 1 : 0;
  },
};

export const resonance: SkillKind = {
  bless(use, give) {
    const { tower, skill } = use;
    const row = tab.Data.BuffTableByID.getValue(skill.BuffID);
    // A missing row or a type without a counter makes 0, and then no buff is given at all.
    const count = (row && counts[row.Type]?.(use)) ?? 0;
    if (count > 0) give(tower, skill.BuffID, count * tower.attribute(skill.BuffID));
  },
};
