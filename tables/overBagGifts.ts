import { RechargeGoodsType, RewardType } from "@/Table/enums";
import type { Rows } from ".";

/** Copies of a golden hero of the player's choice. */
const gifts = [
  { price: 12, copies: 1, discount: "3倍" },
  { price: 30, copies: 3, discount: "4倍" },
  { price: 68, copies: 9, discount: "5倍" },
];

/** Each grade from the third on brings one, and the dearer ones come later. */
const GRADES = [3, 4, 5, 6, 7, 8];
const FIRST = 9800;

const offered = GRADES.map((grade, i) => ({
  id: FIRST + grade,
  grade,
  ...gifts[Math.floor(i / 2)]!,
}));

export default {
  OverBagGiftConditionTable: offered.map(({ id, grade }) => ({
    ID: id,
    OBDesc: `恭喜到达竞技场${grade}！`,
  })),
  OverBagGiftTable: offered.map(({ id, copies, discount }) => ({
    ID: id,
    OBRechargeID: id,
    OBDiscount: discount,
    OBAwardID: 0,
    OBAwardType: RewardType.RewardType_SelectCardBySelf,
    OptionalCardCount: copies,
  })),
  RechargeTable: offered.map(({ id, price }) => ({
    ID: id,
    Price: price,
    GoodsType: RechargeGoodsType.RechargeGoodsType_OverBagGift,
    GoodsDesc: "限时特惠",
  })),
} satisfies Rows;
