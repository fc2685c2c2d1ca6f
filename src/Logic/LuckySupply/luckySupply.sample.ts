/*
 * Shows the supply with three tries left, set by hand instead of by an answer.
 */
import type { Samples } from "@/dev/samples";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { logIn } from "@/testing/player";

export default {
  offered: async () => {
    logIn();
    const supply = await openPopup("prefab/LuckySupply");
    supply?.setLeftTimes(3);
  },
} satisfies Samples;
