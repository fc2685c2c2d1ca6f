import { proto } from "@/Protocol/client_protocol";
import type { Fight } from "./Fight";
import { recordOf } from "./towers";

/** The whole board, as one side sees it. */
export function snapshotOf(fight: Fight, tag: number): proto.Msg_FightSnapshotRsp {
  const { sides, time, waves } = fight;
  const { mana, cost, lord } = fight.side(tag);
  return new proto.Msg_FightSnapshotRsp({
    result: proto.CommonErrorCode.Succeed,
    playerTag: tag,
    timestamp: time,
    tower: sides.flatMap((side) =>
      side.towers.flatMap((tower, cell) => (tower ? [recordOf(side, cell, tower)] : [])),
    ),
    enemies: sides.flatMap(({ enemies }) => enemies.map(({ record }) => record)),
    mana,
    cost,
    firstBuildLv: 1,
    lordSkillCost: lord.price,
    lordSkillCountdown: Math.max(0, lord.readyAt - time),
    lordSkillCD: lord.cooldown,
    playerHeart: sides.map(({ hearts }) => hearts),
    waveInfo: new proto.FightEvtNewWave({
      waveNum: waves.number,
      // The client starts a second short.
      countdown: Math.round(waves.countdown) + 1,
      bossId: waves.bossId,
    }),
    strengthData: sides.map(({ strength }) => new proto.TowerStrengthData({ data: [...strength] })),
    DeletegateStatus: fight.isAutomatic(tag)
      ? proto.DeletegateOP.Activate
      : proto.DeletegateOP.DeActivate,
  });
}
