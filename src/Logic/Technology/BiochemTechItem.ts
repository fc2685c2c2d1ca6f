/*
 * Fills one row of the technology list, giving the tile at each index the technology at the same
 * index.
 */
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import type { tab } from "@/Table/table_gen";
import type { BiochemTechSmallItem } from "./BiochemTechSmallItem";

export const IN_A_ROW = 5;

/** Technologies side by side. */
export class BiochemTechItem extends InfiniteCell<readonly tab.BiochemicalTable[]> {
  tiles!: readonly BiochemTechSmallItem[];

  UpdateContent(technologies: readonly tab.BiochemicalTable[]): void {
    for (const [i, tile] of this.tiles.entries()) {
      const technology = technologies[i];
      // With seven technologies, the second row holds two, so its tiles 2 to 4 get undefined and
      // are hidden.
      tile.node.active = technology !== undefined;
      if (technology) tile.initView(technology);
    }
  }
}
