import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { farmManager } from "../FarmManager";
import { NeighbourList } from "./NeighbourList";

/** What others did at the player's farm, the latest first. */
export class FarmRecordViewNode extends NeighbourList<proto.FarmRecodInfo> {
  override onLoad(): void {
    super.onLoad();
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_Farm_RecordList_Succeed,
      (records) => this.showRows(records.sort((one, other) => other.opTime - one.opTime)),
      this,
    );
    farmManager.req_Msg_FarmRecodListReq();
  }
}
