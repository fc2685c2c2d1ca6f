/*
 * Keeps the member's id from initData, shows the name beside it, and on confirmation sends the id
 * and closes without waiting; AllianceDetailPopLayer removes the row when the server agrees.
 */
import type { Label } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

/** Asks before a member has to go. */
export class AllianceExpelConfirmPfb extends PopLayer {
  lbl_name!: Label;

  private memberUUID = "";

  initData(memberUUID: string, name: string): void {
    this.memberUUID = memberUUID;
    this.lbl_name.text = name;
  }

  onClickConfirm(): void {
    Net.request(Ptl.ExpelMemberReq, { memberUUID: this.memberUUID });
    this.hide();
  }
}
