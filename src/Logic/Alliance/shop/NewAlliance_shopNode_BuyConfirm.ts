/*
 * Shows a good with its price and runs the opener's callback once the player agrees. It sends
 * nothing itself: the opener has to call setItem and setCallBack after the popup is open.
 */
import type { Label } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** Asks before points are spent. */
export class NewAlliance_shopNode_BuyConfirm extends PopLayer {
  item!: SimpleItem;
  lbprice!: Label;

  private callback: (() => void) | null = null;

  override onLoad(): void {
    // Other goods lie in the same place.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewDay, () => this.hide(), this);
  }

  setItem({ goods, cost }: proto.AllianceShopGoodsInfo): void {
    this.item.setView(goods);
    this.lbprice.text = cost.itemCount;
  }

  setCallBack(callback: () => void): void {
    this.callback = callback;
  }

  onConfirm(): void {
    // Taps that come while it closes must not run the callback again.
    if (this.isClosing) return;
    // Without a callback, confirming just closes the popup.
    this.callback?.();
    this.hide();
  }
}
