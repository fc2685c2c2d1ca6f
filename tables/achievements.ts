/*
 * Computes the rows of the title and achievement tables when the module loads. `family` numbers
 * titles upwards from a first ID, `ladder` unrolls stretches into thresholds, and `awardFor` picks
 * one award for each threshold. The two tables are linked by bare numbers: the IDs in a ladder's
 * `titles` are those that `family` gives out by position, so a title inserted in the middle of a
 * family shifts every later one and the ladders must follow.
 */
import { AchievementType, ItemQuality, RewardType, RoleTitleType } from "@/Table/enums";
import type { Rows } from ".";
import { FIRE_MOUNTAIN } from "./battleMaps";

const {
  RoleTitleType_FightTypeTitle: Fight,
  RoleTitleType_LevelTypeTitle: Level,
  RoleTitleType_HatchTypeTitle: Hatch,
  RoleTitleType_TaoShaTypeTitle: LastOne,
  RoleTitleType_SeasonTypeTitle: Season,
} = RoleTitleType;

const GOLD = 1;
const DIAMOND = 2;

/** The later in a family, the rarer it looks. */
const qualities = [
  ItemQuality.ItemQuality_White,
  ItemQuality.ItemQuality_Blue,
  ItemQuality.ItemQuality_Violet,
  ItemQuality.ItemQuality_Golden,
];
/**
 * Runs parallel to `qualities`: one index picks from both, so they must keep the same order and
 * length.
 */
const grounds = ["white", "blue", "violet", "golden"];

/** Titles of a family, the easiest first. */
function family(first: number, type: RoleTitleType, icon: string, titles: readonly string[]) {
  return titles.map((Title, i) => {
    // Spreads the family evenly over the four qualities. Seven titles get 0, 0, 1, 1, 2, 2, 3 and
    // six get 0, 0, 1, 2, 2, 3. As `i` stays below the number of titles, the result stays below
    // four.
    const rarity = Math.floor((i * qualities.length) / titles.length);
    return {
      ID: first + i,
      Title,
      TitleType: type,
      Quality: qualities[rarity]!,
      Qv_bg: `title/${grounds[rarity]}`,
      Qv_icon: `title/${icon}`,
    };
  });
}

/** The best of a season wear them until the next one ends. Their pictures have the words. */
const seasonTitles = ["赛季冠军", "赛季亚军", "赛季季军"].map((Title, i) => ({
  ID: 401 + i,
  Title,
  TitleType: Season,
  Quality: qualities[3 - i]!,
  Qv_bg: `title/${grounds[3 - i]}`,
  Qv_icon: `title/season${i + 1}`,
}));

/** Thresholds: from the one before up to each `to`, `by` so many. */
function ladder(...stretches: readonly { to: number; by: number }[]): number[] {
  // The 0 only gives the first stretch something to add to, and is cut off again at the end. A
  // stretch goes on from the last threshold, so 25 by 1 and then 100 by 15 gives 1 to 25, 40, 55,
  // 70, 85, 100. `to` must lie a whole number of `by` away, or the last step passes it; `by` must
  // be above zero for the loop to end.
  const steps = [0];
  for (const { to, by } of stretches) while (steps.at(-1)! < to) steps.push(steps.at(-1)! + by);
  return steps.slice(1);
}

interface Ladder {
  readonly type: AchievementType;
  /**
   * Later thresholds count up from here, so the ranges of two ladders must not meet. The first
   * ladder has 63 thresholds and takes 1 to 63.
   */
  readonly firstId: number;
  readonly steps: readonly number[];
  /** By threshold. */
  readonly titles: Readonly<Record<number, number>>;
}

/**
 * A key in `titles` has to be a threshold that the ladder really reaches, or no row awards that
 * title. The role levels drop their first four steps, so position 0 there is level 5.
 */
