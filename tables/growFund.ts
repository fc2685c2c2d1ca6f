/*
 * Defines two funds, a normal and a high one, whose rewards are claimed at rising rank scores. The
 * reward rows come from `fundRewards`, and `fund` adds to each the score at the same position. The
 * recharge rows for buying the two funds stand beside them.
 */
import { LimitActivityID, RechargeGoodsType } from "@/Table/enums";
import type { Rows } from ".";
import { activityPage } from "./activities/activityPage";
import { fundRewards } from "./activities/fundRewards";

const cups = [50, 150, 320, 600, 950, 1300, 1700, 2100, 2600, 3100, 3800, 4500];
const highCups = [150, 600, 950, 1300, 1700, 2100, 2600, 3100, 3600, 4100, 4600, 5000];

/**
 * The number of scores decides the count handed to `fundRewards`, so a new score needs no other
 * change here. `scores[i]!` relies on getting back no more rows than that.
 */
const fund = (scores: readonly number[], yuan: number, times: number) =>
  fundRewards(scores.length, yuan, times).map((row, i) => ({ ...row, NeedRankScore: scores[i]! }));

/**
 * The prices 30 and 98 are written twice, in the `fund` calls and in the recharge rows, and have
 * to change together.
 */
export default {
  LimitActivityTable: [
    activityPage(LimitActivityID.LimitActivityID_GrowFund, "GrowFund", "growFund"),
  ],
  /** Its price and how much it is worth stand in the settings, too. */
  LimitActivityGrowFundTable: fund(cups, 30, 10),
  LimitActivityHighGrowFundTable: fund(highCups, 98, 12),
  RechargeTable: [
    {
      ID: 4001,
      Price: 30,
      GoodsDesc: "成长基金",
      GoodsType: RechargeGoodsType.RechargeGoodsType_GrowFund,
    },
    {
      ID: 4007,
      Price: 98,
      GoodsDesc: "豪华基金",
      GoodsType: RechargeGoodsType.RechargeGoodsType_HighGrowFund,
    },
  ],
  TipsTable: { ShouldUnlockGrowFund: "解锁基金后才能继续领取" },
} satisfies Rows;
