/*
 * Opens the popup in a mixed state, with a hero at level 4 and the gifts for levels 1 and 2 each
 * taken once. The login comes first, as setInfo reads the hero's level, and the info before the
 * popup that displays it.
 */
import type { Samples } from "@/dev/samples";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { logIn } from "@/testing/player";
import { cardlvManager } from "./CardLvGiftManager";

export default {
  async "gifts for a hero's levels"() {
    logIn({ items: [{ staticId: 14170, level: 4 }] });
    cardlvManager.setInfo(
      new proto.Msg_CardLvGiftInfoRsp({
        TermId: 1,
        buyLv: [1, 2],
        endTimeStamp: getServerUtcTime() + 300_000,
      }),
    );
    await openPopup("prefab/CardLvGiftViewNode");
  },
} satisfies Samples;
