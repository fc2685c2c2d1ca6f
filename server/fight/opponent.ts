import { tab } from "@/Table/table_gen";
import { opponent } from "./balance";
import type { Fight } from "./Fight";
import { castLordSkill } from "./lordSkill";
import { merge } from "./merging";
import type { Side } from "./Side";
import { build, strengthen } from "./towers";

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

/** Two equal towers. */
function findPair({ towers }: Side): [source: number, target: number] | null {
  const byKind = new Map<string, number>();
  for (const [cell, tower] of towers.entries()) {
    if (!tower) continue;
    const kind = `${tower.card.staticId} ${tower.level}`;
    const other = byKind.get(kind);
    if (other !== undefined) return [cell, other];
    byKind.set(kind, cell);
  }
  return null;
}
