/*
 * Counts down each boss's wait by one tick a call, once it has stopped resting, and casts its
 * skill when the wait runs out.
 */
import { LESSON_PATIENCE, TICK } from "./balance";
import type { Fight } from "./Fight";
import { skillOf } from "./skills";

/** Bosses use their skills as they walk. */
export function advanceBosses(fight: Fight): void {
  if (!fight.rules.hasBossSkills) return;
  for (const side of fight.sides) {
    for (const boss of side.enemies) {
      const use = boss.isBoss && !boss.isGiant && boss.rest <= 0 && skillOf(boss.row.SkillID);
      if (!use) continue;
      boss.skillIn -= TICK;
      if (boss.skillIn > 0) continue;
      const { kind, skill } = use;
      // With 6000 and ticks of 100, the sixtieth call from here casts again.
      boss.skillIn = boss.aims ? LESSON_PATIENCE : skill.CD;
      kind.cast?.({ fight, side, boss, skill });
    }
  }
}
