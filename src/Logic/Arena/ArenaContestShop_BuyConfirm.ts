/*
 * Shows the first reward and the price of one good, and runs the callback from setView when the
 * player agrees.
 */
import type { Label } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { proto } from "@/Protocol/client_protocol";

/** Asks before arena coins are spent. */
export class ArenaContestShop_BuyConfirm extends PopLayer {
  item!: SimpleItem;
  lbprice!: Label;

  private callback: (() => void) | null = null;

  setView({ rewards, price }: proto.ArenaContestShopInfo, callback: () => void): void {
    this.item.setView(rewards[0]);
    this.lbprice.text = price;
    this.callback = callback;
  }

  onClickSure(): void {
    // Without this, a second tap during closing would run the callback again.
    if (this.isClosing) return;
    this.callback?.();
    this.hide();
  }
}
