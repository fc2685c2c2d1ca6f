/*
 * Keeps the server's last word on the streak rewards and derives the rest from it. `take` and
 * `markClaimed` change the data and then recompute the red dot, while the track asks `checkItem`
 * for the state of a step. A claim is added locally, so no new status has to be requested after
 * it.
 */
import { ofAccount } from "@/Logic/Common/account/account";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { ItemStatus } from "./PveLauncherNew_RewardItem";

/** Knows which rewards for fights won in a row the player has reached and taken today. */
export class pvpLauncherRewardManager {
  static readonly getInstance = ofAccount(() => new pvpLauncherRewardManager());

  /**
   * An empty message until the first answer: nothing is taken and the streak is 0, so steps from
   * one win up are out of reach.
   */
  Pvp_rewardData = new proto.Msg_GetContinuousWinBoxRewardStatusRsp();

  take(status: proto.Msg_GetContinuousWinBoxRewardStatusRsp): void {
    this.Pvp_rewardData = status;
    this.checkRed();
  }

  markClaimed(id: number): void {
    // `id` is the `WinCount` of the step, the value `checkItem` looks for.
    this.Pvp_rewardData.clearRewards.push(id);
    this.checkRed();
  }

  req_Msg_GetPvpStatusReq(): void {
    Net.request(Ptl.GetContinuousWinBoxRewardStatusReq);
  }

  checkItem({ WinCount }: tab.PvpContinuousWinBoxRewardTable): ItemStatus {
    const { clearRewards, maxContinueWin } = this.Pvp_rewardData;
    // Taken comes before reached: with a streak of 3 and 1 and 5 taken, step 5 is `got`, while 2
    // and 3 are `can`.
    if (clearRewards.includes(WinCount)) return ItemStatus.got;
    return maxContinueWin >= WinCount ? ItemStatus.can : ItemStatus.cannt;
  }

  /**
   * Has to run after a change to `Pvp_rewardData`, or the dot shows the old state. Without a table
   * it goes out.
   */
  checkRed(): void {
    const steps = tab.Data.PvpContinuousWinBoxRewardTable ?? [];
    const isAnyReady = steps.some((step) => this.checkItem(step) === ItemStatus.can);
    ReddotManager.getInstance().UpdateRedDot(RedDotType.Pvp_Reward_Red, isAnyReady);
  }
}
