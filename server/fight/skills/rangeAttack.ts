/*
 * Aims at one enemy, strikes those within the skill's range of it, and tells all blows in one
 * event with target and range.
 */
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { strike } from "../hits";
import { aim, near } from "../targets";
import type { SkillKind } from "./SkillKind";

/** One blow on an enemy and whoever is near. */
export const rangeAttack: SkillKind = {
  strike(use) {
    const { fight, skill } = use;
    const target = aim(use);
    // Without a row for the range it is 0, and the attack still goes on.
    const range = tab.Data.SkillLvUpTableByID.getValue(skill.RangeID)?.BaseValue ?? 0;
    const attacks = near(fight, target, range).map((enemy) => strike(use, enemy));
    fight.record({
      evt: proto.FightEvtNum.AttackRangeEnemies,
      atkRangeEnemies: new proto.FightEvtAttackRangeEnemies({
        attacks,
        targetEnemyID: target.id,
        range,
      }),
    });
  },
};
