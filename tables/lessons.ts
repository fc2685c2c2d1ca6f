/*
 * Builds the rows of the hero lessons. `lesson` turns its arguments into a full row with a shared
 * deck and reward, and the boss lessons spread that row and add `SkillTargetGridIndex`.
 */
import { RewardType } from "@/Table/enums";
import type { Rows } from ".";

/**
 * An item id; a reward of `RewardType_ItemType` is named by such an id.
 */
const DIAMOND = 2;

/** 黑桃, 艾比, 露娜, 伊芙, 拉斯特 */
const heroes = [11020, 11004, 11010, 13040, 12041];
/** 虎王, 堡垒 */
const [tiger, fortress] = [20001, 20002];

/** `picture`: of "Aiguide/yxjc_tb_…"; `script`: a row of `GuideTable`. */
const lesson = (
  ID: number,
  AreaID: number,
  MainTitle: string,
  Subtitle: string,
  Content: string,
  { picture, script, lord = tiger }: { picture: number; script: number; lord?: number },
) => ({
  ID,
  AreaID,
  MainTitle,
  Subtitle,
  Content,
  PicturePath: `Aiguide/yxjc_tb_${picture}`,
  TaskFileName: script,
  ConstDeckID: [...heroes, lord],
  RewardType: RewardType.RewardType_ItemType,
  RewardID: DIAMOND,
  RewardCount: 50,
});

/**
 * Shared title of the lessons in area 4; the subtitle tells them apart.
 */
const BOSSES = "首领技能应对";

/**
 * Script numbers don't follow the lesson ids: lesson 3 runs 2000, lesson 4 runs 2004. The deck is
 * the five heroes and then the lord, 20001 unless a lesson names another, as lesson 6 does.
 */
export default {
  AIGuideTable: [
    lesson(1, 1, "升星", "", "用银币强化主力英雄，场上所有同名英雄一起变强。", {
      picture: 3,
      script: 2001,
    }),
    lesson(2, 2, "铺满与合成", "", "先把棋盘铺满，再合成相同的英雄，火力不断档。", {
      picture: 8,
      script: 2002,
    }),
    lesson(3, 3, "领主的使用", "", "首领最强的时候，正是领主出手的时候。", {
      picture: 9,
      script: 2000,
    }),
    {
      ...lesson(4, 4, BOSSES, "树藤守卫", "他把英雄变成树桩。两个树桩合成，又是一名英雄。", {
        picture: 6,
        script: 2004,
      }),
      // One above the other: only stumps merge with each other.
      SkillTargetGridIndex: [5, 10],
    },
    {
      ...lesson(5, 4, BOSSES, "极寒冰龙", "他把英雄冻住。和同名英雄合成，冰就化了。", {
        picture: 5,
        script: 2003,
      }),
      SkillTargetGridIndex: [10],
    },
    {
      ...lesson(6, 4, BOSSES, "收割者", "他削掉英雄的等级。抢先合成，或者用盾墙挡住。", {
        picture: 7,
        script: 2005,
        lord: fortress,
      }),
      SkillTargetGridIndex: [4, 10, 3, 1],
    },
  ],
} satisfies Rows;
