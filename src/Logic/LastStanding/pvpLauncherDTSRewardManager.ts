/*
 * Keeps the latest reward status and derives from it both the state of a step and the red dot.
 * take and markClaimed recompute the dot after each change; code that assigns Pvp_rewardData
 * directly has to call checkRed itself.
 */
import { ofAccount } from "@/Logic/Common/account/account";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { ItemStatus } from "@/Logic/FightLaunch/PveLauncherNew_RewardItem";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** Knows which rewards for a place among many the player has reached and taken today. */
export class pvpLauncherDTSRewardManager {
  static readonly getInstance = ofAccount(() => new pvpLauncherDTSRewardManager());

  /**
   * Until the server answers, the empty status has maxRank 0, so no step can be claimed.
   */
  Pvp_rewardData = new proto.Msg_GetDTSBoxRewardStatusRsp();

  take(status: proto.Msg_GetDTSBoxRewardStatusRsp): void {
    this.Pvp_rewardData = status;
    this.checkRed();
  }

  markClaimed(id: number): void {
    this.Pvp_rewardData.clearRewards.push(id);
    this.checkRed();
  }

  req_Msg_GetPvpStatusReq(): void {
    Net.request(Ptl.GetDTSBoxRewardStatusReq);
  }

  /**
   * A smaller place is better: with maxRank 7 the step ending at 10 is ready and the one ending at
   * 1 isn't. 0 means no place yet and, without its own check, would reach every step.
   */
  checkItem({ ID, EndRank }: tab.TaoshaRankRewardTable): ItemStatus {
    const { clearRewards, maxRank } = this.Pvp_rewardData;
    if (clearRewards.includes(ID)) return ItemStatus.got;
    return maxRank > 0 && maxRank <= EndRank ? ItemStatus.can : ItemStatus.cannt;
  }

  checkRed(): void {
    const isAnyReady = tab.Data.TaoshaRankRewardTable.some(
      (step) => this.checkItem(step) === ItemStatus.can,
    );
    ReddotManager.getInstance().UpdateRedDot(RedDotType.PvpDTS_Reward_Red, isAnyReady);
  }
}
