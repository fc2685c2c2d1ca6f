/*
 * Shows a summon gift with its price and first reward, and counts down to its end. Once the time
 * has passed, it stops its timer and sends the gift's uuid in a local message; it doesn't hide
 * itself.
 */
import { Component, type Label } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { getFormatPrice, getServerUtcTime, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** A gift of summons, for sale for a while. */
export class NewSummonGiftNodeItem extends Component {
  timeLimiLabel!: Label;
  lbPrice!: Label;
  item!: SimpleItem;

  private uuid = "";
  private endTimeStamp = 0;
  private rechargeID = 0;

  setView({ uuid, id, endTimeStamp }: proto.SummonGift): void {
    this.uuid = uuid;
    this.endTimeStamp = endTimeStamp;
    const row = tab.Data.SummonGiftTableByID.getValue(id);
    this.rechargeID = row?.Recharge ?? 0;
    const price = tab.Data.RechargeTableByID.getValue(this.rechargeID)?.Price ?? 0;
    this.lbPrice.text = getFormatPrice(price);
    this.item.setView(
      new proto.RewardSimpleInfo({
        rewardType: row?.RewardTypeArr[0],
        rewardId: row?.RewardIDArr[0],
        rewardCount: row?.RewardCountArr[0],
      }),
    );
    // A place is used for one gift after another, so the old timer goes first. The direct call
    // fills the label without a second's wait, and comes after schedule so that it can cancel the
    // timer for a late gift.
    this.unschedule(this.countDown);
    this.schedule(this.countDown, 1);
    this.countDown();
  }

  private countDown(): void {
    const left = this.endTimeStamp - getServerUtcTime();
    setTimeTXT(this.timeLimiLabel, left);
    if (left >= 0) return;
    // Stops before telling: a listener may call setView here with the next gift, and its new timer
    // must survive.
    this.unschedule(this.countDown);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ShopSummonGift_Remove, this.uuid);
  }

  onBuy(): void {
    if (this.rechargeID > 0) SdkManager.Instance.sendPayStartMsg(this.rechargeID);
  }
}
