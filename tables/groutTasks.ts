import { RewardType } from "@/Table/enums";
import type { Rows } from ".";
import { type Tasks, taskColumns } from "./activities/taskKinds";
import { ADVERT_TICKET, countFor, DIAMOND, GOLD } from "./activities/worth";

const { RewardType_ItemType, RewardType_BoxType } = RewardType;

/** In the order in which they open. All of it is open to new players. */
const steps: readonly Tasks[] = [
  { fight: 1, call: 20, levelUp: 1, box: 1 },
  { win: 1, strengthen: 5, lordSkill: 5, levelUp: 2 },
  { chapter: 2, fight: 5, call: 100, box: 3 },
  { win: 3, friend: 1, strengthen: 20, levelUp: 3 },
  { chapter: 5, lordSkill: 30, fight: 10, win: 5 },
];

/** Of each step: wood, silver, and magic for the last. */
const boxes = [1, 1, 2, 2, 3];

const items = [GOLD, DIAMOND, GOLD, ADVERT_TICKET];

/** Diamonds that the reward of a task is worth. */
const TASK = 10;

const talk = [
  "完成任务，领取奖励，我们一步一步变强！",
  "别着急，新手任务没有时间限制。",
  "把相同的英雄合成，守塔就更轻松了。",
  "攒够卡牌和金币，记得去“英雄”页升级。",
  "每个阶段的最后，都有宝箱在等着你！",
];

export default {
  GroutTaskTable: steps.flatMap((tasks, i) =>
    taskColumns(tasks).map((task, place) => ({
      ID: 100 * (i + 1) + place + 1,
      Step: i + 1,
      ...task,
      RewardType: RewardType_ItemType,
      RewardID: items[place]!,
      RewardCount: countFor(TASK, items[place]!),
    })),
  ),
  GroutStepTable: boxes.map((RewardID, i) => ({
    Step: i + 1,
    RewardType: RewardType_BoxType,
    RewardID,
    RewardCount: 1,
  })),
  GroutHeroTalkTable: talk.map((TalkTip, ID) => ({ ID, TalkTip })),
  TipsTable: { NotFinishGroutStepTask: "请先领取本阶段全部任务的奖励" },
} satisfies Rows;
