import { tab } from "@/Table/table_gen";

/** The grade that a score stands for, at client and server; 0 below the first step. */
export const gradeOfScore = (score: number): number =>
  tab.Data.RankScoreRewardTable.findLast((step) => step.Score <= score)?.FightNum ?? 0;
