/*
 * Turns a short list of tasks in mobile QQ into table rows, splitting each `reward` pair into an
 * item id and a count.
 */
import { QQClientTaskType, RewardType } from "@/Table/enums";
import type { Rows } from ".";
import { ADVERT_TICKET, DIAMOND, GOLD } from "./activities/worth";

/**
 * The place gives the id, 1 to 4, so add new tasks at the end to keep the old ids. `as const`
 * keeps `reward` a pair of fixed length, which the destructuring below relies on.
 */
const tasks = [
  {
    QQTaskType: QQClientTaskType.QQClientTaskType_QQMessageSubscribe,
    QQTaskTitle: "订阅游戏消息",
    QQTaskDesc: "第一时间知道新活动",
    reward: [DIAMOND, 30],
  },
  {
    QQTaskType: QQClientTaskType.QQClientTaskType_QQSysSubscribe,
    QQTaskTitle: "订阅互动消息",
    QQTaskDesc: "好友的邀请不再错过",
    reward: [ADVERT_TICKET, 3],
  },
  {
    QQTaskType: QQClientTaskType.QQClientTaskType_QQSign,
    QQTaskTitle: "添加彩签",
    QQTaskDesc: "在彩签里一键进入游戏",
    reward: [GOLD, 1500],
  },
  {
    QQTaskType: QQClientTaskType.QQClientTaskType_QQJoin,
    QQTaskTitle: "查看玩家群",
    QQTaskDesc: "和其他召唤师聊聊阵容",
    reward: [DIAMOND, 30],
  },
] as const;

/** What players of mobile QQ can do there for the game. */
export default {
  QQClientTaskTable: tasks.map(({ reward: [RewardIDSet, RewardCountSet], ...task }, i) => ({
    ID: i + 1,
    RewardIDSet,
    RewardCountSet,
    ...task,
    RewardTypeSet: RewardType.RewardType_ItemType,
  })),
} satisfies Rows;
