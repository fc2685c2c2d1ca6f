/*
 * Sets up a draw with its prizes, the rewards for many draws, tasks, a shop and packs for money.
 * Tickets pay for the draws, and coins from tasks, prizes and packs pay for most goods in the
 * shop. What costs money is tied together by one number, which serves as the ID of the gift bag
 * and of the recharge alike. The prizes and the rewards for draws are listed once for each pet in
 * turn.
 */
import {
  HelpTitleName,
  LimitActivityID,
  PurchaseType,
  RechargeGoodsType,
  RefreshType,
  RewardType,
  TaskFinishType,
} from "@/Table/enums";
import type { Rows } from ".";
import { ADVERT_TICKET, DIAMOND, GOLD, SOURCE_STONE, SUMMON_STONE } from "./activities/worth";

const { RewardType_ItemType, RewardType_BoxType } = RewardType;

/**
 * A ticket counts for 25 diamonds and a coin for one. The first pack thus holds 6 * 25 + 40 + 50 =
 * 240 diamonds' worth, or 40 for each yuan, and the other three come to the same rate.
 */
const TICKET = 64;
const COIN = 65;
const PET_FOOD = 103;
/**
 * Boxes have numbers of their own, apart from the items: a reward's type tells which of the two
 * its ID means.
 */
const [WHITE_BOX, BLUE_BOX, VIOLET_BOX, GOLDEN_BOX] = [1, 2, 3, 4];

// --- The prizes: an average one is worth a ticket, 25 diamonds ---

/** What takes a pet's place for whoever has it. */
const INSTEAD = { RewardType2: RewardType_ItemType, RewardID2: SUMMON_STONE, RewardCount2: 4 };

/** By weight, out of a thousand. The pet comes first, and the second prize after it. */
const prizesWith = (pet: number) =>
  [
    [5, RewardType_ItemType, pet, 1],
    [25, RewardType_ItemType, SUMMON_STONE, 1],
    [40, RewardType_BoxType, BLUE_BOX, 1],
    [50, RewardType_ItemType, DIAMOND, 50],
    [75, RewardType_ItemType, GOLD, 1500],
    [110, RewardType_BoxType, WHITE_BOX, 1],
    [130, RewardType_ItemType, COIN, 20],
    [160, RewardType_ItemType, ADVERT_TICKET, 1],
    [180, RewardType_ItemType, PET_FOOD, 8],
    [225, RewardType_ItemType, GOLD, 300],
  ] as const;

/** The pets of the periods, which take turns. */
const pets = [1004, 1005];

/**
 * The IDs run on through the pets, 1 to 10 for the first and 11 to 20 for the second. Inside the
 * callback RewardType is the prize's own value and hides the enum of that name.
 */
const prizes = pets.flatMap(prizesWith).map(([Weight, RewardType, RewardID, RewardCount], i) => {
  // Counts on exactly ten prizes for each pet. With another number the marks for the first two
  // prizes, and the limit and substitute of the pet, would land on the wrong rows.
  const place = i % 10;
  return {
    ID: i + 1,
    Weight,
    RewardType,
    RewardID,
    RewardCount,
    ...(place < 2 && { FinalReward: place + 1 }),
    ...(place === 0 && { Limit: 1, CumulativeNum: 100, ...INSTEAD }),
  };
});

/** So many draws bring a reward. */
const steps = [10, 20, 40, 60, 100];

// --- Tickets and coins ---

const tasks = [
  ["完成5场对战", TaskFinishType.TaskFinishType_FightCount, 5],
  ["赢得3场对战", TaskFinishType.TaskFinishType_FightWinCount, 3],
  ["在合作中坚持20波", TaskFinishType.TaskFinishType_TeamworkWave, 20],
  ["完成1场合作", TaskFinishType.TaskFinishType_TeamworkCount, 1],
  ["升级1次英雄", TaskFinishType.TaskFinishType_CardLvUpCount, 1],
] as const;

/**
 * The packs take the numbers from here on, 4601 to 4604.
 */
const FIRST_PACK = 4601;
/**
 * Directly follows the last pack, so a fifth pack would need this number to move.
 */
const TICKETS_FOR_MONEY = 4605;

/** For so many yuan, worth four times as much. */
const packs = [
  { title: "寻宝小包", yuan: 6, limit: 5, tickets: 6, coins: 40, diamonds: 50 },
  { title: "寻宝背包", yuan: 30, limit: 3, tickets: 30, coins: 200, diamonds: 250 },
  { title: "寻宝宝箱", yuan: 68, limit: 2, tickets: 70, coins: 450, diamonds: 520 },
  { title: "寻宝宝库", yuan: 128, limit: 1, tickets: 130, coins: 870, diamonds: 1000 },
].map((pack, i) => ({ id: FIRST_PACK + i, ...pack }));

