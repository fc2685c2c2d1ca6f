/*
 * Opens the season road at several scores, each with a player logged in to match.
 */
import type { Samples } from "@/dev/samples";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";
import { logIn } from "@/testing/player";

/** The road, with the rewards of all steps up to `taken` taken. */
function road(score: number, maxScore: number, taken: number): Promise<unknown> {
  const steps = tab.Data.RankScoreRewardTable.map(({ Score }) => Score);
  const isTaken = (step: number) => step <= taken;
  const gotSocreRewardId = steps.filter(isTaken);
  // A copy, because noteClaim pushes into one of the two lists; a shared array would mark a
  // grade's presents as taken along with a step's reward.
  const gotSocreExtraRewardId = [...gotSocreRewardId];
  logIn({ rankData: { score, maxScore, gotSocreRewardId, gotSocreExtraRewardId } });
  return openPopup("prefab/PointsReward", { showAction: false });
}

export default {
  "road of a newcomer": () => road(4, 4, 0),
  "road in the third grade": () => road(420, 480, 320),
  "road in the upper grades": () => road(2400, 2600, 2100),
  "road at the top": () => road(3050, 3050, 2750),
} satisfies Samples;
