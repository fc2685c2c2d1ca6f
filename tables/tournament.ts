/*
 * Gives the fixed rows of a tournament: the rewards by final place, the help text, the terms for
 * bets and the notices. The rewards are worked out from a short list of lowest places, so that the
 * ranges can't overlap or leave a gap. The other tables are written out in full.
 */
import { HelpTitleName, PeakMatchTopType, RewardType } from "@/Table/enums";
import type { Rows } from ".";

/** Up to which place of the tournament's ranking, and how many diamonds. */
const endings = [
  [1, 300],
  [2, 200],
  [4, 150],
  [8, 100],
  [16, 70],
  [32, 40],
  [64, 20],
] as const;

/**
 * A range starts right after the one before it ends: 8 after 4 gives places 5 to 8, and the first
 * starts at 1. This needs the list in ascending order. Cost times count limits what a player can
 * stake on a round, from 80 for the Top8 to 160 for the Top16.
 */
export default {
  PeakMatchRankListEndingRewardTable: endings.map(([RankingBottom, diamonds], i) => ({
    ID: i + 1,
    RankingTop: (endings[i - 1]?.[0] ?? 0) + 1,
    RankingBottom,
    RewardTypeSet: [RewardType.RewardType_ItemType],
    RewardIDSet: [2],
    RewardCountSet: [diamonds],
  })),
  HelpTextTable: [
    {
      ID: HelpTitleName.HelpTitleName_PeakMatch,
      Title: "巅峰赛",
      Content: [
        "1. 选拔赛期间，每赢一场排位对战获得巅峰积分和巅峰币",
        "2. 选拔赛结束时，积分最高的64名玩家进入淘汰赛",
        "3. 每轮开始前十分钟内需要点击“准备好了”，否则判负",
        "4. 轮次开始后三分钟内前往挑战，胜者晋级下一轮",
        "5. 可以用巅峰币竞猜其他对局，猜中得双倍，猜错返还本金",
        "6. 冠军赛结束后，按赛季排行发放奖励",
      ],
    },
  ],
  /** What a bet on a round of the knockout tournament costs, and how many are allowed. */
  PeakMatchConfigTable: [
    { TopType: PeakMatchTopType.PeakMatchTopType_Top64, BetCost: 10, BetCount: 10 },
    { TopType: PeakMatchTopType.PeakMatchTopType_Top32, BetCost: 10, BetCount: 10 },
    { TopType: PeakMatchTopType.PeakMatchTopType_Top16, BetCost: 20, BetCount: 8 },
    { TopType: PeakMatchTopType.PeakMatchTopType_Top8, BetCost: 20, BetCount: 4 },
    { TopType: PeakMatchTopType.PeakMatchTopType_Top4, BetCost: 50, BetCount: 2 },
    { TopType: PeakMatchTopType.PeakMatchTopType_Top2, BetCost: 100, BetCount: 1 },
    { TopType: PeakMatchTopType.PeakMatchTopType_Top1, BetCost: 100, BetCount: 1 },
  ],
  TipsTable: {
    PeakMatch_Lock: "巅峰赛尚未开启",
    PeakMatch_OutWrongTime: "选拔赛结束后开启淘汰赛",
    PeakMatch_ChampionWrongTime: "淘汰赛结束后开启冠军赛",
    Msg_PeakMatchReadRsp_Failed: "准备失败，请稍后再试",
    Msg_PeakMatchReadRsp_WrongTime: "现在不是准备时间",
    Msg_PeakMatchGiveUpRsp_Failed: "放弃失败，请稍后再试",
  },
} satisfies Rows;
