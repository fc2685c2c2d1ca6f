import { rewardOf } from "@/Logic/Common/items/rewardsOf.rules";
import { COOPERATION_BOX, cooperationReward } from "@/Logic/Fight/cooperationReward.rules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { noPair, type Pair } from "../boards/Pairs";
import { brings, levelAt, worthOf } from "../economy";
import { newDay } from "../occasions";
import { countDeed } from "./deeds";
import { ENERGY, energyOfVictory } from "./doubleEnergy";
import { earnMedals } from "./medals";
import type { Player } from "./Player";
import { keep, keepThisWeek, keepToday } from "./PlayerData";
import { itemReward } from "./rewards";
import { mailRest } from "./rounds";
import { currentSeason } from "./season";

const { CTI_Gold, CTI_Lightning, CTI_PveBossPowerId } = proto.ConstItemID;
const { TaskFinishType_TeamworkCount, TaskFinishType_TeamworkWave } = tab.TaskFinishType;

/** Of who has the season pass so many fights a day don't count, also earlier ones of that day. */
const PASS_FIGHTS = 2;

/** For fights against the raid boss. */
export const STAMINA = { fight: 10, week: 200 };

/** `used`: all attempts, those that the season pass gives included. */
export const cooperationToday = keepToday<{
  cooperation: { used: number; hasDailyReward: boolean };
}>({ cooperation: { used: 0, hasDailyReward: false } });

const kept = keep<{ cooperation: { season: number; maxWave: number; claimed: number[] } }>({
  cooperation: { season: 0, maxWave: 0, claimed: [] },
});

/** With whom the player has held most waves. */
export const bestPairOf = keep<{ bestPair: Pair }>({ bestPair: noPair });

export const staminaThisWeek = keepThisWeek<{ stamina: number }>({ stamina: 0 });

/** The most waves held this season, and those whose reward was taken. */
export function cooperationOf(player: Player) {
  const data = kept(player);
  const season = currentSeason();
  if (data.cooperation.season === season) return data.cooperation;
  const { maxWave, claimed } = data.cooperation;
  const rewards = tab.Data.PveClearRewardTable.filter(
    ({ Wave }) => Wave <= maxWave && !claimed.includes(Wave),
  ).map(rewardOf);
  data.cooperation = { season, maxWave: 0, claimed: [] };
  mailRest(player, "合作奖励", rewards);
  return data.cooperation;
}

newDay.on(({ role }) => {
  if (role.pveDailyMaxWave > 0) role.pveDailyMaxWave = 0;
});

/** Of the attempts that everybody has. */
export function attemptsUsed(player: Player): number {
  const { used } = cooperationToday(player).cooperation;
  return Math.max(0, used - (player.role.isDemonPass ? PASS_FIGHTS : 0));
}

export function attemptsLeft(player: Player): number {
  const { PveMaxCount, LifelongPassPrivilegePveExtraTimes } = tab.Data.GetKeyValue_ConfigTable();
  const extra = player.role.isLifelongPrivilegePass ? LifelongPassPrivilegePveExtraTimes : 0;
  return PveMaxCount + extra - attemptsUsed(player);
}

/** What a fight brings that came to this wave. For too short ones there is nothing. */
export function settleCooperation(player: Player, wave: number): proto.RewardSimpleInfo[] {
  const { role } = player;
  role.maxWaveNum = Math.max(role.maxWaveNum, wave);
  if (wave < tab.Data.GetKeyValue_ConfigTable().PveFightNotHaveAward) return [];
  const season = cooperationOf(player);
  const held = wave - 1;
  role.pveDailyMaxWave = Math.max(role.pveDailyMaxWave, held);
  season.maxWave = Math.max(season.maxWave, held);
  countDeed(player, TaskFinishType_TeamworkCount);
  countDeed(player, TaskFinishType_TeamworkWave, held);
  return takeReward(player, wave);
}

/** Also for a sweep. */
export function takeReward(player: Player, wave: number): proto.RewardSimpleInfo[] {
  const isAssisting = attemptsLeft(player) <= 0;
  const { gold, soul, box } = cooperationReward(wave, isAssisting);
  const rewards = [
    itemReward(CTI_Gold, gold),
    itemReward(CTI_Lightning, (soul * energyOfVictory()) / ENERGY),
    itemReward(COOPERATION_BOX, box),
    itemReward(CTI_PveBossPowerId, isAssisting ? 0 : gainStamina(player)),
  ].filter(({ rewardCount }) => rewardCount > 0);
  if (!isAssisting) {
    cooperationToday(player).cooperation.used++;
    earnMedals(player);
  }
  player.give(rewards);
  return rewards;
}

function gainStamina(player: Player): number {
  const week = staminaThisWeek(player);
  const gain = Math.min(STAMINA.fight, STAMINA.week - week.stamina);
  week.stamina += gain;
  return gain;
}

/** Held by two whose cards are of that level, as players see it. */
const usualWave = (level: number): number => 40 + 5 * level;

brings("fights for two", "co-op and raids", ({ cups }) => {
  const { gold, soul, box } = cooperationReward(usualWave(levelAt(cups)), false);
  const rewards = [
    itemReward(CTI_Gold, gold),
    itemReward(CTI_Lightning, soul),
    itemReward(COOPERATION_BOX, box),
  ];
  return 2 * rewards.reduce((sum, reward) => sum + worthOf(reward), 0);
});
