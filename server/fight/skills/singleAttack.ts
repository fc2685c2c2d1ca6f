/*
 * Strikes the one enemy aimed at, records the blow, and then lets the type of the skill's buff
 * decide whether more follows. A splash happens at once; poison only leaves a last will on the
 * enemy, to be carried out if it falls in time.
 */
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { Enemy } from "../Enemy";
import { hit, recordHits, strike } from "../hits";
import { aim, near } from "../targets";
import type { SkillKind, Use } from "./SkillKind";

const { BuffType_Poison, BuffType_SplashAttack } = tab.BuffType;
const { FightEvtNum } = proto;

/** How far explosions and splashes reach. */
const RANGE = 70;

/** What some blows bring besides, by the skill's buff. */
const extras: Readonly<Partial<Record<tab.BuffType, (use: Use, target: Enemy) => void>>> = {
  [BuffType_Poison]: poison,
  [BuffType_SplashAttack]: splash,
};

/** One blow on one enemy. */
export const singleAttack: SkillKind = {
  strike(use) {
    const target = aim(use);
    recordHits(use.fight, [strike(use, target)]);
    const buff = tab.Data.BuffTableByID.getValue(use.skill.BuffID);
    if (buff) extras[buff.Type]?.(use, target);
  },
};

/** Whoever falls while poisoned bursts. */
function poison(use: Use, target: Enemy): void {
  const { fight, skill, tower } = use;
  const burst = () => explode(use, target);
  target.lastWill = burst;
  fight.clock.later(tower.durationOf(skill.BuffID), () => {
    // Only the latest poison may clear itself. With a duration of 3000 and blows at 0 and 1000,
    // the first timer finds the second blow's will at 3000 and leaves it; the second clears it at
    // 4000.
    if (target.lastWill === burst) target.lastWill = null;
  });
}

function explode(use: Use, target: Enemy): void {
  const { fight, tower, skill } = use;
  // Read when the enemy bursts, not when it was poisoned.
  const share = tower.attribute(skill.PoisonExplosionID) / 100;
  const attacks = near(fight, target, RANGE).map((enemy) => hit(use, enemy, share));
  if (attacks.length === 0) return;
  const poisonExplosion = new proto.FightEvtPoisonExplosion({
    attacks,
    targetEnemyID: target.id,
    rangeScale: 1,
  });
  fight.record({ evt: FightEvtNum.PoisonExplosion, poisonExplosion });
}

/** Whoever stands beside the target gets a share. */
function splash(use: Use, target: Enemy): void {
  const { fight, tower, skill } = use;
  const share = tower.attribute(skill.BuffID) / 100;
  // The target has taken the full blow already and must not get the share as well.
  const others = near(fight, target, RANGE).filter((enemy) => enemy !== target);
  const attacks = others.map((enemy) => hit(use, enemy, share));
  if (attacks.length === 0) return;
  const splashAttack = new proto.FightEvtSplashAttackEnemies({ attacks, targetEnemyID: target.id });
  fight.record({ evt: FightEvtNum.SplashAttackEnemies, splashAttack });
}
