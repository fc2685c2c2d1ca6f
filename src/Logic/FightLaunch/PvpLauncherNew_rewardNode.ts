/*
 * Fills the shared reward track with the steps for fights won in a row. It holds no state: an
 * answer about the status or a claim triggers `refresh`, which rebuilds the rows from what the
 * manager knows. The manager must therefore have taken in an answer before the track hears of it.
 */
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { pvpLauncherRewardManager } from "./pvpLauncherRewardManager";
import { RewardTrack } from "./RewardTrack";

/** The rewards for fights won in a row, in the ranked launch. */
export class PvpLauncherNew_rewardNode extends RewardTrack {
  override start(): void {
    const { GetContinuousWinBoxRewardStatusRsp, GetContinuousWinBoxRewardRsp } = Ptl;
    for (const news of [GetContinuousWinBoxRewardStatusRsp, GetContinuousWinBoxRewardRsp] as const)
      Net.listen(news, this.refresh, this);
    const manager = pvpLauncherRewardManager.getInstance();
    Net.keepUpToDate(() => manager.req_Msg_GetPvpStatusReq(), this);
  }

  refresh(): void {
    // Without a table the track is simply empty.
    this.showSteps(tab.Data.PvpContinuousWinBoxRewardTable ?? [], (row, step) => {
      // The status paints the row and is also returned, since `showSteps` scrolls to the first row
      // that is `can`.
      const status = pvpLauncherRewardManager.getInstance().checkItem(step);
      row.setStatusPvp(step, status);
      return status;
    });
  }
}
