/*
 * Shows one day of the advert calendar and handles taps on it. initData stores the day and its
 * record, then asks SevenADData whether the reward can be claimed. A tap claims a reward that is
 * due; for today or a later day that isn't due, it tells what the reward is.
 */
import { SignInDay } from "@/Logic/Activity/signInDay/SignInDay";
import { openPopup, ShowTips, showItemTips } from "@/Logic/Utils/GameUtils";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { SevenADData } from "./SevenADData";

const { RewardType_BoxGroupType, RewardType_BoxType } = tab.RewardType;

export class SevenADvertRewardInfo extends SignInDay {
  /** From 0. */
  private day = 0;
  private record: proto.SevenDayAdvertData | null = null;

  initData(day: number, record: proto.SevenDayAdvertData): void {
    this.day = day;
    this.record = record;
    const data = SevenADData.getInstance();
    const canClaim = data.isCurDayReward(day);
    // Days count from 0 in the data but from 1 on the screen, so day 3 is shown as 4.
    this.showDay(day + 1, record.rewardInfo, { canClaim, isClaimed: record.bReceived });
    this.frame.active = day === data.info.curDay;
  }

  onClickDay(): void {
    // A past day that was missed matches neither branch, and tapping it does nothing.
    if (this.record?.bReceived) ShowTips("AleadyGet");
    else if (this.day >= SevenADData.getInstance().info.curDay) this.onClickReceiveReward();
  }

  onClickReceiveReward(): void {
    if (SevenADData.getInstance().isCurDayReward(this.day))
      Net.requestOnce(Ptl.SevenDayAdvertRewardReq, { day: this.day });
    else this.tellReward();
  }

  /**
   * Boxes open a window with their contents, found by group or by single box, and other rewards
   * show an item tip.
   */
  private async tellReward(): Promise<void> {
    const reward = this.record?.rewardInfo;
    if (reward?.rewardType === RewardType_BoxGroupType)
      (await openPopup("prefab/SimpleBoxTipsLayer"))?.setViewbyGroupID(reward.rewardId);
    else if (reward?.rewardType === RewardType_BoxType)
      (await openPopup("prefab/SimpleBoxTipsLayer"))?.setViewbyBoxID(reward.rewardId);
    else showItemTips(reward, this.item.node, true);
  }
}
