/*
 * Shows the gift that `shenhaoMrg` holds, and hides when there is none. The section keeps no copy:
 * `setView` and `setBuyStatus` read the manager each time, so a message need only tell that
 * something changed. Buying is handed to the manager too.
 */
import type { Button, Label, Sprite } from "@/engine";
import { DaiJinJuanID, Role } from "@/Logic/Common/account/Role";
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { getFormatPrice, setNodeAllGray } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { shenhaoMrg } from "../ShenHaoManager";
import { ShopSection } from "./ShopSection";

/** The gift for those who have spent much, as long as there is one. */
export class ShenhaoGiftNode extends ShopSection {
  bg!: Sprite;
  lbzhekou!: Label;
  items!: readonly SimpleItem[];
  lbDaiJinJuan!: Label;
  lbtimes!: Label;
  buyButton!: Button;
  lbPrice!: Label;

  override listen(): void {
    const { LocalMsg_Refresh_ItemAttr, LocalMsg_Refresh_ShenHaoView } = LOCAL_MESSAGE;
    // A change of items can alter the number of vouchers, so just that line is written again.
    Net.listenLoaclMessage(LocalMsg_Refresh_ItemAttr, this.setDaiJinJuan, this);
    Net.listenLoaclMessage(LocalMsg_Refresh_ShenHaoView, this.setView, this);
    // Comes with each news of the gift, also when it is gone.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_TotalRecharge, this.setView, this);
    // A gift that is already held is shown at once, without waiting for a message.
    this.setView();
  }

  setView(): void {
    const gift = shenhaoMrg.getRechargeData();
    this.node.active = gift !== null;
    if (!gift) return;
    const rewards = rewardsOf(gift.RewardID, gift.RewardCount, gift.RewardType);
    for (const [i, item] of this.items.entries()) {
      // Cells without a reward are hidden: two rewards leave the third cell out.
      item.node.active = rewards[i] !== undefined;
      item.setView(rewards[i]);
    }
    this.setBuyStatus();
    this.setDaiJinJuan();
    // A recharge without a row in the table is shown with price 0.
    const price = tab.Data.RechargeTableByID.getValue(gift.RechargeID)?.Price ?? 0;
    this.lbPrice.text = getFormatPrice(price);
    this.bg.setTexture(gift.Bg);
    this.lbzhekou.text = `${gift.ZheKou}折`;
  }

  setBuyStatus(): void {
    const { leftBuyTimes } = shenhaoMrg;
    // With nothing left the button is both grey and dead. For a gift with `BuyTimes` 3 and none
    // left, the line below it ends in "0/3".
    setNodeAllGray(this.buyButton.node, leftBuyTimes <= 0);
    this.buyButton.interactable = leftBuyTimes > 0;
    this.lbtimes.text = `购买次数：${leftBuyTimes}/${shenhaoMrg.getRechargeData()?.BuyTimes ?? 0}`;
  }

  setDaiJinJuan(): void {
    const vouchers = Role.Instance.RoleItemAtrr.getItemCount(DaiJinJuanID);
    this.lbDaiJinJuan.text = `当前代金券：${vouchers}`;
  }

  onBtnBuy(): void {
    shenhaoMrg.buyPack();
  }
}
