/*
 * Shows one good of the shop and picks the way in which it is bought. setInfo keeps the good, from
 * which the count bought and the limit are then worked out on demand, both for the display and for
 * the click. A click leads to a payment, to an immediate request, or to a popup that sends the
 * request later.
 */
import { Component, type Label, type Node, type Sprite } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { FunctionDataManager } from "@/Logic/Main/FunctionDataManager";
import {
  getCountById,
  getFormatPrice,
  openPopup,
  ShowTipsOfCustomString,
  setNodeAllGray,
  setTexture,
} from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { tab } from "@/Table/table_gen";
import { buyGood, firstReward, type Good, isForMoney, limitText } from "./goods";

/**
 * Caps a single purchase in askHowMany, however many coins the player has.
 */
const MOST_AT_ONCE = 100;

/** Something that coins or money buy, or that is free. */
export class TreasureDrawShopItem extends Component {
  item!: SimpleItem;
  btnBuy!: Node;
  freeNode!: Node;
  lblimit!: Label;
  lbdiamond!: Label;
  tb_jinbi3!: Sprite;

  private good: Good | null = null;

  setInfo(good: Good): void {
    // Stored first, because isLeft and bought below read it from the field.
    this.good = good;
    const { LimitBuyTimes, CostItemId, CostItemCount } = good;
    this.item.setView(firstReward(good), true);
    setNodeAllGray(this.btnBuy, !this.isLeft);
    this.lblimit.node.active = LimitBuyTimes > 0;
    this.lblimit.text = `${limitText(good)}${this.bought}/${LimitBuyTimes}`;
    // Goods for money are left out explicitly: their price is in the recharge table, whatever
    // CostItemCount says.
    const isFree = !isForMoney(good) && CostItemCount === 0;
    this.freeNode.active = isFree && this.isLeft;
    this.tb_jinbi3.node.active = !isForMoney(good) && !isFree;
    if (isForMoney(good)) {
      const price = tab.Data.RechargeTableByID.getValue(CostItemId)?.Price ?? 0;
      this.lbdiamond.text = `¥ ${getFormatPrice(price)}`;
    } else {
      this.lbdiamond.text = isFree ? "免费" : CostItemCount;
      setTexture(this.tb_jinbi3, tab.Data.ItemTableByID.getValue(CostItemId)?.Icon);
    }
  }

  private get bought(): number {
    return FunctionDataManager.Instance.getTreasureShopBuyNum(this.good?.ID ?? 0);
  }

  private get isLeft(): boolean {
    const { LimitBuyTimes = 0 } = this.good ?? {};
    // Limit 0 allows any number; with limit 10, the tenth purchase is the last.
    return LimitBuyTimes === 0 || this.bought < LimitBuyTimes;
  }

  async onClickBuy(): Promise<void> {
    const { good } = this;
    if (!good) return;
    // The order matters. The limit goes first, and free goods are dealt with before askHowMany
    // divides by the price. Goods without a limit count as <= 1 too and are bought singly, so
    // askHowMany gets only limits of 2 or more.
    if (!this.isLeft) ShowTipsOfCustomString("已达到购买上限!");
    else if (isForMoney(good)) SdkManager.Instance.sendPayStartMsg(good.CostItemId);
    else if (good.CostItemCount === 0) buyGood(good, 1);
    else if (good.LimitBuyTimes <= 1)
      (await openPopup("prefab/TreasureDrawShopBuy"))?.setInfo(good);
    else if (getCountById(good.CostItemId) < good.CostItemCount)
      ShowTipsOfCustomString("宝藏金币不足!");
    else await this.askHowMany(good);
  }

  private async askHowMany(good: Good): Promise<void> {
    const { CostItemId, CostItemCount, LimitBuyTimes } = good;
    const affordable = Math.floor(getCountById(CostItemId) / CostItemCount);
    // With 75 coins, a price of 25, limit 10 and 8 bought, 3 are affordable but only 2 are left,
    // so 2 is the most.
    const most = Math.min(affordable, MOST_AT_ONCE, LimitBuyTimes - this.bought);
    const { rewardId = 0, rewardCount, rewardType } = firstReward(good) ?? {};
    const purchase = await openPopup("prefab/GiftBatBay");
    purchase?.setView(0, most, 0, rewardId, rewardCount, rewardType, CostItemId, CostItemCount);
    purchase?.setBuyCallBack((count) => {
      if (count > 0) buyGood(good, count);
    });
  }
}
