/*
 * Spreads one row of rewards over the cards of a list cell.
 */
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import type { tab } from "@/Table/table_gen";
import type { HeroGiftEnergyBoxCard } from "./HeroGiftEnergyBoxCard";

/** A row of what an energy box holds. */
export class HeroGiftEnergyBoxCardGroup extends InfiniteCell<
  readonly tab.HeroGiftEnergyBoxTable[]
> {
  cards!: readonly HeroGiftEnergyBoxCard[];

  UpdateContent(rows: readonly tab.HeroGiftEnergyBoxTable[]): void {
    for (const [i, card] of this.cards.entries()) {
      const row = rows[i];
      // Two rewards for four cards leave the last two hidden; a later, fuller row shows them
      // again.
      card.node.active = row !== undefined;
      if (row) card.setInfo(row);
    }
  }
}
