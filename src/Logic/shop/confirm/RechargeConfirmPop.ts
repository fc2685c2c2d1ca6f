/*
 * Shows a pack of diamonds and starts its payment when the player agrees. The amounts on show are
 * the caller's, while what gets paid for depends on the stored recharge id alone, so initData must
 * run before a tap on the button.
 */
import type { Label, Node } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { tab } from "@/Table/table_gen";

/** Asks before money is spent on diamonds. Ready for use; nothing opens it yet. */
export class RechargeConfirmPop extends PopLayer {
  lbl_item_name!: Label;
  lbl_buy_title!: Label;
  lbl_original_count!: Label;
  lbl_tip_add!: Node;
  lbl_donated_count!: Label;
  lbl_donate_tip!: Node;
  lbl_cost!: Label;

  private _recharge_id = 0;

  /** The first of a pack brings as many again. */
  initData(
    _goodsIndex: number,
    isFirst: boolean,
    cost: number,
    count: number,
    name: string,
    rechargeId: number,
  ): void {
    this._recharge_id = rechargeId;
    // The plus sign, the gift's count and its note come and go together. The count is written
    // below in either case, hidden or not.
    for (const node of [this.lbl_tip_add, this.lbl_donated_count.node, this.lbl_donate_tip])
      node.active = isFirst;
    this.lbl_item_name.text = name;
    this.lbl_original_count.text = count;
    this.lbl_donated_count.text = count;
    this.lbl_cost.text = cost;
    const { FirstRechargeTip, NormalRechargeTip } = tab.Data.GetKeyValue_ConfigTable();
    this.lbl_buy_title.text = isFirst ? FirstRechargeTip : NormalRechargeTip;
  }

  onClickBuy(): void {
    // A second tap during the closing must not start another payment.
    if (this.isClosing) return;
    SdkManager.Instance.sendPayStartMsg(this._recharge_id);
    this.hide();
  }
}
