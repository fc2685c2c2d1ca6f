import { atStart } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

/** In place of the choice: what a grade gives besides the rewards of its steps. */
export const OF_GRADE = 2;

/** What was asked for last: the answer names only the step. */
let choice: number;
atStart(() => (choice = 0));

export const isClaiming = (): boolean => Net.isAwaited(Ptl.GetRankScoreRewardRsp);

/** Takes what a step of the season road gives. `itemIdx`: which of two things, or `OF_GRADE`. */
export function claimStep(rewardId: number, itemIdx = 0): void {
  if (isClaiming()) return;
  choice = itemIdx;
  Net.requestOnce(Ptl.GetRankScoreRewardReq, { rewardId, itemIdx });
}

export function noteClaim(scores: readonly number[]): void {
  const { gotSocreRewardId, gotSocreExtraRewardId } = Role.Instance.RoleData.rankData;
  const taken = choice === OF_GRADE ? gotSocreExtraRewardId : gotSocreRewardId;
  taken.push(...scores.filter((score) => !taken.includes(score)));
}