/**
 * Goods come back daily, except those marked once.
 */
const { RefreshType_Daily, RefreshType_NoRefresh } = RefreshType;

/** For coins, one of which is worth a diamond. Without a limit there is no end to them. */
const goods = [
  { item: TICKET, count: 3, price: 0, limit: 1 },
  { item: TICKET, count: 10, yuan: true, price: 1, limit: 3 },
  { item: TICKET, count: 1, price: 25, limit: 10 },
  { item: SUMMON_STONE, count: 1, price: 100, limit: 2 },
  { item: GOLD, count: 1000, price: 20, limit: 10 },
  { item: PET_FOOD, count: 10, price: 10, limit: 5 },
  { box: VIOLET_BOX, count: 1, price: 300, limit: 1 },
  { box: GOLDEN_BOX, count: 1, price: 600, limit: 1, once: true },
  { item: SOURCE_STONE, count: 10, price: 10, limit: 0 },
];

/**
 * The steps are written out twice because there are two pets; a third would need them a third
 * time. In the shop, goods for money name a recharge in place of the coin, and their count of 1 is
 * no price: the 6 yuan stand in RechargeTable. Their limit of 3 is given both in the goods and in
 * the gift bag, so change both together. RechargeOriPrice is four times the price, 24 for a pack
 * of 6 yuan.
 */
export default {
  LimitActivityTreasureDrawTable: prizes,
  LimitActivityTreasureDrawAwardTable: [...steps, ...steps].map((CumulativeNum, i) => ({
    ID: i + 1,
    CumulativeNum,
  })),
  LimitActivityTreasureDrawTaskTable: tasks.map(([Desc, Type, FinishCondition], i) => ({
    ID: i + 1,
    Desc,
    Type,
    FinishCondition,
    RewardType: RewardType_ItemType,
    RewardID: COIN,
    RewardCount: 10,
  })),
  LimitActivityTreasureDrawShopTable: goods.map(({ price, limit, yuan, once, ...good }, i) => ({
    ID: i + 1,
    RewardTypeSet: [good.box ? RewardType_BoxType : RewardType_ItemType],
    RewardIDSet: [good.box ?? good.item],
    RewardCountSet: [good.count],
    LimitBuyTimes: limit,
    RefreshType: once ? RefreshType_NoRefresh : RefreshType_Daily,
    PurchaseType: yuan ? PurchaseType.PurchaseType_Recharge : PurchaseType.PurchaseType_Currency,
    CostItemId: yuan ? TICKETS_FOR_MONEY : COIN,
    CostItemCount: price,
  })),
  LimitActivityTable: [
    { ID: LimitActivityID.LimitActivityID_TreasureDraw, ActivityParam: packs.map(({ id }) => id) },
  ],
  GiftBagTable: [
    ...packs.map(({ id, title, limit, tickets, coins, diamonds }) => ({
      GiftBagID: id,
      RechargeID: id,
      Title: title,
      LimitBuyTimes: limit,
      AwardIDSet: [TICKET, COIN, DIAMOND],
      AwardCountSet: [tickets, coins, diamonds],
      AwardTypeSet: [RewardType_ItemType, RewardType_ItemType, RewardType_ItemType],
    })),
    {
      GiftBagID: TICKETS_FOR_MONEY,
      RechargeID: TICKETS_FOR_MONEY,
      Title: "抽奖券",
      LimitBuyTimes: 3,
      AwardIDSet: [TICKET],
      AwardCountSet: [10],
      AwardTypeSet: [RewardType_ItemType],
    },
  ],
  RechargeTable: [...packs, { id: TICKETS_FOR_MONEY, title: "抽奖券", yuan: 6 }].map(
    ({ id, title, yuan }) => ({
      ID: id,
      Price: yuan,
      RechargeOriPrice: 4 * yuan,
      GoodsDesc: title,
      GoodsType: RechargeGoodsType.RechargeGoodsType_TreasureGiftPackage,
    }),
  ),
  HelpTextTable: [
    {
      ID: HelpTitleName.HelpTitleName_TreasureDraw,
      Title: "寻宝",
      Content: [
        "1. 每次抽奖消耗1张抽奖券，必得一件奖品",
        "2. 每期最多100次抽奖，必得大奖；已经拥有的战宠会换成星石",
        "3. 抽奖次数达到要求，即可领取累计奖励",
        "4. 任务、礼包和每日商品在零点刷新",
        "5. 活动结束时，未领取的奖励通过邮件发放，抽奖券清空，宝藏金币保留",
      ],
    },
  ],
  TipsTable: { Msg_FarmBlackMarketBuyRsp_failed: "购买失败" },
} satisfies Rows;
