/*
 * Asks the server to delete one friend and hides the dialog only when that succeeds. initData has
 * to run before the player confirms, since it supplies the id that is sent.
 */
import type { Label } from "@/engine";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

const { Succeed, FriendInexistence } = proto.Msg_DeleteFriendRsp.ErrorCode;

/** Asks before a friendship ends. */
export class DeleteFriendConfirmPopLayer extends PopLayer {
  lbl_name!: Label;

  private friendID = "";

  override onLoad(): void {
    Net.listen(
      Ptl.DeleteFriendRsp,
      ({ result }) => {
        if (result === Succeed) this.setVisible(false);
        else if (result === FriendInexistence) ShowTips("FriendInexistence");
      },
      this,
    );
  }

  initData(friendID: string, name: string): void {
    this.friendID = friendID;
    this.lbl_name.text = name;
  }

  onClickConfirm(): void {
    // The request takes a list of ids, so the single friend is wrapped in one.
    Net.requestOnce(Ptl.DeleteFriendReq, { roleID: [this.friendID] });
  }
}
