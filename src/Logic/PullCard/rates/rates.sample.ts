/*
 * Opens the popups with rates for viewing, after a login and without their opening action. `boxes`
 * takes a score and `box` an id and a grade; both call `initData`, which fills those popups.
 */
import type { Samples } from "@/dev/samples";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { logIn } from "@/testing/player";

const noAction = { showAction: false } as const;

async function boxes(score: number): Promise<void> {
  logIn({ rankData: { score, historyMaxScore: score } });
  const popup = await openPopup("prefab/BoxRatePopLayer", noAction);
  popup?.initData();
}

async function box(id: number, grade: number): Promise<void> {
  logIn();
  const popup = await openPopup("prefab/BoxRateDetailPopLayer", noAction);
  popup?.initData(id, grade);
}

export default {
  "boxes of a grade": () => boxes(400),
  "boxes of the top grade": () => boxes(9000),
  "a wooden box": () => box(1, 1),
  "a golden box": () => box(4, 7),
  // This popup needs no such call, as it fills its texts in `start`.
  summons() {
    logIn();
    return openPopup("prefab/RateDetailPopLayer", noAction);
  },
} satisfies Samples;
