import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

/** Asks before all handled mails go. */
export class MailConfirmRemove extends PopLayer {
  onClickConfirm(): void {
    Net.request(Ptl.RemoveReadMailReq);
    this.onClickClosed();
  }
}
