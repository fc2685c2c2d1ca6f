/*
 * Shows the entry to the gifts with a countdown, and hides it when the manager pushes false or the
 * time runs out. The info is requested from here, and its answer comes back as the ShowButton
 * message, so the listener is set up before the request.
 */
import { TimedButton } from "@/Logic/Main/battle/buttons/TimedButton";
import { getServerUtcTime, ShowTips, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { cardlvManager } from "./CardLvGiftManager";

/** Leads to the gifts for the new hero's levels, as long as some are left. */
export class CardLvGiftButton extends TimedButton {
  override onLoad(): void {
    super.onLoad();
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_CardLvGift_ShowButton,
      (isShown) => {
        // The end time may still lie ahead when all gifts are taken, so a hidden button counts
        // down to 0 instead.
        const end = isShown ? cardlvManager.getEndTime() : 0;
        this.show(this.countDown(end, () => this.show(false), setTimeTXT));
      },
      this,
    );
    Net.keepUpToDate(() => cardlvManager.req_Msg_CardLvGiftInfoReq(), this);
  }

  override press(): void {
    if (getServerUtcTime() < cardlvManager.getEndTime()) super.press();
    else {
      ShowTips("ActivityOver");
      // Pushed rather than hidden directly, so that every listener to the message learns of it,
      // this button included.
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CardLvGift_ShowButton, false);
    }
  }
}
