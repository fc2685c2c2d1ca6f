/*
 * Describes each kind of task once and turns a kind and a count into the columns that task tables
 * share. `taskOf` does this for one task, and `taskColumns` runs it over a whole `Tasks` record.
 * The rows carry no ID or reward, which is left to whoever builds a table from them.
 */
import { TaskFinishType } from "@/Table/enums";

/**
 * `desc` is a function because the count stands in the middle of the sentence.
 */
interface Kind {
  readonly Type: TaskFinishType;
  readonly Title: string;
  /** Names the place as it is called on the screen: tasks have no button that leads there. */
  readonly desc: (count: number) => string;
}

/** What tasks of any feature may ask for. */
const kinds = {
  fight: {
    Type: TaskFinishType.TaskFinishType_FightCount,
    Title: "身经百战",
    desc: (count) => `完成${count}场对战`,
  },
  win: {
    Type: TaskFinishType.TaskFinishType_FightWinCount,
    Title: "旗开得胜",
    desc: (count) => `赢得${count}场对战`,
  },
  call: {
    Type: TaskFinishType.TaskFinishType_CallCardCount,
    Title: "排兵布阵",
    desc: (count) => `在对战中召唤${count}位英雄`,
  },
  strengthen: {
    Type: TaskFinishType.TaskFinishType_StrengthTimes,
    Title: "越战越勇",
    desc: (count) => `在对战中强化${count}次英雄`,
  },
  lordSkill: {
    Type: TaskFinishType.TaskFinishType_UseDevilSkillCount,
    Title: "领主之力",
    desc: (count) => `在对战中使用${count}次领主技能`,
  },
  wave: {
    Type: TaskFinishType.TaskFinishType_TeamworkWave,
    Title: "并肩作战",
    // `cooperate` has the same title, so a title can't serve as a key; the type and the text tell
    // the two apart.
    desc: (count) => `在合作中累计坚持${count}波`,
  },
  chapter: {
    Type: TaskFinishType.TaskFinishType_ChapterFightCount,
    Title: "踏上冒险",
    desc: (count) => `在“挑战”页的冒险章节中战斗${count}次`,
  },
  levelUp: {
    Type: TaskFinishType.TaskFinishType_CardLvUpCount,
    Title: "精益求精",
    desc: (count) => `在“英雄”页升级${count}次英雄`,
  },
  friend: {
    Type: TaskFinishType.TaskFinishType_AddGameFriendCount,
    Title: "广结良缘",
    desc: (count) => `在“社交”页添加${count}位好友`,
  },
  box: {
    Type: TaskFinishType.TaskFinishType_OpenBoxCount,
    Title: "满载而归",
    desc: (count) => `在“商店”页或“战斗”页打开${count}个宝箱`,
  },
  summon: {
    Type: TaskFinishType.TaskFinishType_HeroZhaoHuanChouKa,
    Title: "呼朋引伴",
    desc: (count) => `在“召唤”页召唤${count}次`,
  },
  cooperate: {
    Type: TaskFinishType.TaskFinishType_TeamworkCount,
    Title: "并肩作战",
    desc: (count) => `在“战斗”页完成${count}场合作`,
  },
  raid: {
    Type: TaskFinishType.TaskFinishType_ChallengeBossCount,
    Title: "勇斗恶魔",
    desc: (count) => `在“挑战”页的恶魔战役中战斗${count}次`,
  },
  donate: {
    Type: TaskFinishType.TaskFinishType_AllianceDonateTimes,
    Title: "添砖加瓦",
    desc: (count) => `在“社交”页的公会中捐献${count}次`,
  },
  bathe: {
    Type: TaskFinishType.TaskFinishType_AllianceHotspringAction,
    Title: "忙里偷闲",
    desc: (count) => `在公会的“温泉”页泡${count}次温泉`,
  },
  hatch: {
    Type: TaskFinishType.TaskFinishType_FarmHatchCount,
    Title: "破壳而出",
    desc: (count) => `在“社交”页的孵化基地收获${count}个精灵蛋`,
  },
  turnEggs: {
    Type: TaskFinishType.TaskFinishType_FarmStrokeEgg,
    Title: "举手之劳",
    desc: (count) => `在别人的孵化基地翻${count}次精灵蛋`,
  },
  pickUp: {
    Type: TaskFinishType.TaskFinishType_FarmPickUpWizard,
    Title: "不期而遇",
    desc: (count) => `在别人的孵化基地捡${count}次精灵`,
  },
} satisfies Record<string, Kind>;

/**
 * Derived from the record, whose literal keys `satisfies` preserves: a kind added there is at once
 * allowed in `Tasks`, and a misspelt one fails to compile.
 */
export type TaskKind = keyof typeof kinds;

/** How often what is to be done: `{ fight: 3, call: 30 }`. */
export type Tasks = Partial<Record<TaskKind, number>>;

/** What the tables of tasks have in common. */
export function taskOf(name: TaskKind, count: number) {
  // Takes `desc` out so that no function ends up in the row. One count feeds both the text and the
  // goal, so they can't disagree: `taskOf("fight", 3)` gives the text "完成3场对战" and a
  // `FinishCondition` of 3.
  const { desc, ...kind } = kinds[name];
  return { ...kind, Desc: desc(count), FinishCondition: count };
}

/**
 * Rows follow the order in which the keys were written, so `{ fight: 3, call: 30 }` puts the
 * fights first. An empty record gives an empty list.
 */
export const taskColumns = (tasks: Tasks) =>
  Object.entries(tasks).map(([name, count]) => {
    // `Object.entries` returns keys as plain strings. The guard narrows them back to `TaskKind`,
    // and a name without a kind stops the building of the table instead of yielding a broken row.
    if (!isKind(name)) throw new Error(name);
    return taskOf(name, count);
  });

function isKind(name: string): name is TaskKind {
  return name in kinds;
}
