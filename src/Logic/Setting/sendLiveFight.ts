import { Role } from "@/Logic/Common/Role";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

/** Tells the server whether others may watch the player's fights. */
export function sendLiveFight(): void {
  const { LiveFight: liveFlag } = Role.Instance.RoleData;
  Net.Send(Ptl.SetLiveFightReq, new proto.Msg_SetLiveFightReq({ liveFlag }));
}
