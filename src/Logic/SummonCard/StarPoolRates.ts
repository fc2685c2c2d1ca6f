import { Component, type Label } from "@/engine";
import { ratesBeside } from "./starRates.rules";

/** What is said of one featured hero. */
export class StarPoolRates extends Component {
  titlePool!: Label;
  lbRateDes!: Label;
  lb_rate!: Label;
  lb_gold!: Label;
  lb_violet!: Label;
  lb_blue!: Label;
  lb_white!: Label;

  /** `featured`: the rates of all featured heroes together. */
  show({ name, rate }: { name: string; rate: number }, featured: number): void {
    const [white, blue, violet, golden] = ratesBeside(rate, featured);
    this.titlePool.text = `${name}卡池`;
    this.lbRateDes.text = `${name}概率`;
    this.lb_rate.text = `${rate}%`;
    this.lb_gold.text = `${golden}%`;
    this.lb_violet.text = `${violet}%`;
    this.lb_blue.text = `${blue}%`;
    this.lb_white.text = `${white}%`;
  }
}
