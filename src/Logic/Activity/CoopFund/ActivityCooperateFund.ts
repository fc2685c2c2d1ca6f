/*
 * Shows the fund's price, or a tick if it was bought, above the rows for its cells. It draws from
 * this.record; a purchase starts in buyClick, which changes nothing on the page itself.
 */
import type { Label, Node, Prefab } from "@/engine";
import { ActivityPage } from "@/Logic/Activity/window/ActivityPage";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { tab } from "@/Table/table_gen";
import type { ActivityCooperateFundCell } from "./ActivityCooperateFundCell";
import { inPageOrder } from "./inPageOrder.rules";

/** Rewards for fights together: some are free, and one purchase opens all others. */
export class ActivityCooperateFund extends ActivityPage {
  m_list!: InfiniteList;
  fundCell!: Prefab<ActivityCooperateFundCell>;
  unlocked!: Node;
  btn_buy!: Node;
  lbPrice!: Label;

  protected readonly id = tab.LimitActivityID.LimitActivityID_CoopFund;

  private readonly rechargeID = 4008;

  override onLoad(): void {
    super.onLoad();
    const { CoopFund: fund } = this.record;
    // Sorted once, as the page loads: a later change of a cell's Status leaves its row in place
    // until a claim's answer brings a new list.
    if (fund) fund.Cells = inPageOrder(fund.Cells);
    // The list gets a function, not the array, since a claim's answer replaces Cells.
    this.m_list.InitRows(() => this.record.CoopFund?.Cells ?? [], this.fundCell);
  }

  protected refreshView(): void {
    this.refreshFundPrice();
    this.m_list.Reload(true);
  }

  private refreshFundPrice(): void {
    const price = tab.Data.RechargeTableByID.getValue(this.rechargeID)?.Price ?? 0;
    this.lbPrice.text = `¥${price}`;
    this.unlocked.active = this.record.CoopFund?.UnlockFund ?? false;
    this.btn_buy.active = !this.unlocked.active;
  }

  buyClick(): void {
    SdkManager.Instance.sendPayStartMsg(this.rechargeID);
  }
}
