import { Component, type Label, type Node, type ProgressBar } from "@/engine";
import { type CardUpgrade, UpLvBtnState } from "./cardUpgrade";

/** How many of the copies for a card's next level are there. */
export class CardCopies extends Component {
  prog_bar_exp!: ProgressBar;
  lbl_exp!: Label;
  spr_up_arrow!: Node;
  spr_not_up_arrow!: Node;
  spr_bar_full!: Node;

  show({ state, have, need }: CardUpgrade): void {
    const atTop = state === UpLvBtnState.MAX_LEVEL;
    const enough = have >= need;
    this.lbl_exp.text = `${have}/${need}`;
    this.prog_bar_exp.progress = atTop ? 1 : have / need;
    this.spr_up_arrow.active = enough && !atTop;
    this.spr_not_up_arrow.active = !enough && !atTop;
    this.spr_bar_full.active = enough || atTop;
  }
}
