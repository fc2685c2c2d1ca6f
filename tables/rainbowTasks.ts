import { ItemQuality, RewardType } from "@/Table/enums";
import type { Rows } from ".";
import { type Tasks, taskColumns } from "./activities/taskKinds";
import { ADVERT_TICKET } from "./activities/worth";
import { heroes } from "./cards/heroes";

const { RewardType_ItemType, RewardType_RoleExp } = RewardType;
const { ItemQuality_White, ItemQuality_Blue } = ItemQuality;

const EXPERIENCE = 4;
const SWEEP_TICKET = 8;

const levels = Array.from({ length: 40 }, (_, level) => level);

/** The ladder opens with it. */
const GRADE = 3;

/** From one fight to an hour's play. */
const fightsFor = (level: number): number => 1 + (11 * level) / (levels.length - 1);

/** What players do in a fight, or in the same time elsewhere. */
const inOneFight: Tasks = {
  fight: 1,
  win: 0.5,
  call: 20,
  strengthen: 5,
  lordSkill: 6,
  wave: 40,
  chapter: 2,
};

/** All of them take about as long: the player gets one, and may change it for another. */
function tasksOf(level: number): Tasks {
  const counts = Object.entries(inOneFight).map(
    ([kind, count]) => [kind, count * fightsFor(level)] as const,
  );
  return Object.fromEntries(
    counts.filter(([, count]) => count >= 1).map(([kind, count]) => [kind, neat(count)]),
  );
}

function neat(count: number): number {
  const step = count < 20 ? 1 : 5;
  return step * Math.round(count / step);
}

const heroesOf = (quality: ItemQuality) =>
  heroes.filter((hero) => hero.quality === quality && hero.unlock <= GRADE && !hero.shape);

/**
 * Each is worth 20 diamonds, as much as finishing a task at once costs. Diamonds or gold among them
 * would let the ladder pay for itself.
 */
const goods = heroesOf(ItemQuality_White).flatMap(({ id }, i) => [
  { id, count: 5 },
  { id: ADVERT_TICKET, count: 2 },
  { id: heroesOf(ItemQuality_Blue)[i]!.id, count: 2 },
  { id: SWEEP_TICKET, count: 2 },
]);

const goodsAt = (place: number) => goods[place % goods.length]!;

export default {
  RainbowTaskTable: levels.flatMap((Level) =>
    taskColumns(tasksOf(Level)).map((task, i) => ({ ID: 100 * (Level + 1) + i, Level, ...task })),
  ),
  /** A row a level, with twice as much at the left. */
  RainbowTaskRewardTable: levels.map((ID) => {
    const [left, right] = [goodsAt(ID + 2), goodsAt(ID)];
    const isLast = ID === levels.length - 1;
    return {
      ID,
      LeftRewardType: isLast ? RewardType_RoleExp : RewardType_ItemType,
      LeftRewardID: isLast ? EXPERIENCE : left.id,
      LeftRewardCount: isLast ? 2000 : 2 * left.count,
      RightRewardType: RewardType_ItemType,
      RightRewardID: right.id,
      RightRewardCount: right.count,
    };
  }),
  TipsTable: {
    TaskOver: "赛季已经结束，请在新赛季继续",
    TaskUnOpen: "完成上一任务后开启",
    TaskInExistence: "这个任务已经更换了",
    OverTaskUpLvTip: "赛季最后一天不能升级奖励",
    AlreadyUpLv: "奖励已经升级过了",
    TodayRefreshTaskUseUp: "今日更换任务的次数已用完",
  },
} satisfies Rows;
