import { RewardType } from "@/Table/enums";
import type { Rows } from ".";
import { type TaskKind, taskOf } from "./activities/taskKinds";
import { countFor, GOLD } from "./activities/worth";

const { RewardType_ItemType, RewardType_BoxType } = RewardType;

/** Each takes five to fifteen minutes. Players have one of a kind at a time. */
const tasks: readonly (readonly [kind: TaskKind, count: number, Title: string])[] = [
  ["fight", 2, "小试牛刀"],
  ["fight", 3, "身经百战"],
  ["win", 1, "旗开得胜"],
  ["call", 30, "排兵布阵"],
  ["call", 50, "千军万马"],
  ["strengthen", 8, "越战越勇"],
  ["strengthen", 12, "百炼成钢"],
  ["lordSkill", 10, "领主之力"],
  ["lordSkill", 15, "领主之怒"],
  ["box", 2, "满载而归"],
  ["levelUp", 1, "精益求精"],
  ["summon", 1, "呼朋引伴"],
  ["chapter", 3, "翻山越岭"],
  ["chapter", 5, "勇往直前"],
  ["cooperate", 1, "并肩作战"],
  ["cooperate", 2, "形影不离"],
  ["wave", 60, "坚守阵地"],
  ["raid", 1, "勇斗恶魔"],
  ["donate", 1, "添砖加瓦"],
  ["bathe", 1, "忙里偷闲"],
  ["hatch", 2, "破壳而出"],
  ["turnEggs", 3, "举手之劳"],
  ["pickUp", 2, "不期而遇"],
];

const WOODEN_BOX = 1;
/** Heroes that everybody begins with. */
const [ABBY, LUNA, SPADE, LAST] = [11004, 11010, 11020, 12041];

const item = (TaskRewardId: number, TaskRewardCount: number) => ({
  TaskRewardId,
  TaskRewardCount,
  TaskRewardType: RewardType_ItemType,
});
const gold = item(GOLD, countFor(30, GOLD));
const box = { TaskRewardId: WOODEN_BOX, TaskRewardCount: 1, TaskRewardType: RewardType_BoxType };
/** Each is worth what one more task costs. */
const rewards = [gold, box, item(ABBY, 8), gold, box, item(LAST, 3)];

/** A better box takes longer to fill. */
const goalBoxes = [
  { id: 21, Score: 60, BoxLevel: [1, 1, 1, 2] },
  { id: 22, Score: 80, BoxLevel: [1, 1, 2, 2] },
  { id: 23, Score: 100, BoxLevel: [1, 2, 2, 2] },
];

/** Each is worth what its advert costs where none can be watched. */
const gifts = [
  [GOLD, countFor(10, GOLD)],
  [LUNA, 3],
  [SPADE, 3],
] as const;

export default {
  TaskTable: tasks.map(([kind, Param, Title], i) => {
    const { Type, Desc: Describe } = taskOf(kind, Param);
    const reward = rewards[i % rewards.length];
    return { TaskId: i + 1, Type, Title, Describe, Param, Score: 20, ...reward };
  }),
  TaskGiftTable: gifts.map(([GiftTaskRewardId, GiftTaskRewardCount], i) => ({
    GiftId: i + 1,
    Score: 10,
    GiftRewardType: RewardType_ItemType,
    GiftTaskRewardId,
    GiftTaskRewardCount,
  })),
  /** They take turns. */
  TaskBoxGroupTable: goalBoxes.map(({ id, Score }) => ({ BoxGroupId: id, Score })),
  RankBoxTable: goalBoxes.map(({ id, BoxLevel }) => ({ BoxGroupID: id, BoxLevel })),
  TipsTable: { PleaseGetTopBoxes: "请先领取上方的宝箱" },
} satisfies Rows;
