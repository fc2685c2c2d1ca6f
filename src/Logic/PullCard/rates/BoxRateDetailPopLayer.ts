/*
 * Shows which qualities a box can hold, how likely each is and which cards share that rate.
 * `initData` reads the numbers of each quality from the box and hides the sections whose rate is
 * 0. `showCards` then splits the rate evenly among the cards that `cardsInBox` finds for the
 * grade.
 */
import type { Label, Node, Prefab } from "@/engine";
import { cardsInBox } from "@/Logic/PullCard/cardsInBox.rules";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";
import type { BoxRateCardInfo } from "./BoxRateCardInfo";
import { cardRates, percentText } from "./cardRates";

/** How likely a box holds cards of each quality, and which. */
export class BoxRateDetailPopLayer extends PopLayer {
  lbl_title!: Label;
  /** By quality, like those below: all about it, its rate and its cards. */
  qualities!: readonly Node[];
  rates!: readonly Label[];
  areas!: readonly Node[];
  pfb_card_rate_bar!: Prefab<BoxRateCardInfo>;

  initData(boxId: number, grade: number): void {
    const box = tab.Data.BoxTableByBoxID.getValue(boxId);
    if (!box) return;
    this.lbl_title.text = box.BoxName;
    for (const [quality, node] of this.qualities.entries()) {
      // The three lists of the box go by the same place. A quality that isn't listed gives -1,
      // where nothing is found, so its count becomes 0. A weight of 300 gives 30 percent.
      const place = box.CardType.indexOf(quality);
      const isIn = (box.CardCount[place] ?? 0) > 0;
      // Weights are out of a thousand.
      const percent = isIn ? (box.CardWeight[place] ?? 0) / 10 : 0;
      node.active = percent > 0;
      this.rates[quality]!.text = percentText(percent);
      const cards = percent > 0 ? cardsInBox(box, quality, grade) : [];
      this.showCards(this.areas[quality]!, cards, percent);
    }
  }

  private showCards(area: Node, cards: readonly tab.CardTable[], percent: number): void {
    // `initData` may be called again with another box or grade, so old lines are cleared even if
    // no cards follow.
    area.destroyAllChildren();
    const rates = cardRates(percent, cards.length);
    for (const [i, { Name }] of cards.entries()) {
      const line = this.pfb_card_rate_bar.instantiate();
      area.addChild(line.node);
      line.initData(Name, rates[i] ?? 0);
    }
  }
}
