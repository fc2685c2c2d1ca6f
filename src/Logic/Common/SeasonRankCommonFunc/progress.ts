import type { Label, Node, ProgressBar } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { tab } from "@/Table/table_gen";
import { SeasonRankCommonFunc } from "./ladder";

/**
 * Draws how far the player has come in a grade: a bar for the way to each of its steps, and the tail
 * for the way to the next grade. The fill beside a bar shows the season's best score. The marker
 * stands where the player is, if the grade is of the kind `fightType`.
 */
export function setProgressBarAndScore(
  grade: number,
  fightType: tab.RankFightType,
  marker: Node,
  tailBar: ProgressBar,
  stepBars: readonly ProgressBar[],
  stepLabels: readonly Label[],
  stepBestFills: readonly Node[],
  tailBestFill: Node,
): void {
  const { score, maxScore } = Role.Instance.RoleData.rankData;
  // The server tells the best score later than the score.
  const best = Math.max(score, maxScore);
  const draw = (bar: ProgressBar, bestFill: Node | undefined, from: number, to: number): void => {
    const span = to > from ? to - from : 1;
    bar.progress = (score - from) / span;
    if (bestFill)
      bestFill.height = Math.min(1, Math.max(0, (best - from) / span)) * bar.node.height;
  };

  const steps = tab.Data.RankScoreRewardTable.filter(({ FightNum }) => FightNum === grade).map(
    ({ Score }) => Score,
  );
  for (const [i, step] of steps.entries()) {
    const bar = stepBars[i];
    const label = stepLabels[i];
    if (bar) draw(bar, stepBestFills[i], steps[i - 1] ?? step - 1, step);
    if (label) label.text = String(step);
  }
  const last = steps.at(-1) ?? -1;
  const nextGrade = SeasonRankCommonFunc.getInstance().getRankStartScoreToLevel(grade + 1);
  draw(tailBar, tailBestFill, last, nextGrade);

  const { RankFightType_Low } = tab.RankFightType;
  const kind = tab.Data.RankGradeTableByGrade.getValue(grade)?.Type ?? RankFightType_Low;
  const bar = stepBars[steps.findIndex((step) => step > score)] ?? tailBar;
  marker.active = kind === fightType && grade === Role.Instance.getRoleRankLv();
  marker.y = bar.node.y + bar.node.height * bar.progress;
}
