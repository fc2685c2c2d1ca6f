import { PopLayer } from "@/Logic/Utils/PopLayer";

export enum unpackType {
  Rebate = 0,
  BoxGoldCard = 1,
  QQBoxGoldCard = 2,
}

export enum UnpackRebateSelectCardLayer_Function {
  /** The choice goes to the server. */
  toReq_card = 0,
  /** It is only told within the client. */
  toSelect_card = 1,
}

/** Lets the player choose a card. */
export class UnpackRebateSelectCardLayer extends PopLayer {
  /** How many of the chosen card the player gets. */
  cardCount = 1;

  initData(
    _cardIds: readonly number[],
    _type = unpackType.Rebate,
    _mode = UnpackRebateSelectCardLayer_Function.toReq_card,
  ): void {}
}
