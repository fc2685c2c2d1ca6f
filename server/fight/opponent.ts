import { tab } from "@/Table/table_gen";
import { opponent } from "./balance";
import type { Fight } from "./Fight";
import { castLordSkill } from "./lordSkill";
import { canMerge, merge } from "./merging";
import type { Side } from "./Side";
import type { Tower } from "./Tower";
import { build, strengthen } from "./towers";

const { CompoundType } = tab;

/** What the server does where it plays itself: one thing after the other, without much thought. */
export function play(fight: Fight, side: Side): void {
  if (fight.time % opponent.pace !== 0 || fight.random.below(opponent.hesitation) === 0) return;
  // Who is new on the ladder meets others who are: they only build and merge.
  const { FightTipsScore } = tab.Data.GetKeyValue_ConfigTable();
  const isBeginner = side.fighter.rankScore < FightTipsScore;
  if (!isBeginner) castLordSkill(fight, side);
  if (build(fight, side)) return;
  const pair = findPair(side);
  if (pair) merge(fight, side, ...pair);
  else if (!isBeginner) strengthen(fight, side, fight.random.below(side.strength.length));
}

/** Only the first merge is worth more than what goes into it; the others make room. */
const isWorthwhile = (dragged: Tower, other: Tower, isFull: boolean): boolean => {
  if (dragged === other || !(isFull || dragged.level === 1)) return false;
  if (!canMerge(dragged, other)) return false;
  const isSameCard = dragged.shape === other.shape;
  switch (dragged.row.CompoundType) {
    // Who only changes places gains nothing by it.
    case CompoundType.CompoundType_Switch:
      return isSameCard;
    // That costs a tower.
    case CompoundType.CompoundType_Any:
      return isFull && other.level === dragged.level + 1;
    case CompoundType.CompoundType_Buff:
      return isSameCard || isFull;
    default:
      return true;
  }
};

/** The lowest ones first. */
function findPair({ standing, emptyCells }: Side): [source: number, target: number] | null {
  const isFull = emptyCells.length === 0;
  for (const dragged of standing.sort((one, other) => one.level - other.level)) {
    const other = standing.find((tower) => isWorthwhile(dragged, tower, isFull));
    if (other) return [dragged.cell, other.cell];
  }
  return null;
}
