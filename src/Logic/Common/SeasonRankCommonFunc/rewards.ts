import { Role } from "@/Logic/Common/account/Role";
import { tab } from "@/Table/table_gen";

/** How far a reward is, on every road and ladder of the game. */
export enum ItemState {
  NONE = 0,
  CAN_RECEIVE = 1,
  ALREADY_RECEIVE = 2,
  /** Not reached yet. */
  LOCK = 3,
}

export const hasReward = (step: tab.RankScoreRewardTable): boolean =>
  step.RewardID1 > 0 || step.RewardID2 > 0;

/** Whether the reward of a step can be taken. */
export function getStepState(score: number): ItemState {
  const { maxScore, gotSocreRewardId } = Role.Instance.RoleData.rankData;
  if (maxScore < score) return ItemState.LOCK;
  return gotSocreRewardId.includes(score) ? ItemState.ALREADY_RECEIVE : ItemState.CAN_RECEIVE;
}

/** What the top of the ladder gives this season, in place of its row's own reward. */
export function getMaxSeasonScoreReward(): tab.MaxSeasonRewardCycleTable | null {
  const { fightId } = Role.Instance.RoleData.rankData;
  return tab.Data.MaxSeasonRewardCycleTableBySeasonID.getValue(fightId) ?? null;
}

/** `found` and `isTop` are 1 or 0; `row`: where the search for the first one ended. */
type RewardsDue = [found: number, score: number, row: number, count: number, isTop: number];

/**
 * The first reward on the ladder that waits to be taken, and how many do. With `lookAhead` the next
 * one that is still out of reach is found as well, and then none is counted.
 */
export function checkHaveRewardCanReceive(lookAhead = false): RewardsDue {
  const { maxScore, gotSocreRewardId } = Role.Instance.RoleData.rankData;
  const steps = tab.Data.RankScoreRewardTable;
  let found: tab.RankScoreRewardTable | undefined;
  let row = 0;
  let count = 0;
  let isTop = false;
  for (const step of steps) {
    if (!found && row === steps.length - 1) isTop = true;
    const gives = isTop ? getMaxSeasonScoreReward() !== null : hasReward(step);
    const isOpen = gives && !gotSocreRewardId.includes(step.Score);
    const isReached = step.Score <= maxScore;
    if (!isReached && !lookAhead) break;
    if (isOpen && !isReached) {
      found = step;
      count = 0;
      break;
    }
    if (isOpen) {
      found ??= step;
      count += 1;
    } else if (!found) row += 1;
  }
  return [found ? 1 : 0, found?.Score ?? -1, row, count, isTop ? 1 : 0];
}

/** Says so when a picture that is to be loaded has no path. */
export function checkIconPathIsValid(path: string | null | undefined): path is string {
  if (path) return true;
  console.log("图片路径不存在，请检查配置！");
  return false;
}
