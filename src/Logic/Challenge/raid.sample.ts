import type { Samples } from "@/dev/samples";
import { Role } from "@/Logic/Common/Role";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { openLobby } from "@/testing/lobby";
import { logIn } from "@/testing/player";

export default {
  "the lobby's page": async () => {
    const lobby = await openLobby();
    lobby.showNodeLayer(NodeLayerName.ChallengLayer);
  },
  difficulties: async () => {
    logIn({ level: 15 });
    Role.Instance.RaidPveBossInfo = new proto.Msg_GetRaidPveBossInfoRsp({ ownPower: 17 });
    await openPopup("prefab/pveBossSelectPanelLayer");
  },
} satisfies Samples;
