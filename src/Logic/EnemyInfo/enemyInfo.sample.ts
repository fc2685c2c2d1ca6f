/*
 * Shows the handbook on either of its tabs, for a player who is logged in first.
 */
import type { Samples } from "@/dev/samples";
import { Toggle } from "@/engine";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { logIn } from "@/testing/player";

const show = async () => {
  logIn();
  return openPopup("prefab/EnemyInfo", { showAction: false });
};

export default {
  bosses: show,
  enemies: async () => {
    const handbook = await show();
    const [, enemies] = handbook?.node.getAllBelow(Toggle) ?? [];
    // Marks the tab; the handler called next fills and shows the list.
    if (enemies) enemies.checked = true;
    handbook?.enemyClick();
  },
} satisfies Samples;
