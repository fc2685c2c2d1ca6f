import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { CardPicker } from "./CardPicker";

/** Lets the player choose one of their own cards for a box. Ready for use; nothing opens it yet. */
export class CustomizedSelectLayer extends CardPicker {
  private boxId = "";

  initData(cardIds: readonly number[], _count: number, boxId: string): void {
    this.boxId = boxId;
    this.showCards(cardIds, (row, hand) => row.initData(hand, true, false));
  }

  protected override confirm(cardId: number): void {
    Net.request(Ptl.OptionalBoxOptCardReq, { id: this.boxId, cardId });
    this.hide();
  }
}
