/*
 * Fills a popup with one line per prize of the period, computing each share from the weights when
 * the popup starts.
 */
import { Component, type Label, type Node, type Prefab } from "@/engine";
import { getItemIconURL } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { prizesOfPeriod } from "./period";

export class RateLine extends Component {
  lbName!: Label;
  lbRate!: Label;
}

/** How likely each prize is, the rarest first. */
export class TreasureDrawRate extends PopLayer {
  list!: Node;
  line!: Prefab<RateLine>;

  override start(): void {
    const prizes = prizesOfPeriod();
    const sum = prizes.reduce((total, { Weight }) => total + Weight, 0);
    // Sorts a copy, so the period's own list keeps its order.
    for (const row of [...prizes].sort((one, other) => one.Weight - other.Weight)) {
      const line = this.line.instantiate();
      this.list.addChild(line.node);
      line.lbName.text = `${getItemIconURL(row.RewardID, row.RewardType).name}x${row.RewardCount}`;
      // Rounded to hundredths of a percent: weight 1 of 3 gives 3333, then 33.33%. Three such
      // lines add up to 99.99%.
      line.lbRate.text = `${(Math.round((row.Weight / sum) * 10_000) / 100).toFixed(2)}%`;
    }
  }
}
