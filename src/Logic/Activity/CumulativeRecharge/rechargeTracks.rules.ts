import { tab } from "@/Table/table_gen";

/** Each track has so many days, and the first rows of the table are those of the first. */
export const DAYS = 14;

/** Of a track, 1 or 2. */
export const daysOf = (track: number): readonly tab.LimitActivityCumulativeRechargeTable[] =>
  tab.Data.LimitActivityCumulativeRechargeTable.slice((track - 1) * DAYS, track * DAYS);

/** What has to be paid on a day for it to count. */
export const amountOf = (track: number): number => daysOf(track)[0]?.Amount ?? 0;

/** Of a day's reward. */
export enum DayState {
  Unearned = 0,
  Claimable = 1,
  Claimed = 2,
}
