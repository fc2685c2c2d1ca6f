/*
 * Lets the player pick a golden card for one of several purposes, and the purpose decides where
 * the choice goes. `initData` stores type and mode and deals the cards, and `confirm` reads both
 * later. A choice sent to the server leaves the picker open until an answer closes it; one told
 * only within the client closes it at once.
 */
import { FromView } from "@/Logic/SummonCard/UnpackRebateCard";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { CardPicker } from "./CardPicker";
import { unpackType } from "./unpackType";

export { unpackType } from "./unpackType";

export enum UnpackRebateSelectCardLayer_Function {
  /** The choice goes to the server. */
  toReq_card = 0,
  /** It is only told within the client. */
  toSelect_card = 1,
}

const { toReq_card, toSelect_card } = UnpackRebateSelectCardLayer_Function;

/** Lets the player choose a golden card. */
export class UnpackRebateSelectCardLayer extends CardPicker {
  /** How many of the chosen card the player gets. */
  cardCount = 1;

  private type = unpackType.Rebate;
  private mode = toReq_card;

  override onLoad(): void {
    // The base class listens here for the tapped card; without it nothing could be confirmed.
    super.onLoad();
    Net.listen(
      Ptl.ReceiveGoldCardRsp,
      ({ result }) => {
        if (result === proto.CommonErrorCode.Succeed) this.hide();
      },
      this,
    );
  }

  initData(cardIds: readonly number[], type = unpackType.Rebate, mode = toReq_card): void {
    Object.assign(this, { type, mode });
    // A free golden card can't be put off, so its picker has no cancel button.
    this.btn_cancel.active = type !== unpackType.BoxGoldCard;
    const from = FromView.UnpackRebateSelectCardLayer;
    // `cardCount` is read while the rows are filled, so it has to be set before `initData`.
    this.showCards(cardIds, (row, hand) =>
      row.initData(hand, true, false, type, true, this.cardCount, from),
    );
  }

  /**
   * `mode` counts only for `BoxGoldCard`: the other two types send their request whatever it says.
   * `requestOnce` keeps a second press from choosing twice while the picker waits.
   */
  protected override confirm(cardId: number): void {
    const { type, mode } = this;
    if (type === unpackType.Rebate)
      Net.requestOnce(Ptl.ReceiveUnpackRebateCardReq, { selectCardID: cardId });
    else if (type === unpackType.QQBoxGoldCard)
      Net.requestOnce(Ptl.ReceiveGoldCardReq, { selectCardID: cardId });
    else if (mode === toSelect_card) {
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_On_Select_SelfCard, cardId);
      this.hide();
    } else Net.requestOnce(Ptl.SelectCardBySelfReq, { cardStaticId: cardId });
  }
}
