/*
 * Strikes each enemy that the fight counts as a target of the tower's side and gathers the blows
 * into a single range event.
 */
import { proto } from "@/Protocol/client_protocol";
import { strike } from "../hits";
import type { SkillKind } from "./SkillKind";

/** One blow on everybody. */
export const allAttack: SkillKind = {
  strike(use) {
    const { fight, side } = use;
    const attacks = fight.targetsOf(side).map((enemy) => strike(use, enemy));
    fight.record({
      evt: proto.FightEvtNum.AttackRangeEnemies,
      atkRangeEnemies: new proto.FightEvtAttackRangeEnemies({ attacks }),
    });
  },
};
