import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { CardPicker } from "./CardPicker";

const { OptionalBoxType } = proto.Msg_OptionalBoxOptCardReq;

/** Lets the player choose a card, owned or not, for whoever opens it. */
export class SelfSelectCardLayer extends CardPicker {
  /** Gets the chosen card. */
  callBack: ((cardId: number) => void) | null = null;

  private type = OptionalBoxType.common;

  /** `callBack` is set after it. */
  initBossBoxData(cardIds: readonly number[], count: number): void {
    this.showCards(cardIds, (row, hand) => {
      row.initNotLimitData(hand, true, false);
      row.initCount(count);
    });
  }

  /** The choice goes to the server, for a box that the player may fill. */
  initCustomizedData(cardIds: readonly number[], count: number, id: string): void {
    this.initBossBoxData(cardIds, count);
    this.type = OptionalBoxType.common;
    this.callBack = (cardId) =>
      Net.request(Ptl.OptionalBoxOptCardReq, { id, cardId, type: this.type });
  }

  selectType(type: proto.Msg_OptionalBoxOptCardReq.OptionalBoxType): void {
    this.type = type;
  }

  protected override confirm(cardId: number): void {
    this.callBack?.(cardId);
    this.hide();
  }
}
