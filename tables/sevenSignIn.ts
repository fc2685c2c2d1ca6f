/*
 * Numbers the sign-in days from 1 to 15, each with its own icon path, and adds two tips.
 */
import type { Rows } from ".";

/** Of the longest calendar. */
const DAYS = 15;

export default {
  SevenSignInDayTable: Array.from({ length: DAYS }, (_, i) => ({
    Day: i + 1,
    IconPath: `Activity/signIn/day${i + 1}`,
  })),
  TipsTable: {
    TodayCannotReceiveReward: "还没到领取的日子",
    UnReachReceivedCond: "未达到领取条件",
  },
} satisfies Rows;
