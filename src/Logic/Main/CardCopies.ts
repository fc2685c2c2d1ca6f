import { Component, type Label, type Node, type ProgressBar } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { type CardUpgrade, cardUpgrade, UpLvBtnState } from "./cardUpgrade.rules";

/** How many of the copies for a card's next level are there. */
export class CardCopies extends Component {
  prog_bar_exp!: ProgressBar;
  lbl_exp!: Label;
  spr_up_arrow!: Node;
  spr_not_up_arrow!: Node;
  spr_bar_full!: Node;

  /** Of a card that the player has, and that can still grow; for others it hides. */
  showCard(cardId: number): void {
    const card = Role.Instance.RoleItemAtrr.getItemByStaticID(cardId);
    const upgrade = card && card.count > 0 ? cardUpgrade(card, Role.Instance.Gold) : null;
    const canGrow = upgrade !== null && upgrade.state !== UpLvBtnState.MAX_LEVEL;
    this.node.active = canGrow;
    if (canGrow) this.show(upgrade);
  }

  /** `isFullAtTop`: a card that has grown up fills the bar, however few copies are left. */
  show({ state, have, need }: CardUpgrade, isFullAtTop = false): void {
    const atTop = state === UpLvBtnState.MAX_LEVEL;
    const isFull = have >= need || (atTop && isFullAtTop);
    this.lbl_exp.text = `${have}/${need}`;
    this.prog_bar_exp.progress = isFull ? 1 : have / need;
    this.spr_up_arrow.active = isFull && !atTop;
    this.spr_not_up_arrow.active = !isFull && !atTop;
    this.spr_bar_full.active = isFull;
  }
}
