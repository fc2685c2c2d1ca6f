import type { Label, Node } from "@/engine";
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { rewardsOf } from "@/Logic/Common/rewardsOf";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import type { SimpleItem } from "@/Logic/NewPlayerGiftBag/SimpleItem";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { tab } from "@/Table/table_gen";

/** A gift bag that may be bought a few times; the row is its id. */
export class ActivityLegendGiftItem extends InfiniteCell<number> {
  lbName!: Label;
  items!: readonly SimpleItem[];
  lbCount!: Label;
  btnBuy!: Node;
  lbPrice!: Label;
  soldOut!: Node;

  private rechargeID = 0;

  UpdateContent(id: number): void {
    this.btnBuy.active = false;
    this.soldOut.active = false;
    const bag = tab.Data.GiftBagTableByGiftBagID.getValue(id);
    if (!bag) return;
    this.rechargeID = bag.RechargeID;
    this.lbName.text = bag.Title;
    const goods = tab.Data.RechargeTableByID.getValue(bag.RechargeID);
    if (goods) this.lbPrice.text = `¥${goods.Price}`;
    const rewards = rewardsOf(bag.AwardIDSet, bag.AwardCountSet, bag.AwardTypeSet);
    for (const [i, item] of this.items.entries()) {
      item.node.active = rewards[i] !== undefined;
      item.setView(rewards[i]);
    }

    const { LegendGame: game } = ActivityController.getInstance().getActivityDataByID(
      tab.LimitActivityID.LimitActivityID_LegendGame,
    );
    if (!game) return;
    const bought = game.boughtGift.get(id) ?? 0;
    this.lbCount.text = `${bought}/${bag.LimitBuyTimes}`;
    this.btnBuy.active = bought < bag.LimitBuyTimes;
    this.soldOut.active = !this.btnBuy.active;
  }

  onClickBuy(): void {
    SdkManager.Instance.sendPayStartMsg(this.rechargeID);
  }
}
