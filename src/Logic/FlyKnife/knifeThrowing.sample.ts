/*
 * Supplies named samples of the knife game's windows, filled with invented data instead of a
 * server's answers. The stars, gift and daily samples share one helper that logs in, stores the
 * data and then opens the window, while the ranking sample opens a window of its own. A daily run
 * goes on to throw by a repeating timer.
 */
import type { Samples } from "@/dev/samples";
import { after } from "@/engine";
import { FunctionDataManager } from "@/Logic/Main/FunctionDataManager";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { logIn } from "@/testing/player";
import type { FlyKnifeMain } from "./FlyKnifeMain";

async function open(): Promise<FlyKnifeMain | null> {
  logIn({ rankData: { score: 1200, historyMaxScore: 1200 } });
  // Stored before the window opens. Gate 1 mixes three award states, gate 3 differs in its first
  // alone and the other five are all 0.
  FunctionDataManager.Instance.flyKnifeData = new proto.Msg_GetKnifeThrowingDataRsp({
    closeUTC: getServerUtcTime() + 3 * 86400,
    curtDay: 5,
    gateDataList: [1, 2, 3, 4, 5, 6, 7].map(
      (gateId) =>
        new proto.KnifeThrowingGateData({
          ...(gateId === 1
            ? { gateId, topScore: 11, awardStatus: [2, 1, 0] }
            : { gateId, awardStatus: gateId === 3 ? [1, 0, 0] : [0, 0, 0] }),
        }),
    ),
    giftData: new Map([[4651, 5]]),
  });
  return openPopup("prefab/FlyKnifeNode");
}

/** Throws a knife whenever there is room for it, until so many stick. */
const play =
  (day: number, knives: number): (() => Promise<void>) =>
  async () => {
    const game = await open();
    if (!game) return;
    game.onTouchDay(day);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_FLY_KNIFE_START);
    const { stage } = game;
    // Calls itself again after each wait of 0.1, and the chain ends when the stage is gone or the
    // wanted number sticks.
    const throwNext = () => {
      const { knifeNodeArr: stuck } = stage;
      if (!stage.valid || stuck.length === knives) return;
      // The cosine treats 350 and -10 degrees alike. A knife at 40 degrees gives 0.77 and blocks
      // the throw, one at 50 gives 0.64 and doesn't.
      if (stuck.every(({ angle }) => Math.cos((angle * Math.PI) / 180) < 0.7)) stage.onTouchStart();
      after(0.1, throwNext);
    };
    throwNext();
  };

export default {
  "stars to earn": async () => void (await open()),
  "gifts for throwers": async () => (await open())?.onGiftClick(),
  ...Object.fromEntries([1, 2, 3, 4, 5, 6, 7].map((day) => [`a run on day ${day}`, play(day, 5)])),
  "the best throwers": async () => {
    logIn();
    const window = await openPopup("prefab/FlyKnifeRank");
    const names = ["飞刀小李", "百步穿杨", "阿强"];
    const players = names.map((roleName, i) => ({
      roleData: new proto.RankingBaseRoleData({ roleUUID: `r${i}`, roleName, headID: 11010 }),
      score: 90 - 7 * i,
    }));
    window?.ranking.show(players, 1001, 0);
  },
} satisfies Samples;
