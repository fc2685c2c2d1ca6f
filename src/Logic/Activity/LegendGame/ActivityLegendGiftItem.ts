/*
 * Ties a gift row to this activity: it tells the row what was bought and starts the payment for
 * the row's offer.
 */
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { GiftBagRow } from "@/Logic/Activity/window/GiftBagRow";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { tab } from "@/Table/table_gen";

/** One of the gifts for collectors. */
export class ActivityLegendGiftItem extends GiftBagRow {
  /**
   * Null as long as the record holds no data for the activity.
   */
  protected bought(): ReadonlyMap<number, number> | null {
    const { LegendGame: game } = ActivityController.getInstance().getActivityDataByID(
      tab.LimitActivityID.LimitActivityID_LegendGame,
    );
    return game?.boughtGift ?? null;
  }

  override onClickBuy(): void {
    SdkManager.Instance.sendPayStartMsg(this.rechargeID);
  }
}
