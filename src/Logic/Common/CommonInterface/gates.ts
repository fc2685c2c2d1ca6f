import { hostSystem } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { hasReward, SeasonRankCommonFunc } from "@/Logic/Common/SeasonRankCommonFunc";
import { spending } from "@/Logic/shop/spending";
import { getFormatString } from "@/Logic/Utils/GameUtils/texts";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { tab } from "@/Table/table_gen";

const { OpenFunctionType } = tab;

/** What opens features, and the texts that tell of it. */
interface Condition {
  reached(): number;
  unit: "OpenFunctionTip2" | "OpenFunctionTip3";
  tip: string;
}

const conditions: Readonly<Partial<Record<tab.OpenFunctionType, Condition>>> = {
  [OpenFunctionType.OpenFunctionType_SeasonLevel]: {
    reached: () => SeasonRankCommonFunc.getInstance().getRankLevelToScore(bestScore()),
    unit: "OpenFunctionTip2",
    tip: "SeasonLVToTarget",
  },
  [OpenFunctionType.OpenFunctionType_SeasonScore]: {
    reached: () => bestScore(),
    unit: "OpenFunctionTip3",
    tip: "SeasonScoreToTarget",
  },
};

const bestScore = (): number => Role.Instance.RoleData.rankData.historyMaxScore;

const tipOf = (key: string): string => tab.Data.TipsTableByKey.getValue(key)?.Value ?? "";

/** Null for a feature that nothing on the season ladder opens. */
function gateOf(name: tab.OpenFunctionName) {
  const row = tab.Data.OpenFunctionLimitTableByFunctionName.getValue(name);
  const condition = row && conditions[row.LimitType];
  if (!condition) return null;
  return { ...row, ...condition, isReached: condition.reached() >= row.OpenCondition };
}

/** Whether a feature is open for the player. Those who have spent enough may come in early. */
export function checkFunctionIsOpen(name?: tab.OpenFunctionName): boolean {
  if (!name) return true;
  const gate = gateOf(name);
  if (!gate) return false;
  const { isReached, RechargeOpenCondition: price } = gate;
  return isReached || (price > 0 && spending().yuan >= price);
}

/** For a button that says what is missing. Here spending doesn't help, and no gate is an open one. */
export function CheckFunctionIsOpenWithTip(name: tab.OpenFunctionName): {
  bArrive: boolean;
  tip: string;
} {
  const gate = gateOf(name);
  if (!gate) return { bArrive: true, tip: "" };
  const { OpenFunctionTip1, OpenFunctionTip4, ...texts } = tab.Data.GetKeyValue_ConfigTable();
  const tip = `${OpenFunctionTip1}${texts[gate.unit]}${gate.OpenCondition}${OpenFunctionTip4}`;
  return { bArrive: gate.isReached, tip };
}

/** When a feature opens, in words. */
export function getFunctionOpenStringByType(name: tab.OpenFunctionName): string {
  const gate = gateOf(name);
  if (!gate) return "";
  return getFormatString(tipOf(gate.tip), gate.OpenCondition);
}

/** Whether the player has ever reached a grade. */
export function checkSeasonLevel(grade: number): boolean {
  return SeasonRankCommonFunc.getInstance().getRankLevelToScore(bestScore()) >= grade;
}

/** Whether a reward of this season waits to be taken. */
export function checkSeasonAward(): boolean {
  const { maxScore, gotSocreRewardId, gotSocreExtraRewardId } = Role.Instance.RoleData.rankData;
  const gradeRewards = SeasonRankCommonFunc.getInstance().getScoreRewardData();
  const gradeSteps: number[] = [];
  for (const { Grade } of tab.Data.RankGradeTable) {
    const step = gradeRewards.get(Grade)?.score;
    if (step === undefined) continue;
    gradeSteps.push(step);
    if (maxScore < step) break;
    if (!gotSocreExtraRewardId.includes(step)) return true;
  }
  const steps = tab.Data.RankScoreRewardTable;
  return steps.some(
    (step) =>
      // What the top gives stands elsewhere.
      (hasReward(step) || step === steps.at(-1)) &&
      step.Score !== -1 &&
      step.Score <= maxScore &&
      !gradeSteps.includes(step.Score) &&
      !gotSocreRewardId.includes(step.Score),
  );
}

/** Whether anything may be sold for money. Some hosts forbid it on Apple's devices. */
export function checkRechargeInterfaceIsOpen(): boolean {
  return hostSystem() !== "ios" || SdkManager.Instance.IsShowPay();
}

/** The server's places are right as they come: there is nothing to correct, or to fill in. */
export function confirmRoleRankingLevel(_score: number, level: number, _history: boolean): number {
  return level;
}

export function checkInsertSelfRankingData(): void {}
