import type { Label } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";

/** How many boxes of each quality the treasure has. */
export class HeroGiftTreasureRuleNode extends PopLayer {
  /** By quality. */
  counts!: readonly Label[];

  override start(): void {
    for (const [quality, label] of this.counts.entries()) {
      const boxes = tab.Data.HeroGiftTreasureAwardTable.filter((row) => row.Quality === quality);
      label.text = `x${boxes.length}`;
    }
  }
}
