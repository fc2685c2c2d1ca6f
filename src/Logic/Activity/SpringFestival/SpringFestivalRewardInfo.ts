/*
 * Draws one festival day and hands taps on to the page. The page calls initData again on each
 * refresh with the day, its record and a callback; choosing a day runs that callback, after which
 * the page redraws its cells with the new frame.
 */
import { SignInDay } from "@/Logic/Activity/signInDay/SignInDay";
import { ShowTips, showItemTips } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { ManagerSpringFestivalData } from "./ManagerSpringFestivalData";

/** A tap chooses the day; it is claimed below the calendar. */
export class SpringFestivalRewardInfo extends SignInDay {
  /** From 1. */
  private day = 0;
  private record: proto.SpringFestivalInfoData | null = null;
  /**
   * Does nothing until initData puts the page's callback in its place.
   */
  private select: (day: number) => void = () => {};

  initData(
    day: number,
    record: proto.SpringFestivalInfoData,
    isSelected: boolean,
    select: (day: number) => void,
  ): void {
    Object.assign(this, { day, record, select });
    const canClaim = ManagerSpringFestivalData.getInstance().canClaim(day);
    this.showDay(day, record.rewardInfo, { canClaim, isClaimed: record.bReceived });
    this.frame.active = isSelected;
  }

  onClickDay(): void {
    const { curLoginDay } = ManagerSpringFestivalData.getInstance().info;
    // Only days that aren't reached are refused; a claimed day can still be chosen.
    if (this.day > curLoginDay) ShowTips("TodayCannotReceiveReward");
    else this.select(this.day);
  }

  onClickReceiveReward(): void {
    // A reward that can't be claimed shows its item instead of choosing the day.
    if (ManagerSpringFestivalData.getInstance().canClaim(this.day)) this.select(this.day);
    else showItemTips(this.record?.rewardInfo, this.item.node, true);
  }
}
