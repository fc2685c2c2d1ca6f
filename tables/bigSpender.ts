/*
 * Sells a short series of gifts for money. Each gift yields two rows, one saying what it holds and
 * how often it can be bought, the other its price, and the two are joined by `RechargeID`.
 */
import { RechargeGoodsType, RewardType } from "@/Table/enums";
import type { Rows } from ".";

const { RewardType_ItemType } = RewardType;

const [GOLD, DIAMOND, FREE_CARD] = [1, 2, 151];
/**
 * Both tables add the gift's index to this number, so the third gift is 5203 in each. Inserting a
 * gift earlier in the list renumbers the later ones.
 */
const FIRST_GOODS = 5201;

/** One after the other, for those who have spent enough; each holds five times its price. */
const gifts = [
  {
    price: 30,
    times: 2,
    goods: [
      [DIAMOND, 500],
      [FREE_CARD, 2],
      [GOLD, 10_000],
    ],
  },
  {
    price: 68,
    times: 2,
    goods: [
      [DIAMOND, 1000],
      [FREE_CARD, 5],
      [GOLD, 20_000],
    ],
  },
  {
    price: 128,
    times: 1,
    goods: [
      [DIAMOND, 1600],
      [FREE_CARD, 10],
      [GOLD, 40_000],
    ],
  },
];

/**
 * Splits the pairs of ID and count into parallel arrays.
 */
export default {
  ShenHaoGiftTable: gifts.map(({ times, goods }, i) => ({
    ID: i + 1,
    RechargeID: FIRST_GOODS + i,
    RewardID: goods.map(([id = 0]) => id),
    RewardCount: goods.map(([, count = 0]) => count),
    RewardType: goods.map(() => RewardType_ItemType),
    BuyTimes: times,
    Bg: "shop/bag_orange",
    ZheKou: 2,
  })),
  RechargeTable: gifts.map(({ price }, i) => ({
    ID: FIRST_GOODS + i,
    Price: price,
    GoodsType: RechargeGoodsType.RechargeGoodsType_ShenHaoGift,
    GoodsDesc: "充值优惠",
  })),
  TipsTable: {
    Msg_BuyShenHaoGiftRsp_error: "购买失败，请稍后再试",
  },
} satisfies Rows;
