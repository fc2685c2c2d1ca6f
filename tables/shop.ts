/*
 * Describes the shop's goods and the prices in yuan behind them. Goods at a fixed price come from
 * one list that feeds two tables, while diamonds and vouchers get their price rows from small
 * helpers. Places count from 1 in the order of the lists, and pictures follow the same number, so
 * reordering names also moves them to other pictures. Other tables export RechargeTable rows too,
 * such as 4201 to 4208 for season gifts, so a new price needs an id that none of them uses.
 */
import { RechargeGoodsType } from "@/Table/enums";
import type { Rows } from ".";

/** A yuan buys ten of either. */
const diamonds = (ID: number, Price: number) => ({
  ID,
  Price,
  GoodsType: RechargeGoodsType.RechargeGoodsType_ShopDiamond,
  GoodsDesc: `${10 * Price}钻石`,
});

/**
 * The description is computed from the price: 6 yuan reads as 60 vouchers. AwardCnt in
 * VoucherTable is written by hand and has to match, as 60, 300, 680 and 1280 do now; a new price
 * means changing both.
 */
const vouchers = (ID: number, Price: number) => ({
  ID,
  Price,
  GoodsType: RechargeGoodsType.RechargeGoodsType_VocherGift,
  GoodsDesc: `${10 * Price}代金券`,
});

/** Of the goods at a fixed price, in their order: what they are, and how many of each a week. */
const fixed = [
  { price: 6, name: "补给箱", limit: 100 },
  { price: 9, name: "魔法宝箱", limit: 10 },
  { price: 25, name: "黄金宝箱", limit: 5 },
  { price: 30, name: "召唤星石", limit: 5 },
  { price: 12, name: "满箱金币", limit: 10 },
  { price: 8, name: "扫荡券", limit: 10 },
];

/** Each row of goods shows its picture and name by its place. */
const pictured = (picture: string, names: readonly string[]) =>
  names.map((ShowName, i) => ({ Pos: i + 1, IconUrl: `shop/${picture}${i + 1}`, ShowName }));

/**
 * The fixed goods' places and prices share the index: the first has Pos 1, GoodsID 1 and price ID
 * 8001, the sixth Pos 6, GoodsID 6 and 8006. Six diamond names stand beside six diamond prices,
 * 1001 to 1006, but in separate lists, so a new pack needs an entry in each. Where
 * RechargeOriPrice is given, it is the higher figure: 30 against 6, and 100 against 25.
 */
export default {
  ShopDiamondGoodsTable: pictured("diamonds", [
    "一把钻石",
    "一袋钻石",
    "一篮钻石",
    "一箱钻石",
    "一车钻石",
    "一山钻石",
  ]),
  ShopGoldGoodsTable: pictured("gold", ["一把金币", "一袋金币", "一箱金币"]),
  ShopFixedCashGoodsTable: fixed.map(({ name, limit }, i) => ({
    Pos: i + 1,
    ShowName: name,
    LimitBuyTimes: limit,
  })),
  /** Sold for money alone. The first purchase of each brings more, for a while. */
  VoucherTable: [
    { ID: 1, RechargeID: 2001, AwardCnt: 60, Bonus: 20 },
    { ID: 2, RechargeID: 2002, AwardCnt: 300, Bonus: 100 },
    { ID: 3, RechargeID: 2003, AwardCnt: 680, Bonus: 240 },
    { ID: 4, RechargeID: 2004, AwardCnt: 1280, Bonus: 480 },
  ],

  /** Prices are in yuan. */
  RechargeTable: [
    ...fixed.map(({ price, name }, i) => ({
      ID: 8001 + i,
      Price: price,
      GoodsID: i + 1,
      GoodsType: RechargeGoodsType.RechargeGoodsType_ShopFixedCash,
      GoodsDesc: name,
    })),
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
      RechargeOriPrice: 100,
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
      GoodsDesc: "豪华会员",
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
  TipsTable: {
    ShopRefreshTimesTips: "今日刷新次数：%d/%d",
    Leveltxt: "等级",
    RMB: "元",
    EXLimitBuyTimes: "剩余",
    IsLocked: "尚未解锁",
    BuySuccess: "购买成功",
    AleadyBuy: "已经购买过了",
    InCD: "冷却中，请稍后再来",
    GiftBagIDError: "礼包已经下架",
    Msg_BuySummonGiftRsp_HasBuy: "礼包已经购买过了",
    Msg_BuySummonGiftRsp_Failed: "购买失败，请稍后再试",
    Msg_BuyWeeklyGiftBagRsp_fail: "购买失败，请稍后再试",
    Msg_BuyWeeklyGiftBagRsp_TimesNotEnough: "本周购买次数已用完",
    PayOrderPending: "上一笔订单还在处理中，请稍后再试",
    NonOpenCondition: "还没有可以开启的宝箱",
    UnableToBuy: "暂时无法购买",
    ForbiddenPayOfAccount: "该账号已被禁止充值",
    PayOtherError: "支付失败，请稍后再试",
    PreventIndulgeTypePayNotAdult: "未成年人充值受限，无法完成本次支付",
  },
} satisfies Rows;
