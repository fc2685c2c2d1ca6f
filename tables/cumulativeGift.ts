import { RewardType } from "@/Table/enums";
import type { Rows } from ".";
import { countFor, DIAMOND, DIAMONDS_PER_YUAN, GOLD, SUMMON_STONE } from "./activities/worth";

/** In yuan: what has to be paid in a round until each step. */
const steps = [6, 30, 68, 128, 198, 328, 648, 1000];

export default {
  /** Half of the money comes back. */
  PayRebateRewardTable: steps.map((PayNum, i) => {
    const back = ((PayNum - (steps[i - 1] ?? 0)) * DIAMONDS_PER_YUAN) / 2;
    const goods = back < 200 ? [DIAMOND, GOLD] : [DIAMOND, GOLD, SUMMON_STONE];
    return {
      ID: i + 1,
      PayNum,
      RewardId: goods,
      RewardType: goods.map(() => RewardType.RewardType_ItemType),
      RewardCount: goods.map((item) => countFor(back / goods.length, item)),
    };
  }),
  TipsTable: { GetPayRebateRewardRsp_error: "领取失败，请稍后再试" },
} satisfies Rows;
