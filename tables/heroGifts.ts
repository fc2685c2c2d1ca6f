/*
 * Describes four purchasable hero gifts and the rewards inside them: a sign-in calendar of 15
 * days, 14 energy box draws, 14 treasure boxes and 35 skynet cells. The list of gifts feeds both
 * the gift table and the recharge table, which are tied together by position. The contents are
 * written as short tuples or groups and expanded into rows, which mostly get their ids by counting
 * from 1. The treasure also adds its own kinds of box to the shared box table. Help texts and
 * messages for the four gifts follow.
 */
import {
  HelpTitleName,
  HeroGiftType,
  ItemQuality,
  RechargeGoodsType,
  RewardType,
} from "@/Table/enums";
import type { Rows } from ".";

const { RewardType_ItemType, RewardType_BoxType } = RewardType;
/**
 * These values are used as numbers too: added to `FIRST_BOX`, they give the ids of the treasure
 * boxes, so they have to stay distinct.
 */
const { ItemQuality_White, ItemQuality_Blue, ItemQuality_Violet, ItemQuality_Golden } = ItemQuality;

/**
 * Item ids, the same as those of 金币 and 钻石 in the item table. They are only valid together with
 * `RewardType_ItemType`, because boxes are numbered separately.
 */
const GOLD = 1;
const DIAMOND = 2;

/** The gifts by their goods, in the order of the shop. */
const gifts = [
  {
    ID: HeroGiftType.HeroGiftType_Prometheus,
    window: "HeroIllustrateGiftNode",
    name: "英雄签到礼包",
    price: 30,
    discount: 3,
    goods: RechargeGoodsType.RechargeGoodsType_HeroGift,
  },
  {
    ID: HeroGiftType.HeroGiftType_Skynet,
    window: "HeroSkynetViewNode",
    name: "天网密藏礼包",
    price: 98,
    discount: 2.5,
    goods: RechargeGoodsType.RechargeGoodsType_HeroGiftSkynet,
  },
  {
    ID: HeroGiftType.HeroGiftType_Treasure,
    window: "HeroGiftTreasureViewNode",
    name: "时光宝藏礼包",
    price: 68,
    discount: 2,
    goods: RechargeGoodsType.RechargeGoodsType_Treasure,
  },
  {
    ID: HeroGiftType.HeroGiftType_EnergyBox,
    window: "HeroGiftEnergyBoxViewNode",
    name: "能量盒礼包",
    price: 30,
    discount: 2.5,
    goods: RechargeGoodsType.RechargeGoodsType_HeroGiftEneryBox,
  },
];
/**
 * Recharge id of the first gift; the others follow by their place in `gifts`, up to 7004.
 * Inserting or moving a gift therefore changes the recharge ids of those after it.
 */
const FIRST_GOODS = 7001;

/** A day of the sign-in gift. */
const day = (ID: number, reward: number, count: number) => ({
  ID,
  HeroGiftSignInRewardId: [reward],
  HeroGiftSignInRewardType: [RewardType_ItemType],
  HeroGiftSignInRewardCount: [count],
});

/** One row for each of the lists. */
const numbered = <T extends object>(rows: readonly T[]) =>
  rows.map((row, i) => ({ ID: i + 1, ...row }));

// --- The energy boxes: 14 draws ---

const energy = (Quality: ItemQuality, rewards: readonly (readonly [id: number, count: number])[]) =>
  rewards.map(([RewardId, RewardCount]) => ({
    Quality,
    RewardType: RewardType_ItemType,
    RewardId,
    RewardCount,
  }));

// --- The treasure: 14 boxes, each of one hero's cards ---

const FIRST_BOX = 21;
/** How many cards a box of each quality holds, and how many such boxes there are. */
const treasure = [
  { quality: ItemQuality_White, name: "普通卡箱", cards: 50, boxes: 5, icon: "wood" },
  { quality: ItemQuality_Blue, name: "稀有卡箱", cards: 20, boxes: 4, icon: "silver" },
  { quality: ItemQuality_Violet, name: "史诗卡箱", cards: 5, boxes: 3, icon: "magic" },
  { quality: ItemQuality_Golden, name: "传说卡箱", cards: 1, boxes: 2, icon: "gold" },
];
/**
 * Each treasure box has a single entry in its type, count and weight columns, so this one weight
 * has no other to compete with. A second card type would need an entry in all three arrays.
 */
