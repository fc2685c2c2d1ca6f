/*
 * Opens a lobby with a score of 420 and reward 350 already received, then the points reward
 * pop-up.
 */
import { showPopLayer } from "@/Logic/Utils/GameUtils";
import { openLobby } from "@/testing/lobby";
import type { Samples } from "../samples";
export default {
  a: async () => { await openLobby({ rankData: { score: 420, maxScore: 420, historyMaxScore: 420, gotSocreRewardId: [350] } }); await showPopLayer("prefab/PointsReward", true, true, false); },
} satisfies Samples;
