/*
 * Sets up farms by hand so that the egg popups can be looked at without a server. A sample first
 * calls settle, which logs a player in and fills farmManager, then adjusts what is special about
 * it and opens its popup. That order matters, because the popups read their data when they are
 * opened and set.
 */
import type { Samples } from "@/dev/samples";
import { Role } from "@/Logic/Common/account/Role";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { farmOf } from "@/testing/farm";
import { logIn } from "@/testing/player";
import { farmManager } from "../FarmManager";

const noAction = { showAction: false } as const;

/**
 * Pairs of an item's staticId and how many the player has.
 */
const accelerators = [
  [21, 5],
  [23, 12],
] as const;

/** A farm where an egg hatches. `farmerId`: a neighbour's. */
function settle(farmerId = "", speedUpTimes = 2): void {
  const items = accelerators.map(([staticId, count]) => ({
    id: String(staticId),
    staticId,
    count,
  }));
  const { id } = logIn({ rankData: { historyMaxScore: 1500 }, items });
  // An empty farmerId stands for the player who has just logged in.
  const farmer = farmerId || id;
  // Two and a half hours from now.
  const finishTime = getServerUtcTime() + 9000;
  const products = [{ productID: 4, finishTime, speedUpTimes }];
  // The farm is stored under the same ID that setFarmer gets below, which is how the popups find
  // it.
  farmManager.takeFarm(farmer, farmOf({ products, ProductionAddition: 5 }));
  // Reads "3/10" in the pick-up popup.
  farmManager.selfFarmInfo = new proto.Msg_GetFarmInfoRsp({ stealCurTimes: 3, stealMaxTimes: 10 });
  farmManager.setSkinList(
    new proto.Msg_GetFarmSkinInfoRsp({ skinList: [new proto.FarmSkinInfo({ id: 25 })] }),
  );
  farmManager.setFarmer(farmer);
}

async function detail(): Promise<void> {
  // settle puts its one egg into the first nest.
  (await openPopup("prefab/FarmProduceDetailNode", noAction))?.setView(1);
}

export default {
  async "which egg to lay"() {
    settle();
    (await openPopup("prefab/FarmProduceViewNode", noAction))?.setInfo(1);
  },
  "the player's egg"() {
    settle();
    return detail();
  },
  "the alliance was asked"() {
    settle();
    // After settle, which replaces selfFarmInfo, and before the popup reads it. 1000 seconds start
    // the cool-down at 16:40.
    farmManager.selfFarmInfo!.nextSeekHelpTime = getServerUtcTime() + 1000;
    return detail();
  },
  "a neighbour's egg"() {
    // The farmer isn't the player, so the help button stays away; five flips take the place of the
    // usual two.
    settle("neighbour", 5);
    return detail();
  },
  async "hurrying an egg"() {
    settle();
    (await openPopup("prefab/FarmOwnerSpeedUpViewNode", noAction))?.setView(1);
  },
  async "more of the same"() {
    settle();
    const popup = await openPopup("prefab/FarmOwnerSpeedUpViewNode", noAction);
    popup?.setView(1);
    // Acts as if one of the five items had just been used: the bag goes down to four first, and
    // then the message has the popup look at nest 1 again.
    popup?.scheduleOnce(() => {
      const used = new proto.ItemData({ id: "21", staticId: 21, count: 4 });
      Role.Instance.RoleItemAtrr.updataItem([used]);
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_Refresh_Slot, 1);
    }, 0.1);
  },
  "picked up today"() {
    settle();
    return openPopup("prefab/FarmPickUpPopNode", noAction);
  },
} satisfies Samples;
