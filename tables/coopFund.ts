import { LimitActivityID, RechargeGoodsType } from "@/Table/enums";
import type { Rows } from ".";
import { activityPage } from "./activities/activityPage";
import { fundRewards } from "./activities/fundRewards";

const YUAN = 30;
/** How much more its paid rewards are worth. */
const TIMES = 5;

/** How many waves to hold, and how often in a season. */
const targets = [
  [20, 3],
  [30, 5],
  [40, 8],
  [40, 15],
  [50, 10],
  [50, 20],
  [60, 15],
  [60, 30],
  [70, 20],
  [80, 20],
  [90, 20],
  [100, 20],
];

export default {
  LimitActivityTable: [
    activityPage(LimitActivityID.LimitActivityID_CoopFund, "ActivityCooperateFund", "coopFund"),
  ],
  LimitActivityCooperationFundTable: fundRewards(targets.length, YUAN, TIMES).map((row, i) => ({
    ...row,
    NeedRankNum: targets[i]!,
  })),
  RechargeTable: [
    {
      ID: 4008,
      Price: YUAN,
      GoodsDesc: "合作基金",
      GoodsType: RechargeGoodsType.RechargeGoodsType_CooperationFund,
    },
  ],
} satisfies Rows;
