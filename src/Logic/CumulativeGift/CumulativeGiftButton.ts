/*
 * Shows the button with the time left while the offer runs, and hides it otherwise. keepUpToDate
 * asks for new data; when the manager has stored some, its local message calls refresh, which
 * starts the countdown anew.
 */
import { TimedButton } from "@/Logic/Main/battle/buttons/TimedButton";
import { setTimeTXT } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { cumulativegiftMrg } from "./CumulativeGiftManager";

/** Leads to what the player gets back for paying. */
export class CumulativeGiftButton extends TimedButton {
  override onLoad(): void {
    super.onLoad();
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_CumulativeGift_Update, this.refresh, this);
    Net.keepUpToDate(() => cumulativegiftMrg.req_Msg_PayRebateReq(), this);
  }

  private refresh(): void {
    const isOffered = cumulativegiftMrg.checkoutOpen() && cumulativegiftMrg.ActivityExist();
    // Without an offer the end is 0, a time long past, so there is nothing to count down.
    const end = isOffered ? cumulativegiftMrg.endTimeStamp : 0;
    this.show(this.countDown(end, () => this.show(false), setTimeTXT));
  }
}
