import type { Samples } from "@/dev/samples";
import { Role } from "@/Logic/Common/account/Role";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { logIn } from "@/testing/player";

export default {
  difficulties: async () => {
    logIn({ level: 15 });
    Role.Instance.RaidPveBossInfo = new proto.Msg_GetRaidPveBossInfoRsp({ ownPower: 17 });
    await openPopup("prefab/pveBossSelectPanelLayer");
  },
} satisfies Samples;
