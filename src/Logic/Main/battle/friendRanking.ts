/*
 * On WeChat, sends the PvP score and the wave record, each under its own ranking name, unless
 * local data kept under the player's ID already says "true" for that ranking. With the config's
 * rank scheme at 1, both names then go to the sub context as well. Elsewhere it returns at once.
 */
import { Role } from "@/Logic/Common/account/Role";
import { getLocalData } from "@/Logic/Utils/GameUtils/localData";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils/time";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { tab } from "@/Table/table_gen";

/** Tells the player's friends on WeChat how far they are, until fights do so. */
export function checkReportRankingData(): void {
  const sdk = SdkManager.Instance;
  if (!sdk.isWechat()) return;
  const { ID, Name, RoleData } = Role.Instance;
  const time = getServerUtcTime();
  if (getLocalData(`${ID}_pvp_rank`) !== "true")
    sdk.ReportedScore2WeChat(RoleData.rankData.score, time, Name, "pvpRanking");
  if (getLocalData(`${ID}_pve_rank`) !== "true")
    sdk.ReportedScore2WeChat(RoleData.maxWaveNum, time, Name, "pveRanking");
  if (tab.Data.GetKeyValue_ConfigTable().WeChatRankSchemeIdx !== 1) return;
  sdk.PostSubContextMsg("pvpRanking");
  sdk.PostSubContextMsg("pveRanking");
}
