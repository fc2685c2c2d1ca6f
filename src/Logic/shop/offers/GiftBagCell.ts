/*
 * Shows one gift bag from the server's counts and rewards together with the texts and prices of
 * the tables, and starts the payment for it. setView keeps the gift, which CallBack reads later to
 * check the limit and find the goods. It can be called again on the same cell, so it replaces the
 * old rewards and switches the hero's picture both on and off.
 */
import { type Button, Component, type Label, type Node, type Prefab, type Sprite } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { getFormatPrice, getTip, ShowTips, setTexture } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { BoxIcon } from "./BoxIcon";

const { RewardType_ItemType, RewardType_Core } = tab.RewardType;
const { GiftBagAwardType_GetAllAward } = tab.GiftBagAwardType;

const priceText = (yuan: number): string => getFormatPrice(yuan) + getTip("RMB");

/** A gift bag that is for sale for some days. */
export class GiftBagCell extends Component {
  background!: Sprite;
  title!: Label;
  desc!: Label;
  worthNumber!: Label;
  oriPrice!: Label;
  btnBuy!: Button;
  price!: Label;
  useTimes!: Label;
  /** The first hero in the bag. */
  specialHeroHead!: Sprite;
  awardNode!: Node;
  /** Stands between things that the buyer gets together. */
  addSpr!: Prefab;
  commonItem!: Prefab<SimpleItem>;
  boxIcon!: Prefab<BoxIcon>;

  private gift: proto.GiftBagCell | null = null;

  setView(gift: proto.GiftBagCell): void {
    this.gift = gift;
    const row = tab.Data.GiftBagTableByGiftBagID.getValue(gift.GiftID);
    if (row) this.showTexts(row, gift);
    // Plus signs are only for bags whose whole content goes to the buyer; an unknown bag gets
    // none.
    this.showRewards(gift.Reward, row?.GiftBAwardType === GiftBagAwardType_GetAllAward);
    // The first reward that is in the card table gives the picture; with no such reward the
    // picture is hidden.
    const hero = gift.Reward.find(({ rewardId }) => tab.Data.CardTableByID.containsKey(rewardId));
    this.specialHeroHead.node.active = hero !== undefined;
    if (hero) {
      const item = tab.Data.ItemTableByID.getValue(hero.rewardId);
      setTexture(this.specialHeroHead, item?.Icon);
    }
  }

  private showTexts(row: tab.GiftBagTable, { MaxBuyTimes, BuyedTimes }: proto.GiftBagCell): void {
    setTexture(this.background, row.BackGround);
    this.title.text = row.Title;
    this.desc.text = row.Desc;
    this.worthNumber.text = row.WorthNumber;
    // With 3 allowed and 1 bought, 2 are left and the label ends in 2/3. At 0 the button turns
    // grey and the price gives way to the word for bought.
    const left = MaxBuyTimes - BuyedTimes;
    this.useTimes.text = `${getTip("EXLimitBuyTimes")}:${left}/${MaxBuyTimes}`;
    const goods = tab.Data.RechargeTableByID.getValue(row.RechargeID);
    if (!goods) return;
    this.btnBuy.node.grey = left <= 0;
    this.price.text = left > 0 ? priceText(goods.Price) : "已购买";
    this.oriPrice.text = `原价:${priceText(goods.RechargeOriPrice)}`;
  }

  private showRewards(rewards: readonly proto.RewardSimpleInfo[], together: boolean): void {
    this.awardNode.destroyAllChildren();
    for (const [i, reward] of rewards.entries()) {
      // No sign before the first reward: three rewards make five children, three widgets and two
      // signs.
      if (together && i > 0) this.awardNode.addChild(this.addSpr.instantiate().node);
      // Items and cores get the common item, other kinds the BoxIcon. Both have a setView that
      // takes the reward, so one call serves either.
      const isItem = [RewardType_ItemType, RewardType_Core].includes(reward.rewardType);
      const widget = (isItem ? this.commonItem : this.boxIcon).instantiate();
      this.awardNode.addChild(widget.node);
      widget.setView(reward);
    }
  }

  CallBack(): void {
    if (!this.gift) return;
    const { GiftID, BuyedTimes, MaxBuyTimes } = this.gift;
    // The limit is checked here as well as in the button's look, so a call on a sold-out bag ends
    // in a tip and not in a payment.
    if (BuyedTimes >= MaxBuyTimes) {
      ShowTips("LeftTimesNotEnough");
      return;
    }
    const row = tab.Data.GiftBagTableByGiftBagID.getValue(GiftID);
    const goods = row && tab.Data.RechargeTableByID.getValue(row.RechargeID);
    if (goods) SdkManager.Instance.sendPayStartMsg(goods.ID);
  }
}
