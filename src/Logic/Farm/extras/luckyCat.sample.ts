/*
 * Stages the lucky cat's popup for display: inactive and empty, active and full, or in the act of
 * giving. Each sample logs in and fills farmManager first, so the popup opens on a finished state.
 */
import type { Samples } from "@/dev/samples";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { farmOf } from "@/testing/farm";
import { logIn } from "@/testing/player";
import { farmManager } from "../FarmManager";

const DAY = 86400;

function open(amount: number, days: number) {
  const { id } = logIn();
  farmManager.setFarmer(id);
  farmManager.takeFarm(id, farmOf());
  // A negative `days` puts the end in the past, so -1 gives a cat that isn't active.
  const activeTime = getServerUtcTime() + days * DAY;
  farmManager.setFarmRestoreInfo(new proto.Msg_GetFarmStoreInfoRsp({ amount, activeTime }));
  return openPopup("prefab/FarmStoreViewNode", { showAction: false });
}

export default {
  "not paid for": () => open(0, -1),
  active: () => open(342, 12.3),
  async "gives its sprites out"() {
    await open(342, 12.3);
    const { activeTime } = farmManager.getFarmRestoreInfo() ?? {};
    // Only `activeTime` is carried over, so the cat is empty but still active; the 342 has to be
    // passed on its own.
    const emptied = new proto.Msg_GetFarmStoreInfoRsp({ activeTime });
    farmManager.setFarmRestoreInfo(emptied, true, 342);
  },
} satisfies Samples;
