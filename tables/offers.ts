/*
 * Makes the gift bags that are sold for money: three for each golden hero, tied to card levels,
 * and three daily discounts. `levelGifts` and the hero list are crossed into `offered`, and from
 * there one id runs through the condition, the gift bag and the recharge.
 */
import { ItemQuality, RechargeGoodsType, RewardType } from "@/Table/enums";
import type { Rows } from ".";
import { type Hero, heroes } from "./cards/heroes";

const { RewardType_ItemType } = RewardType;

/**
 * Item ids, usable wherever a reward is of `RewardType_ItemType`.
 */
const [GOLD, DIAMOND, TICKET, SOURCE_STONE] = [1, 2, 5, 16];

/** Golden heroes are offered one after the other, each from a level on. Their goods are their own. */
const levelGifts = [
  {
    level: 2,
    price: 6,
    goods: [
      [GOLD, 5000],
      [SOURCE_STONE, 100],
      [DIAMOND, 40],
    ],
  },
  { level: 4, price: 12, copies: 1, goods: [[GOLD, 4000]] },
  {
    level: 6,
    price: 30,
    copies: 2,
    goods: [
      [GOLD, 12_000],
      [SOURCE_STONE, 160],
    ],
  },
] as const;

/**
 * Heroes with a `shape` are left out even when they are golden.
 */
const isGolden = ({ quality, shape }: Hero): boolean =>
  quality === ItemQuality.ItemQuality_Golden && !shape;

/** The ids of a hero's gifts follow each other. */
const levelGiftId = (hero: number, step: number): number => 10 * hero + step + 1;

/**
 * Gives 0 for a hero without such gifts. The id 14130 would give 141301, and its later gifts
 * 141302 and 141303. Up to ten steps fit: an eleventh would take the first id of the hero numbered
 * one higher.
 */
export const firstLevelGift = (hero: Hero): number =>
  isGolden(hero) ? levelGiftId(hero.id, 0) : 0;

/**
 * Three rows a hero, in the order of `levelGifts`.
 */
const offered = heroes.filter(isGolden).flatMap(({ id: hero, name }) =>
  levelGifts.map(({ goods, ...gift }, step) => {
    // The first step has no `copies`, hence the check. At level 6 the goods become the hero's own
    // id twice over, then 12000 gold and 160 source stones.
    const copies = "copies" in gift ? [[hero, gift.copies] as const] : [];
    return { ...gift, id: levelGiftId(hero, step), name, goods: [...copies, ...goods] };
  }),
);

/** Those of mobile QQ take turns, a day each. */
const discounts = [
  [GOLD, 9000],
  [TICKET, 18],
  [SOURCE_STONE, 180],
].map(([item = 0, count = 0], i) => ({
  id: 4010 + i,
  price: 6,
  items: [DIAMOND, item],
  counts: [60, count],
}));

/**
 * The award sets are parallel lists: id, count and type at the same position make one item.
 */
export default {
  CardLevelGiftCond: offered.map(({ id, level }) => ({ ID: id, CardLevel: level, GiftID: id })),
  GiftBagTable: [
    ...offered.map(({ id, goods }) => ({
      GiftBagID: id,
      RechargeID: id,
      LimitBuyTimes: 1,
      WorthNumber: "4倍",
      AwardIDSet: goods.map(([item]) => item),
      AwardCountSet: goods.map(([, count]) => count),
      AwardTypeSet: goods.map(() => RewardType_ItemType),
    })),
    ...discounts.map(({ id, items, counts }) => ({
      GiftBagID: id,
      RechargeID: id,
      LimitBuyTimes: 1,
      AwardIDSet: items,
      AwardCountSet: counts,
      AwardTypeSet: items.map(() => RewardType_ItemType),
    })),
  ],
  RechargeTable: [
    ...offered.map(({ id, price, name }) => ({
      ID: id,
      Price: price,
      GoodsType: RechargeGoodsType.RechargeGoodsType_SpecificHeroGift,
      GoodsDesc: `${name}特惠`,
    })),
    ...discounts.map(({ id, price }) => ({
      ID: id,
      Price: price,
      GoodsType: RechargeGoodsType.RechargeGoodsType_DiscountGiftBag,
      GoodsDesc: "每日特惠",
    })),
    {
      ID: 4002,
      Price: 1,
      GoodsType: RechargeGoodsType.RechargeGoodsType_OneYuanToBuy,
      GoodsDesc: "一元购",
    },
  ],
  RewardTable: [
    // Led by a golden hero.
    { ID: 1, AwardID: [14130, DIAMOND, GOLD], AwardCnt: [2, 100, 5000] },
    { ID: 2, AwardID: [DIAMOND, GOLD, TICKET], AwardCnt: [40, 1500, 3] },
  ],
  TipsTable: {},
} satisfies Rows;
