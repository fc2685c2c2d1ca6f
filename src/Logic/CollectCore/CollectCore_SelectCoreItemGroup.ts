/*
 * Hands the ids of a row to its cells by position. A row may be short: with two ids the first two
 * cells show and the others are hidden.
 */
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import type { CollectCore_SelectCoreItem } from "./CollectCore_SelectCoreItem";

/** A row of cores to choose from, by their ids. */
export class CollectCore_SelectCoreItemGroup extends InfiniteCell<readonly number[]> {
  cells!: readonly CollectCore_SelectCoreItem[];

  UpdateContent(row: readonly number[]): void {
    for (const [i, cell] of this.cells.entries()) {
      const core = row[i];
      cell.node.active = core !== undefined;
      if (core !== undefined) cell.setInfo(core);
    }
  }
}
