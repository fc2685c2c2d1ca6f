/*
 * Shows one row of the shop, handing each good to the item at the same position.
 */
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import type { tab } from "@/Table/table_gen";
import type { TreasureDrawShopItem } from "./TreasureDrawShopItem";

/** Three goods side by side. */
export class TreasureDrawShopCell extends InfiniteCell<
  readonly tab.LimitActivityTreasureDrawShopTable[]
> {
  goods!: readonly TreasureDrawShopItem[];

  UpdateContent(rows: readonly tab.LimitActivityTreasureDrawShopTable[]): void {
    for (const [i, good] of this.goods.entries()) {
      const row = rows[i];
      // Set both ways, so a place hidden for a short row comes back when the cell gets a full one.
      good.node.active = row !== undefined;
      if (row) good.setInfo(row);
    }
  }
}
