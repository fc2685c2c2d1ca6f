import { tab } from "@/Table/table_gen";
import { opponent } from "./balance";
import type { Fight } from "./Fight";
import { castLordSkill } from "./lordSkill";
import { canMerge, merge } from "./merging";
import type { Side } from "./Side";
import { mergeSkillOf } from "./skills";
import { extraSummon } from "./skills/extraSummon";
import type { Tower } from "./Tower";
import { build, strengthen } from "./towers";

const { CompoundType } = tab;

/** What the server does where it plays itself: one thing after the other, without much thought. */
export function play(fight: Fight, side: Side): void {
  if (fight.time % opponent.pace !== 0 || fight.random.below(opponent.hesitation) === 0) return;
  // Who is new on the ladder meets others who are: they only build and merge.
  const { FightTipsScore } = tab.Data.GetKeyValue_ConfigTable();
  const isBeginner = side.fighter.rankScore < FightTipsScore;
  // A lord who calls a hero waits until towers cost as much.
  if (!isBeginner && side.lord.price <= side.cost) castLordSkill(fight, side);
  if (build(fight, side)) return;
  const pair = findPair(fight, side);
  if (pair) merge(fight, side, ...pair);
  else if (!isBeginner) strengthenAny(fight, side);
}

/** Of those who stand there: some heroes are only there to be merged. */
function strengthenAny(fight: Fight, side: Side): void {
  const { standing } = side;
  if (standing.length > 0) strengthen(fight, side, side.slotOf(fight.random.oneOf(standing).card));
}

/** In a millisecond. */
export const damageOf = ({ blow }: Tower): number => blow.damage / blow.interval;

/** Only the first merge is worth more than what goes into it; the others make room. */
function isWorthwhile(fight: Fight, dragged: Tower, other: Tower, isFull: boolean): boolean {
  if (dragged === other || !canMerge(dragged, other)) return false;
  const isDue = isFull || dragged.level === 1;
  const isSameCard = dragged.shape === other.shape;
  switch (dragged.row.CompoundType) {
    // Who only changes places gains nothing by it.
    case CompoundType.CompoundType_Switch:
      return isDue && isSameCard;
    // That costs a tower.
    case CompoundType.CompoundType_Any:
      return isFull && other.level === dragged.level + 1;
    // They leave a weaker hero than a merge does, or none: that is worth it for the room alone.
    case CompoundType.CompoundType_Buff:
    case CompoundType.CompoundType_Copy:
    case CompoundType.CompoundType_AddCompoudLv:
    case CompoundType.CompoundType_SameCompoundLv:
      return isDue && (isSameCard || isFull);
    default: {
      // One brings another tower, one takes the dragged one away.
      const kind = mergeSkillOf(other.row, fight)?.kind;
      return kind === extraSummon || (kind?.devour ? isFull : isDue);
    }
  }
}

/** These leave the other hero as it is: it should be a good one. */
const choosy: readonly tab.CompoundType[] = [
  CompoundType.CompoundType_Copy,
  CompoundType.CompoundType_Buff,
  CompoundType.CompoundType_AddCompoudLv,
];

/** The lowest ones first. */
function findPair(
  fight: Fight,
  { standing, emptyCells }: Side,
): [source: number, target: number] | null {
  const isFull = emptyCells.length === 0;
  for (const dragged of standing.sort((one, other) => one.level - other.level)) {
    const suits = (tower: Tower) => isWorthwhile(fight, dragged, tower, isFull);
    const other = choosy.includes(dragged.row.CompoundType)
      ? standing.filter(suits).sort((one, other) => damageOf(other) - damageOf(one))[0]
      : standing.find(suits);
    if (other) return [dragged.cell, other.cell];
  }
  return null;
}
