import { tab } from "@/Table/table_gen";

/** The boxes that such fights bring wait as this item. */
export const COOPERATION_BOX = 19;

/** Of a fight for two, by the wave that came last. Whoever only assists gets a little gold. */
export function cooperationReward(wave: number, isAssisting: boolean) {
  const { PveInitalGold, AssistantPveRewardGold } = tab.Data.GetKeyValue_ConfigTable();
  if (isAssisting) return { gold: AssistantPveRewardGold, soul: 0, box: 0 };
  const sum = { gold: PveInitalGold, soul: 0, box: 0 };
  for (const { Wave, Gold, Soul, Box } of tab.Data.PveRewardTable) {
    if (Wave >= wave) break;
    sum.gold += Gold;
    sum.soul += Soul;
    sum.box += Box;
  }
  return sum;
}
