/*
 * Keeps the last status of the wave rewards and derives from it how each step stands and whether
 * the red dot is lit. take stores a whole status and setClaimed just the list of taken waves; both
 * then call checkRed, which puts the reward table through checkItem.
 */
import { ofAccount } from "@/Logic/Common/account/account";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { ItemStatus } from "@/Logic/FightLaunch/PveLauncherNew_RewardItem";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** Knows which rewards for waves held together the player has reached and taken this season. */
export class pveLauncherNew_RewardManager {
  static readonly getInstance = ofAccount(() => new pveLauncherNew_RewardManager());

  Pve_rewardData: proto.Msg_GetPveStatusRsp | null = null;

  take(status: proto.Msg_GetPveStatusRsp): void {
    this.Pve_rewardData = status;
    this.checkRed();
  }

  /** `waves`: all that were. */
  setClaimed(waves: number[]): void {
    if (this.Pve_rewardData) this.Pve_rewardData.clearRewards = waves;
    this.checkRed();
  }

  req_Msg_GetPveStatusReq(): void {
    Net.request(Ptl.GetPveStatusReq);
  }

  checkItem({ Wave }: tab.PveClearRewardTable): ItemStatus {
    // Before the first status nothing counts as taken and the best wave as 0, so a step for wave 1
    // or later is cannt and lights no dot.
    const { clearRewards = [], maxWave = 0 } = this.Pve_rewardData ?? {};
    // Has to come before the comparison, since a taken step was reached too and would otherwise
    // keep the dot lit.
    if (clearRewards.includes(Wave)) return ItemStatus.got;
    return maxWave >= Wave ? ItemStatus.can : ItemStatus.cannt;
  }

  checkRed(): void {
    const isAnyReady = tab.Data.PveClearRewardTable.some(
      (step) => this.checkItem(step) === ItemStatus.can,
    );
    ReddotManager.getInstance().UpdateRedDot(RedDotType.Pve_Reward_Red, isAnyReady);
  }
}
