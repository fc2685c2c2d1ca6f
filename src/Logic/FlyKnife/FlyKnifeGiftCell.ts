/*
 * Supplies a gift row with the purchase counts from the event's data, null while there is none,
 * and passes its buy button to the batch purchase.
 */
import { GiftBagRow } from "@/Logic/Activity/window/GiftBagRow";
import { FunctionDataManager } from "@/Logic/Main/FunctionDataManager";
import { batchBuyGift } from "@/Logic/Utils/GameUtils";

/** One of the gifts for knife throwers. */
export class FlyKnifeGiftCell extends GiftBagRow {
  protected bought(): ReadonlyMap<number, number> | null {
    return FunctionDataManager.Instance.flyKnifeData?.giftData ?? null;
  }

  override onClickBuy(): void {
    batchBuyGift(this.left, this.rechargeID, this.bagID);
  }
}
