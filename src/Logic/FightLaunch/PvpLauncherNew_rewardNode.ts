import { popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { pvpLauncherRewardManager } from "./pvpLauncherRewardManager";
import { RewardTrack } from "./RewardTrack";

/** The rewards for fights won in a row, in the ranked launch. */
export class PvpLauncherNew_rewardNode extends RewardTrack {
  override onLoad(): void {
    // Made first, it hears each answer first.
    pvpLauncherRewardManager.getInstance();
    Net.listen(Ptl.GetContinuousWinBoxRewardStatusRsp, () => this.refresh(), this);
    Net.listen(Ptl.GetContinuousWinBoxRewardRsp, this.onClaimed, this);
  }

  override start(): void {
    pvpLauncherRewardManager.getInstance().req_Msg_GetPvpStatusReq();
  }

  private onClaimed({ result, rewards }: proto.Msg_GetContinuousWinBoxRewardRsp): void {
    if (result !== proto.Msg_GetContinuousWinBoxRewardRsp.ErrorCode.Succeed) return;
    popRewardLayer_Ex(rewards, undefined, true);
    this.refresh();
  }

  refresh(): void {
    this.showSteps(tab.Data.PvpContinuousWinBoxRewardTable ?? [], (row, step) => {
      const status = pvpLauncherRewardManager.getInstance().checkItem(step);
      row.setStatusPvp(step, status);
      return status;
    });
  }
}
