/*
 * Opens the page of recommended decks for a player logged in with three cards, once on each tab.
 */
import type { Samples } from "@/dev/samples";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { logIn } from "@/testing/player";

const openDecks = async () => {
  logIn({ items: [{ staticId: 12050, level: 4 }, { staticId: 14130 }, { staticId: 20006 }] });
  const page = await openPopup("prefab/RecommendPopNode", { showAction: false });
  page?.setView();
  return page;
};

export default {
  duels: openDecks,
  "side by side": async () => {
    const page = await openDecks();
    if (page) page.togPve.checked = true;
    // The list changes its decks in this call.
    page?.onTogEvent();
  },
} satisfies Samples;
