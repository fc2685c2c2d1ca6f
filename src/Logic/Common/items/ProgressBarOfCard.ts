/*
 * Shows how far the copies of a card go towards its next level. `setData` stores the owned, needed
 * and incoming copies and draws them at once; the number starts without the incoming ones. A
 * `LocalMsg_PlayCardIncreaseAnim` message later lets it count up, from the same stored values.
 */
import { Component, type Label, type Node, type ProgressBar } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { cardUpgrade } from "@/Logic/Main/cardUpgrade.rules";
import { setTextWithAction } from "@/Logic/Utils/GameUtils";
import { getCardGrowth } from "@/Logic/Utils/GameUtils/growth.rules";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** The copies of a card towards its next level, with those that are about to come in. */
export class ProgressBarOfCard extends Component {
  prog_bar_exp!: ProgressBar;
  lbl_numerator!: Label;
  lbl_denominator!: Label;
  spr_bar_full!: Node;
  spr_up_arrow!: Node;
  spr_not_up_arrow!: Node;

  /** The card itself included. */
  private owned = 0;
  private need = 0;
  private incoming = 0;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_PlayCardIncreaseAnim, this.countUp, this);
  }

  /** `mirror` shows along with the mark of the full bar. */
  setData(cardId: number, incoming = 0, mirror?: Node): void {
    // Without growth data the bar keeps what it showed before.
    if (!getCardGrowth(cardId)) return;
    const own = Role.Instance.RoleItemAtrr.getItemByStaticID(cardId);
    this.owned = own?.count ?? 0;
    // Falls back to 1 for a card that isn't owned or has no upgrade result, since `spare` is
    // divided by it.
    this.need = (own && cardUpgrade(own, Role.Instance.Gold)?.need) ?? 1;
    this.incoming = incoming;
    this.setCardProgressBarState(mirror);
  }

  setCardProgressBarState(mirror?: Node): void {
    const { need } = this;
    const spare = this.spareAfter(this.incoming);
    const enough = spare >= need;
    // Without the incoming copies, unlike the bar: with 1 owned, 2 incoming and 3 needed it says 0
    // while the bar stands at 2/3.
    this.lbl_numerator.text = this.spareAfter(0);
    this.lbl_denominator.text = `/${need}`;
    this.prog_bar_exp.progress = spare / need;
    this.spr_up_arrow.active = enough;
    this.spr_bar_full.active = enough;
    this.spr_not_up_arrow.active = !enough;
    if (mirror) mirror.active = enough;
  }

  /** The first copy of all is the card itself. */
  private spareAfter(copies: number): number {
    // The floor of 0 is for a card with no copy at all, which would give -1.
    return Math.max(0, this.owned + copies - 1);
  }

  /**
   * `copies` is the total that has come in so far. `owned` isn't raised here, so a second call
   * starts from the same number again.
   */
  private countUp(copies: number): void {
    // The message carries no card ID; a hidden bar ignores it.
    if (!this.node.activeInTree) return;
    const [before, after] = [this.spareAfter(0), this.spareAfter(copies)];
    this.scheduleOnce(() => setTextWithAction(this.lbl_numerator.node, after, before), 0.1);
  }
}
