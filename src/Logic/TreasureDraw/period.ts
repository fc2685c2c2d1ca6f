import { FunctionDataManager } from "@/Logic/Main/FunctionDataManager";
import { tab } from "@/Table/table_gen";

/* Each period has rows of its own, one period's behind the other's. */

function ofPeriod<Row>(rows: readonly Row[], count: number): readonly Row[] {
  const first = count * FunctionDataManager.Instance.getTreasureDrawPeriod();
  return rows.slice(first, first + count);
}

/** The grand prize first. */
export const prizesOfPeriod = () => ofPeriod(tab.Data.LimitActivityTreasureDrawTable, 10);

export const stepsOfPeriod = () => ofPeriod(tab.Data.LimitActivityTreasureDrawAwardTable, 5);
