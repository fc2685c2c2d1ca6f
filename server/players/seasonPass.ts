import { levelsOf } from "@/Logic/BossBox/pass.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { isWeekend, today } from "../time";
import type { Player } from "./Player";
import { keep } from "./PlayerData";

/** Open on the first day. */
const FIRST_LEVELS = 2;

const noPass = {
  season: 0,
  /** On which the player began with it. */
  firstDay: 0,
  level: 0,
  energy: 0,
  /** Levels whose rewards were claimed: the free ones, and those of the pass. */
  free: [] as number[],
  paid: [] as number[],
  /** Chosen at level 0. */
  hero: 0,
};

const kept = keep({ pass: noPass });

/** How far the player is in this season; whether they bought the pass stands in their record. */
export function passOf(player: Player): typeof noPass {
  const data = kept(player);
  const season = player.role.rankData.fightId;
  if (data.pass.season !== season)
    data.pass = { ...structuredClone(noPass), season, firstDay: today() };
  return data.pass;
}

export const topLevelOf = ({ role }: Player): number => levelsOf(role.rankData.fightId).length - 1;

export function addEnergy(player: Player, count: number): void {
  const pass = passOf(player);
  const top = topLevelOf(player);
  const { BossBoxEveryLvNeedSoul: need } = tab.Data.GetKeyValue_ConfigTable();
  const levels = Math.min(Math.floor((pass.energy + count) / need), Math.max(0, top - pass.level));
  pass.level += levels;
  pass.energy += count - levels * need;
  sendPass(player);
}

export function sendPass(player: Player): void {
  player.send(Ptl.BossBoxInfoRsp, recordOf(player));
}

export function recordOf(player: Player): proto.Msg_BossBoxInfoRsp {
  const { level, energy, free, paid, hero } = passOf(player);
  return new proto.Msg_BossBoxInfoRsp({
    lv: level,
    exp: energy,
    nextDayUnLockLv: firstLockedLevel(player),
    getNormalRewardLv: [...free],
    getPassCheckRewardLv: [...paid],
    OpenPassObCardId: hero,
  });
}

/** Every day opens a level, and two at weekends. The pass opens them all: -1. */
function firstLockedLevel(player: Player): number {
  const top = topLevelOf(player);
  let level = FIRST_LEVELS;
  for (let day = passOf(player).firstDay + 1; day <= today() && level <= top; day++)
    level += isWeekend(day) ? 2 : 1;
  return player.role.isDemonPass || level > top ? -1 : level;
}
