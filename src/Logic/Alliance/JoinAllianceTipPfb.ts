import type { Label } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** Asks before an application to another alliance is given up for this one. */
export class JoinAllianceTipPfb extends PopLayer {
  lbl_name!: Label;

  private allianceID = "";

  initData(name: string, allianceID: string): void {
    this.lbl_name.text = name;
    this.allianceID = allianceID;
  }

  onClickJoin(): void {
    Net.request(Ptl.JoinAllianceReq, { allianceID: this.allianceID });
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_DisposeAfterRequestJoinAlliance);
    this.hide();
  }
}
