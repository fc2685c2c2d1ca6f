import { proto } from "@/Protocol/client_protocol";
import { strike } from "../hits";
import type { SkillKind } from "./SkillKind";

/** One blow on everybody. */
export const allAttack: SkillKind = {
  strike(use) {
    const attacks = use.side.targets.map((enemy) => strike(use, enemy));
    use.fight.record({
      evt: proto.FightEvtNum.AttackRangeEnemies,
      atkRangeEnemies: new proto.FightEvtAttackRangeEnemies({ attacks }),
    });
  },
};
