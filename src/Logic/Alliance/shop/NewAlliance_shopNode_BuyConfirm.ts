import type { Label } from "@/engine";
import type { SimpleItem } from "@/Logic/NewPlayerGiftBag/SimpleItem";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { proto } from "@/Protocol/client_protocol";

/** Asks before points are spent. */
export class NewAlliance_shopNode_BuyConfirm extends PopLayer {
  item!: SimpleItem;
  lbprice!: Label;

  private callback: (() => void) | null = null;

  setItem({ goods, cost }: proto.AllianceShopGoodsInfo): void {
    this.item.setView(goods);
    this.lbprice.text = cost.itemCount;
  }

  setCallBack(callback: () => void): void {
    this.callback = callback;
  }

  onConfirm(): void {
    if (this.isClosing) return;
    this.callback?.();
    this.hide();
  }
}
