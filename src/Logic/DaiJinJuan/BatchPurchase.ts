/*
 * Holds what the popups for buying several at once share: the count, its price and the balance. A
 * subclass passes the goods to `offer`, which sets the first count; the slider and both buttons
 * change it later. They all go through `setCount`, which keeps the labels in step and which a
 * subclass can extend.
 */
import { type Button, type Label, type Node, type Slider, Sprite } from "@/engine";
import { DaiJinJuanID } from "@/Logic/Common/account/Role";
import { getCountById, getDJQPrice, openPopup, setTexture } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { showCount } from "@/Logic/Utils/showCount";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** Asks how many of something the player wants, to pay for all of them in one go. */
export abstract class BatchPurchase extends PopLayer {
  /** What the player has of the currency. */
  curTotal!: Label;
  /** Leads to where vouchers are sold. */
  moreVouchers!: Node;
  curUsedCnt!: Label;
  totalPrice!: Label;
  slider!: Slider;
  progressNode!: Node;
  descBtn!: Button;
  addBtn!: Button;
  costIcon1!: Sprite;
  costIcon2!: Sprite;

  protected rechargeCount = 0;
  /** By the recharge table, in vouchers; 0 for what costs `costCnt` of an item. */
  protected rechargeId = 0;
  protected costID = DaiJinJuanID;
  private MaxRechargeCount = 0;
  private costCnt = 1;

  override onLoad(): void {
    // Other goods may be sold in their place.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewDay, () => this.hide(), this);
  }

  protected offer(rechargeId: number, most: number, costID: number, costCnt: number): void {
    this.rechargeId = rechargeId;
    this.costID = costID;
    this.costCnt = costCnt;
    // Subclasses may pass the limit less what was bought already, so it can fall below 0.
    this.MaxRechargeCount = Math.max(0, most);
    const icon = tab.Data.ItemTableByID.getValue(costID)?.Icon;
    for (const sprite of [this.costIcon1, this.costIcon2]) setTexture(sprite, icon);
    const handle = this.slider.handle?.get(Sprite);
    if (handle) setTexture(handle, icon);
    this.moreVouchers.active = costID === DaiJinJuanID;
    this.showBalance();
    // Comes last, since the price and the bounds are read from the fields set above. Whoever can
    // pay for one starts at 1, others at 0, as does an offer with nothing left.
    this.setCount(this.canPay(1) ? Math.min(1, this.MaxRechargeCount) : 0);
  }

  protected priceOf(count: number): number {
    if (this.rechargeId === 0) return this.costCnt * count;
    return getDJQPrice(tab.Data.RechargeTableByID.getValue(this.rechargeId)?.Price ?? 0) * count;
  }

  protected canPay(count: number): boolean {
    return getCountById(this.costID) >= this.priceOf(count);
  }

  protected showBalance(): void {
    this.curTotal.text = getCountById(this.costID);
  }

  onSlide(position: number): void {
    // Rounds down: halfway along a range of 5 gives 2.
    this.setCount(Math.floor(position * this.MaxRechargeCount));
  }

  onClickAdd(): void {
    // Bounded by the offer, not by the balance, so the total may exceed what the player has.
    this.setCount(Math.min(this.MaxRechargeCount, this.rechargeCount + 1));
  }

  onClickDesc(): void {
    this.setCount(Math.max(0, this.rechargeCount - 1));
  }

  /**
   * Doesn't clamp, so callers must pass a count from 0 to `MaxRechargeCount`.
   */
  protected setCount(count: number): void {
    this.rechargeCount = count;
    this.curUsedCnt.text = count;
    this.totalPrice.text = this.priceOf(count);
    showCount(this, count, this.MaxRechargeCount);
  }

  async buyDaijinjuan(): Promise<void> {
    const shop = await openPopup("prefab/DaiJinJuanView");
    shop?.setCloseCallBack(() => {
      // This popup may have closed while the shop was open.
      if (!this.isClosing) this.showNewBalance();
    });
  }

  /** The player may have bought vouchers. */
  protected showNewBalance(): void {
    this.showBalance();
  }
}
