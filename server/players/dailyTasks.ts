import { GuideStep } from "@/Logic/Guide/GuideConfig.rules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { draw } from "../draw";
import { deed } from "../occasions";
import { countDeed, timesDone } from "./deeds";
import { isOpen } from "./gates";
import { canDo } from "./openTasks";
import type { Player } from "./Player";
import { keep, keepToday } from "./PlayerData";

const { Open, Reward } = proto.TaskState;
const { OpenFunctionName_TaskEvery } = tab.OpenFunctionName;
const { TaskFinishType_DailyTaskCount } = tab.TaskFinishType;

const MOST = 3;

interface Task {
  readonly taskId: number;
  /** How often the player had done what it asks for when it came. */
  readonly from: number;
  /** The score that the player was told of. */
  told: number;
}

const kept = keep<{ dailyTasks: Task[] }>({ dailyTasks: [] });
const today = keepToday({ hasNewTasks: false });

const rowOf = ({ taskId }: Task) => tab.Data.TaskTableByTaskId.getValue(taskId);
const idOf = ({ taskId }: Task): string => `task-${taskId}`;

function scoreOf(player: Player, task: Task): number {
  const row = rowOf(task);
  return row ? Math.min(row.Param, timesDone(player, row.Type) - task.from) : 0;
}

const isDone = (player: Player, task: Task): boolean =>
  scoreOf(player, task) === rowOf(task)?.Param;

const show = (player: Player, task: Task): proto.TaskData =>
  new proto.TaskData({
    UUId: idOf(task),
    taskId: task.taskId,
    state: isDone(player, task) ? Reward : Open,
    score: scoreOf(player, task),
  });

/** The client shows the entry from then on. */
export const hasDailyTasks = (player: Player): boolean =>
  player.role.guideTrunk >= GuideStep.GuideTrunkDone && isOpen(player, OpenFunctionName_TaskEvery);

/** Once a day; answers whether that was now. Older tasks stay. */
export function fillUp(player: Player): boolean {
  if (today(player).hasNewTasks || !hasDailyTasks(player)) return false;
  today(player).hasNewTasks = true;
  const { dailyTasks } = kept(player);
  while (dailyTasks.length < MOST) {
    const task = drawTask(player);
    if (!task) break;
    dailyTasks.push(task);
  }
  return true;
}

/** Unlike all that the player has. */
function drawTask(player: Player): Task | undefined {
  const types = kept(player).dailyTasks.map((task) => rowOf(task)?.Type);
  const rows = tab.Data.TaskTable.filter(
    ({ Type }) => !types.includes(Type) && canDo(player, Type),
  );
  const [row] = draw(rows, 1);
  return row && { taskId: row.TaskId, from: timesDone(player, row.Type), told: 0 };
}

export const dailyTasksOf = (player: Player): proto.TaskData[] =>
  kept(player).dailyTasks.map((task) => show(player, task));

/** The tasks that have moved on since the last time. */
export function taskNews(player: Player): proto.TaskData[] {
  const news = kept(player).dailyTasks.filter((task) => task.told !== scoreOf(player, task));
  for (const task of news) task.told = scoreOf(player, task);
  return news.map((task) => show(player, task));
}

/** Takes a task that is done off the list. */
export function takeTask(player: Player, id: string): tab.TaskTable | undefined {
  const { dailyTasks } = kept(player);
  const place = dailyTasks.findIndex((task) => idOf(task) === id && isDone(player, task));
  const [task] = place < 0 ? [] : dailyTasks.splice(place, 1);
  return task && rowOf(task);
}

/** A new task in place of one that isn't done, or without an id one more. Only then `pay` is asked. */
export function renewTask(
  player: Player,
  id: string | null,
  pay: () => boolean,
): proto.TaskData | null {
  const { dailyTasks } = kept(player);
  const place =
    id === null
      ? dailyTasks.length
      : dailyTasks.findIndex((task) => idOf(task) === id && !isDone(player, task));
  const isPossible = hasDailyTasks(player) && place >= 0 && place < MOST;
  const task = isPossible && drawTask(player);
  if (!task || !pay()) return null;
  dailyTasks[place] = task;
  return show(player, task);
}

// Finishing them is something that other tasks ask for.
deed.on((player, what, times) => {
  const done = timesDone(player, what);
  const isFinished = kept(player).dailyTasks.some((task) => {
    const row = rowOf(task);
    const target = task.from + (row?.Param ?? 0);
    return row?.Type === what && done >= target && done - times < target;
  });
  if (isFinished) countDeed(player, TaskFinishType_DailyTaskCount);
});
