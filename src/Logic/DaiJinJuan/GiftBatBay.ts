/*
 * Adds one item to the shared popup, with its number following the chosen count. The opener calls
 * `setView` first; pressing buy then either hands the count to the opener's callback or sends an
 * order to be paid with vouchers, depending on whether there is a `rechargeId`.
 */
import { DaiJinJuanID } from "@/Logic/Common/account/Role";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { offerVouchers } from "@/Logic/Utils/SdkManager/purchases";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { BatchPurchase } from "./BatchPurchase";

/** Buys several of a thing at once, with vouchers or with an item that a shop takes. */
export class GiftBatBay extends BatchPurchase {
  item!: SimpleItem;

  /** Items that one purchase brings. */
  private itemCount = 1;
  private buyCallBack: ((count: number) => void) | null = null;

  /** Without a `rechargeId` the opener sells it, by `setBuyCallBack`. */
  setView(
    rechargeId: number,
    most: number,
    aleadyBuyTimes: number,
    rewardId: number,
    itemCount = 1,
    rewardType: number = tab.RewardType.RewardType_ItemType,
    costID = DaiJinJuanID,
    costCnt = 1,
  ): void {
    // Set before `offer`, which already calls `setCount` and so multiplies by it.
    this.itemCount = itemCount;
    this.item.setView(new proto.RewardSimpleInfo({ rewardId, rewardType, rewardCount: itemCount }));
    this.item.setNameVisible(false);
    this.offer(rechargeId, most - aleadyBuyTimes, costID, costCnt);
  }

  setBuyCallBack(callback: (count: number) => void): void {
    this.buyCallBack = callback;
  }

  protected override setCount(count: number): void {
    super.setCount(count);
    // Three purchases of 60 show 180.
    this.item.setCount(count * this.itemCount);
  }

  onClickBuy(): void {
    if (this.isClosing) return;
    const { rechargeId, rechargeCount } = this;
    // The callback gets the count as it stands, which may be 0.
    if (rechargeId === 0) this.buyCallBack?.(rechargeCount);
    else if (!tab.Data.RechargeTableByID.containsKey(rechargeId)) return;
    else if (rechargeCount === 0 || !this.canPay(rechargeCount)) {
      // The popup stays open here unless `offerVouchers` runs the callback, so the player's choice
      // isn't lost at once.
      offerVouchers(() => this.hide());
      return;
    } else SdkManager.Instance.sendPayStartMsg(rechargeId, true, rechargeCount);
    this.hide();
  }
}
