/*
 * Gives popups that sell a single offer their common behaviour: listing the goods, showing the
 * price, counting down and starting the payment. Subclasses supply the data through showGoods,
 * setBought and countDownTo. showGoods has to come before a purchase, because onClickBuy pays for
 * the recharge ID that it stored.
 */
import type { Label, Node } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { Countdown } from "@/Logic/Utils/Countdown";
import { getFormatPrice, getTip, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

/** Something that is sold for money: what is in it, its price, and a stamp once it is bought. */
export abstract class OfferPopup extends PopLayer {
  rewards!: readonly SimpleItem[];
  lbl_price!: Label;
  btn_buy!: Node;
  spr_already_receive!: Node;
  /** Only offers that end have one. */
  lbl_cutdown_time?: Label;

  /**
   * Stays 0 until showGoods has run.
   */
  private rechargeID = 0;
  private readonly countdown = new Countdown(
    this,
    (left) => this.lbl_cutdown_time && setTimeTXT(this.lbl_cutdown_time, left),
    () => {
      if (this.lbl_cutdown_time) this.lbl_cutdown_time.text = getTip("ActivityOver");
    },
  );

  protected showGoods(rechargeID: number, rewards: readonly proto.RewardSimpleInfo[]): void {
    this.rechargeID = rechargeID;
    const goods = tab.Data.RechargeTableByID.getValue(rechargeID);
    // Without a row in the recharge table the label keeps the text it had.
    if (goods) this.lbl_price.text = `${getFormatPrice(goods.Price)}元`;
    for (const [i, item] of this.rewards.entries()) {
      // With 4 items and 3 rewards the fourth item is hidden. Rewards beyond the number of items
      // are not shown.
      item.node.active = rewards[i] !== undefined;
      item.setView(rewards[i], false, tab.ItemQuality.ItemQuality_Blue);
    }
  }

  protected setBought(isBought: boolean): void {
    this.btn_buy.active = !isBought;
    this.spr_already_receive.active = isBought;
  }

  protected countDownTo(endTime: number): void {
    this.countdown.start(endTime);
  }

  /**
   * Only begins the payment. The stamp waits until a subclass calls setBought.
   */
  onClickBuy(): void {
    SdkManager.Instance.sendPayStartMsg(this.rechargeID);
  }
}
