/*
 * Shows the first entry of the AdCouponReward table as an offer and starts its payment on a tap.
 * The rewards, the price and the id to pay for are filled in by start. The tap doesn't close the
 * pop-up; the notice of the purchase does.
 */
import type { Label, Node, Prefab } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { getFormatPrice } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** Offers tickets, which spare the player adverts, for money. */
export class AdCouponInfoNode extends PopLayer {
  override notCloseWhenClickEmpty = 1;

  itemPrefab!: Prefab<SimpleItem>;
  itemGroup!: Node;
  lbprice!: Label;

  /**
   * Stays -1 if the table has no offer, and the button then does nothing.
   */
  private rechargeID = -1;

  override onLoad(): void {
    // The lobby says what came of it.
    Net.listen(Ptl.BuyAdCouponNotice, () => this.hide(), this);
  }

  override start(): void {
    const [offer] = tab.Data.AdCouponReward;
    if (!offer) return;
    // The three arrays run in parallel: index i gives the id, type and count of one reward.
    for (const [i, rewardId] of offer.RewardIDArr.entries()) {
      const rewardType = offer.RewardTypeArr[i];
      const rewardCount = offer.RewardCountArr[i];
      const item = this.itemPrefab.instantiate();
      this.itemGroup.addChild(item.node);
      item.setView(new proto.RewardSimpleInfo({ rewardId, rewardType, rewardCount }));
    }
    this.rechargeID = offer.RechargeID;
    const price = tab.Data.RechargeTableByID.getValue(offer.RechargeID)?.Price;
    // Without a price in the table the label stays as it was laid out.
    if (price !== undefined) this.lbprice.text = getFormatPrice(price);
  }

  onBtnRecharge(): void {
    if (this.rechargeID !== -1) SdkManager.Instance.sendPayStartMsg(this.rechargeID);
  }
}
