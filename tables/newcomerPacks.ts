/*
 * Sells newcomers four boxes and describes what is in them. The place of a box in `boxes` gives
 * its box id, its recharge id and its name, so the rows of the different tables meet by that place
 * alone.
 */
import { ItemQuality, RechargeGoodsType, RoleTitleType } from "@/Table/enums";
import type { Rows } from ".";

const { ItemQuality_White, ItemQuality_Blue, ItemQuality_Violet, ItemQuality_Golden } = ItemQuality;

/** A box's cards of a quality that are in it for sure. */
const SURE = 1000;

/** By their prices; what they hold is worth some four times as much. */
const boxes = [
  { price: 6, cards: [10, 4, 1, 1], golden: 300, icon: "wood" },
  { price: 12, cards: [10, 5, 2, 1], golden: 800, icon: "silver" },
  { price: 18, cards: [20, 10, 4, 1], golden: SURE, icon: "magic" },
  { price: 30, cards: [40, 20, 8, 1], golden: SURE, icon: "gold" },
];
/**
 * The boxes take 11 to 14 in the order of the list; inserting one in the middle shifts those
 * behind it.
 */
const FIRST_BOX = 11;
/**
 * Recharges 5021 to 5024, in the same order.
 */
const FIRST_PACK = 5021;

/**
 * A fifth box needs a fifth name too: the `!` hides an undefined one from the type check. It must
 * also be added to `RookieBoxGiftTable` by hand. `CardType`, `CardCount` and `CardWeight` belong
 * together by position.
 */
export default {
  RookieBoxStagePackTable: boxes.map((_, i) => ({
    ID: i + 1,
    BCnt: 4,
    RechargeID: FIRST_PACK + i,
  })),
  RookieBoxGiftTable: [
    { ID: 1, BCnt: 4, RewardID: [FIRST_BOX] },
    { ID: 2, BCnt: 4, RewardID: [FIRST_BOX + 1, FIRST_BOX + 2] },
    { ID: 3, BCnt: 4, RewardID: [FIRST_BOX + 3] },
  ],
  BoxTable: boxes.map(({ cards, golden, icon }, i) => ({
    BoxID: FIRST_BOX + i,
    BoxName: ["新手宝箱", "超值新手宝箱", "幸运金卡宝箱", "必得金卡宝箱"][i]!,
    ItemIcon: `ItemIcon/box_${icon}`,
    ItemBigIcon: `ItemIcon/box_${icon}`,
    BoxSpineActionName: icon,
    CardType: [ItemQuality_White, ItemQuality_Blue, ItemQuality_Violet, ItemQuality_Golden],
    CardCount: cards,
    CardWeight: [SURE, SURE, SURE, golden],
  })),
  RechargeTable: [
    {
      ID: 5011,
      Price: 6,
      GoodsType: RechargeGoodsType.RechargeGoodsType_FirstRechargeLoginReward,
      GoodsDesc: "首充大礼",
    },
    ...boxes.map(({ price }, i) => ({
      ID: FIRST_PACK + i,
      Price: price,
      GoodsType: RechargeGoodsType.RechargeGoodsType_RookieBoxStagePack,
      GoodsDesc: "新手好礼",
    })),
  ],
  TitleTable: [
    {
      ID: 601,
      Title: "慧眼识珠",
      TitleType: RoleTitleType.RoleTitleType_ActivitiesTypeTitle,
      Quality: ItemQuality_Violet,
      Qv_bg: "title/violet",
      Qv_icon: "title/level",
    },
  ],
} satisfies Rows;
