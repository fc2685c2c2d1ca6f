import type { Samples } from "@/dev/samples";
import { RedDotType, ReddotManager } from "@/Logic/Common/ReddotManager";
import { openLobby } from "@/testing/lobby";

const rankData = { score: 640, historyMaxScore: 640 };

async function open(): Promise<void> {
  const lobby = await openLobby({ rankData });
  lobby.navigation.onClickAlliance();
  lobby.navigation.toggleAlliance.checked = true;
}

export default {
  "what there is": open,
  "somebody wants to be friends": async () => {
    await open();
    ReddotManager.getInstance().UpdateRedDot(RedDotType.NewFriendApply, true);
  },
} satisfies Samples;
