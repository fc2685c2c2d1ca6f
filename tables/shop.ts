import { RechargeGoodsType } from "@/Table/enums";
import type { Rows } from ".";

export default {
  /** Prices are in yuan. */
  RechargeTable: [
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
  ],
  RewardTable: [{ ID: 1, AwardID: [2, 1], AwardCnt: [1280, 20000] }],
  TipsTable: {
    ShopRefreshTimesTips: "今日刷新次数：%d/%d",
  },
} satisfies Rows;