const SURE = 1000;

// --- The skynet: 35 cells ---

const cells: readonly (readonly [id: number, count: number])[] = [
  ...[14010, 14040, 14070, 14090].map((hero) => [hero, 1] as const),
  ...[13000, 13001, 13010, 13020, 13030, 13040, 13110, 13001].map((hero) => [hero, 2] as const),
  ...[12000, 12010, 12020, 12030, 12041, 12050, 12060, 12070].map((hero) => [hero, 8] as const),
  ...[11000, 11001, 11002, 11004, 11010, 11020, 11050].map((hero) => [hero, 15] as const),
  ...Array.from({ length: 4 }, () => [DIAMOND, 50] as const),
  ...Array.from({ length: 4 }, () => [GOLD, 4000] as const),
];
/** Has no divisor in common with the number of cells: this way each comes once. */
const STRIDE = 12;

/**
 * Several tables here depend on each other. `HeroGiftTable` and `RechargeTable` both compute
 * `FIRST_GOODS + i` from the same list, which links the second gift to recharge 7002. `BoxTable`
 * has one row per quality, while `HeroGiftTreasureAwardTable` repeats a quality once for each of
 * its boxes: white takes ids 1 to 5, blue 6 to 9, violet 10 to 12 and golden 13 to 14. Both use
 * `FIRST_BOX + quality`, so that an award finds its box. The days of the sign-in carry their
 * numbers themselves and have to stay consecutive by hand.
 */
