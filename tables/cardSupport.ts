import type { Rows } from ".";

/** Of the ladder. */
const GRADES = 9;

export default {
  /** By grade, for white, blue and violet cards: what a request brings, and what members may give. */
  AllianceSupportCardLimitTable: Array.from({ length: GRADES }, (_, SeasonLv) => ({
    SeasonLv,
    NormalCardRequestCount: 10 + 5 * SeasonLv,
    UnCommonCardRequestCount: 4 + 2 * SeasonLv,
    EpicCardRequestCount: 1 + Math.floor(SeasonLv / 2),
    NormalCardSupportLimitCount: 4 + SeasonLv,
    UnCommonCardSupportLimitCount: 2 + Math.floor(SeasonLv / 2),
    EpicCardSupportLimitCount: 1,
    NormalSupportGetScore: 1,
    UnCommonSupportGetScore: 3,
    EpicSupportGetScore: 12,
    SupportScoreUpper: 15 + 5 * SeasonLv,
  })),
  TipsTable: {
    OverSupportLimit: "该请求的支援次数已达上限",
    OverSupportScoreLimit: "今日支援积分已达上限",
    CardNotEnough: "您没有多余的该卡牌",
    CardNotExist: "无法请求该卡牌",
    RequestCD: "请求支援冷却中，请稍后再试",
    NotRequestSupport: "支援请求冷却中",
  },
} satisfies Rows;
