/*
 * Samples of the popup that lists a box's contents, one for each way it is opened: at a price, for
 * an advert, as a mere preview, and for boxes with fixed contents, which have a popup of their
 * own.
 */
import type { Samples } from "@/dev/samples";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";
import { logIn } from "@/testing/player";

const { PullCardType_Free, PullCardType_HighClass } = tab.PullCardType;

/**
 * Logs in before opening, so the popup finds a player with this many diamonds. The default of 100
 * is too little for the box that 500 can pay for.
 */
async function open(diamond = 100) {
  logIn({ diamond });
  return openPopup("prefab/shopboxTipslayer");
}

/* What is in a box, before it is bought or won. */
export default {
  "for diamonds": async () => (await open(500))?.setView(PullCardType_HighClass),
  "too dear": async () => (await open())?.setView(PullCardType_HighClass),
  "for an advert": async () => (await open())?.setView(PullCardType_Free, 1),
  "won by a boss": async () => (await open())?.justPreviewBoxInfoById(5),
  "of cores": async () =>
    (await open())?.justPreviewBoxInfoById(1, tab.RewardType.RewardType_CoreBoxType),
  async "always the same"() {
    logIn();
    (await openPopup("prefab/shopboxTipslayerNoRandom"))?.setView(6);
  },
} satisfies Samples;
