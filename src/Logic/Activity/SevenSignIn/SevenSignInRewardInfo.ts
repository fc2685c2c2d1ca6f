/*
 * Draws one day of the sign-in calendar and answers taps on it. Both tap handlers claim if they
 * can; otherwise the day tells why not, and the reward shows its item. Claiming only sends a
 * request and leaves the stored record alone, so the marks change when initData runs again.
 */
import { SignInDay } from "@/Logic/Activity/signInDay/SignInDay";
import { ShowTips, showItemTips } from "@/Logic/Utils/GameUtils";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { ManagerSevenSignInData } from "./ManagerSevenSignInData";

export class SevenSignInRewardInfo extends SignInDay {
  protected override readonly boxQuality = tab.ItemQuality.ItemQuality_Blue;

  /** From 1. */
  private day = 0;
  private record: proto.SevenDaySignInData | null = null;

  initData(day: number, record: proto.SevenDaySignInData): void {
    this.day = day;
    this.record = record;
    const marks = { canClaim: this.canClaim(), isClaimed: record.bReceived };
    this.showDay(day, record.rewardInfo, marks);
  }

  private isReached(): boolean {
    return this.day <= ManagerSevenSignInData.getInstance().getCurrLoginDay();
  }

  private canClaim(): boolean {
    // Compares with false on purpose: without a record the value is undefined, and nothing can be
    // claimed.
    return this.isReached() && this.record?.bReceived === false;
  }

  onClickDay(): void {
    if (this.canClaim()) this.claim();
    else if (this.isReached()) ShowTips("AleadyGet");
    else ShowTips("TodayCannotReceiveReward");
  }

  onClickReceiveReward(): void {
    if (this.canClaim()) this.claim();
    else showItemTips(this.record?.rewardInfo, this.item.node);
  }

  private claim(): void {
    Net.requestOnce(Ptl.ReceiveSevenDaySignInRewardReq, { day: this.day });
  }
}
