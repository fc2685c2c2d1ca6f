/*
 * Reads the price of a pull from its table and throws for an unknown type.
 */
import { tab } from "@/Table/table_gen";

/** In diamonds. */
export function pullCost(type: number): number {
  const row = tab.Data.PullCardTableByPullType.getValue(type);
  if (!row) throw new Error(`cannot find PullCardTable by id ${type}`);
  return row.CostDiamond;
}
