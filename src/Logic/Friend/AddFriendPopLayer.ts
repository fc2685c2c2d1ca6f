/*
 * Sends a friend request for the typed name and hides the dialog once the server reports success.
 * After any other result it stays open with the name still in it.
 */
import type { EditBox } from "@/engine";
import { checkStringIsAllSpace } from "@/Logic/Alliance/AllianceCommonInterface";
import { addFriend } from "@/Logic/Common/CommonInterface";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

/** Asks somebody, by name, to be friends. */
export class AddFriendPopLayer extends PopLayer {
  edit_name!: EditBox;

  override onLoad(): void {
    Net.listen(
      Ptl.AddFriendRsp,
      ({ result }) => {
        if (result === proto.Msg_AddFriendRsp.ErrorCode.Succeed) this.setVisible(false);
      },
      this,
    );
  }

  onClickConfirm(): void {
    const { text } = this.edit_name;
    // A name of blanks alone is stopped here with a tip; other text goes out as typed, untrimmed.
    if (checkStringIsAllSpace(text)) ShowTips("StringIsEmpty");
    else addFriend("", text);
  }
}
