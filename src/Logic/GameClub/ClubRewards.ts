import { type RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import type { ClubRow } from "./clubRows.rules";

export enum ClubRewardStatus {
  hasGot = 0,
  canGet = 1,
  cannt = 2,
}

/** What the server knows of a player's days. */
interface ClubDays {
  dayCount: number;
  isToday: boolean;
  receivedDailyReward: boolean;
  readonly receivedTotalReward: number[];
}

const { hasGot, canGet, cannt } = ClubRewardStatus;

/** Rewards for coming back to something: one a day, and more the more days there were. */
export abstract class ClubRewards {
  /** Null until the server has told. */
  protected days: ClubDays | null = null;

  protected abstract readonly dot: RedDotType;
  /** The first reward of the day. */
  abstract get daily(): ClubRow | undefined;
  abstract get ladder(): readonly ClubRow[];
  /** Tells the screens. */
  protected abstract push(): void;
  /** Without a number of days it is the day's own. */
  abstract claim(day?: number): void;

  getCurDay(): number {
    return this.days?.dayCount ?? 0;
  }

  getFirstVisterItemStatus(): ClubRewardStatus {
    if (!this.days) return hasGot;
    if (!this.days.isToday) return cannt;
    return this.days.receivedDailyReward ? hasGot : canGet;
  }

  getListItemStatus(day: number): ClubRewardStatus {
    if (!this.days) return cannt;
    if (this.days.receivedTotalReward.includes(day)) return hasGot;
    return this.days.dayCount >= day ? canGet : cannt;
  }

  getList(): readonly ClubRow[] {
    return this.days ? this.ladder : [];
  }

  checkRed(): void {
    const isRed =
      this.days !== null &&
      (this.getFirstVisterItemStatus() !== hasGot ||
        this.ladder.some(({ day }) => this.getListItemStatus(day) === canGet));
    ReddotManager.getInstance().UpdateRedDot(this.dot, isRed);
  }

  /** What the server tells. */
  setDays(days: ClubDays): void {
    this.days = days;
    this.tell();
  }

  /** The player has come today. */
  countToday(dayCount: number): void {
    if (!this.days) return;
    Object.assign(this.days, { dayCount, isToday: true });
    this.tell();
  }

  protected noteClaim(isDaily: boolean, day: number): void {
    if (isDaily && this.days) this.days.receivedDailyReward = true;
    else this.days?.receivedTotalReward.push(day);
  }

  protected tell(): void {
    this.checkRed();
    this.push();
  }
}
