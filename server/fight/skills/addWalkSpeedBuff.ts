import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { recordHits } from "../hits";
import type { SkillKind, Use } from "./SkillKind";

/** Of a boss: more for each time. */
const STEP = 20;
const MOST = 100;

/** Milliseconds for which a hero's call hurries enemies. */
const HASTE = 4000;

const faster = (percent: number, duration = 0): proto.EnemyBuffData =>
  new proto.EnemyBuffData({
    buffType: tab.BuffType.BuffType_WalkSpeedUp,
    buffValue: -percent,
    duration,
  });

export const addWalkSpeedBuff: SkillKind = {
  /** The boss walks ever faster, until something slows it down. */
  cast({ fight, side, boss }) {
    const percent = Math.min(MOST, Math.round(100 * (boss.pace.factor - 1)) + STEP);
    const buff = faster(Math.max(STEP, percent));
    boss.feel(buff);
    recordHits(fight, [new proto.FightAttackData({ playerTag: side.tag, enmeyId: boss.id, buff })]);
  },

  /** Now and then a hero hurries those who walk against the opponent. */
  begin(use) {
    const { tower, skill } = use;
    const work = () => {
      if (!use.fight.waves.areHeld) hurry(use);
      tower.clock.later(skill.CD, work);
    };
    tower.clock.later(skill.CD, work);
  },
};

function hurry({ fight, side, tower, skill }: Use): void {
  const rival = fight.rules.rivalOf(fight, side);
  const walkers = rival?.targets.filter(({ isBoss }) => !isBoss) ?? [];
  if (!rival || walkers.length === 0) return;
  const gridIdx = tower.cell;
  fight.recordBetween(side, rival, (_tagOf, numbers) => ({
    evt: proto.FightEvtNum.SpeedEnemy,
    speedEnemy: new proto.FightEvtSpeedEnemy({ ...numbers, gridIdx }),
  }));
  const buff = faster(tower.attribute(skill.BuffID), HASTE);
  for (const walker of walkers) walker.feel(buff);
  const hits = walkers.map(({ id: enmeyId }) => ({ playerTag: rival.tag, enmeyId, buff }));
  recordHits(
    rival.fight,
    hits.map((hit) => new proto.FightAttackData(hit)),
  );
}
