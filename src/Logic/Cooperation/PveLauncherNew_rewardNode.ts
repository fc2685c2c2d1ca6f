/*
 * Draws the season's reward track from what pveLauncherNew_RewardManager holds, and again after
 * each answer about the status or a claim. It keeps no data itself: the listeners in messages.ts
 * store the answers in the manager, and refresh reads them there.
 */
import { RewardTrack } from "@/Logic/FightLaunch/RewardTrack";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { pveLauncherNew_RewardManager } from "./pveLauncherNew_RewardManager";

/** The rewards for waves that two players have held, once a season. */
export class PveLauncherNew_rewardNode extends RewardTrack {
  override start(): void {
    const { GetPveStatusRsp, GetPveClearRewardRsp } = Ptl;
    for (const news of [GetPveStatusRsp, GetPveClearRewardRsp] as const)
      Net.listen(news, this.refresh, this);
    // The listeners are registered first, so that the answer to this request finds them.
    const manager = pveLauncherNew_RewardManager.getInstance();
    Net.keepUpToDate(() => manager.req_Msg_GetPveStatusReq(), this);
  }

  refresh(): void {
    this.showSteps(tab.Data.PveClearRewardTable, (row, step) => {
      // The status is needed twice: the row shows it, and showSteps gets it back for the track.
      const status = pveLauncherNew_RewardManager.getInstance().checkItem(step);
      row.setStatus(step, status);
      return status;
    });
  }
}
