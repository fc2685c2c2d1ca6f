import { SetItemNameColor } from "@/Logic/Common/CommonInterface";
import { CardPanel } from "./CardPanel";

/** What a card of the player's own deck does. */
export class FightSelfCardInfo extends CardPanel {
  override onLoad(): void {
    this.node.on("touch-end", this.closedPage, this);
  }

  /** `cardLv`: as the player reads it. The card that shows already goes. */
  setData(cardId: number, cardLv: number): void {
    if (cardId === this._card_id) {
      this.close();
      return;
    }
    this.open(cardId, cardLv);
    SetItemNameColor(this.lbl_attr_title, cardId);
  }
}
