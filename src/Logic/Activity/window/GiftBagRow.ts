/*
 * Draws a gift bag with its price, rewards and purchases, and either the buy button or the
 * sold-out mark. Subclasses supply the counts and the buying, for which `UpdateContent` leaves
 * them `bagID`, `rechargeID` and `left`.
 */
import type { Label, Node } from "@/engine";
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { tab } from "@/Table/table_gen";

/** A gift bag that may be bought a few times; the row is its id. */
export abstract class GiftBagRow extends InfiniteCell<number> {
  lbName!: Label;
  items!: readonly SimpleItem[];
  lbCount!: Label;
  btnBuy!: Node;
  lbPrice!: Label;
  soldOut!: Node;

  protected bagID = 0;
  protected rechargeID = 0;
  /** How many may still be bought. */
  protected left = 0;

  /** By gift bag; null before the server has told. */
  protected abstract bought(): ReadonlyMap<number, number> | null;
  abstract onClickBuy(): void;

  UpdateContent(id: number): void {
    // Both go off first, so neither shows for an unknown bag or before the counts have come.
    this.btnBuy.active = false;
    this.soldOut.active = false;
    const bag = tab.Data.GiftBagTableByGiftBagID.getValue(id);
    if (!bag) return;
    this.bagID = id;
    this.rechargeID = bag.RechargeID;
    this.lbName.text = bag.Title;
    const goods = tab.Data.RechargeTableByID.getValue(bag.RechargeID);
    if (goods) this.lbPrice.text = `¥${goods.Price}`;
    const rewards = rewardsOf(bag.AwardIDSet, bag.AwardCountSet, bag.AwardTypeSet);
    for (const [i, item] of this.items.entries()) {
      item.node.active = rewards[i] !== undefined;
      item.setView(rewards[i]);
    }

    const bought = this.bought();
    if (!bought) return;
    // A bag missing from the map counts as not bought. With a limit of 3 and 1 bought, the label
    // reads 1/3 and `left` is 2; at 3/3 `left` is 0 and the sold-out mark replaces the button.
    const count = bought.get(id) ?? 0;
    this.lbCount.text = `${count}/${bag.LimitBuyTimes}`;
    this.left = bag.LimitBuyTimes - count;
    this.btnBuy.active = this.left > 0;
    this.soldOut.active = !this.btnBuy.active;
  }
}
