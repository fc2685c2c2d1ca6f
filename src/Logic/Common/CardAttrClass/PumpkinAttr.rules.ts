/*
 * Looks up the count for a card level in a table, undefined where it has no row.
 */
import { tab } from "@/Table/table_gen";
import { CountPerLevelAttr } from "./CountPerLevelAttr.rules";

export class PumpkinAttr extends CountPerLevelAttr {
  protected countAt(cardLv: number): number | undefined {
    return tab.Data.PumpkinGridCountTableByLevel.getValue(cardLv)?.Count;
  }
}
