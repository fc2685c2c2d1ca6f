import { TimedButton } from "@/Logic/Main/battle/buttons/TimedButton";
import { getServerUtcTime, ShowTips, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { cardlvManager } from "./CardLvGiftManager";

/** Leads to the gifts for the new hero's levels, as long as some are left. */
export class CardLvGiftButton extends TimedButton {
  override onLoad(): void {
    super.onLoad();
    const { LocalMsg_CardLvGift_ShowButton, LocalMsg_Reconnect } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(
      LocalMsg_CardLvGift_ShowButton,
      (isShown) => {
        const end = isShown ? cardlvManager.getEndTime() : 0;
        this.show(this.countDown(end, () => this.show(false), setTimeTXT));
      },
      this,
    );
    // What was claimed or paid for may have come unheard.
    const ask = () => cardlvManager.req_Msg_CardLvGiftInfoReq();
    Net.listenLoaclMessage(LocalMsg_Reconnect, ask, this);
    ask();
  }

  override press(): void {
    if (getServerUtcTime() < cardlvManager.getEndTime()) super.press();
    else {
      ShowTips("ActivityOver");
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CardLvGift_ShowButton, false);
    }
  }
}
