/*
 * Lists named states of the lobby for the sample viewer, each made by opening a lobby with chosen
 * data. allOpen then sets the numbers of fights and adverts on the cooperation entry.
 */
import type { Samples } from "@/dev/samples";
import { Skeleton } from "@/engine";
import { COOPERATION_BOX } from "@/Logic/Fight/cooperationReward.rules";
import type { MainScene } from "@/Logic/Main/MainScene";
import { openLobby } from "@/testing/lobby";
import { CooperationEntry } from "./CooperationEntry";

/** With so many cups everything is open, also what has no screen yet. */
const rankData = { score: 100, historyMaxScore: 99999 };

/** `used`: how many fights for two, of five. */
async function allOpen(used: number, adverts = 0): Promise<MainScene> {
  const items = [{ staticId: COOPERATION_BOX, count: 2 }];
  const lobby = await openLobby({ rankData, items });
  // Comes after openLobby, as the entry has to exist first. With 2 fights used some are left; with
  // 5 the adverts decide.
  lobby.nodeBattle.getBelow(CooperationEntry)?.setHZBtnView(used, adverts);
  return lobby;
}

export default {
  "all open": () => allOpen(2),
  "advert for one more": () => allOpen(5),
  "only help for others": () => allOpen(5, 3),
  "first fights": () => openLobby({ guideTrunk: 100 }),
  "tutorial reward": () => openLobby({ guideTrunk: 400, rankData: { historyMaxScore: 100 } }),
  "back from a fight": async () => {
    const { nodeBattle } = await allOpen(2);
    // Loops both lights; a missing node is passed over.
    for (const name of ["sk_flash_light", "sk_cup_light"])
      nodeBattle.find(name, true)?.get(Skeleton)?.play("idle", true);
  },
} satisfies Samples;
