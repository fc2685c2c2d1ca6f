/*
 * Describes the gift bags and other timed offers, and gives each of them a price in
 * `RechargeTable`. A bag is written once and becomes two rows, one with its contents and one with
 * its price, joined by its id. The other offers have their contents in small tables, and their
 * prices are added through `offer` under the numbers that those tables name as their recharge. A
 * number changed in one place has to change in the other.
 */
import { GiftBagAwardType, RechargeGoodsType, RewardType } from "@/Table/enums";
import type { Rows } from ".";

const GOLD = 1;
const DIAMOND = 2;
const ADVERT_TICKET = 5;
const SWEEP_TICKET = 8;
const SUMMON_STONE = 14;
/**
 * Number of a box, not of an item, so it needs `box` as its third entry. Without that, 3 would be
 * taken for an item's id.
 */
const MAGIC_BOX = 3;

/**
 * Without a type it is an item; the default is filled in when `AwardTypeSet` is made.
 */
type Goods = readonly [id: number, count: number, type?: RewardType];

/** Money buys three to five times its worth; `worth` is in yuan. */
interface Bag {
  /**
   * Used for the bag and for its price, so it must differ from the numbers passed to `offer`, 8201
   * to 8502, and from those that the farm's skins use from 8800 up.
   */
  id: number;
  title: string;
  desc: string;
  /**
   * Part of the picture's name: "blue" gives `shop/bag_blue`.
   */
  ground: "blue" | "green" | "violet" | "orange";
  price: number;
  /**
   * Shown as the old price, and divided by `price` and rounded down for the label: 20 against 6
   * gives "3倍", and so does 110 against 30.
   */
  worth: number;
  /**
   * Split into three lists whose positions must match. Bag 8107 gives the ids 3, 1, 2 and the
   * counts 1, 5000, 60, with a box first and then two items.
   */
  goods: readonly Goods[];
  /**
   * Left out, it means once.
   */
  limit?: number;
  /** The buyer gets one of them. */
  isRandom?: boolean;
}

const box: RewardType = RewardType.RewardType_BoxType;

/**
 * The three bags for 6 yuan can be bought three times, the others once. 8108 is the one that draws
 * a single reward from its goods.
 */
const bags: readonly Bag[] = [
  // Some of these are for sale each day
  {
    id: 8101,
    title: "金币礼包",
    desc: "升级英雄，从这里开始",
    ground: "orange",
    price: 6,
    worth: 20,
    goods: [
      [GOLD, 7000],
      [DIAMOND, 60],
    ],
    limit: 3,
  },
  {
    id: 8102,
    title: "新兵礼包",
    desc: "雷克带着墨白来报到",
    ground: "blue",
    price: 12,
    worth: 40,
    goods: [
      [12000, 20],
      [13000, 4],
    ],
  },
  {
    id: 8103,
    title: "召唤礼包",
    desc: "星石一响，英雄登场",
    ground: "violet",
    price: 18,
    worth: 60,
    goods: [
      [SUMMON_STONE, 5],
      [DIAMOND, 100],
    ],
  },
  {
    id: 8104,
    title: "省时礼包",
    desc: "少等一会儿，多玩一会儿",
    ground: "green",
    price: 6,
    worth: 23,
    goods: [
      [SWEEP_TICKET, 15],
      [ADVERT_TICKET, 8],
    ],
    limit: 3,
  },
  {
    id: 8105,
    title: "史诗礼包",
    desc: "史诗英雄，一次十六张",
    ground: "violet",
    price: 30,
    worth: 100,
    goods: [
      [13040, 16],
      [GOLD, 10_000],
    ],
  },
  {
    id: 8106,
    title: "传说礼包",
    desc: "传说英雄，难得一见",
    ground: "orange",
    price: 30,
    worth: 100,
    goods: [
      [14040, 2],
      [DIAMOND, 200],
    ],
  },
  {
    id: 8107,
    title: "宝箱礼包",
    desc: "打开才知道是谁",
    ground: "blue",
    price: 12,
    worth: 46,
    goods: [
      [MAGIC_BOX, 1, box],
      [GOLD, 5000],
      [DIAMOND, 60],
    ],
  },
  {
    id: 8108,
    title: "神秘礼包",
    desc: "三样宝贝，随机得一样",
    ground: "green",
    price: 6,
    worth: 20,
    goods: [
      [GOLD, 10_000],
      [DIAMOND, 200],
      [13010, 4],
    ],
    isRandom: true,
    limit: 3,
  },
  // Each of these is for sale after a new best grade
  {
    id: 8111,
    title: "晋级礼包",
    desc: "庆祝你登上新的竞技场",
    ground: "green",
    price: 12,
    worth: 45,
    goods: [
      [12041, 25],
      [GOLD, 10_000],
    ],
  },
  {
    id: 8112,
    title: "勇者礼包",
    desc: "越往上走，对手越强",
    ground: "violet",
    price: 30,
    worth: 110,
    goods: [
      [14040, 2],
      [SUMMON_STONE, 3],
    ],
  },
  {
    id: 8113,
    title: "王者礼包",
    desc: "最高的塔上，风景最好",
    ground: "orange",
    price: 68,
    worth: 240,
    goods: [
      [14090, 4],
      [SUMMON_STONE, 8],
    ],
  },
];

