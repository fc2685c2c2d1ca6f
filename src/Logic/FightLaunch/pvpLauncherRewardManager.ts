import { RedDotType, ReddotManager } from "@/Logic/Common/ReddotManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { ItemStatus } from "./PveLauncherNew_RewardItem";

/** Knows which rewards for fights won in a row the player has reached and taken today. */
export class pvpLauncherRewardManager {
  private static instance: pvpLauncherRewardManager | null = null;

  static getInstance(): pvpLauncherRewardManager {
    pvpLauncherRewardManager.instance ??= new pvpLauncherRewardManager();
    return pvpLauncherRewardManager.instance;
  }

  Pvp_rewardData = new proto.Msg_GetContinuousWinBoxRewardStatusRsp();

  private constructor() {
    const { GetContinuousWinBoxRewardStatusRsp, GetContinuousWinBoxRewardRsp } = Ptl;
    Net.listenProtocol(GetContinuousWinBoxRewardStatusRsp, (body) => {
      this.Pvp_rewardData = proto.Msg_GetContinuousWinBoxRewardStatusRsp.decode(body);
      this.checkRed();
    });
    Net.listenProtocol(GetContinuousWinBoxRewardRsp, (body) => {
      const { result, id } = proto.Msg_GetContinuousWinBoxRewardRsp.decode(body);
      if (result !== proto.Msg_GetContinuousWinBoxRewardRsp.ErrorCode.Succeed) return;
      this.Pvp_rewardData.clearRewards.push(id);
      this.checkRed();
    });
  }

  req_Msg_GetPvpStatusReq(): void {
    const request = new proto.Msg_GetContinuousWinBoxRewardStatusReq();
    Net.Send(Ptl.GetContinuousWinBoxRewardStatusReq, request);
  }

  checkItem({ WinCount }: tab.PvpContinuousWinBoxRewardTable): ItemStatus {
    const { clearRewards, maxContinueWin } = this.Pvp_rewardData;
    if (clearRewards.includes(WinCount)) return ItemStatus.got;
    return maxContinueWin >= WinCount ? ItemStatus.can : ItemStatus.cannt;
  }

  checkRed(): void {
    const steps = tab.Data.PvpContinuousWinBoxRewardTable ?? [];
    const isAnyReady = steps.some((step) => this.checkItem(step) === ItemStatus.can);
    ReddotManager.getInstance().UpdateRedDot(RedDotType.Pvp_Reward_Red, isAnyReady);
  }
}
