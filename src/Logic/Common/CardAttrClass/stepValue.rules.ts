import type { tab } from "@/Table/table_gen";

/** What a card of this level has reached: the value of the last step that it has taken. */
export function getStepValue(
  { BaseValue, LevelUp, LevelUpValue }: tab.SkillLvUpTable,
  cardLv: number,
): number {
  return LevelUpValue.findLast((_, step) => cardLv >= (LevelUp[step] ?? Infinity)) ?? BaseValue;
}
