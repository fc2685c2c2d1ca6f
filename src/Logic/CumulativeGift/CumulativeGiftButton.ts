import { TimedButton } from "@/Logic/Main/battle/buttons/TimedButton";
import { setTimeTXT } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { cumulativegiftMrg } from "./CumulativeGiftManager";

/** Leads to what the player gets back for paying. */
export class CumulativeGiftButton extends TimedButton {
  override onLoad(): void {
    super.onLoad();
    const { LocalMsg_CumulativeGift_Update, LocalMsg_NewDay, LocalMsg_Reconnect } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_CumulativeGift_Update, this.refresh, this);
    const ask = () => cumulativegiftMrg.req_Msg_PayRebateReq();
    Net.listenLoaclMessage(LocalMsg_NewDay, ask, this);
    // What was paid or claimed may have got lost with the line.
    Net.listenLoaclMessage(LocalMsg_Reconnect, ask, this);
    ask();
  }

  private refresh(): void {
    const isOffered = cumulativegiftMrg.checkoutOpen() && cumulativegiftMrg.ActivityExist();
    const end = isOffered ? cumulativegiftMrg.endTimeStamp : 0;
    this.show(this.countDown(end, () => this.show(false), setTimeTXT));
  }
}