/**
 * Makes a price row from each pair, so `8201: 6` becomes `ID` 8201 with `Price` 6. Keys of an
 * object are text, and `Number` turns them back, as ids are compared with their type. The rows of
 * one call share their type and description, and have no old price.
 */
const offer = (GoodsType: RechargeGoodsType, GoodsDesc: string, prices: Record<number, number>) =>
  Object.entries(prices).map(([ID, Price]) => ({ ID: Number(ID), Price, GoodsType, GoodsDesc }));

/** What the shop offers for a time, or to some players. */
export default {
  GiftBagTable: bags.map((bag) => ({
    GiftBagID: bag.id,
    RechargeID: bag.id,
    Title: bag.title,
    Desc: bag.desc,
    BackGround: `shop/bag_${bag.ground}`,
    WorthNumber: `${Math.floor(bag.worth / bag.price)}倍`,
    LimitBuyTimes: bag.limit ?? 1,
    GiftBAwardType: bag.isRandom
      ? GiftBagAwardType.GiftBagAwardType_RandomAward
      : GiftBagAwardType.GiftBagAwardType_GetAllAward,
    AwardIDSet: bag.goods.map(([id]) => id),
    AwardCountSet: bag.goods.map(([, count]) => count),
    AwardTypeSet: bag.goods.map(([, , type = RewardType.RewardType_ItemType]) => type),
  })),
  PickedGiftBagTable: [
    { ID: 1, RechargeID: 8201 },
    { ID: 2, RechargeID: 8202 },
    { ID: 3, RechargeID: 8203 },
  ],
  SummonGiftTable: [
    { ID: 8401, stones: 5 },
    { ID: 8402, stones: 13 },
    { ID: 8403, stones: 30 },
  ].map(({ ID, stones }) => ({
    ID,
    Recharge: ID,
    RewardTypeArr: [RewardType.RewardType_ItemType],
    RewardIDArr: [SUMMON_STONE],
    RewardCountArr: [stones],
  })),
  /** The first holds violet cards, the second, which is for the whole week, a golden one. */
  OptionalBoxTable: [
    { ID: 1, RechargeID: 8501, CardCount: 8, PoolID: 1 },
    { ID: 2, RechargeID: 8502, CardCount: 6, PoolID: 2 },
  ],
  RechargeTable: [
    ...bags.map(({ id, title, price, worth }) => ({
      ID: id,
      Price: price,
      RechargeOriPrice: worth,
      GoodsType: RechargeGoodsType.RechargeGoodsType_DailyGiftBag,
      GoodsDesc: title,
    })),
    ...offer(RechargeGoodsType.RechargeGoodsType_PickedGiftBag, "精选礼包", {
      8201: 6,
      8202: 30,
      8203: 68,
    }),
    ...offer(RechargeGoodsType.RechargeGoodsType_WeeklyGiftBag, "周礼包", {
      8301: 6,
      8302: 12,
      8303: 18,
      8304: 30,
      8305: 68,
      8306: 6,
      8307: 12,
      8308: 12,
      8309: 30,
      8310: 12,
      8311: 1,
    }),
    ...offer(RechargeGoodsType.RechargeGoodsType_SummonGift, "召唤礼包", {
      8401: 12,
      8402: 30,
      8403: 68,
    }),
    ...offer(RechargeGoodsType.RechargeGoodsType_OptionalBox, "自选礼包", { 8501: 12 }),
    ...offer(RechargeGoodsType.RechargeGoodsType_WeeklyOptionalBox, "每周自选礼包", { 8502: 68 }),
  ],
} satisfies Rows;
