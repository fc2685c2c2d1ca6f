/*
 * Shows six nests without a server. `show` logs in, chooses the farmer, builds the nests and has
 * `tell` hand over the farm; the samples then tap an egg or tell of further changes by timers on
 * one of the nests.
 */
import type { Samples } from "@/dev/samples";
import type { Node } from "@/engine";
import { picture } from "@/kit";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { type Farmland, farmOf } from "@/testing/farm";
import { logIn } from "@/testing/player";
import { farmManager } from "../FarmManager";
import type { FarmSlotNode } from "./FarmSlotNode";
import { farmSlot } from "./farmSlot.part";

const { Protected, ProduceFinish } = proto.FarmProductInfo.FarmProductState;

/** The server tells of the farm that is shown. */
function tell(farm: Farmland): void {
  // The manager has to hold the farm before the message goes out, so that listeners find the new
  // state there.
  farmManager.takeFarm(farmManager.getCurFarmer(), farmOf(farm));
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_FarmInfo_Back);
}

/** A farm in its usual place. Without a `farmerId` the player's own. */
function show(scene: Node, farm: Farmland, farmerId = ""): FarmSlotNode[] {
  const { id } = logIn();
  farmManager.setFarmer(farmerId || id);
  picture(scene, "farm/bg/nc_bj", { x: 320, y: 568 });
  const getPos = () => ({ x: 320, y: 568 });
  const nests = Array.from({ length: 6 }, (_, i) => {
    // Two columns, three rows: `i` = 3 gives x = 165 + 310 = 475 and y = 860 - 240 = 620.
    const nest = farmSlot(scene, { x: 165 + 310 * (i % 2), y: 860 - 240 * Math.floor(i / 2) });
    nest.setSlotID(i + 1, { getPos });
    return nest;
  });
  nests[0]?.scheduleOnce(() => tell(farm));
  return nests;
}

/**
 * Egg 3 has 11100 seconds to go and two flips behind it; only egg 2 can't be flipped.
 */
const egg = (productID: number): Partial<proto.FarmProductInfo> => {
  const finishTime = getServerUtcTime() + 3700 * productID;
  return { productID, finishTime, canSpeedUp: productID !== 2, speedUpTimes: productID - 1 };
};

const hatched = (productID: number, state = Protected) => {
  const protectTime = getServerUtcTime() + 700;
  const counts = { innerProductCount: 14, outProductCount: state === Protected ? 0 : 7 };
  return { productID, state, protectTime, ...counts };
};

export default {
  "own eggs": (scene) => {
    const [, , , nest] = show(scene, { products: [1, 2, 3, 4, 5, 6].map(egg) });
    nest?.scheduleOnce(() => nest.onEgg(), 0.1);
  },
  "eggs to flip": (scene) => {
    const [nest] = show(scene, { products: [1, 2, 3, 4, 5, 6].map(egg) }, "neighbour");
    nest?.scheduleOnce(() => nest.onEgg(), 0.1);
  },
  /** Again and again, each nest has something else. */
  events(scene) {
    // Functions, since their times count from now and each round needs fresh ones.
    const before = () => [null, egg(2), egg(5), hatched(3), egg(6), null];
    const after = () => [egg(3), hatched(2), hatched(5), hatched(3, ProduceFinish), null, null];
    const [nest] = show(scene, { farmLevel: 9, products: before() });
    const happen = () => {
      // Slot 5 has egg 6 before and nothing after, so its removal is told first.
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_Remove_Slot, 5);
      tell({ products: after() });
      nest?.scheduleOnce(() => tell({ farmLevel: 9, products: before() }), 3);
    };
    // Begins after half a second and repeats every four. The old state returns three seconds into
    // a round, which leaves it one second.
    nest?.schedule(happen, 4, Number.POSITIVE_INFINITY, 0.5);
  },
} satisfies Samples;
