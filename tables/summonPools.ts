import type { Rows } from ".";

/** What summons feature for a week each. */
export default {
  NewHeroSummonTermTable: [14170, 14092, 14110, 14100].map((CardId, i) => ({
    TermID: i + 1,
    CardId,
  })),
  TipsTable: {
    XingChen_less: "召唤星辰不足",
    XingChen_less_Alert: "召唤星辰不足，是否前往豪华会员活动获取？",
  },
} satisfies Rows;
