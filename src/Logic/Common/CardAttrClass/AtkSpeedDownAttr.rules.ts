/*
 * Finds the row for the card's level and lets `countOfMerges` choose by merges; a missing row
 * passes `undefined` on.
 */
import { tab } from "@/Table/table_gen";
import { CountPerLevelAttr, countOfMerges } from "./CountPerLevelAttr.rules";

export class AtkSpeedDownAttr extends CountPerLevelAttr {
  protected countAt(cardLv: number, compoundLv: number): number | undefined {
    const row = tab.Data.BuffSpeedCountTableByCardLv.getValue(cardLv);
    return countOfMerges(row?.CompoundLv, compoundLv);
  }
}
