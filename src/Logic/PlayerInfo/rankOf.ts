import { SeasonRankCommonFunc } from "@/Logic/Common/SeasonRankCommonFunc";
import { tab } from "@/Table/table_gen";

export interface Rank {
  readonly grade: number;
  readonly row: tab.RankGradeTable;
  /** One of the upper grades, whose players compete for places. */
  readonly isQualifier: boolean;
}

/** The grade that a score stands for. */
export function rankOf(score: number): Rank | null {
  const grade = SeasonRankCommonFunc.getInstance().getRankLevelToScore(score);
  const row = tab.Data.RankGradeTableByGrade.getValue(grade);
  if (!row) return null;
  return { grade, row, isQualifier: row.Type === tab.RankFightType.RankFightType_Hight };
}
