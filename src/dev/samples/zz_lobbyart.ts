/*
 * Shows the lobby's tab icons large and small, and its tab bar below them.
 */
import { picture } from "@/prefab/kit";
import type { Samples } from "../samples";
export default {
  icons(scene) {
    for (const [i, n] of ["ShopLayer","SummonCardLayer","DeckLayer","BattleLayer","ChallengLayer","AllianceLayer"].entries()) {
      picture(scene, `Lobby/tab_${n}`, { x: 110 + (i%3)*210, y: 950 - Math.floor(i/3)*210, width: 200, height: 200 });
      picture(scene, `Lobby/tab_${n}`, { x: 60 + i*100, y: 600, width: 70, height: 70 });
    }
    // Both stand on the bottom edge; the chosen tab, 140 high against 108, rises above the bar.
    picture(scene, "Lobby/tabs", { x: 320, y: 54, width: 640, height: 108 });
    picture(scene, "Lobby/tab_on", { x: 320, y: 70, width: 150, height: 140, fit: "sliced" });
  },
} satisfies Samples;
