import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

/** Asks whether the partner of a fight is to be reported. */
export class ReportConfirm extends PopLayer {
  private roleId = "";
  /** The fight's place in the server's list. */
  private index = 0;

  setinfo(roleId: string, index: number): void {
    this.roleId = roleId;
    this.index = index;
  }

  onOK(): void {
    Net.request(Ptl.ReportReq, { roleId: this.roleId, FightLogIndex: this.index });
    this.hide();
  }
}
