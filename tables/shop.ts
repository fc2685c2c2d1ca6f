import { RechargeGoodsType } from "@/Table/enums";
import type { Rows } from ".";

/** A yuan buys ten of either. */
const diamonds = (ID: number, Price: number) => ({
  ID,
  Price,
  GoodsType: RechargeGoodsType.RechargeGoodsType_ShopDiamond,
  GoodsDesc: `${10 * Price}钻石`,
});

const vouchers = (ID: number, Price: number) => ({
  ID,
  Price,
  GoodsType: RechargeGoodsType.RechargeGoodsType_VocherGift,
  GoodsDesc: `${10 * Price}代金券`,
});

export default {
  /** Prices are in yuan. */
  RechargeTable: [
    diamonds(1001, 6),
    diamonds(1002, 30),
    diamonds(1003, 68),
    diamonds(1004, 128),
    diamonds(1005, 328),
    diamonds(1006, 648),
    vouchers(2001, 6),
    vouchers(2002, 30),
    vouchers(2003, 68),
    vouchers(2004, 128),
    {
      ID: 5001,
      Price: 6,
      RechargeOriPrice: 30,
      GoodsType: RechargeGoodsType.RechargeGoodsType_FisrtRechargeBuyCard,
      GoodsDesc: "首充英雄",
    },
    {
      ID: 5002,
      Price: 25,
      RechargeOriPrice: 128,
      GoodsType: RechargeGoodsType.RechargeGoodsType_SpecialRateActivity,
      GoodsDesc: "超值特惠",
    },
    {
      ID: 5003,
      Price: 6,
      GoodsType: RechargeGoodsType.RechargeGoodsType_HotspringTicket,
      GoodsDesc: "温泉券",
    },
    {
      ID: 5004,
      Price: 98,
      GoodsType: RechargeGoodsType.RechargeGoodsType_StarSeniorVip,
      GoodsDesc: "高级星辰会员",
    },
    {
      ID: 5005,
      Price: 6,
      GoodsType: RechargeGoodsType.RechargeGoodsType_SpringFestDouble,
      GoodsDesc: "新春奖励翻倍",
    },
    {
      ID: 5006,
      Price: 30,
      GoodsType: RechargeGoodsType.RechargeGoodsType_SpringFestDoubleUnlockAll,
      GoodsDesc: "新春奖励全部翻倍",
    },
    {
      ID: 5007,
      Price: 30,
      GoodsType: RechargeGoodsType.RechargeGoodsType_FarmStore,
      GoodsDesc: "精灵仓库",
    },
    {
      ID: 5008,
      Price: 6,
      GoodsType: RechargeGoodsType.RechargeGoodsType_AdCoupon,
      GoodsDesc: "免广告礼包",
    },
  ],
  RewardTable: [{ ID: 1, AwardID: [2, 1], AwardCnt: [1280, 20000] }],
  TipsTable: {
    ShopRefreshTimesTips: "今日刷新次数：%d/%d",
    PayOrderPending: "上一笔订单还在处理中，请稍后再试",
    UnableToBuy: "暂时无法购买",
    ForbiddenPayOfAccount: "该账号已被禁止充值",
    PayOtherError: "支付失败，请稍后再试",
    PreventIndulgeTypePayNotAdult: "未成年人充值受限，无法完成本次支付",
  },
} satisfies Rows;
