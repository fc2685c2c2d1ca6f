/*
 * Offers states of the alliance tab to look at during development, each on a lobby opened with a
 * given number of cups.
 */
import type { Samples } from "@/dev/samples";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { openLobby } from "@/testing/lobby";

/**
 * The default is below the 800 that the farm's sample uses.
 */
async function open(cups = 640): Promise<void> {
  const lobby = await openLobby({ rankData: { score: cups, historyMaxScore: cups } });
  lobby.navigation.onClickAlliance();
  lobby.navigation.toggleAlliance.checked = true;
}

export default {
  "what there is": () => open(),
  "with a farm": () => open(800),
  "somebody wants to be friends": async () => {
    await open();
    ReddotManager.getInstance().UpdateRedDot(RedDotType.NewFriendApply, true);
  },
} satisfies Samples;
