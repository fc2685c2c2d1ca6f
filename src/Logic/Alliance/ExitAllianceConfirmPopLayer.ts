import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** Asks before the player leaves their alliance. */
export class ExitAllianceConfirmPopLayer extends PopLayer {
  override onLoad(): void {
    const { LocalMsg_NotifyExitAllianceInfo, LocalMsg_Reconnect } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_NotifyExitAllianceInfo, this.hide, this);
    // The answer may have been lost: the page beneath tells what has become of it.
    Net.listenLoaclMessage(LocalMsg_Reconnect, this.hide, this);
  }

  onClickConfirm(): void {
    Net.requestOnce(Ptl.QuitAllianceReq);
  }
}
