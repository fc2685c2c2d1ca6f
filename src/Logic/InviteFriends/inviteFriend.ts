import { SharePointEventReported } from "@/Logic/Common/CommonInterface";
import { Role } from "@/Logic/Common/Role";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { tab } from "@/Table/table_gen";

/** Shares a card by which others come into the game. */
export function inviteFriend(type: tab.SharedType, description: string): void {
  const { id, name, level, createRoleUTC } = Role.Instance.RoleData;
  const { ShareGamePngURL, ShareGameTxt } = tab.Data.GetKeyValue_ConfigTable();
  SdkManager.Instance.ShareToFriend(
    () => SharePointEventReported(type, description),
    id,
    name,
    level,
    createRoleUTC,
    ShareGamePngURL,
    ShareGameTxt,
  );
}

export const inviteForStage = (): void =>
  inviteFriend(tab.SharedType.SharedType_FriendInvite, "friend_invitation_share");
