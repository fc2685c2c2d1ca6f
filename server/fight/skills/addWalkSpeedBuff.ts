import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { recordHits } from "../hits";
import type { SkillKind } from "./SkillKind";

/** More for each time. */
const STEP = 20;
const MOST = 100;

/** The boss walks ever faster, until something slows it down. */
export const addWalkSpeedBuff: SkillKind = {
  cast({ fight, side, boss }) {
    const percent = Math.min(MOST, Math.round(100 * (boss.pace.factor - 1)) + STEP);
    const buff = new proto.EnemyBuffData({
      buffType: tab.BuffType.BuffType_WalkSpeedUp,
      buffValue: -Math.max(STEP, percent),
    });
    boss.feel(buff);
    recordHits(fight, [new proto.FightAttackData({ playerTag: side.tag, enmeyId: boss.id, buff })]);
  },
};
