import { Role } from "@/Logic/Common/account/Role";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { tab } from "@/Table/table_gen";

/** Shares a card by which others come into the game. `shared` runs where the host tells of it. */
export function shareGame(shared: () => void): void {
  const { id, name, level, createRoleUTC } = Role.Instance.RoleData;
  const { ShareGamePngURL, ShareGameTxt } = tab.Data.GetKeyValue_ConfigTable();
  SdkManager.Instance.ShareToFriend(
    shared,
    id,
    name,
    level,
    createRoleUTC,
    ShareGamePngURL,
    ShareGameTxt,
  );
}
