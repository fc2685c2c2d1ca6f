/*
 * Lays out a daily lottery: what each draw costs and adds, and what lies at each place of the
 * wheel. Draws are numbered from 1 but places from 0, both by their order in the lists, so the
 * number of prices is also the number of draws listed.
 */
import { LimitActivityID, RewardType } from "@/Table/enums";
import type { Rows } from ".";
import { activityPage } from "./activities/activityPage";
import { ADVERT_TICKET, DIAMOND, GOLD, SOURCE_STONE, SUMMON_STONE } from "./activities/worth";

/** In diamonds, of each draw of a day. */
const prices = [0, 20, 50, 80, 100];

/** Clockwise, from the top. */
const places = [
  [SOURCE_STONE, 100],
  [GOLD, 500],
  [SOURCE_STONE, 10],
  [DIAMOND, 30],
  [SOURCE_STONE, 30],
  [ADVERT_TICKET, 1],
  [SUMMON_STONE, 1],
  [SOURCE_STONE, 15],
  [GOLD, 1000],
  [SOURCE_STONE, 50],
  [DIAMOND, 10],
  [SOURCE_STONE, 20],
] as const;

/**
 * The minimum matters for the free first draw, which still brings 10 stones; the others bring 20,
 * 50, 80 and 100, the same as their price.
 */
export default {
  /** Each brings as many stones on top as it costs. */
  DiamondLotteryTimesTable: prices.map((CostDiamond, i) => ({
    ID: i + 1,
    CostDiamond,
    ExtraItemID: SOURCE_STONE,
    ExtraItemCount: Math.max(10, CostDiamond),
  })),
  DiamondLotteryPositionTable: places.map(([RewardID, RewardCount], PID) => ({
    PID,
    RewardID,
    RewardCount,
    RewardType: RewardType.RewardType_ItemType,
  })),
  LimitActivityTable: [
    activityPage(
      LimitActivityID.LimitActivityID_DiamondLottery,
      "DiamondLotteryNode",
      "diamondLottery",
    ),
  ],
  TipsTable: {
    DiamondLottery_lessCount: "今日抽奖次数已用完",
    Msg_DiamondLotteryRsp_error: "操作失败，请稍后再试",
  },
} satisfies Rows;
