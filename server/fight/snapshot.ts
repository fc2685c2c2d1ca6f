/*
 * Turns the state of a running fight into messages from which a client can draw it. snapshotOf
 * puts the boards of all sides into one message, while mana, cost, the lord's skill and the
 * automatic flag are those of the side asked for. restOf expresses the remainder as ordinary fight
 * events: paces of towers, ponds, changed walking speeds and warnings of boss skills.
 */
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { paceRecord, recordsOf } from "./buffs";
import type { Fight } from "./Fight";
import { pondRecord } from "./skills/placeOnGround";
import { recordOf } from "./towers";

const { FightEvtNum } = proto;

/** The whole board, as one side sees it. */
export function snapshotOf(fight: Fight, tag: number): proto.Msg_FightSnapshotRsp {
  const { sides, time, waves, clock } = fight;
  const { mana, cost, lord } = fight.side(tag);
  // The lord's readyAt is compared with fight.time, but returnsAt with clock.time. A side with
  // hearts left has 0 to wait; otherwise the rest is rounded up to whole seconds, so 2500 ms are
  // sent as 3.
  return new proto.Msg_FightSnapshotRsp({
    result: proto.CommonErrorCode.Succeed,
    playerTag: tag,
    timestamp: time,
    tower: sides.flatMap((side) => side.standing.map((tower) => recordOf(side, tower))),
    towerBuff: sides.flatMap(({ standing }) =>
      standing.flatMap((tower) => {
        const buff = recordsOf(fight, fight.buffs.of(tower));
        const data = { towerInstanceID: tower.id, buff };
        // Towers without buffs are left out, while a cell listed in ground is sent even if its
        // list is empty.
        return buff.length > 0 ? [new proto.TowerBuffData(data)] : [];
      }),
    ),
    gridBuff: sides.flatMap(({ tag: playerTag, ground }) =>
      [...ground].map(
        ([gridIdx, buffs]) =>
          new proto.GridBuffData({ playerTag, gridIdx, buff: recordsOf(fight, buffs) }),
      ),
    ),
    enemies: sides.flatMap(({ enemies }) => enemies.map(({ record }) => record)),
    mana,
    cost,
    firstBuildLv: 1,
    lordSkillCost: lord.price,
    lordSkillCountdown: Math.max(0, lord.readyAt - time),
    lordSkillCD: lord.cooldown,
    playerHeart: sides.map(({ hearts }) => hearts),
    playerRebornTimeLeft: sides.map(({ hearts, returnsAt }) =>
      hearts > 0 ? 0 : Math.max(0, Math.ceil((returnsAt - clock.time) / 1000)),
    ),
    pveBossGradeIndex: waves.grade ?? 0,
    waveInfo: new proto.FightEvtNewWave({
      waveNum: waves.number,
      // The client starts a second short.
      countdown: Math.round(waves.countdown) + 1,
      bossId: waves.bossId,
    }),
    strengthData: sides.map(({ strength }) => new proto.TowerStrengthData({ data: [...strength] })),
    DeletegateStatus: fight.automatic.has(tag)
      ? proto.DeletegateOP.Activate
      : proto.DeletegateOP.DeActivate,
    flameDamage: sides.map(({ flame }) => flame),
  });
}

/** What a snapshot has no field for, to be played right after it. */
export function restOf(fight: Fight): proto.Msg_FightEvent {
  const { sides, clock, time, ponds, forecasts } = fight;
  // Towers whose row has no AttackSkill have no pace to tell.
  const paces = sides.flatMap(({ standing }) =>
    standing.filter(({ row }) => row.AttackSkill > 0).map(paceRecord),
  );
  const attacks = sides.flatMap(({ enemies, tag: playerTag }) =>
    enemies.flatMap(({ id: enmeyId, pace: { factor, left } }) => {
      // A factor of 1 is the normal pace and needs no event.
      if (factor === 1) return [];
      // The value is the slowdown in percent: a factor of 0.7 gives 30, one of 1.5 gives -50. A
      // change without an end has an infinite rest, which is sent as 0.
      const buff = new proto.EnemyBuffData({
        buffType: tab.BuffType.BuffType_WalkSpeedUp,
        buffValue: Math.round(100 * (1 - factor)),
        duration: Number.isFinite(left) ? left : 0,
      });
      return [new proto.FightAttackData({ playerTag, enmeyId, buff })];
    }),
  );
  const attackEnemy = new proto.FightEvtAttackEnemy({ attacks });
  // Clients get the time that is left, not the moment of the hit: hitsAt 9000 at clock time 7500
  // gives 1500. It stands after the spread so that it wins over a hitMs in the warning.
  const warnings = [...forecasts.values()].map(({ warning, hitsAt }) => ({
    evt: FightEvtNum.BossSkillForecast,
    bossSkillForecast: new proto.FightEvtBossSkillForecast({
      ...warning,
      hitMs: hitsAt - clock.time,
    }),
  }));
  const data = [
    ...paces,
    ...ponds.map((pond) => pondRecord(pond, clock.time)),
    ...(attacks.length > 0 ? [{ evt: FightEvtNum.AttackEnemy, attackEnemy }] : []),
    ...warnings,
  ].map((event) => new proto.FightEvtData(event));
  return new proto.Msg_FightEvent({ timestamp: time, data, mana: sides.map(({ mana }) => mana) });
}