export default {
  HeroGiftTable: gifts.map(({ ID, window, discount }, i) => ({
    ID,
    Icon: `HeroIllustrate/giftButtpns/${ID}`,
    Prefab: `prefab/${window}`,
    RechargeID: FIRST_GOODS + i,
    ZC: discount,
  })),
  RechargeTable: gifts.map(({ name, price, goods }, i) => ({
    ID: FIRST_GOODS + i,
    Price: price,
    GoodsType: goods,
    GoodsDesc: name,
  })),
  /** Together worth 1,000 diamonds. The last one is the final reward. */
  HeroGiftSignInTable: [
    day(1, 13000, 5),
    day(2, DIAMOND, 50),
    day(3, 13001, 5),
    day(4, GOLD, 3000),
    day(5, 14130, 1),
    day(6, DIAMOND, 50),
    day(7, 14040, 1),
    day(8, 13010, 6),
    day(9, GOLD, 5000),
    day(10, 13030, 6),
    day(11, DIAMOND, 50),
    day(12, 14090, 1),
    day(13, 13020, 8),
    day(14, 14070, 2),
    day(15, DIAMOND, 300),
  ],
  HeroGiftEnergyBoxTable: numbered([
    ...energy(ItemQuality_White, [
      [11000, 8],
      [11002, 8],
      [11010, 8],
      [11050, 8],
    ]),
    ...energy(ItemQuality_Blue, [
      [12000, 4],
      [12020, 4],
      [12041, 4],
      [12060, 4],
    ]),
    ...energy(ItemQuality_Violet, [
      [13000, 1],
      [13010, 1],
      [13030, 1],
      [13110, 1],
    ]),
    ...energy(ItemQuality_Golden, [
      [14130, 1],
      [14170, 1],
    ]),
  ]),
  BoxTable: treasure.map(({ quality, name, cards, icon }) => ({
    BoxID: FIRST_BOX + quality,
    BoxName: name,
    ItemIcon: `ItemIcon/box_${icon}`,
    ItemBigIcon: `ItemIcon/box_${icon}`,
    BoxSpineActionName: icon,
    CardType: [quality],
    CardCount: [cards],
    CardWeight: [SURE],
  })),
  HeroGiftTreasureAwardTable: numbered(
    treasure.flatMap(({ quality, boxes }) =>
      Array.from({ length: boxes }, () => ({
        Quality: quality,
        TreasureRewardType: RewardType_BoxType,
        TreasureRewardId: FIRST_BOX + quality,
        TreasureRewardCount: 1,
      })),
    ),
  ),
  HeroGiftSkynetActiveTable: numbered(
    cells.map((_, i) => {
      // Steps through the list by `STRIDE` and wraps around, which spreads the groups of equal
      // rarity over the board. With 35 cells the indexes run 0, 12, 24, 1, so the first four rows
      // are hero 14010 once, 12000 eight times, 11010 fifteen times and 14040 once. After adding
      // or removing cells, check that the stride still shares no divisor with the length: with 36
      // cells it would reach only 0, 12 and 24.
      const [ActiveRewardId, ActiveRewardCount] = cells[(STRIDE * i) % cells.length]!;
      // `numbered` adds the id afterwards, so it tells the place on the board and not the index in
      // `cells`: row 2 holds `cells[12]`. Changing the stride or the list gives existing ids other
      // rewards.
      return { ActiveRewardId, ActiveRewardCount };
    }),
  ),
  HelpTextTable: [
    {
      ID: HelpTitleName.HelpTitleName_Prometheus,
      Title: "英雄签到规则",
      Content: [
        "1. 购买礼包后，每天可以签到一次，领取当天的奖励",
        "2. 购买当天为第1天，每天零点进入下一天",
        "3. 错过的日子可以用钻石补签",
        "4. 全部签到后，可以领取最终奖励，礼包随之结束",
        "5. 礼包到期后，没有领取的奖励不再发放",
      ],
    },
    {
      ID: HelpTitleName.HelpTitleName_Skynet,
      Title: "天网密藏规则",
      Content: [
        "1. 购买礼包后，每天获得二至三次激活次数，未使用的次数会保留",
        "2. 每次激活随机点亮一格，并获得其中的奖励",
        "3. 已点亮的奖励不会重复获得，有效期内可以获得全部奖励",
        "4. 礼包到期后，没有领取的奖励不再发放",
      ],
    },
    {
      ID: HelpTitleName.HelpTitleName_Treasure,
      Title: "时光宝藏规则",
      Content: [
        "1. 购买礼包后，每天获得一把钥匙，未使用的钥匙会保留",
        "2. 每把钥匙可以打开一个你选中的宝箱",
        "3. 宝箱的颜色代表其中卡牌的品质，有效期内可以打开全部宝箱",
        "4. 礼包到期后，没有打开的宝箱不再保留",
      ],
    },
    {
      ID: HelpTitleName.HelpTitleName_EnergyBox,
      Title: "能量盒规则",
      Content: [
        "1. 购买礼包后，每天获得一次激活次数，未使用的次数会保留",
        "2. 每次激活随机获得一份奖励，点击能量盒可以查看其中的奖励",
        "3. 已获得的奖励不会重复获得，有效期内可以获得全部奖励",
        "4. 礼包到期后，没有领取的奖励不再发放",
      ],
    },
  ],
  TipsTable: {
    Msg_BuyHeroGiftRsp_error: "购买失败，请稍后再试",
    Msg_HeroGiftSignInRsp_Failed: "领取失败，请稍后再试",
    Msg_HeroGiftSignInRsp_NoActive: "礼包尚未购买或已经结束",
    Msg_HeroGiftSignInRsp_AppendNoDiamond: "钻石不足，无法补签",
    HeroGiftSkyNet_unactive: "请先解锁礼包",
    HeroGiftSkyNet_lessCount: "今日次数已用完",
    HeroGiftSkyNet_TouchQuick: "请稍等片刻再激活",
    HeroGiftSkyNet_AllReward: "奖励已全部领取",
    HeroGiftSkyNet_Error: "领取失败，请稍后再试",
    Msg_HeroGiftTreasureRewardRsp_AllReward: "宝箱已全部打开",
    Msg_HeroGiftTreasureRewardRsp_Failed: "打开失败，请稍后再试",
    HeroGiftTreasure_lock: "请先解锁礼包",
    HeroGiftTreasure_less_Key: "钥匙不足，明天会获得新的钥匙",
    HeroGiftTreasure_Areadly: "这个宝箱已经打开了",
    HeroGiftType_EnergyBox_unactive: "请先解锁礼包",
    HeroGiftType_EnergyBox_lessCount: "今日次数已用完，明天再来吧",
    HeroGiftType_EnergyBox_TouchQuick: "请稍等片刻再激活",
    Msg_HeroGiftEnergyBoxRewardRsp_AllReward: "奖励已全部领取",
    Msg_HeroGiftEnergyBoxRewardRsp_Failed: "领取失败，请稍后再试",
  },
} satisfies Rows;
