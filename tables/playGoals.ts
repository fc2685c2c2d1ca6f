/*
 * Sets the goals and rewards for playing with partners, against the world boss and in raids, with
 * a page for each. The goal lists hold the counts to reach, and `goalRewards` supplies the rows
 * they are joined to by position.
 */
import { LimitActivityID } from "@/Table/enums";
import type { Rows } from ".";
import { activityPage } from "./activities/activityPage";
import { goalRewards, placeRewards } from "./activities/goalRewards";
import { SOURCE_STONE } from "./activities/worth";

/** In a week. */
const partners = [1, 2, 3, 5, 7, 10];
const bossFights = [1, 3, 5, 8, 12, 16];
/**
 * Fights and summons share one week's worth: 0.6 and 0.4 of 150, so 90 and 60 diamonds.
 */
const bossSummons = [1, 2, 3, 4, 5, 6];
const raids = [1, 3, 6, 10, 15, 20];

/** A week's rewards, in diamonds. */
const WORTH = 150;

/**
 * Each list passes its own length, so the `!` holds as long as `goalRewards` returns no more rows
 * than asked for.
 */
export default {
  LimitActivityTable: [
    activityPage(LimitActivityID.LimitActivityID_InvitePve, "ActivityInvitefriendNode", "invites"),
    activityPage(LimitActivityID.LimitActivityID_WorldBoss, "ActivityWorldBoss", "worldBoss"),
    activityPage(LimitActivityID.LimitActivityID_RaidPveBoss, "ActivityRaidPveBoss", "raidBoss"),
  ],
  InvitePveActivityRewardTable: goalRewards(partners.length, WORTH).map((row, i) => ({
    ...row,
    PlayerCnt: partners[i]!,
  })),
  WorldBossChallengeActivityRewardTable: goalRewards(bossFights.length, 0.6 * WORTH).map(
    (row, i) => ({ ...row, ChallengeCnt: bossFights[i]! }),
  ),
  WorldBossSummonActivityRewardTable: goalRewards(bossSummons.length, 0.4 * WORTH).map(
    (row, i) => ({ ...row, SummonCnt: bossSummons[i]! }),
  ),
  RaidPveBossActivityReward: goalRewards(raids.length, WORTH).map((row, i) => ({
    ...row,
    FightCnt: raids[i]!,
  })),
  RaidPveBossActivitytWeeklyRankReward: placeRewards(
    [
      [1, 150],
      [2, 120],
      [3, 100],
      [10, 70],
      [20, 50],
      [50, 30],
    ],
    SOURCE_STONE,
  ),
} satisfies Rows;
