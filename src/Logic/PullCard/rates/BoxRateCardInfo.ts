import { Component, type Label } from "@/engine";
import { percentText } from "./cardRates";

/** A card, and how likely it comes. */
export class BoxRateCardInfo extends Component {
  lbl_card_name!: Label;
  lbl_card_rate!: Label;

  initData(name: string, percent: number): void {
    this.lbl_card_name.text = name;
    this.lbl_card_rate.text = percentText(percent);
  }
}
