/*
 * Builds a board entry for the player from the local role data. Some fields change names:
 * `indexCard` becomes `headID`, and the alliance's icon and name are flattened.
 */
import { Role } from "@/Logic/Common/account/Role";
import { proto } from "@/Protocol/client_protocol";

/** The player as others see them on a board. */
export function ownSummary(): proto.RankingBaseRoleData {
  const { id, name, titleID, indexCard, avatarFrame, allianceData } = Role.Instance.RoleData;
  return new proto.RankingBaseRoleData({
    roleUUID: id,
    roleName: name,
    titleID,
    headID: indexCard,
    avatarFrame,
    allianceIconIdx: allianceData.allianceIcon,
    allianceName: allianceData.allianceName,
  });
}
