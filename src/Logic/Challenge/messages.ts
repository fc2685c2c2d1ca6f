import { Role } from "@/Logic/Common/account/Role";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

export default function listen(): void {
  // Invitations to a raid cost energy, too, wherever they come from.
  Net.listen(Ptl.GetRaidPveBossInfoRsp, (info) => {
    Role.Instance.RaidPveBossInfo = info;
  });
}
