/*
 * Spreads a list row's days over its cells, handing each day to setInfo of the cell at the same
 * index.
 */
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import type { tab } from "@/Table/table_gen";
import type { HeroIllustrateGiftNode_itemSign } from "./HeroIllustrateGiftNode_itemSign";

/** A row of days. */
export class HeroIllustrateGiftNode_items extends InfiniteCell<readonly tab.HeroGiftSignInTable[]> {
  cells!: readonly HeroIllustrateGiftNode_itemSign[];

  UpdateContent(days: readonly tab.HeroGiftSignInTable[]): void {
    for (const [i, cell] of this.cells.entries()) {
      const day = days[i];
      // With 5 cells and 3 days, the last 2 are hidden.
      cell.node.active = day !== undefined;
      if (day) cell.setInfo(day);
    }
  }
}
