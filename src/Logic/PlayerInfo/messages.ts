/*
 * Brings the server's answers about the player's name, pictures, shown card and title into
 * Role.Instance.RoleData. The listeners pass the changed fields to change, which stores them and
 * tells the screens through one local message. All but the title's drop an answer that isn't a
 * success.
 */
import { Role } from "@/Logic/Common/account/Role";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** How others see the player changes once the server agrees, even if the screen that asked is gone. */
export default function listen(): void {
  Net.listen(Ptl.ChangeIndexCardRsp, ({ result, indexCardId }) => {
    if (result === proto.Msg_ChangeIndexCardRsp.ErrorCode.Succeed)
      change({ indexCard: indexCardId });
  });

  Net.listen(Ptl.ChangeAvatarFrameRsp, ({ result, avatarFrame }) => {
    if (result === proto.CommonErrorCode.Succeed) change({ avatarFrame });
  });

  Net.listen(Ptl.ChangeNameRsp, ({ result, name }) => {
    if (result !== proto.Msg_ChangeNameRsp.ErrorCode.Succeed) return;
    change({ name });
    // Sent after change, so that receivers already find the new name in RoleData.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ChangeNameSuccess, name);
  });

  Net.listen(Ptl.ChangeShowCardRsp, ({ result, cardID }) => {
    if (result !== proto.CommonErrorCode.Succeed) return;
    change({ showCardID: cardID });
    ShowTips("SetKanbanNiang");
  });

  // A refusal names the title that stays on.
  Net.listen(Ptl.SetRoleTitleRsp, ({ roleTitleID }) => change({ titleID: roleTitleID }));
}

function change(
  look: Partial<
    Pick<proto.RoleData, "name" | "indexCard" | "avatarFrame" | "titleID" | "showCardID">
  >,
): void {
  // Only the given fields are overwritten. Storing comes before the message, because screens may
  // read RoleData as soon as they hear it.
  Object.assign(Role.Instance.RoleData, look);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ChangeHeadFrame);
}
