/*
 * Ends the pass list with a way to the purchase popup. The row keeps its place while recharging is
 * closed; just its text and button are hidden.
 */
import type { Button, Label } from "@/engine";
import { checkRechargeInterfaceIsOpen } from "@/Logic/Common/CommonInterface";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { openPopup } from "@/Logic/Utils/GameUtils";

/** The end of the list for whoever hasn't bought the pass. */
export class BossBoxBuyEvilPassNode extends InfiniteCell {
  buyevilpasstxt!: Label;
  buyevilpass!: Button;

  UpdateContent(): void {
    const isForSale = checkRechargeInterfaceIsOpen();
    this.buyevilpasstxt.node.active = isForSale;
    this.buyevilpass.node.active = isForSale;
  }

  onBuy(): void {
    openPopup("prefab/BossBox_EvilPassBuyPop");
  }
}
