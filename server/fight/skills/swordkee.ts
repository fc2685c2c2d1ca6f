/*
 * Moves a tower between two timed states: rage puts on a buff and schedules sleep, sleep does the
 * same and schedules rage. wakeAll cuts the sleep short for the towers of all sides.
 */
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { buffTower, endBuff } from "../buffs";
import type { Fight } from "../Fight";
import { recordOf } from "../towers";
import type { SkillKind, Use } from "./SkillKind";

const { CardExtraAttrType_SleepTime: Sleep, CardExtraAttrType_BurstSwordExtraDamage: Rage } =
  tab.CardExtraAttrType;
const { BuffType_SwordkeeSleep } = tab.BuffType;

/** Fights like mad for a while, then takes a nap, and so on. */
export const swordkee: SkillKind = { begin: rage };

function rage(use: Use): void {
  const { fight, side, tower } = use;
  const duration = tower.durationOf(Rage);
  buffTower(fight, tower, Rage, tower.attribute(Rage), duration);
  // The check for the tower ends the chain: once it has left the side, neither state schedules the
  // other again.
  fight.clock.later(duration, () => {
    if (side.has(tower)) sleep(use);
  });
}

function sleep(use: Use): void {
  const { fight, side, tower } = use;
  const duration = tower.time(Sleep);
  buffTower(fight, tower, Sleep, 1, duration);
  fight.clock.later(duration, () => {
    if (side.has(tower)) rage(use);
  });
}

/** Nobody sleeps through a boss's entrance. */
export function wakeAll(fight: Fight): void {
  // Only the buff ends here. The timer set in sleep runs on, so the next rage comes no sooner.
  for (const side of fight.sides) {
    for (const tower of side.standing) {
      if (!endBuff(fight, tower, BuffType_SwordkeeSleep)) continue;
      const clearBuffSleep = new proto.FightEvtClearBuffSleep({ tower: recordOf(side, tower) });
      fight.record({ evt: proto.FightEvtNum.ClearBuffSleep, clearBuffSleep });
    }
  }
}
