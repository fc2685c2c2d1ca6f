import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { FightMsgManager } from "./FightMsgManager";

/** Asks whether a spectator wants to leave. The fight's scene goes when the server lets them. */
export class SurrenderWatchLive extends PopLayer {
  onClickCancel(): void {
    this.setVisible(false);
  }

  onClickConfirm(): void {
    const { liveRoomId: roomId } = FightMsgManager.Instance;
    Net.Send(Ptl.ExitLiveRoomReq, new proto.Msg_ExitLiveRoomReq({ roomId }));
  }
}
