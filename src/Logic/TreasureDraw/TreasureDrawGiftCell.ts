/*
 * A gift row that takes its purchase counts from the treasure draw's data and buys through
 * batchBuyGift.
 */
import { GiftBagRow } from "@/Logic/Activity/window/GiftBagRow";
import { FunctionDataManager } from "@/Logic/Main/FunctionDataManager";
import { batchBuyGift } from "@/Logic/Utils/GameUtils";

/** Tickets and coins for money. */
export class TreasureDrawGiftCell extends GiftBagRow {
  protected bought(): ReadonlyMap<number, number> | null {
    // Null as long as the treasure draw has no data.
    return FunctionDataManager.Instance.treasureDrawData?.giftData ?? null;
  }

  override onClickBuy(): void {
    batchBuyGift(this.left, this.rechargeID, this.bagID);
  }
}
