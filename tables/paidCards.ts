/*
 * Puts three cards on sale for money and gives them a page among the activities. Each constant is
 * the id of a recharge row, which sets the price and the kind of goods.
 */
import { LimitActivityID, RechargeGoodsType } from "@/Table/enums";
import type { Rows } from ".";
import { activityPage } from "./activities/activityPage";

/** What lasts for some time, or for good. The server says what they bring. */
const LIFELONG_CARD = 5301;
const MONTH_CARD = 5302;
/**
 * Changing one of these ids changes which recharge the card is bought with.
 */
const ADVERT_CARD = 5303;

export default {
  LimitActivityTable: [
    activityPage(
      LimitActivityID.LimitActivityID_MonthAndWeekCard,
      "MonthAndWeekLayer",
      "paidCards",
    ),
  ],
  RechargeTable: [
    {
      ID: LIFELONG_CARD,
      Price: 98,
      GoodsType: RechargeGoodsType.RechargeGoodsType_LifelongCard,
      GoodsDesc: "终身卡",
    },
    {
      ID: MONTH_CARD,
      Price: 30,
      GoodsType: RechargeGoodsType.RechargeGoodsType_MonthCard,
      GoodsDesc: "月卡",
    },
    {
      ID: ADVERT_CARD,
      Price: 18,
      GoodsType: RechargeGoodsType.RechargeGoodsType_AdvertCard,
      GoodsDesc: "广告卡",
    },
  ],
} satisfies Rows;
