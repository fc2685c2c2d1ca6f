import type { Button, Label } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { sendPayStartMsg } from "@/Logic/Utils/SdkManager/purchases";
import { tab } from "@/Table/table_gen";

/** Asks whether the season pass is to be bought. Ready for use; nothing opens it yet. */
export class EvilBuyConfirmPop extends PopLayer {
  lbl_rmb!: Label;
  btn_buy!: Button;
  btn_cancel!: Button;

  private rechargeID = 0;

  initData(rechargeID: number): void {
    this.rechargeID = rechargeID;
    const goods = tab.Data.RechargeTableByID.getValue(rechargeID);
    if (goods) this.lbl_rmb.text = goods.Price;
  }

  onBuy(): void {
    sendPayStartMsg(this.rechargeID);
    this.hide();
  }
}
