/*
 * Builds the tasks and score steps of two events from lists of what each day asks. `tasksOf` makes
 * the task rows, and `stepsFor` counts those same rows to place its steps, so a change to the days
 * moves the scores with it. Each event must pass the same list to both.
 */
import { RewardType } from "@/Table/enums";
import type { Rows } from ".";
import { type Tasks, taskColumns } from "./activities/taskKinds";
import { ADVERT_TICKET, countFor, DIAMOND, GOLD } from "./activities/worth";

const road: readonly Tasks[] = [
  { fight: 3, call: 30, win: 1, strengthen: 5, levelUp: 1 },
  { fight: 4, lordSkill: 5, win: 2, levelUp: 1, friend: 1 },
  { fight: 5, call: 60, win: 2, strengthen: 10, levelUp: 2 },
  { fight: 5, lordSkill: 10, win: 3, call: 80, levelUp: 2 },
  { fight: 6, strengthen: 15, win: 3, call: 100, levelUp: 3 },
  { fight: 8, lordSkill: 15, win: 4, strengthen: 20, levelUp: 3 },
  { fight: 10, call: 150, win: 5, strengthen: 25, levelUp: 4 },
];

const mayDays: readonly Tasks[] = [
  { fight: 3, box: 2, win: 1, call: 50, levelUp: 1 },
  { fight: 5, strengthen: 10, win: 2, box: 3, lordSkill: 5 },
  { fight: 5, call: 80, win: 3, box: 3, levelUp: 2 },
  { fight: 6, strengthen: 15, win: 3, box: 4, lordSkill: 10 },
  { fight: 8, call: 100, win: 4, box: 5, levelUp: 2 },
];

/** Worth, in diamonds. */
const TASK = 10;
const ADVERT = 20;
const STEP = 50;

/** The first tasks of a day have a second reward for watching an advert. */
const ADVERTS = 3;
const SCORE = 15;
const ADVERT_SCORE = 5;

const { RewardType_ItemType } = RewardType;
/**
 * Dealt out by a task's place in its day, so every day starts again with gold.
 */
const items = [GOLD, DIAMOND, GOLD, ADVERT_TICKET, DIAMOND];

/**
 * Ids join day and place, both from 1: the second task of day 3 is 302.
 */
const tasksOf = (days: readonly Tasks[]) =>
  days.flatMap((day, d) =>
    taskColumns(day).map((task, i) => {
      const item = items[i % items.length]!;
      // From the fourth task of a day on, the condition is false, and spreading false adds no
      // columns, so those rows have no advert reward at all.
      return {
        ID: 100 * (d + 1) + i + 1,
        BelongToDay: d + 1,
        ...task,
        RewardScore: SCORE,
        RewardType: RewardType_ItemType,
        RewardID: item,
        RewardCount: countFor(TASK, item),
        ...(i < ADVERTS && {
          ADRewardScore: ADVERT_SCORE,
          ADRewardType: RewardType_ItemType,
          ADRewardID: item,
          ADRewardCount: countFor(ADVERT, item),
        }),
      };
    }),
  );

/** All of them are reached without adverts, and with a fifth of the tasks left out. */
function stepsFor(days: readonly Tasks[]) {
  const rewards = [GOLD, DIAMOND, ADVERT_TICKET, GOLD, DIAMOND, DIAMOND];
  // With 35 tasks this is 0.8 * 15 * 35 = 420, so the six steps lie 70 apart; with 25 it is 300,
  // and they lie 50 apart. Nothing rounds the steps: they come out whole because each task adds 2
  // to a step, which another score or number of rewards may break.
  const last = 0.8 * SCORE * tasksOf(days).length;
  return rewards.map((RewardID, i) => ({
    ScoreID: i + 1,
    NeedScore: (last * (i + 1)) / rewards.length,
    RewardType: RewardType_ItemType,
    RewardID,
    RewardCount: countFor(STEP, RewardID),
  }));
}

export default {
  HeroLoadTaskTable: tasksOf(road),
  HeroLoadTaskScoreTable: stepsFor(road),
  WuyiTaskTable: tasksOf(mayDays),
  WuyiTaskScoreTable: stepsFor(mayDays),
} satisfies Rows;
