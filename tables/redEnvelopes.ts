/*
 * Derives the envelopes on sale, their prices and the bonuses for opening them from two short
 * lists. Envelope and price rows come from the same mapped entries, so their RechargeID, 4661 to
 * 4664, agrees in both tables.
 */
import { HelpTitleName, RechargeGoodsType } from "@/Table/enums";
import type { Rows } from ".";
import { DIAMOND, GOLD } from "./activities/worth";

/** All equally likely; on average an opening pays three times the base. */
const multiples = [1, 1, 1, 1, 2, 2, 3, 6, 10];

/**
 * One row per multiple, nine in all: diamonds take IDs 1 to 9 and gold 10 to 18. A tenth multiple
 * would make the first range run into the second.
 */
const bonuses = (firstId: number, ItemID: number) =>
  multiples.map((Multiple, i) => ({ ID: firstId + i, ItemID, ItemNum: 10 * Multiple, Multiple }));

/** In yuan. */
const envelopes = [
  { price: 6, isGold: false },
  { price: 30, isGold: true },
  { price: 68, isGold: false },
  { price: 128, isGold: false },
].map(({ price, isGold }, i) => ({
  ID: i + 1,
  RechargeID: 4661 + i,
  price,
  isGold,
  Num: isGold ? 50 * price : price,
}));

/**
 * The 30 yuan envelope holds gold: Num is 50 * 30 = 1500 and Desc "150000".
 */
export default {
  LimitActivityRedEnvelopeTable: envelopes.map(({ ID, RechargeID, Num, isGold }) => ({
    ID,
    RechargeID,
    Num,
    RewardType: Number(isGold),
    Desc: String(100 * Num),
  })),
  LimitActivityRedEnvelopeConditionTable: [...bonuses(1, DIAMOND), ...bonuses(10, GOLD)],
  RechargeTable: envelopes.map(({ RechargeID, price }) => ({
    ID: RechargeID,
    Price: price,
    GoodsDesc: `${price}元红包`,
    GoodsType: RechargeGoodsType.RechargeGoodsType_RedEnvelope,
  })),
  HelpTextTable: [
    {
      ID: HelpTitleName.HelpTitleName_RedEnvelope,
      Title: "红包",
      Content: [
        "1. 活动在周六和周日开放，每种红包每天限购一次",
        "2. 每个红包可以开启10次，每次获得1至10倍返利",
        "3. 每天零点重置；没有开启的红包会自动开启，奖励通过邮件发放",
      ],
    },
  ],
} satisfies Rows;
