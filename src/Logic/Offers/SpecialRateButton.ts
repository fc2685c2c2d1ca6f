import { TimedButton } from "@/Logic/Main/battle/buttons/TimedButton";
import { shopMainManager } from "@/Logic/shop/ShopMainManager";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** Leads to the offer of a legend at a special price, until it is bought. */
export class SpecialRateButton extends TimedButton {
  override onLoad(): void {
    super.onLoad();
    const { Localmsg_SpecialRateActivity_IsBuy, Localmsg_SpecialRateActivity_ButtonRed } =
      LOCAL_MESSAGE;
    Net.listenLoaclMessage(Localmsg_SpecialRateActivity_ButtonRed, this.showDot, this);
    this.showDot();
    Net.listenLoaclMessage(
      Localmsg_SpecialRateActivity_IsBuy,
      (isBought) => this.show(!isBought),
      this,
    );
    Net.keepUpToDate(() => shopMainManager.req25Info(), this);
  }

  /** Until the player has looked at the offer. */
  private showDot(): void {
    this.dot.setFlag("unseen", !shopMainManager.getHasShow25());
  }
}
