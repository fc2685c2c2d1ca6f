import { TICK } from "./balance";
import type { Fight } from "./Fight";
import { attackOf } from "./skills";

/** Every tower that is ready strikes. */
export function attack(fight: Fight): void {
  for (const side of fight.sides) {
    for (const tower of side.towers) {
      if (!tower || tower.isHeld || tower.readyAt > tower.clock.time) continue;
      const attack = attackOf(tower.row);
      if (!attack) continue;
      const { kind, skill } = attack;
      const now = tower.clock.time;
      while (tower.readyAt <= now && fight.targetsOf(side).length > 0) {
        kind.strike?.({ fight, side, tower, skill });
        // One that had nothing to do doesn't make up for it.
        tower.readyAt = Math.max(tower.readyAt, now - TICK) + tower.interval;
      }
    }
  }
}
