/*
 * Sets up a knife-throwing activity of seven days, with three stars to earn on each, and four gift
 * packs sold alongside it. The days give one row each, with their own target behaviour and
 * otherwise the same steps and rewards. The list of gifts feeds three places: the activity's
 * parameters, the gift bags and the recharges, all under the same ids. Sounds for the throw, the
 * hit and the bounce complete it.
 */
import { BoolType, LimitActivityID, RechargeGoodsType, RewardType, SoundType } from "@/Table/enums";
import type { Rows } from ".";
import { ADVERT_TICKET, countFor, DIAMOND, GOLD, SUMMON_STONE } from "./activities/worth";

const { RewardType_ItemType } = RewardType;

/** From day to day the target gets wilder: how much faster it may turn, and whether also back. */
const days = [
  { CircleRandom: 0 },
  { CircleRandom: 2 },
  { CircleRandom: 3 },
  { CircleRandom: 1, CircleBack: BoolType.BoolType_True },
  { CircleRandom: 2, CircleBack: BoolType.BoolType_True },
  { CircleRandom: 3, CircleBack: BoolType.BoolType_True },
  { CircleRandom: 4, CircleBack: BoolType.BoolType_True },
];

/** In yuan; worth four times as much. */
const gifts = [
  {
    id: 4651,
    title: "飞刀新手礼包",
    price: 6,
    limit: 5,
    items: [DIAMOND, GOLD],
    counts: [120, 6000],
  },
  {
    id: 4652,
    title: "飞刀高手礼包",
    price: 30,
    limit: 3,
    items: [DIAMOND, GOLD, ADVERT_TICKET],
    counts: [400, 20_000, 40],
  },
  {
    id: 4653,
    title: "飞刀大师礼包",
    price: 68,
    limit: 3,
    items: [DIAMOND, GOLD, SUMMON_STONE],
    counts: [900, 45_000, 9],
  },
  {
    id: 4654,
    title: "飞刀传奇礼包",
    price: 128,
    limit: 2,
    items: [DIAMOND, GOLD, SUMMON_STONE, ADVERT_TICKET],
    counts: [1300, 65_000, 13, 120],
  },
];

/**
 * The first three days don't name `CircleBack`; `tableDocument` fills it with the column's empty
 * value. The place in `days` also selects the pictures, so an eighth day needs `FlyKnife/knife/8`
 * and `FlyKnife/target/8`. Ids, counts and types of a star are parallel arrays and have to grow
 * together. The same holds for `items` and `counts` of a gift: 4652 gives 400 diamonds, 20,000
 * gold and 40 advert tickets. The original price is derived as four times the price, 24 for the
 * gift at 6.
 */
export default {
  FlyKnifeTable: days.map((target, i) => ({
    ID: i + 1,
    Step: [5, 9, 13],
    KnifeIcon: `FlyKnife/knife/${i + 1}`,
    ShieldIcon: `FlyKnife/target/${i + 1}`,
    ...target,
    Star1RewardIDs: [GOLD],
    Star1RewardCounts: [countFor(10, GOLD)],
    Star1RewardTypes: [RewardType_ItemType],
    Star2RewardIDs: [DIAMOND, GOLD],
    Star2RewardCounts: [10, countFor(10, GOLD)],
    Star2RewardTypes: [RewardType_ItemType, RewardType_ItemType],
    Star3RewardIDs: [DIAMOND, GOLD, ADVERT_TICKET],
    Star3RewardCounts: [10, countFor(10, GOLD), 1],
    Star3RewardTypes: [RewardType_ItemType, RewardType_ItemType, RewardType_ItemType],
  })),
  LimitActivityTable: [
    {
      ID: LimitActivityID.LimitActivityID_SpecialTraining,
      ActivityParam: gifts.map(({ id }) => id),
    },
  ],
  GiftBagTable: gifts.map(({ id, title, limit, items, counts }) => ({
    GiftBagID: id,
    RechargeID: id,
    Title: title,
    LimitBuyTimes: limit,
    AwardIDSet: items,
    AwardCountSet: counts,
    AwardTypeSet: items.map(() => RewardType_ItemType),
  })),
  RechargeTable: gifts.map(({ id, title, price }) => ({
    ID: id,
    Price: price,
    RechargeOriPrice: 4 * price,
    GoodsDesc: title,
    GoodsType: RechargeGoodsType.RechargeGoodsType_FlyKnife,
  })),
  SoundTable: {
    KnifeThrow: { File: "sound/KnifeThrow", Type: SoundType.SoundType_SE },
    KnifeHit: { File: "sound/KnifeHit", Type: SoundType.SoundType_SE },
    KnifeBounce: { File: "sound/KnifeBounce", Type: SoundType.SoundType_SE },
  },
} satisfies Rows;
