/*
 * Shows the fund's two tracks, one at a time. The chosen track is kept as `growFundType` in the
 * shared ActivityController and not in the page, since the cells read it there for their table
 * rows and claims. A switch of tab stores it and refreshes: lock, score and cells are then taken
 * anew from the activity's record. The server's replies change that record elsewhere, and the page
 * sees the outcome at its next refresh.
 */
import type { Label, Node, Prefab, Toggle } from "@/engine";
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { ActivityPage } from "@/Logic/Activity/window/ActivityPage";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { GrowFundCell } from "./GrowFundCell";
import { GrowFundRechargeID, HighGrowFundRechargeID } from "./messages";

const { Common, High } = proto.GFType;
const { GetAll } = proto.GFCellAwardState;

/** Rewards for cups: some are free, and one purchase opens all others. */
export class GrowFund extends ActivityPage {
  m_list!: InfiniteList;
  growCell!: Prefab<GrowFundCell>;
  toggle_common!: Toggle;
  toggle_high!: Toggle;
  commonRed!: Node;
  highRed!: Node;
  unlocked!: Node;
  btn_buy!: Node;
  lbPrice!: Label;
  lbMultiplier!: Label;
  lbScore!: Label;

  protected readonly id = tab.LimitActivityID.LimitActivityID_GrowFund;

  private readonly activities = ActivityController.getInstance();
  private cells: proto.GFCell[] = [];

  override onLoad(): void {
    super.onLoad();
    // The list asks for the cells through a function, as each refresh puts a new array in place of
    // the old one.
    this.m_list.InitRows(() => this.cells, this.growCell);
    // The controller is shared and may still hold the other track from an earlier visit.
    this.activities.growFundType = Common;
    this.toggle_common.checked = true;
  }

  onSelectToggle(type: proto.GFType): void {
    this.activities.growFundType = type;
    this.refreshView();
  }

  protected refreshView(): void {
    const { CommonData, HighData } = this.record.GrowFund ?? {};
    const isCommon = this.activities.growFundType === Common;
    const fund = isCommon ? CommonData : HighData;
    const config = tab.Data.GetKeyValue_ConfigTable();
    // The two prices have different sources: the common one is in the config, the high one in the
    // table of recharges.
    const highPrice = tab.Data.RechargeTableByID.getValue(HighGrowFundRechargeID)?.Price ?? 0;
    // A track without data counts as not bought, so its button shows.
    this.unlocked.active = fund?.UnlockFund ?? false;
    this.btn_buy.active = !this.unlocked.active;
    this.lbPrice.text = `¥${isCommon ? config.LimitActivityGrowFundPrice : highPrice}`;
    this.lbMultiplier.text = `${isCommon ? config.GrowFundMultiplier : config.HighGrowFundMultiplier}倍`;
    this.lbScore.text = fund?.HistoryRankScore ?? 0;
    // A sorted copy, which leaves the record's own order alone. With cell 1 wholly taken but not 2
    // and 3, the list reads 2, 3, 1.
    this.cells = fund?.Cell.toSorted(inOrder) ?? [];
    this.m_list.Reload();
    const { GrowFundReddotBuyType: count } = this.activities;
    // Both dots are worked out whichever tab is open, so that they also tell of rewards on the
    // track out of sight.
    this.commonRed.active = count(CommonData, Common) > 0;
    this.highRed.active = count(HighData, High) > 0;
  }

  /**
   * Starts the payment for the track on show. Nothing is unlocked here; that follows when the
   * server's reply arrives.
   */
  buyClick(): void {
    const isCommon = this.activities.growFundType === Common;
    SdkManager.Instance.sendPayStartMsg(isCommon ? GrowFundRechargeID : HighGrowFundRechargeID);
  }
}

/** Those of which nothing is left come last. */
const inOrder = (one: proto.GFCell, other: proto.GFCell): number =>
  Number(one.GetAwardType === GetAll) - Number(other.GetAwardType === GetAll) || one.ID - other.ID;
