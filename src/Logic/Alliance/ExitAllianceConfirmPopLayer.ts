import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** Asks before the player leaves their alliance. */
export class ExitAllianceConfirmPopLayer extends PopLayer {
  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyExitAllianceInfo, () => this.hide(), this);
  }

  onClickConfirm(): void {
    Net.requestOnce(Ptl.QuitAllianceReq);
  }
}
