import { gradeOfScore } from "@/Logic/Season/gradeOfScore";
import { tab } from "@/Table/table_gen";
import type { Player } from "./Player";

/** Whether the season ladder has opened a feature for the player. */
export function isOpen({ role }: Player, feature: tab.OpenFunctionName): boolean {
  const gate = tab.Data.OpenFunctionLimitTableByFunctionName.getValue(feature);
  const best = role.rankData.historyMaxScore;
  const takesCups = gate?.LimitType === tab.OpenFunctionType.OpenFunctionType_SeasonScore;
  return gate !== undefined && gate.OpenCondition <= (takesCups ? best : gradeOfScore(best));
}
