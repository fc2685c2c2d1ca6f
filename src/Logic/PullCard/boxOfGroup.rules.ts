import { tab } from "@/Table/table_gen";

/** The id of the box that a group stands for in a grade of the ladder, 0 for none. */
export function boxOfGroup(groupId: number, grade: number): number {
  const level = tab.Data.RankGradeTableByGrade.getValue(grade)?.BoxLevel ?? -1;
  return tab.Data.RankBoxTableByBoxGroupID.getValue(groupId)?.BoxLevel[level] ?? 0;
}
