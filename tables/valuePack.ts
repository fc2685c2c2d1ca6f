/*
 * Describes a pack for seven days: its activity page, the rewards in it, its price and the notices
 * for failures. The rewards are short tuples that are mapped to rows, with IDs from 1 in the order
 * of the list.
 */
import { LimitActivityID, RechargeGoodsType, RewardType } from "@/Table/enums";
import type { Rows } from ".";
import { activityPage } from "./activities/activityPage";
import { DIAMOND, GOLD, SUMMON_STONE } from "./activities/worth";

const { RewardType_ItemType, RewardType_BoxType } = RewardType;

/**
 * A box's number, not an item's; it goes with RewardType_BoxType.
 */
const SILVER_BOX = 2;

/**
 * The chances are 100, 100, 60 and 30. They add up to 290, so they aren't shares of one draw.
 */
export default {
  LimitActivityTable: [
    activityPage(
      LimitActivityID.LimitActivityID_SevenDayValuePack,
      "SevenDayValuePackNode",
      "valuePack",
    ),
  ],
  /** With the hero of the player's choice it is worth five times its price. */
  SevenDayValuePackTable: [
    [RewardType_ItemType, DIAMOND, 80, 100] as const,
    [RewardType_ItemType, GOLD, 2000, 100] as const,
    [RewardType_BoxType, SILVER_BOX, 1, 60] as const,
    [RewardType_ItemType, SUMMON_STONE, 1, 30] as const,
  ].map(([RewardType, RewardID, RewardCount, Probability], i) => ({
    ID: i + 1,
    RewardType,
    RewardID,
    RewardCount,
    Probability,
  })),
  RechargeTable: [
    {
      ID: 4301,
      Price: 12,
      GoodsDesc: "七日超值礼包",
      GoodsType: RechargeGoodsType.RechargeGoodsType_SevenDayValuePack,
    },
  ],
  TipsTable: {
    BuySevenDayValuePackRsp_Error: "礼包购买失败",
    SevenDayValuePackSelectCardRsp_OperateFailed: "领取失败，请稍后再试",
    SevenDayValuePackSelectCardRsp_TimesNotEnough: "领取次数不足",
    SevenDayValuePackSelectCardRsp_InvalidCard: "请先选择一张卡牌",
  },
} satisfies Rows;
