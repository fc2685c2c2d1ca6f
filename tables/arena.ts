/*
 * Builds the rewards, prices, shop and texts of the arena contest. Two short lists of places and
 * diamonds go through one function that turns them into reward rows with coins added, and the shop
 * then takes those same coins as its price. Rewards are stored as parallel arrays, where one index
 * means one reward.
 */
import { HelpTitleName, RewardType } from "@/Table/enums";
import type { Rows } from ".";

const { RewardType_ItemType, RewardType_BoxType } = RewardType;

const [GOLD, DIAMOND, COIN] = [1, 2, 104];

/** Up to which place, and how many diamonds. The last row takes all the rest. */
const daily = [
  [1, 50],
  [2, 45],
  [3, 40],
  [10, 30],
  [30, 22],
  [60, 16],
  [120, 10],
  [9999, 5],
];
const weekly = [
  [1, 300],
  [2, 250],
  [3, 200],
  [10, 150],
  [30, 110],
  [60, 80],
  [120, 50],
  [9999, 20],
];

/**
 * Each row starts one place after the previous row ends, so `last` must ascend; the first row has
 * no predecessor and starts at 1. Coins fall by one step a row. With `daily` and 5, row 1 covers
 * places 1 to 1 and gives 50 diamonds and 5 * 8 = 40 coins, row 4 covers 4 to 10 with 30 and 25,
 * and row 8 covers 121 to 9999 with 5 and 5.
 */
const byPlace = (rows: readonly (readonly number[])[], coins: number) =>
  rows.map(([last = 0, diamonds = 0], i) => ({
    ID: i + 1,
    Rank: [(rows[i - 1]?.[0] ?? 0) + 1, last],
    RewardTypeAc: [RewardType_ItemType, RewardType_ItemType],
    RewardIdAc: [DIAMOND, COIN],
    RewardCountAc: [diamonds, coins * (rows.length - i)],
  }));

/**
 * `more` is spread last so that it can replace the item type, as good 10 does: there `RewardID` 3
 * is a box, not an item.
 */
const good = (
  ID: number,
  RewardID: number,
  RewardCount: number,
  Price: number,
  MaxCount = 1,
  more: { RewardType?: RewardType; OnlyOnce?: number } = {},
) => ({ ID, RewardType: RewardType_ItemType, RewardID, RewardCount, Price, MaxCount, ...more });

export default {
  /** In diamonds; the last one is the price of all further fights. */
  ArenaContestBuyCntCost: [20, 30, 50, 80].map((DiamondCount, i) => ({ ID: i + 1, DiamondCount })),
  ArenaContestDailyRankReward: byPlace(daily, 5),
  ArenaContestWeeklyRankReward: byPlace(weekly, 20),
  /** A coin buys a diamond's worth. */
  ArenaContestShop: [
    good(1, GOLD, 200, 0),
    good(2, 1003, 1, 600, 1, { OnlyOnce: 1 }),
    good(3, GOLD, 1000, 20, 5),
    good(4, 5, 2, 20, 3),
    good(5, 8, 1, 10, 3),
    good(6, 16, 20, 20, 5),
    good(7, 12010, 2, 20, 3),
    good(8, 13040, 1, 50, 2),
    good(9, 103, 20, 20, 5),
    good(10, 3, 1, 150, 1, { RewardType: RewardType_BoxType }),
  ],
  HelpTextTable: [
    {
      ID: HelpTitleName.HelpTitleName_Arenacontest,
      Title: "个人擂台赛",
      Content: [
        "1. 先设置防守阵容，其他玩家会挑战它",
        "2. 每天有五次免费挑战，挑战时使用当前出战的牌组",
        "3. 赢得挑战可以获得积分和擂台币，输了不扣积分",
        "4. 每日23:50至24:00结算，期间不能挑战",
        "5. 每天和每周按名次发放奖励，积分每周一重新开始",
      ],
    },
  ],
  TipsTable: {
    ArenaContestRewardViewNode_lbdaily: "每日24:00按名次发放",
    ArenaContestRewardViewNode_lbweekly: "每周日24:00按名次发放",
    RaidpvebossRewardViewNode_lbweekly: "每周日24:00按名次发放",
    DTSRewardViewNode_lbdaily: "每日奖励按当日最高名次领取",
  },
} satisfies Rows;