const ladders: readonly Ladder[] = [
  {
    type: AchievementType.AchievementType_PvpWinCount,
    firstId: 1,
    steps: ladder(
      { to: 100, by: 10 },
      { to: 500, by: 50 },
      { to: 1000, by: 100 },
      { to: 5000, by: 100 },
    ),
    titles: { 100: 101, 500: 102, 1000: 103, 2000: 104, 3000: 105, 4000: 106, 5000: 107 },
  },
  {
    type: AchievementType.AchievementType_RoleLevel,
    firstId: 1001,
    steps: ladder({ to: 60, by: 1 }).slice(4),
    titles: { 10: 201, 20: 202, 30: 203, 40: 204, 50: 205, 60: 206 },
  },
  {
    type: AchievementType.AchievementType_FarmCollect,
    firstId: 2001,
    steps: ladder({ to: 20_000, by: 2000 }, { to: 420_000, by: 4000 }, { to: 820_000, by: 10_000 }),
    titles: { 10000: 301, 100000: 302, 200000: 303, 400000: 304, 600000: 305, 800000: 306 },
  },
  {
    type: AchievementType.AchievementType_TaoShaTop1Count,
    firstId: 3001,
    steps: ladder({ to: 25, by: 1 }, { to: 100, by: 15 }, { to: 3000, by: 50 }),
    titles: { 20: 501, 100: 502, 500: 503, 1000: 504, 2000: 505, 3000: 506 },
  },
];

const FIRST_PLACE_FRAME = 306;
/** Of the player, for a battle map. */
const MAP_LEVEL = 15;

/**
 * The order of the checks is the order of precedence: a title, then the two special awards, then
 * diamonds and gold by turns. In the first ladder 10 wins give 10 diamonds, 20 wins give 500 gold,
 * and 100 wins give title 101 instead of the gold due at position 9.
 */
function awardFor({ type, titles }: Ladder, Param: number, position: number) {
  const award = (type: RewardType, id: number, count = 1) => ({
    AchievementAwardType: type,
    AchievementAwardId: id,
    AchievementAwardCount: count,
  });
  // Undefined for thresholds without a title, whatever the type says; the check below relies on no
  // title having ID 0.
  const title = titles[Param];
  if (title) return award(RewardType.RewardType_Title, title);
  if (type === AchievementType.AchievementType_TaoShaTop1Count && position === 0)
    return award(RewardType.RewardType_AvatarFrame, FIRST_PLACE_FRAME);
  if (type === AchievementType.AchievementType_RoleLevel && Param === MAP_LEVEL)
    return award(RewardType.RewardType_BattleMap, FIRE_MOUNTAIN);
  return position % 2 === 0
    ? award(RewardType.RewardType_ItemType, DIAMOND, 10)
    : award(RewardType.RewardType_ItemType, GOLD, 500);
}

/**
 * An achievement's ID is its place in the ladder, so a step added to an early stretch renumbers
 * all that follow in it.
 */
export default {
  TitleTable: [
    ...family(101, Fight, "fight", [
      "初露锋芒",
      "百战老将",
      "千锤百炼",
      "所向披靡",
      "常胜将军",
      "一骑当千",
      "不败传说",
    ]),
    ...family(201, Level, "level", [
      "崭露头角",
      "小有名气",
      "独当一面",
      "声名远扬",
      "一代宗师",
      "登峰造极",
    ]),
    ...family(301, Hatch, "hatch", [
      "养蛋新手",
      "精灵玩伴",
      "孵化能手",
      "精灵管家",
      "孵化大师",
      "万灵之友",
    ]),
    ...seasonTitles,
    ...family(501, LastOne, "lastOne", [
      "吃鸡新星",
      "生存专家",
      "最后赢家",
      "逃杀霸主",
      "孤胆英雄",
      "大逃杀王",
    ]),
  ],
  AchievementTable: ladders.flatMap((ladder) =>
    ladder.steps.map((Param, position) => ({
      ID: ladder.firstId + position,
      AchievementType: ladder.type,
      Param,
      ...awardFor(ladder, Param, position),
    })),
  ),
  TipsTable: {
    AchievenmentRewardStep_hasGot: "奖励已经领取过了",
    AchievenmentRewardStep_cannt: "还没有达到领取条件",
  },
} satisfies Rows;
