/*
 * Draws the reward track from the state that pvpLauncherDTSRewardManager holds, and again whenever
 * a status or a claim arrives. This class keeps no state of its own.
 */
import { RewardTrack } from "@/Logic/FightLaunch/RewardTrack";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { pvpLauncherDTSRewardManager } from "./pvpLauncherDTSRewardManager";

/** The rewards for the day's best place, the easiest first. */
export class PvpLauncherDTS_rewardNode extends RewardTrack {
  override start(): void {
    const { GetDTSBoxRewardStatusRsp, GetDTSBoxRewardRsp } = Ptl;
    // refresh reads the manager and not the message, so the manager must have taken the news
    // first, or the track would show the state before it.
    for (const news of [GetDTSBoxRewardStatusRsp, GetDTSBoxRewardRsp] as const)
      Net.listen(news, this.refresh, this);
    const manager = pvpLauncherDTSRewardManager.getInstance();
    Net.keepUpToDate(() => manager.req_Msg_GetPvpStatusReq(), this);
  }

  refresh(): void {
    // toReversed makes a copy, so the shared table keeps its order.
    this.showSteps(tab.Data.TaoshaRankRewardTable.toReversed(), (row, step) => {
      const status = pvpLauncherDTSRewardManager.getInstance().checkItem(step);
      row.setStatusPvpDTS(step, status);
      return status;
    });
  }
}
