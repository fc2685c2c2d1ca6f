/*
 * Shows one gift bag and starts its payment. initCard keeps the record and draws the cell from it;
 * setCostInfo reads the purchase counts from that same record, so it has to run again after they
 * change. A message about items only renews the mark for a new card. A tap passes the recharge id
 * to the SDK, and nothing here counts the purchase.
 */
import { Component, type Label, type Node } from "@/engine";
import { SetItemNameColor } from "@/Logic/Common/CommonInterface";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { getFormatPrice, getItemQualityName } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";
import { isNewCard } from "./isNewCard";

/** A gift bag around one card; a tap anywhere buys it. */
export class specialSelectBagGift extends Component {
  simpleItemNode!: SimpleItem;
  cardNameLable!: Label;
  cardQualityLable!: Label;
  /** How many are left. */
  limitTimes!: Label;
  priceNode!: Node;
  price_num!: Label;
  aleadyBuy!: Node;

  /** The section's own record, in which it counts purchases. */
  private pickinfo: proto.PickedGiftBagInfo | null = null;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateItemData, this.markNew, this);
  }

  initCard(gift: proto.PickedGiftBagInfo): void {
    this.pickinfo = gift;
    this.refreshCard();
    this.setCostInfo();
  }

  /**
   * Only the first reward is shown. An item that the table lacks still gets its icon and mark, but
   * both texts stay as they were.
   */
  refreshCard(): void {
    const reward = this.pickinfo?.Reward[0];
    if (!reward) return;
    this.simpleItemNode.setView(reward);
    this.simpleItemNode.setNameVisible(false);
    this.markNew();
    const item = tab.Data.ItemTableByID.getValue(reward.rewardId);
    if (!item) return;
    this.cardNameLable.text = item.Name;
    this.cardQualityLable.text = getItemQualityName(item.Quality);
    for (const text of [this.cardNameLable, this.cardQualityLable]) SetItemNameColor(text, item.ID);
  }

  /** Until the player has the hero, from here or from elsewhere. */
  private markNew(): void {
    this.simpleItemNode.setNewFlagVisible(isNewCard(this.pickinfo?.Reward[0]?.rewardId ?? 0));
  }

  setCostInfo(): void {
    if (!this.pickinfo) return;
    const { BuyedTimes, MaxBuyTimes, Price } = this.pickinfo;
    // With 1 of 3 bought it reads 2/3 beside the price; at 3 of 3 it reads 0/3 and the plate
    // replaces the price.
    this.limitTimes.text = `${MaxBuyTimes - BuyedTimes}/${MaxBuyTimes}`;
    this.priceNode.active = BuyedTimes < MaxBuyTimes;
    this.aleadyBuy.active = BuyedTimes >= MaxBuyTimes;
    this.price_num.text = getFormatPrice(Price);
  }

  onclick(): void {
    // Without a record all three are 0, and 0 >= 0 ends the tap. A maximum of 0 therefore means
    // that nothing can be bought.
    const { GiftID = 0, BuyedTimes = 0, MaxBuyTimes = 0 } = this.pickinfo ?? {};
    const row = tab.Data.PickedGiftBagTableByID.getValue(GiftID);
    if (!row || BuyedTimes >= MaxBuyTimes) return;
    Analytics.Instance.EventStart(CAEvtID.EventTracking, CAEvtName.PickedGiftBagADRefresh);
    SdkManager.Instance.sendPayStartMsg(row.RechargeID);
  }
}
