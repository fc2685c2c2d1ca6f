/*
 * Puts the lobby's boxes and their pop-ups into chosen states, so that each look can be seen
 * without playing for it. `row` fills the places in the lobby, and `detail` opens the pop-up for a
 * single box. Both hand views straight to the components and bypass the server's list, so the
 * positions in a sample have to fit its boxes.
 */
import type { Samples } from "@/dev/samples";
import { BattleLayer } from "@/Logic/Main/BattleLayer";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { openLobby } from "@/testing/lobby";
import { logIn } from "@/testing/player";
import type { BoxView } from "./rankBoxes";

const { Lock, Reserve, Unlocking, Unlocked } = proto.RankBoxData.BoxState;

/**
 * `seconds` matters only for a box that is unlocking. An id of -1 stands for an empty place, as it
 * does in `viewOf`.
 */
const box = (boxId: number, state = Lock, seconds = 0) =>
  new proto.RankBoxData({
    boxId,
    state,
    rankLevel: 3,
    unlockTime: getServerUtcTime() + seconds,
  });

/**
 * `reserved` and `unlocking` are positions and aren't derived from `boxes`. In "one comes next"
 * the box at 1 is reserved and the one at 0 unlocks, hence 1 and 0.
 */
async function row(
  boxes: readonly proto.RankBoxData[],
  reserved?: number,
  unlocking?: number,
  isDemonPass = false,
): Promise<void> {
  await openLobby({ isDemonPass, rankData: { score: 100, historyMaxScore: 100 } });
  for (const [i, slot] of BattleLayer.instance?.boxes.timeBoxVec.entries() ?? [])
    slot.setView(i, boxes[i] ?? box(-1), reserved, unlocking);
}

async function detail(player: Parameters<typeof logIn>[0], ...view: BoxView): Promise<void> {
  // The player must be set first, since `setView` reads the pass, the diamonds and the speed-up
  // from the role.
  logIn(player);
  (await openPopup("prefab/timeboxdetail"))?.setView(...view);
}

/**
 * A function, so that the 4000 seconds count from the opening of the sample and not from the
 * loading of the module.
 */
const spedUp = () => ({ rankData: { buffEndUTC: getServerUtcTime() + 4000 } });

export default {
  "none unlocks": () => row([box(1), box(2), box(4, Unlocked)]),
  "one unlocks": () =>
    row([box(1), box(3, Unlocking, 7800), box(2), box(2, Unlocked)], -1, 1, true),
  "one comes next": () => row([box(1, Unlocking, 900), box(4, Reserve), box(2), box(3)], 1, 0),
  "faster for an advert": () => {
    logIn();
    return openPopup("prefab/BoxSpeedUp", { showAction: false });
  },
  "double score": () =>
    openLobby({ rankData: { score: 100, doubleScoreBuffEndTime: getServerUtcTime() + 900 } }),
  "to unlock": () => detail({}, 0, box(3)),
  "to unlock faster": () => detail(spedUp(), 0, box(2)),
  "unlocks now": () => detail({}, 0, box(1, Unlocking, 2000), -1, 0),
  "too dear": () => detail({ diamond: 5 }, 0, box(4), -1, 1),
  "may come next": () => detail({ isDemonPass: true }, 0, box(1), -1, 1),
  async "for diamonds"() {
    logIn();
    const question = await openPopup("prefab/TimeBoxOpenNow");
    question?.setView(0, proto.OpenRankBoxType.ORB_Diamond, box(2, Unlocking, 6000));
  },
} satisfies Samples;
