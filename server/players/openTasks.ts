import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { isOpen } from "./gates";
import type { Player } from "./Player";

const { TaskFinishType: Task, OpenFunctionName: Feature } = tab;
const { CTI_SummonXingshi } = proto.ConstItemID;

/** Where that is done for which the season ladder has to open something. */
const places: ReadonlyMap<tab.TaskFinishType, tab.OpenFunctionName> = new Map([
  [Task.TaskFinishType_TeamworkCount, Feature.OpenFunctionName_CooperationModel],
  [Task.TaskFinishType_TeamworkWave, Feature.OpenFunctionName_CooperationModel],
  [Task.TaskFinishType_ChapterFightCount, Feature.OpenFunctionName_ChapterPass],
  [Task.TaskFinishType_ChallengeBossCount, Feature.OpenFunctionName_RaidPveBoss],
  [Task.TaskFinishType_BossKillCount, Feature.OpenFunctionName_WorldBossOpen],
  [Task.TaskFinishType_FarmStrokeEgg, Feature.OpenFunctionName_Farm],
  [Task.TaskFinishType_FarmPickUpWizard, Feature.OpenFunctionName_Farm],
  [Task.TaskFinishType_FarmHatchCount, Feature.OpenFunctionName_Farm],
]);

const forMembers: readonly tab.TaskFinishType[] = [
  Task.TaskFinishType_AllianceDonateTimes,
  Task.TaskFinishType_AllianceHotspringAction,
];

/** Nobody is asked for what is still closed to them, or for what costs more than tasks bring. */
export function canDo(player: Player, task: tab.TaskFinishType): boolean {
  if (task === Task.TaskFinishType_HeroZhaoHuanChouKa)
    return player.canPay({ [CTI_SummonXingshi]: 1 });
  const place = places.get(task);
  if (place !== undefined && !isOpen(player, place)) return false;
  return !forMembers.includes(task) || Boolean(player.role.allianceData?.allianceID);
}
