import { Role } from "@/Logic/Common/account/Role";
import type { proto } from "@/Protocol/client_protocol";

/** Whom the player fought against, or beside. */
export const otherFighter = ({ FightDatas }: proto.FightLogData): proto.FightData | undefined =>
  FightDatas.find(({ roleId }) => roleId !== Role.Instance.RoleData.id);
