/*
 * Opens the advert pop-up by hand, once for each kind of advert, with a logged-in player and
 * without the opening action.
 */
import type { Samples } from "@/dev/samples";
import { cardlvManager } from "@/Logic/CardLvGift/CardLvGiftManager";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { logIn } from "@/testing/player";
import { AutoPop_SpreadCardType } from "./AutoPop";

async function spread(type: AutoPop_SpreadCardType): Promise<void> {
  logIn();
  // Has to come before `setView`, since the new card's advert asks `cardlvManager` which hero to
  // show.
  cardlvManager.msg = new proto.Msg_CardLvGiftInfoRsp({ TermId: 2 });
  const popup = await openPopup("prefab/PlayerSpreadViewNodeCopy", { showAction: false });
  popup?.setView(type);
}

export default {
  "a new card": () => spread(AutoPop_SpreadCardType.NewCardSummon),
  "the tournament": () => spread(AutoPop_SpreadCardType.PeakMatch),
  "the last one standing": () => spread(AutoPop_SpreadCardType.DaTaoSha),
} satisfies Samples;
