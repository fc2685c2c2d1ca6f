/*
 * Opens the ready-made decks for a player who owns six items, at levels 1 to 6 in the order of the
 * list, with the first deck as the one to fill.
 */
import type { Samples } from "@/dev/samples";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { logIn } from "@/testing/player";

export default {
  "decks for auto-play": async () => {
    const owned = [11000, 11001, 11002, 11004, 11010, 11030];
    logIn({ items: owned.map((staticId, i) => ({ staticId, level: 1 + i })) });
    const decks = await openPopup("prefab/FightPvPTuoGuanLayer", { showAction: false });
    decks?.setView(0);
  },
} satisfies Samples;
