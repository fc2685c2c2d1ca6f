/*
 * Fills the rate blocks once on start. The rates of all featured heroes are summed first, because
 * a block needs that sum beside its own hero's rate; blocks without a hero are hidden.
 */
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { StarPoolRates } from "./StarPoolRates";
import { summonCardManager } from "./SummonCardManager";

/** How likely the star members' summons bring whom. */
export class StarVipSummonCardDetail extends PopLayer {
  pools!: readonly StarPoolRates[];

  override start(): void {
    const cards = summonCardManager.getCards();
    const featured = cards.reduce((sum, { rate }) => sum + rate, 0);
    for (const [i, pool] of this.pools.entries()) {
      const card = cards[i];
      pool.node.active = card !== undefined;
      if (card) pool.show(card, featured);
    }
  }
}
