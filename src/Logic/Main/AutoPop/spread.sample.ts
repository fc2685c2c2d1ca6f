import type { Samples } from "@/dev/samples";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { logIn } from "@/testing/player";
import { AutoPop_SpreadCardType } from "./AutoPop";

async function spread(type: AutoPop_SpreadCardType): Promise<void> {
  logIn();
  const popup = await openPopup("prefab/PlayerSpreadViewNodeCopy", { showAction: false });
  popup?.setView(type);
}

export default {
  "a new card": () => spread(AutoPop_SpreadCardType.NewCardSummon),
  "the tournament": () => spread(AutoPop_SpreadCardType.PeakMatch),
  "the last one standing": () => spread(AutoPop_SpreadCardType.DaTaoSha),
} satisfies Samples;
