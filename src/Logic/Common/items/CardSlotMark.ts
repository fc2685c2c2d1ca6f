import { Component, type Label } from "@/engine";
import { tab } from "@/Table/table_gen";
import { isSure } from "./boxContents";

/** How many cards of a quality a box holds. */
export abstract class CardSlotMark extends Component {
  lab_count!: Label;

  /** `weight`: of these cards in the box. */
  initData(quality: tab.ItemQuality, count: number, weight: number): void {
    const row = tab.Data.QualityTableByQuality.getValue(quality);
    if (!row) {
      console.log("no quality", quality);
      return;
    }
    this.showQuality(row);
    this.lab_count.text = isSure(weight) ? `x${count}` : `0~${count}`;
  }

  protected abstract showQuality(row: tab.QualityTable): void;
}
