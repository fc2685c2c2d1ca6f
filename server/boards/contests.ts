import { tab } from "@/Table/table_gen";
import { nextThreeWeeks, nextWeek, theseThreeWeeks, thisWeek } from "../time";
import { contest } from "./RoundRanking";

const WEEK = 7 * 24 * 60 * 60;

/** Each raid brings points. */
export const raidContest = contest("raid", {
  title: "恶魔战役排行奖励",
  best: 500,
  round: thisWeek,
  end: nextWeek,
  length: WEEK,
  rewards: () => tab.Data.RaidPveBossActivitytWeeklyRankReward,
});

/** Each copy of a hero counts what it is worth. */
export const legendContest = contest("legend", {
  title: "传说争霸排行奖励",
  best: 20_000,
  round: theseThreeWeeks,
  end: nextThreeWeeks,
  length: 3 * WEEK,
  rewards: () => tab.Data.LimitActivityLegendGameRankReward,
});

/** The best score of each day counts, up to what the day's third star asks for. */
export const knifeContest = contest("knife", {
  title: "飞刀排行奖励",
  best: 7 * 13,
  round: thisWeek,
  end: nextWeek,
  length: WEEK,
  rewards: () => [],
});
