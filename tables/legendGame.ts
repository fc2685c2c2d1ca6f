/*
 * Configures an activity about collecting hero cards: fifteen goals, rewards for the best places,
 * four gift packs and the rules. The goals pair a kind of card with a number, and `goalRewards`
 * supplies a reward for each position from their total worth. The gifts are linked by one id
 * across the activity's parameters, the gift bags and the recharges.
 */
import {
  HelpTitleName,
  LegendGameTaskType,
  LimitActivityID,
  RechargeGoodsType,
  RewardType,
} from "@/Table/enums";
import type { Rows } from ".";
import { activityPage } from "./activities/activityPage";
import { goalRewards, placeRewards } from "./activities/goalRewards";
import { DIAMOND, GOLD, SUMMON_STONE } from "./activities/worth";

/**
 * Short names that keep the list of goals readable. The goals come in three rounds of the same
 * five kinds, each round asking for more: white cards go from 200 to 500 to 1000.
 */
const {
  LegendGameTaskType_GetNormalCard: white,
  LegendGameTaskType_GetRareCard: blue,
  LegendGameTaskType_GetEpicCard: violet,
  LegendGameTaskType_GetLegendCard: golden,
  LegendGameTaskType_GetCardNum: all,
} = LegendGameTaskType;

/** Who opens all boxes that fights bring, and summons twice a day, gets most of it in three weeks. */
const tasks = [
  [all, 200],
  [white, 200],
  [blue, 50],
  [violet, 10],
  [golden, 2],
  [all, 600],
  [white, 500],
  [blue, 120],
  [violet, 25],
  [golden, 5],
  [all, 1200],
  [white, 1000],
  [blue, 230],
  [violet, 45],
  [golden, 8],
] as const;

/** Of all tasks, in diamonds: 150 a week. */
const WORTH = 450;

/**
 * Taken out here because the callback for the goals has a parameter that is also called
 * `RewardType` and hides the enum inside it.
 */
const { RewardType_ItemType } = RewardType;

/** In yuan; worth four times as much. */
const gifts = [
  { id: 4501, title: "招募礼包", price: 6, limit: 5, diamonds: 60, stones: 1, gold: 4000 },
  { id: 4502, title: "英雄礼包", price: 12, limit: 3, diamonds: 130, stones: 2, gold: 7500 },
  { id: 4503, title: "精英礼包", price: 30, limit: 3, diamonds: 300, stones: 6, gold: 15_000 },
  { id: 4504, title: "传说礼包", price: 68, limit: 2, diamonds: 720, stones: 15, gold: 25_000 },
];

/**
 * `ActivityParam` follows the spread, so the gift ids stand whatever `activityPage` returns. Goals
 * and rewards are matched by index, which requires `goalRewards` to return no more rows than there
 * are tasks; moving a task gives it another id and reward. In the gift bags the order diamonds,
 * stones, gold is fixed in both arrays: 4503 gives 300, 6 and 15,000. The places end at 50, as the
 * fourth rule tells the players, so change both together.
 */
export default {
  LimitActivityTable: [
    {
      ...activityPage(
        LimitActivityID.LimitActivityID_LegendGame,
        "ActivityLegendGame",
        "legendGame",
      ),
      ActivityParam: gifts.map(({ id }) => id),
    },
  ],
  LimitActivityLegendGameReward: goalRewards(tasks.length, WORTH).map(
    ({ RewardId, RewardCount, RewardType }, i) => ({
      ID: i + 1,
      TaskType: tasks[i]![0],
      TaskValue: tasks[i]![1],
      RewardId,
      RewardCountAc: RewardCount,
      RewardTypeAc: RewardType,
    }),
  ),
  LimitActivityLegendGameRankReward: placeRewards(
    [
      [1, 500],
      [2, 400],
      [3, 300],
      [10, 200],
      [20, 150],
      [50, 100],
    ],
    SUMMON_STONE,
  ),
  GiftBagTable: gifts.map(({ id, title, limit, diamonds, stones, gold }) => ({
    GiftBagID: id,
    RechargeID: id,
    Title: title,
    LimitBuyTimes: limit,
    AwardIDSet: [DIAMOND, SUMMON_STONE, GOLD],
    AwardCountSet: [diamonds, stones, gold],
    AwardTypeSet: [RewardType_ItemType, RewardType_ItemType, RewardType_ItemType],
  })),
  RechargeTable: gifts.map(({ id, title, price }) => ({
    ID: id,
    Price: price,
    RechargeOriPrice: 4 * price,
    GoodsDesc: title,
    GoodsType: RechargeGoodsType.RechargeGoodsType_MastersGiftPackage,
  })),
  HelpTextTable: [
    {
      ID: HelpTitleName.HelpTitleName_LegendGame,
      Title: "传说争霸",
      Content: [
        "1. 活动期间获得的每张英雄卡牌都会计数，重复的也算",
        "2. 集齐要求的数量即可领取奖励",
        "3. 卡牌越稀有，排名积分越高",
        "4. 活动结束后，前50名的奖励通过邮件发放",
        "5. 每三周重新开始，未领取的奖励也会通过邮件发放",
      ],
    },
  ],
} satisfies Rows;
