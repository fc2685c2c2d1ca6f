import { RewardTrack } from "@/Logic/FightLaunch/RewardTrack";
import { popRewardLayer_Ex, ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { pveLauncherNew_RewardManager } from "./pveLauncherNew_RewardManager";

/** The rewards for waves that two players have held, once a season. */
export class PveLauncherNew_rewardNode extends RewardTrack {
  override onLoad(): void {
    // Made first, it hears each answer first.
    pveLauncherNew_RewardManager.getInstance();
    Net.listen(Ptl.GetPveStatusRsp, this.refresh, this);
    Net.listen(Ptl.GetPveClearRewardRsp, this.onClaimed, this);
  }

  override start(): void {
    pveLauncherNew_RewardManager.getInstance().req_Msg_GetPveStatusReq();
  }

  private onClaimed({ result, reward }: proto.Msg_GetPveClearRewardRsp): void {
    if (result !== proto.CommonErrorCode.Succeed) {
      ShowTips("CommonErrorCode_fail");
      return;
    }
    popRewardLayer_Ex(reward, undefined, true);
    this.refresh();
  }

  refresh(): void {
    this.showSteps(tab.Data.PveClearRewardTable, (row, step) => {
      const status = pveLauncherNew_RewardManager.getInstance().checkItem(step);
      row.setStatus(step, status);
      return status;
    });
  }
}
