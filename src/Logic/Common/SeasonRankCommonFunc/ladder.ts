import { ofAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { tab } from "@/Table/table_gen";
import { checkHaveRewardCanReceive, getMaxSeasonScoreReward, hasReward } from "./rewards";

/** What a grade gives besides the rewards of its steps. */
export interface GradeReward {
  /** The step that gives it. */
  score: number;
  fightNum: number;
  rewardIdList: number[];
  rewardTypeList: tab.RewardType[];
  rewardCountList: number[];
  isAlreadyReceived: boolean;
}

/** An `itemID` of -1 stands for no reward. */
interface StepReward {
  itemID: number;
  itemType: number;
}

const MAX_STARS = 5;

/**
 * The season ladder: steps of score, in ascending order, and the grades that they make up.
 * A score is given as -1 where there is none.
 */
export class SeasonRankCommonFunc {
  static readonly getInstance = ofAccount(() => new SeasonRankCommonFunc());

  /** By grade: the scores of its steps. */
  private readonly steps = new Map<number, number[]>();
  private readonly gradesWithReward = new Set<number>();
  private readonly gradeRewards = new Map<number, GradeReward>();
  private readonly gradeRewardScores = new Map<number, number>();

  constructor() {
    for (const step of tab.Data.RankScoreRewardTable) {
      if (hasReward(step)) this.gradesWithReward.add(step.FightNum);
      if (step.Score === -1) continue;
      const steps = this.stepsOf(step.FightNum);
      steps.push(step.Score);
      this.steps.set(step.FightNum, steps);
    }
    this.resetSeasonRankLvToRewardList();
  }

  Destroy(): void {
    this.steps.clear();
    this.gradesWithReward.clear();
  }

  private stepsOf(grade: number): number[] {
    return this.steps.get(grade) ?? [];
  }

  // --- Grades ---

  /** As `getRoleRankLvByScore` of `Role`, but never below the grade of the first step. */
  getRankLevelToScore(score: number): number {
    const steps = tab.Data.RankScoreRewardTable;
    return (steps.findLast((step) => step.Score <= score) ?? steps[0])?.FightNum ?? 0;
  }

  /** The last of the ordinary grades. */
  getMaxSeasonRankLevel(): number {
    const grades = tab.Data.RankGradeTable.filter(
      ({ Type }) => Type === tab.RankFightType.RankFightType_Low,
    );
    return Math.max(0, ...grades.map(({ Grade }) => Grade));
  }

  getMaxRankScore(): number {
    return Math.max(0, ...tab.Data.RankScoreRewardTable.map(({ Score }) => Score));
  }

  // --- The steps of a grade ---

  /** The first one's score, or the last one's. */
  getRankStartScoreToLevel(grade: number, last = false): number {
    return this.stepsOf(grade).at(last ? -1 : 0) ?? -1;
  }

  /** The next step whose reward the player can earn. */
  getNextRewardScore(grade: number): number {
    const { score, gotSocreRewardId } = Role.Instance.RoleData.rankData;
    const next = this.stepsOf(grade).find(
      (step) => step > score && !gotSocreRewardId.includes(step),
    );
    return next ?? -1;
  }

  /** The first step above a score, or below it. Past the grade's last step the next grade counts. */
  getRankScoreCompSelfScore(
    below = false,
    grade = Role.Instance.RoleGrade,
    score = Role.Instance.RoleCup,
  ): number {
    const last = this.stepsOf(grade).at(-1);
    const steps = this.stepsOf(last !== undefined && last < score ? grade + 1 : grade);
    return steps.find((step) => (below ? step < score : step > score)) ?? -1;
  }

  /** The row of the grade's step that a score has reached. */
  getRankScoreCfg(grade: number, score: number): tab.RankScoreRewardTable | undefined {
    const reached = this.stepsOf(grade).findLast((step) => step <= score) ?? 0;
    return tab.Data.RankScoreRewardTableByScore.getValue(reached);
  }

  getRankStarsCnt(grade: number, score: number): number {
    const stars = tab.Data.RankScoreRewardTable.filter(
      (step) => step.FightNum === grade && step.StarNum > 0 && step.Score <= score,
    );
    return Math.min(stars.length, MAX_STARS);
  }

  checkRankLvHasReward(grade: number): boolean {
    return this.gradesWithReward.has(grade);
  }

  // --- What a whole grade gives ---

  /** By grade. */
  getScoreRewardData(): ReadonlyMap<number, GradeReward> {
    // Another player may have logged in.
    this.updateScoreRewardDataReceive();
    return this.gradeRewards;
  }

  /** The scores of the steps that give them, each under itself. */
  getScoreData(): ReadonlyMap<number, number> {
    return this.gradeRewardScores;
  }

  /** After a reward was taken. */
  updateScoreRewardDataReceive(): void {
    const { gotSocreExtraRewardId } = Role.Instance.RoleData.rankData;
    for (const reward of this.gradeRewards.values())
      reward.isAlreadyReceived = gotSocreExtraRewardId.includes(reward.score);
  }

  /** When a season begins. */
  resetSeasonRankLvToRewardList(): void {
    this.gradeRewards.clear();
    this.gradeRewardScores.clear();
    for (const step of tab.Data.RankScoreRewardTable) {
      if (step.Score === -1 || step.RewardID3.length === 0) continue;
      this.gradeRewardScores.set(step.Score, step.Score);
      this.gradeRewards.set(step.FightNum, {
        score: step.Score,
        fightNum: step.FightNum,
        rewardIdList: step.RewardID3,
        rewardTypeList: step.RewardType3,
        rewardCountList: step.RewardCount3,
        isAlreadyReceived: false,
      });
    }
  }

  /** The reward to show for the player's next aim: one to take, or the grade's next. */
  getRankRewardItemData(both = false): StepReward[] {
    const [found, score, row, , isTop] = checkHaveRewardCanReceive();
    const top = getMaxSeasonScoreReward();
    if (found && isTop && top) return [{ itemID: top.RewardID, itemType: top.RewardType }];
    const { RoleGrade } = Role.Instance;
    const step = found
      ? tab.Data.RankScoreRewardTableByScore.getValue(score)
      : tab.Data.RankScoreRewardTable.slice(row)
          .filter(({ Score }) => Score > -1)
          .find((next) => next.FightNum > RoleGrade || hasReward(next));
    if (!step || (!found && step.FightNum > RoleGrade)) return [{ itemID: -1, itemType: -1 }];
    const first = { itemID: step.RewardID1, itemType: step.RewardType1 };
    const second = { itemID: step.RewardID2, itemType: step.RewardType2 };
    if (both) return [first, second];
    return [first.itemID > 0 ? first : second];
  }
}
