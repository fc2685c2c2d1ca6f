/*
 * Asks once more before a single piece of a good is bought. setInfo has to follow the opening,
 * since a click does nothing while no good is set.
 */
import type { Label, Sprite } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { getCountById, ShowTipsOfCustomString, setTexture } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";
import { buyGood, firstReward, type Good, limitText } from "./goods";

/** Asks before one of the goods is paid for. */
export class TreasureDrawShopBuy extends PopLayer {
  item!: SimpleItem;
  lbName!: Label;
  lblimit!: Label;
  lbPrice!: Label;
  spItem!: Sprite;

  private good: Good | null = null;

  setInfo(good: Good): void {
    this.good = good;
    this.item.setView(firstReward(good), true);
    this.lbName.text = this.item.getItemName();
    // A limit of 0 means that there is none, so the label disappears.
    this.lblimit.node.active = good.LimitBuyTimes > 0;
    this.lblimit.text = `${limitText(good)}${good.LimitBuyTimes}`;
    this.lbPrice.text = good.CostItemCount;
    setTexture(this.spItem, tab.Data.ItemTableByID.getValue(good.CostItemId)?.Icon);
  }

  onClickBuy(): void {
    const { good } = this;
    // The popup can still be touched while it closes; without this check a second tap could buy
    // again.
    if (!good || this.isClosing) return;
    if (getCountById(good.CostItemId) < good.CostItemCount) {
      ShowTipsOfCustomString("宝藏金币不足!");
      // Stays open here, unlike after a purchase.
      return;
    }
    buyGood(good, 1);
    this.hide();
  }
}
