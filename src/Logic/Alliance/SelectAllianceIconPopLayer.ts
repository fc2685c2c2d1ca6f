import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** All badges that an alliance can take. */
export class SelectAllianceIconPopLayer extends PopLayer {
  /** Whoever asked for one hears of it. */
  select(badgeId: number): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateSelectAllianceIconIdx, badgeId);
    this.hide();
  }
}
