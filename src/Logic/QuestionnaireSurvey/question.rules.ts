import { tab } from "@/Table/table_gen";

/* What counts as an answer, for client and server. */

const { QuestionnaireType_SingleSelect, QuestionnaireType_MultiSelect } = tab.QuestionnaireType;

/** Of a text, in characters. */
export const LONGEST_ANSWER = 150;

/** How many options have to be selected; 0 for a question that takes a text. */
export function leastOptions(type: tab.QuestionnaireType): number {
  if (type === QuestionnaireType_SingleSelect) return 1;
  return type === QuestionnaireType_MultiSelect ? 2 : 0;
}

export const isProvince = (name: string): boolean =>
  tab.Data.ProvinceTable.some(({ Name, FullName }) => name === Name || name === FullName);
