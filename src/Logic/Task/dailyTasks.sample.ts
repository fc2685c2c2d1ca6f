/*
 * Offers the daily task window in several states for the development samples. Each sample logs a
 * player in, opens the window and plays a server answer built from the game's tables; the
 * replacement samples then open their popup on top.
 */
import type { Samples } from "@/dev/samples";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { logIn } from "@/testing/player";
import { serverSays } from "@/testing/serverSays";

const { Open, Reward, HaveReward } = proto.TaskState;

/** So many tasks, of which the second one is done. */
const tasks = (count: number) =>
  tab.Data.TaskTable.slice(0, count).map(({ TaskId: taskId, Param }, i) => {
    const isDone = i === 1;
    // A task in progress stands at half its goal, rounded down: a Param of 5 gives 2.
    const score = isDone ? Param : Math.floor(Param / 2);
    return new proto.TaskData({ UUId: `${taskId}`, taskId, score, state: isDone ? Reward : Open });
  });

const gifts = (taken: number) =>
  tab.Data.TaskGiftTable.map(({ GiftId: giftId }, i) => {
    // With taken at 1, the first gift counts as claimed and the others stay open.
    const state = i < taken ? HaveReward : Open;
    return new proto.GiftInfo({ UUId: `${giftId}`, giftId, state });
  });

async function open(fields: Partial<proto.Msg_TaskInfoRsp>): Promise<void> {
  logIn({ rankData: { score: 100, historyMaxScore: 100 } });
  await openPopup("prefab/TaskDetailLayer", { showAction: false });
  const [goal] = tab.Data.TaskBoxGroupTable;
  // Sent once the window is open. The fields of a sample come last and replace these defaults.
  serverSays(Ptl.TaskInfoRsp, {
    boxGroupId: goal?.BoxGroupId,
    goalBoxScore: 40,
    taskFreeRefreshTimes: 1,
    dailyTasks: tasks(3),
    dailyGifts: gifts(1),
    ADReplaceRefreshTimes: 3,
    ...fields,
  });
}

export default {
  "three tasks": () => open({}),
  "one is missing, and all gifts are taken": () =>
    open({ dailyTasks: tasks(2), dailyGifts: gifts(3), DemondUseRefreshTimes: 1 }),
  "the goal box is full": () =>
    open({ goalBoxScore: 70, dailyTasks: tasks(2), adRefreshLeftSec: 5000 }),
  async "a free replacement"() {
    await open({});
    await openPopup("prefab/changeTasklayer", { showAction: false });
  },
  async "a paid replacement"() {
    await open({});
    await openPopup("prefab/BuychangeTasklayer", { showAction: false });
  },
} satisfies Samples;
