import { Role } from "@/Logic/Common/account/Role";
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

  // A refusal names the title that stays on.
  Net.listen(Ptl.SetRoleTitleRsp, ({ roleTitleID }) => change({ titleID: roleTitleID }));
}

function change(
  look: Partial<Pick<proto.RoleData, "indexCard" | "avatarFrame" | "titleID">>,
): void {
  Object.assign(Role.Instance.RoleData, look);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ChangeHeadFrame);
}
