/*
 * Supplies only the texts for a repeated and a failed sign-in.
 */
import type { Rows } from ".";

export default {
  TipsTable: {
    SeasonSignView_Received: "今天的奖励已经领取过了",
    SeasonSignView_Fail: "领取失败，请稍后再试",
  },
} satisfies Rows;
