import { tab } from "@/Table/table_gen";

/** The medals that each row asks for. */
export const medalSteps = (): number[] =>
  tab.Data.AllianceBoxRewardTable.map(({ Condition }) => Condition);

/**
 * How far the medals fill a row of the ladder, from 0 to 1, and whether they end in it. A row lies
 * around its own step, from halfway after the one before it to halfway before the next.
 */
export function ladderProgress(
  medals: number,
  steps: readonly number[],
  row: number,
): { progress: number; endsHere: boolean } {
  const [before, own = 0, after] = [steps[row - 1], steps[row], steps[row + 1]];
  if (medals <= own) {
    const progress =
      before === undefined ? medals / own / 2 : (medals - before) / (own - before) - 0.5;
    return { progress: Math.max(0, progress), endsHere: progress >= 0 };
  }
  if (after === undefined) return { progress: 0.5, endsHere: true };
  const progress = (medals - own) / (after - own) + 0.5;
  return { progress: Math.min(1, progress), endsHere: progress < 1 };
}
