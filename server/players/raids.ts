import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { raidContest } from "../boards/contests";
import { addPoints } from "../boards/RoundRanking";
import { brings, worthOf } from "../economy";
import { GRADES } from "../fight/RaidAttack";
import { countDeed } from "./deeds";
import type { Player } from "./Player";
import { keepToday } from "./PlayerData";
import { itemReward } from "./rewards";

const { CTI_PveBossPowerId, CTI_YuanShi } = proto.ConstItemID;
const { TaskFinishType_ChallengeBossCount } = tab.TaskFinishType;

/** So often a day others can be helped. */
export const MOST_HELP = 3;
/** For a victory at the first difficulty, to whoever pays for the raid. */
const STONES = 10;
/** In the week's ranking, for each degree of difficulty. */
const POINTS_OF_VICTORY = 10;

export const helpToday = keepToday<{ raidsHelped: number }>({ raidsHelped: 0 });

/** Whether the player can begin one of that difficulty. */
export function canPayRaid(player: Player, raidId: number): boolean {
  const raid = tab.Data.RaidPveTableByID.getValue(raidId);
  return (
    raid !== undefined &&
    player.role.level >= raid.RoleLevel &&
    player.canPay({ [CTI_PveBossPowerId]: raid.CostPower })
  );
}

const stonesFor = (raidId: number, stagesWon: number): number => {
  const level = tab.Data.RaidPveTableByID.getValue(raidId)?.BossLevel;
  const factor = tab.Data.RaidRewardFactorTable.find(({ BossLevel }) => BossLevel === level);
  return Math.round((STONES * (factor?.StoneFactor ?? 0) * stagesWon) / (100 * GRADES));
};

/** Whose raid it is pays for it in the end, and whoever helped gets half. */
export function settleRaid(
  player: Player,
  raidId: number,
  stagesWon: number,
  isSupporter: boolean,
): proto.RewardSimpleInfo[] {
  countDeed(player, TaskFinishType_ChallengeBossCount);
  const { CostPower: price = 0, BossLevel = 0 } = tab.Data.RaidPveTableByID.getValue(raidId) ?? {};
  const stones = stonesFor(raidId, stagesWon);
  if (isSupporter) {
    const today = helpToday(player);
    if (today.raidsHelped >= MOST_HELP) return [];
    today.raidsHelped++;
  } else if (!player.pay({ [CTI_PveBossPowerId]: price })) return [];
  addPoints(player, raidContest, BossLevel * (stagesWon >= GRADES ? POINTS_OF_VICTORY : 1));
  const count = isSupporter ? Math.floor(stones / 2) : stones;
  const rewards = count > 0 ? [itemReward(CTI_YuanShi, count)] : [];
  player.give(rewards);
  return rewards;
}

brings("raids", "co-op and raids", () => worthOf(itemReward(CTI_YuanShi, stonesFor(1, GRADES))));
