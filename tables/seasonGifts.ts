/*
 * Builds a season's gifts, each with a free reward and a paid one, and the prices of the paid
 * ones. Both tables walk the same list in the same order, so a gift and its price meet through an
 * id computed from the index.
 */
import { LimitActivityID, RechargeGoodsType, RewardType } from "@/Table/enums";
import type { Rows } from ".";
import { activityPage } from "./activities/activityPage";
import {
  ADVERT_TICKET,
  countFor,
  DIAMOND,
  DIAMONDS_PER_YUAN,
  GOLD,
  SUMMON_STONE,
} from "./activities/worth";

const { RewardType_ItemType } = RewardType;

/**
 * The index plus one is added, so the eight prices have ids 4201 to 4208. Both tables below must
 * keep the same formula.
 */
const FIRST_PRICE = 4200;
/** How much more than its price a gift is worth. */
const TIMES = 4;

/** What a season's cups bring for free, and for how much there is more. */
const gifts = [
  { cups: 150, free: [GOLD, 500], yuan: 6 },
  { cups: 320, free: [ADVERT_TICKET, 2], yuan: 6 },
  { cups: 600, free: [GOLD, 1500], yuan: 12 },
  { cups: 950, free: [DIAMOND, 50], yuan: 18 },
  { cups: 1300, free: [GOLD, 3000], yuan: 30 },
  { cups: 1700, free: [ADVERT_TICKET, 8], yuan: 30 },
  { cups: 2200, free: [SUMMON_STONE, 1], yuan: 45 },
  { cups: 2800, free: [DIAMOND, 150], yuan: 68 },
] as const;

export default {
  LimitActivityTable: [
    activityPage(LimitActivityID.LimitActivityID_SeasonGift, "ActSeasonGiftViewNode", "seasonGift"),
  ],
  LimitActivitySeasonGiftTable: gifts.map(({ cups, free: [item, count], yuan }, i) => {
    // Half of the paid worth, counted in diamonds and used directly as their number. For 6 yuan it
    // is 12 * DIAMONDS_PER_YUAN.
    const half = (yuan * DIAMONDS_PER_YUAN * TIMES) / 2;
    // Gold goes with the first, third, fifth and seventh gift, summon stones with the others;
    // inserting a gift swaps them for those after it.
    const second = i % 2 === 0 ? GOLD : SUMMON_STONE;
    return {
      ID: i + 1,
      NeedRankScore: cups,
      RechargeID: FIRST_PRICE + i + 1,
      LFreeAwardType: RewardType_ItemType,
      LFreeAwardID: item,
      LFreeAwardCnt: count,
      PayAwardType: [RewardType_ItemType, RewardType_ItemType],
      PayAwardID: [DIAMOND, second],
      PayAwardCnt: [half, countFor(half, second)],
    };
  }),
  RechargeTable: gifts.map(({ yuan }, i) => ({
    ID: FIRST_PRICE + i + 1,
    Price: yuan,
    GoodsDesc: "赛季礼包",
    GoodsType: RechargeGoodsType.RechargeGoodsType_SeasonGift,
  })),
} satisfies Rows;
