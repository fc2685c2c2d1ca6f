import { OPPONENT_PACE } from "./balance";
import type { Fight } from "./Fight";
import { castLordSkill } from "./lordSkill";
import { merge } from "./merging";
import type { Side } from "./Side";
import { build, strengthen } from "./towers";

const HESITATION = 3;

/** What the server does where it plays itself: one thing after the other, without much thought. */
export function play(fight: Fight, side: Side): void {
  if (fight.time % OPPONENT_PACE !== 0 || fight.random.below(HESITATION) === 0) return;
  castLordSkill(fight, side);
  if (build(fight, side)) return;
  const pair = findPair(side);
  if (pair) merge(fight, side, ...pair);
  else strengthen(fight, side, favourite(side));
}

/** Two equal towers, the lowest first. */
function findPair({ towers }: Side): [source: number, target: number] | null {
  const byKind = new Map<string, number>();
  const byLevel = [...towers.entries()].sort(([, a], [, b]) => (a?.level ?? 0) - (b?.level ?? 0));
  for (const [cell, tower] of byLevel) {
    if (!tower) continue;
    const kind = `${tower.card.staticId} ${tower.level}`;
    const other = byKind.get(kind);
    if (other !== undefined) return [cell, other];
    byKind.set(kind, cell);
  }
  return null;
}

/** The card with the highest towers. */
function favourite(side: Side): number {
  const levels = side.strength.map(() => 0);
  for (const tower of side.towers) if (tower) levels[side.slotOf(tower.card)]! += tower.level;
  return levels.indexOf(Math.max(...levels));
}
