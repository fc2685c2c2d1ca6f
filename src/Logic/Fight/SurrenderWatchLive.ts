import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { FightMsgManager } from "./FightMsgManager";

/** Asks whether a spectator wants to leave. The fight's scene goes when the server lets them. */
export class SurrenderWatchLive extends PopLayer {
  onClickCancel(): void {
    this.setVisible(false);
  }

  onClickConfirm(): void {
    Net.request(Ptl.ExitLiveRoomReq, { roomId: FightMsgManager.Instance.liveRoomId });
  }
}
