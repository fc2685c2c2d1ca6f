/*
 * Checks the ladder's lookups and its search for due rewards against one small table. Logging in
 * with chosen rank data makes the player, and the ladder reads that player when a method needs
 * one, so a test can change players and keep the same `ladder`. The expected numbers follow from
 * which rows carry an ordinary reward, a star or a grade's own reward.
 */
import { beforeEach, expect, test } from "vitest";
import type { proto } from "@/Protocol/client_protocol";
import { RankFightType, RewardType } from "@/Table/enums";
import { logIn } from "@/testing/player";
import { useRows } from "@/testing/tables";
import { checkHaveRewardCanReceive, SeasonRankCommonFunc } from ".";

const { RankFightType_Low, RankFightType_Hight } = RankFightType;
const reward = { RewardID1: 1, RewardCount1: 10 };

// Grade 1 has the steps 30, 60 and 90. The step at 90 gives only `RewardID3`, which `hasReward`
// does not count, so the search for due rewards passes over it.
useRows({
  RankGradeTable: [
    { Grade: 0, Type: RankFightType_Low },
    { Grade: 1, Type: RankFightType_Low },
    { Grade: 2, Type: RankFightType_Hight },
  ],
  RankScoreRewardTable: [
    { Score: 10, FightNum: 0 },
    { Score: 30, FightNum: 1, StarNum: 1, ...reward },
    { Score: 60, FightNum: 1, StarNum: 1, RewardID1: 2, RewardID2: 3 },
    {
      Score: 90,
      FightNum: 1,
      RewardType3: [RewardType.RewardType_ItemType],
      RewardID3: [11000],
      RewardCount3: [5],
    },
    { Score: 200, FightNum: 2, ...reward },
    { Score: 300, FightNum: 3, ...reward },
  ],
  MaxSeasonRewardCycleTable: [
    { SeasonID: 1, RewardType: RewardType.RewardType_Emotion, RewardID: 4 },
  ],
});

const play = (rankData: Partial<proto.RankData>): SeasonRankCommonFunc => {
  logIn({ rankData });
  return SeasonRankCommonFunc.getInstance();
};

let ladder: SeasonRankCommonFunc;
beforeEach(() => {
  ladder = play({ score: 60, maxScore: 60 });
});

test("the grade of any player's score; below the first step it is that one's", () => {
  const grades = [0, 10, 29, 30, 200, 9999].map((score) => ladder.getRankLevelToScore(score));
  expect(grades).toEqual([0, 0, 0, 1, 2, 3]);
  expect([ladder.getMaxSeasonRankLevel(), ladder.getMaxRankScore()]).toEqual([1, 300]);
});

test("where a grade begins and ends, and the steps around a score", () => {
  expect([1, 7].map((grade) => ladder.getRankStartScoreToLevel(grade))).toEqual([30, -1]);
  expect(ladder.getRankStartScoreToLevel(1, true)).toBe(90);
  // A score past 90 moves the search on to grade 2, so 91 finds 200. At exactly 90 it stays in
  // grade 1, where nothing is higher.
  const above = (score: number) => ladder.getRankScoreCompSelfScore(false, 1, score);
  expect([above(60), above(90), above(91), above(200)]).toEqual([90, -1, 200, -1]);
  expect(ladder.getRankScoreCompSelfScore()).toBe(90);
  expect(ladder.getRankScoreCompSelfScore(true)).toBe(30);
  expect(ladder.getRankScoreCompSelfScore(false, 7, 0)).toBe(-1);
  expect(ladder.getRankScoreCfg(1, 89)?.Score).toBe(60);
  // Grade 1 has no step at or below 20, so the lookup falls back to score 0, which no row has.
  expect(ladder.getRankScoreCfg(1, 20)).toBeUndefined();
});

test("stars are lit by the steps that have one", () => {
  // The step at 90 has no `StarNum`, so even 200 lights only two.
  expect([29, 30, 60, 200].map((score) => ladder.getRankStarsCnt(1, score))).toEqual([0, 1, 2, 2]);
});

test("the next reward of a grade is neither reached nor taken", () => {
  // The step at 60 is above 30 but already taken, which leaves 90. Grade 0 has nothing above 30.
  play({ score: 30, gotSocreRewardId: [60] });
  expect([ladder.getNextRewardScore(1), ladder.getNextRewardScore(0)]).toEqual([90, -1]);
});

test("a grade's own reward is taken once, by each player", () => {
  // The taken flags are refreshed inside `getScoreRewardData`, so it has to be called again after
  // each login.
  const isTaken = () => ladder.getScoreRewardData().get(1)?.isAlreadyReceived;
  expect(ladder.getScoreRewardData().get(1)).toMatchObject({ score: 90, rewardIdList: [11000] });
  logIn({ rankData: { gotSocreExtraRewardId: [90] } });
  expect(isTaken()).toBe(true);
  logIn();
  expect(isTaken()).toBe(false);
});

const none = { itemID: -1, itemType: -1 };
const first = { itemID: 1, itemType: 0 };

// Both number lists hold found, score, row, count and isTop. In the first case row 0 gives
// nothing, 30 is found at row 1 and 60 raises the count to 2. Looking ahead goes on to 200, which
// replaces 30 and sets the count back to 0.
test.each<[string, Partial<proto.RankData>, number[], number[], object]>([
  ["two wait to be taken", { score: 60, maxScore: 60 }, [1, 30, 1, 2, 0], [1, 200, 1, 0, 0], first],
  [
    "one was taken",
    { score: 60, maxScore: 60, gotSocreRewardId: [30] },
    [1, 60, 2, 1, 0],
    [1, 200, 2, 0, 0],
    { itemID: 2, itemType: 0 },
  ],
  [
    "the next is in the grade",
    { score: 30, maxScore: 30, gotSocreRewardId: [30] },
    [0, -1, 2, 0, 0],
    [1, 60, 2, 0, 0],
    { itemID: 2, itemType: 0 },
  ],
  [
    "the next is in a higher grade",
    { score: 90, maxScore: 90, gotSocreRewardId: [30, 60] },
    [0, -1, 4, 0, 0],
    [1, 200, 4, 0, 0],
    none,
  ],
  [
    "only the season's own is left",
    { score: 300, maxScore: 300, gotSocreRewardId: [30, 60, 200] },
    [1, 300, 5, 1, 1],
    [1, 300, 5, 1, 1],
    { itemID: 4, itemType: RewardType.RewardType_Emotion },
  ],
  [
    "the season has none of its own",
    { score: 300, maxScore: 300, gotSocreRewardId: [30, 60, 200], fightId: 9 },
    [0, -1, 6, 0, 1],
    [0, -1, 6, 0, 1],
    none,
  ],
])("the reward to show when %s", (_, rankData, due, ahead, shown) => {
  play(rankData);
  expect(checkHaveRewardCanReceive()).toEqual(due);
  expect(checkHaveRewardCanReceive(true)).toEqual(ahead);
  expect(ladder.getRankRewardItemData()).toEqual([shown]);
});
