import { gradeOfScore } from "@/Logic/Season/gradeOfScore.rules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { Player } from "./Player";

const { OpenFunctionType_SeasonLevel, OpenFunctionType_SeasonScore } = tab.OpenFunctionType;

/** Whether the season ladder has opened a feature for the player. */
export const isOpen = ({ role }: Player, feature: tab.OpenFunctionName): boolean =>
  isOpenAt(role.rankData.historyMaxScore, feature);

/** `best`: the most cups ever. */
export function isOpenAt(best: number, feature: tab.OpenFunctionName): boolean {
  const gate = tab.Data.OpenFunctionLimitTableByFunctionName.getValue(feature);
  if (gate?.LimitType === OpenFunctionType_SeasonScore) return gate.OpenCondition <= best;
  // As for the client, nothing but the ladder opens features here.
  const isOfLadder = gate?.LimitType === OpenFunctionType_SeasonLevel;
  return isOfLadder && gate.OpenCondition <= gradeOfScore(best);
}

/** Its gate is a setting of its own. */
export const hasRainbowTasks = ({ role }: Player): boolean =>
  gradeOfScore(role.rankData.historyMaxScore) >=
  tab.Data.GetKeyValue_ConfigTable().OpenRainbowTaskLevel;

const { CTI_YuanShi, CTI_BiochemicalLvUpItem, CTI_SummonBiochemical, CTI_ZhaoHuanXingChen } =
  proto.ConstItemID;
const { CTI_WorldBossSummonTicket } = proto.ConstItemID;

/** What some items are for. */
const uses: Readonly<Record<number, tab.OpenFunctionName>> = {
  [CTI_YuanShi]: tab.OpenFunctionName.OpenFunctionName_CoreUpgrade,
  [CTI_BiochemicalLvUpItem]: tab.OpenFunctionName.OpenFunctionName_Biochemical,
  [CTI_SummonBiochemical]: tab.OpenFunctionName.OpenFunctionName_BiochemicalLottery,
  [CTI_WorldBossSummonTicket]: tab.OpenFunctionName.OpenFunctionName_WorldBossOpen,
  [CTI_ZhaoHuanXingChen]: tab.OpenFunctionName.OpenFunctionName_StarVip_SummonCard,
};

/** Nobody is offered an item before there is a use for it. */
export function canUse(player: Player, itemId: number): boolean {
  const feature = uses[itemId];
  return feature === undefined || isOpen(player, feature);
}
