import { RewardTrack } from "@/Logic/FightLaunch/RewardTrack";
import { popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { pvpLauncherDTSRewardManager } from "./pvpLauncherDTSRewardManager";

/** The rewards for the day's best place, the easiest first. */
export class PvpLauncherDTS_rewardNode extends RewardTrack {
  override onLoad(): void {
    // Made first, it hears each answer first.
    pvpLauncherDTSRewardManager.getInstance();
    Net.listen(Ptl.GetDTSBoxRewardStatusRsp, this.refresh, this);
    Net.listen(Ptl.GetDTSBoxRewardRsp, this.onClaimed, this);
  }

  override start(): void {
    pvpLauncherDTSRewardManager.getInstance().req_Msg_GetPvpStatusReq();
  }

  private onClaimed({ result, rewards }: proto.Msg_GetDTSBoxRewardRsp): void {
    if (result !== proto.Msg_GetDTSBoxRewardRsp.ErrorCode.Succeed) return;
    popRewardLayer_Ex(rewards, undefined, true);
    this.refresh();
  }

  refresh(): void {
    this.showSteps(tab.Data.TaoshaRankRewardTable.toReversed(), (row, step) => {
      const status = pvpLauncherDTSRewardManager.getInstance().checkItem(step);
      row.setStatusPvpDTS(step, status);
      return status;
    });
  }
}
