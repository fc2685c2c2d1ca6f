/*
 * Sets the price and the limit of bets for each round of a knockout tournament, and the tips for
 * getting ready or giving up.
 */
import { PeakMatchTopType } from "@/Table/enums";
import type { Rows } from ".";

/**
 * Prices go up as limits go down, which keeps the most a round can take between 80 (20 * 4 at
 * Top8) and 160 (20 * 8 at Top16).
 */
export default {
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
    Msg_PeakMatchReadRsp_Failed: "准备失败，请稍后再试",
    Msg_PeakMatchReadRsp_WrongTime: "现在不是准备时间",
    Msg_PeakMatchGiveUpRsp_Failed: "放弃失败，请稍后再试",
  },
} satisfies Rows;
