/*
 * Adds to a side's flame with each merge and burns the side's enemies with the sum once a second.
 */
import { proto } from "@/Protocol/client_protocol";
import type { Fight } from "../Fight";
import { hurt, recordHits } from "../hits";
import type { Side } from "../Side";
import type { SkillKind } from "./SkillKind";

const INTERVAL = 1000;

/** Each merge feeds a fire that burns all enemies of the side, to the end of the fight. */
export const addFlameDamage: SkillKind = {
  merged({ fight, side, tower }) {
    // A flame of 0 means that no fire burns yet; later merges only feed it, so the burning never
    // runs twice.
    if (side.flame === 0) fight.clock.later(INTERVAL, () => burn(fight, side));
    const { damage, power } = tower.blow;
    // Damage 50, power 1 and 15 percent make 7.5, rounded up to 8.
    side.flame += Math.ceil((damage * power * tower.attribute(tower.row.FlameGainID)) / 100);
    const flameDamage = { playerTag: side.tag, flameDamage: side.flame };
    fight.record({
      evt: proto.FightEvtNum.FlameDamage,
      flameDamage: new proto.FightEvtFlameDamage(flameDamage),
    });
  },
};

function burn(fight: Fight, side: Side): void {
  // The next round is set before the check, so held waves skip a burn but don't end the fire.
  fight.clock.later(INTERVAL, () => burn(fight, side));
  if (fight.waves.areHeld) return;
  recordHits(
    fight,
    side.targets.map((enemy) => hurt(fight, side, enemy, side.flame)),
  );
}
