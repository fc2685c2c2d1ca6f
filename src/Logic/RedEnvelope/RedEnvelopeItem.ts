/*
 * Shows one envelope and lets the player buy it and then open it. Its state isn't kept here but
 * read from `redEnvelopeData` whenever it is needed. `onClickBuy` and `onOpen` only send something
 * off; the view changes when `setView` runs again with new data.
 */
import { Component, type Label, type Node } from "@/engine";
import { FunctionDataManager } from "@/Logic/Main/FunctionDataManager";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { itemOf } from "./payouts.rules";

export enum EnvelopeState {
  ForSale = 0,
  Bought = 1,
  Opened = 2,
}

/** On the pale ground of an opened one. */
const OPENED_TEXT = "#e47255";

/** One of the envelopes on sale. */
export class RedEnvelopeItem extends Component {
  /** Hidden once the envelope was opened. */
  bg!: Node;
  priceGroup!: Node;
  price!: Label;
  /** The most that it can pay, between what goes before it and the item's name. */
  tipMore!: Label;
  max!: Label;
  tip1!: Label;
  tipBuy!: Label;
  btnOpen!: Node;

  private row: tab.LimitActivityRedEnvelopeTable | null = null;

  setView(row: tab.LimitActivityRedEnvelopeTable): void {
    this.row = row;
    this.price.text = tab.Data.RechargeTableByID.getValue(row.RechargeID)?.Price ?? "";
    this.max.text = row.Desc;
    this.tip1.text = tab.Data.ItemTableByID.getValue(itemOf(row))?.Name ?? "";
    this.setState();
  }

  private get state(): EnvelopeState {
    const states = FunctionDataManager.Instance.redEnvelopeData?.giftData;
    // An envelope without an entry, or with no data at all, counts as for sale.
    return states?.get(this.row?.ID ?? 0) ?? EnvelopeState.ForSale;
  }

  private setState(): void {
    const { state } = this;
    const isOpened = state === EnvelopeState.Opened;
    // The label is hidden while the envelope is for sale, so the second text is only seen on an
    // opened one.
    this.tipBuy.text = state === EnvelopeState.Bought ? "已购买" : "已领取";
    this.tipBuy.node.active = state !== EnvelopeState.ForSale;
    this.btnOpen.active = state === EnvelopeState.Bought;
    this.priceGroup.active = state === EnvelopeState.ForSale;
    this.bg.active = !isOpened;
    for (const { node } of [this.tipMore, this.max, this.tip1, this.tipBuy])
      node.color = isOpened ? OPENED_TEXT : "#ffffff";
  }

  onClickBuy(): void {
    // The whole card takes taps, whatever its state, so without this check a tap on a bought
    // envelope would start another purchase.
    if (this.row && this.state === EnvelopeState.ForSale)
      SdkManager.Instance.buyDaiJinJuan(this.row.RechargeID);
  }

  onOpen(): void {
    if (this.row && this.state === EnvelopeState.Bought)
      Net.requestOnce(Ptl.RedEnvelopeOpenReq, { redId: this.row.ID });
  }
}
