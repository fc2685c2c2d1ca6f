/*
 * Builds three chains of gifts, free and paid steps alternating, and turns them into table rows.
 * The nested chains are flattened into one list in which each gift knows its own id, its chain and
 * the id of the gift after it. The gift table and the recharge table are both made from that list,
 * so a paid gift and its purchase share one id. Goods travel as type, id and count tuples and are
 * split into three parallel arrays at the end.
 */
import { ItemQuality, RechargeGoodsType, RewardType } from "@/Table/enums";
import type { Rows } from ".";

const { RewardType_ItemType, RewardType_BoxType, RewardType_SelectCardBySelf } = RewardType;
const { ItemQuality_Golden } = ItemQuality;

const [GOLD, DIAMOND, TICKET, SUMMON_STONE, STAR_DUST] = [1, 2, 5, 14, 18];

type Goods = readonly [type: RewardType, id: number, count: number];
const item = (id: number, count: number): Goods => [RewardType_ItemType, id, count];
const box = (id: number): Goods => [RewardType_BoxType, id, 1];
/**
 * Id 0 names no particular hero; the quality and number of selectable cards stand in the
 * OptionalCard columns of the gift rows.
 */
const hero: Goods = [RewardType_SelectCardBySelf, 0, 1];

/** Each gift unlocks the next one; `yuan` 0 is free. */
const chains = [
  {
    name: "胜利庆典",
    gifts: [
      { yuan: 0, goods: [item(GOLD, 1000)] },
      { yuan: 6, goods: [item(DIAMOND, 120), item(GOLD, 6000)] },
      { yuan: 0, goods: [item(TICKET, 3)] },
      { yuan: 12, goods: [hero, item(GOLD, 4000)] },
    ],
  },
  {
    name: "召唤狂欢",
    gifts: [
      { yuan: 0, goods: [item(SUMMON_STONE, 1)] },
      { yuan: 12, goods: [item(SUMMON_STONE, 3), item(STAR_DUST, 2)] },
      { yuan: 0, goods: [box(2)] },
      { yuan: 30, goods: [hero, item(STAR_DUST, 8)] },
    ],
  },
  {
    name: "成长礼赞",
    gifts: [
      { yuan: 0, goods: [item(GOLD, 2000)] },
      { yuan: 6, goods: [item(GOLD, 12_000)] },
      { yuan: 0, goods: [item(DIAMOND, 30)] },
      { yuan: 30, goods: [hero, item(DIAMOND, 800)] },
    ],
  },
] as const;

/**
 * Chain and step count from 0 here: the first chain has 9710 to 9713, the third 9730 to 9733. A
 * chain may have at most ten gifts, since step 10 of the first would also be 9720.
 */
const giftId = (chain: number, step: number): number => 9700 + 10 * (chain + 1) + step;

/**
 * The inner `gifts` is the chain's own list, so `next` becomes 0 at the end of each chain and
 * never leads into another: 9712 points to 9713, and 9713 to 0.
 */
const gifts = chains.flatMap(({ gifts, name }, chain) =>
  gifts.map(({ yuan, goods }, step) => ({
    name,
    yuan,
    goods: goods as readonly Goods[],
    chain: chain + 1,
    id: giftId(chain, step),
    next: step + 1 < gifts.length ? giftId(chain, step + 1) : 0,
  })),
);

/**
 * The test `yuan > 0` has to be the same in both tables. A paid gift such as 9711 names recharge
 * 9711, while the free 9710 gets 0 and no recharge row.
 */
export default {
  LimitedTimeGiftConditionTable: chains.map(({ name }, i) => ({
    ID: i + 1,
    Name: name,
    LTDiscount: "4倍",
  })),
  LimitedTimeGiftTable: gifts.map(({ id, chain, next, yuan, goods }) => ({
    ID: id,
    ConditionID: chain,
    Next: next,
    LTRechargeID: yuan > 0 ? id : 0,
    LTAwardType: goods.map(([type]) => type),
    LTAwardID: goods.map(([, item]) => item),
    LTAwardCnt: goods.map(([, , count]) => count),
    OptionalCardQuality: ItemQuality_Golden,
    OptionalCardCount: 1,
  })),
  RechargeTable: gifts
    .filter(({ yuan }) => yuan > 0)
    .map(({ id, yuan, name }) => ({
      ID: id,
      Price: yuan,
      GoodsType: RechargeGoodsType.RechargeGoodsType_LimitedTime,
      GoodsDesc: name,
    })),
} satisfies Rows;
