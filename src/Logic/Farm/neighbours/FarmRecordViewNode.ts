/*
 * Asks the server for the farm's record and shows what comes back, sorted in place by time: 100,
 * 300, 200 become 300, 200, 100.
 */
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { farmManager } from "../FarmManager";
import { NeighbourList } from "./NeighbourList";

/** What others did at the player's farm, the latest first. */
export class FarmRecordViewNode extends NeighbourList<proto.FarmRecodInfo> {
  override onLoad(): void {
    // Sets up the list first, since showRows reloads it.
    super.onLoad();
    const { LocalMsg_Farm_RecordList_Succeed } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(
      LocalMsg_Farm_RecordList_Succeed,
      (records) => this.showRows(records.sort((one, other) => other.opTime - one.opTime)),
      this,
    );
    Net.keepUpToDate(() => farmManager.req_Msg_FarmRecodListReq(), this);
  }
}
