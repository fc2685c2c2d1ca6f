import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { proto } from "@/Protocol/client_protocol";
import type { tab } from "@/Table/table_gen";
import { worthOf } from "../economy";
import { eachOnce } from "./rewards";

const { AIncomplete, ACanReceive, AReceived } = proto.ActivityRewardStatus;

/** What brings a reward once it was done so many times. */
interface Goal {
  readonly target: number;
  readonly rewards: readonly proto.RewardSimpleInfo[];
}

interface RewardColumns {
  readonly RewardId: readonly number[];
  readonly RewardCount: readonly number[];
  readonly RewardType: readonly tab.RewardType[];
}

/** `targetOf`: the column with the number. */
export const goalsOf = <Row extends RewardColumns>(
  rows: readonly Row[],
  targetOf: (row: Row) => number,
): Goal[] =>
  rows.map((row) => ({
    target: targetOf(row),
    rewards: rewardsOf(row.RewardId, row.RewardCount, row.RewardType),
  }));

/** `taken`: the targets whose rewards were taken. */
export function statusOf(target: number, count: number, taken: readonly number[]) {
  if (taken.includes(target)) return AReceived;
  return count < target ? AIncomplete : ACanReceive;
}

export const cellsOf = (goals: readonly Goal[], count: number, taken: readonly number[]) =>
  goals.map(
    ({ target }) =>
      new proto.ActivityRewardStatusCell({ cnt: target, status: statusOf(target, count, taken) }),
  );

/** What is due of the goal with that target, or of all. Empty if nothing is. */
export function takeGoals(
  goals: readonly Goal[],
  count: number,
  taken: number[],
  target?: number,
): proto.RewardSimpleInfo[] {
  const due = goals.filter(
    (goal) =>
      (target === undefined || goal.target === target) &&
      statusOf(goal.target, count, taken) === ACanReceive,
  );
  taken.push(...due.map((goal) => goal.target));
  return eachOnce(due.flatMap(({ rewards }) => rewards));
}

/** For the economy: what a day brings to whoever gets half of these in so many days. */
export const usualWorth = (rewards: readonly proto.RewardSimpleInfo[], days: number): number =>
  rewards.reduce((sum, reward) => sum + worthOf(reward), 0) / 2 / days;
