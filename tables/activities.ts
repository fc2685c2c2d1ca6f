/*
 * Adds only texts to `TipsTable`, keyed by message name: notices of rewards already received,
 * failed operations, used-up claims and a card not yet chosen.
 */
import type { Rows } from ".";

export default {
  TipsTable: {
    SeasonSignView_Received: "今天的奖励已经领取过了",
    SeasonSignView_Fail: "领取失败，请稍后再试",
    Msg_DiamondLotteryRsp_error: "操作失败，请稍后再试",
    BuySevenDayValuePackRsp_Error: "礼包购买失败",
    SevenDayValuePackSelectCardRsp_OperateFailed: "领取失败，请稍后再试",
    SevenDayValuePackSelectCardRsp_TimesNotEnough: "领取次数不足",
    SevenDayValuePackSelectCardRsp_InvalidCard: "请先选择一张卡牌",
  },
} satisfies Rows;
