/*
 * Shows one of two tracks of payment days on a shared set of cards, with a red dot for each tab.
 * The data comes from this.record at every refresh; track is the page's own state and decides
 * which amount, day count and map of states are read.
 */
import type { Label, Node, Toggle } from "@/engine";
import { ActivityPage } from "@/Logic/Activity/window/ActivityPage";
import { jumpDJQView } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";
import type { CumulativeRechargeCard } from "./CumulativeRechargeCard";
import { amountOf, DAYS, DayState } from "./rechargeTracks.rules";

/** Days on which enough was paid, whether or not they follow each other, bring rewards. */
export class CumulativeRecharge extends ActivityPage {
  toggles!: readonly Toggle[];
  reds!: readonly Node[];
  lbToday!: Label;
  lbDays!: Label;
  lbTip!: Label;
  cards!: readonly CumulativeRechargeCard[];

  protected readonly id = tab.LimitActivityID.LimitActivityID_CumulativeRecharge;

  /** 1 or 2. */
  private track = 1;

  onSelectToggle(track: number): void {
    this.track = track;
    this.refreshView();
  }

  protected refreshView(): void {
    const { CumulativeRecharge: data } = this.record;
    // Place 0 belongs to track 1 and place 1 to track 2. Without data both maps are empty, so the
    // dots go out before the return below.
    const tracks = [data?.contStatus ?? new Map(), data?.cumuStatus ?? new Map()] as const;
    for (const [i, red] of this.reds.entries())
      red.active = [...tracks[i]!.values()].includes(DayState.Claimable);
    if (!data) return;
    const amount = amountOf(this.track);
    const days = this.track === 1 ? data.contDayCount : data.cumuDayCount;
    // Capped at the goal: 30 paid with a goal of 6 shows as (6/6).
    this.lbToday.text = `今日累充金额(${Math.min(data.todayVal, amount)}/${amount})`;
    this.lbDays.text = `累计达标天数(${days}/${DAYS})`;
    this.lbTip.text = `每日累充${amount}元金额以上领豪礼！累充天数越高奖励越丰富！（仅限充值金额）`;
    for (const [i, card] of this.cards.entries())
      card.setView(i, this.track, tracks[this.track - 1]!);
  }

  buyClick(): void {
    jumpDJQView();
  }
}
