import { Role } from "@/Logic/Common/account/Role";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

/** Tells the server whether others may watch the player's fights. */
export function sendLiveFight(): void {
  Net.request(Ptl.SetLiveFightReq, { liveFlag: Role.Instance.RoleData.LiveFight });
}
