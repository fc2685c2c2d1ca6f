import { Component, type Label } from "@/engine";
import { tab } from "@/Table/table_gen";
import { rateBeside } from "./starRates";

const { ItemQuality_Golden, ItemQuality_Violet, ItemQuality_Blue } = tab.ItemQuality;

/** What is said of one featured hero. */
export class StarPoolRates extends Component {
  titlePool!: Label;
  lbRateDes!: Label;
  lb_rate!: Label;
  lb_gold!: Label;
  lb_violet!: Label;
  lb_blue!: Label;
  lb_white!: Label;

  show({ name, rate }: { name: string; rate: number }): void {
    const golden = rateBeside(rate, ItemQuality_Golden);
    const violet = rateBeside(rate, ItemQuality_Violet);
    const blue = rateBeside(rate, ItemQuality_Blue);
    this.titlePool.text = `${name}卡池`;
    this.lbRateDes.text = `${name}概率`;
    this.lb_rate.text = `${rate}%`;
    this.lb_gold.text = `${golden}%`;
    this.lb_violet.text = `${violet}%`;
    this.lb_blue.text = `${blue}%`;
    this.lb_white.text = `${100 - rate - golden - violet - blue}%`;
  }
}
