import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { farmManager } from "../FarmManager";
import { NeighbourList } from "./NeighbourList";

/** What others did at the player's farm, the latest first. */
export class FarmRecordViewNode extends NeighbourList<proto.FarmRecodInfo> {
  override onLoad(): void {
    super.onLoad();
    const { LocalMsg_Farm_RecordList_Succeed, LocalMsg_Reconnect } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(
      LocalMsg_Farm_RecordList_Succeed,
      (records) => this.showRows(records.sort((one, other) => other.opTime - one.opTime)),
      this,
    );
    Net.listenLoaclMessage(LocalMsg_Reconnect, this.ask, this);
    this.ask();
  }

  private ask(): void {
    farmManager.req_Msg_FarmRecodListReq();
  }
}
