/*
 * Asks the server for the farm's visitors and hands the answer straight to the list. The rows keep
 * the order in which they arrive; nothing is sorted here.
 */
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { farmManager } from "../FarmManager";
import { NeighbourList } from "./NeighbourList";

/** Who came to see the player's farm. */
export class FarmVisiterViewNode extends NeighbourList<proto.FarmVisitRecordInfoData> {
  override onLoad(): void {
    super.onLoad();
    const { LocalMsg_Farm_FarmVisitRecordRsp } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_Farm_FarmVisitRecordRsp, this.showRows, this);
    Net.keepUpToDate(() => farmManager.req_Msg_FarmVisitRecordReq(), this);
  }
}
