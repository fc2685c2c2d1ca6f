/*
 * Two screens to look at during development: the deck page with the button to the lessons, and the
 * open list of lessons.
 */
import type { Samples } from "@/dev/samples";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { openLobby } from "@/testing/lobby";

const rankData = { score: 200, historyMaxScore: 200 };

export default {
  "the way to the lessons": async () => (await openLobby({ rankData })).navigation.onClickDeck(),
  lessons: async () => {
    await openLobby({ rankData });
    await openPopup("prefab/AiGuidePopLayer");
  },
} satisfies Samples;
