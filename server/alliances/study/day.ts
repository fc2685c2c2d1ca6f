/*
 * Keeps what one player studies on one day: a boss, points, and tasks whose progress is the
 * difference between a running count of deeds and its value when the task was drawn. The day is
 * made when studyDayOf is first asked for it, after endDay has mailed what the previous one left
 * unclaimed. Claims and the client's data go through studyDayOf and so see today's state, while
 * the listener for deeds reads the saved day and starts none.
 */
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { draw } from "../../draw";
import { deed, newDay } from "../../occasions";
import { timesDone } from "../../players/deeds";
import { isOpen } from "../../players/gates";
import { sendMail } from "../../players/mails";
import type { Player } from "../../players/Player";
import { keep } from "../../players/PlayerData";
import { eachOnce, itemReward } from "../../players/rewards";
import { today } from "../../time";
import type { Study } from "./Study";

const { TaskFinishType_TeamworkCount, TaskFinishType_TeamworkWave } = tab.TaskFinishType;
const { OpenFunctionName_CooperationModel } = tab.OpenFunctionName;

/** What a member can hand in a day, and has to for the reward. */
export const MOST_POINTS = 100;
/**
 * Four that bring a material and one that brings none.
 */
const TASKS = 5;

export const dayReward = (): proto.RewardSimpleInfo =>
  itemReward(proto.ConstItemID.CTI_Diamond, 20);

interface Task {
  /** Of its row. */
  readonly id: number;
  /** How often it had been done before. */
  readonly from: number;
  isClaimed: boolean;
}

interface Day {
  readonly day: number;
  readonly boss: number;
  points: number;
  isRewarded: boolean;
  readonly tasks: Task[];
}

/**
 * Day 0 means that there is nothing to end. studyDayOf builds a new object from it with a task
 * list of its own, so this shared one isn't filled in.
 */
const none: Day = { day: 0, boss: 0, points: 0, isRewarded: false, tasks: [] };

/** It belongs to the player: a new alliance renews nothing. */
const kept = keep<{ studyDay: Day }>({ studyDay: none });

/** What a member studies today. Each has a boss of their own, or nobody would trade. */
export function studyDayOf(player: Player, study: Study): Day {
  // Has to come first: the assignment below would overwrite yesterday's tasks and points before
  // their rewards were mailed.
  endDay(player);
  const own = kept(player);
  if (own.studyDay.day !== today()) {
    const { AllianceStudyBossTable: bosses } = tab.Data;
    // The counter belongs to the alliance's study, so members get the bosses in turn. With 6
    // bosses and the counter at 7, this member gets the one at index 1 and the counter goes to 8.
    const boss = bosses[study.bosses++ % bosses.length]?.ID ?? 0;
    own.studyDay = { ...none, day: today(), boss, tasks: tasksFor(player, boss) };
    // Also while nobody is told of it.
    player.mayHaveChanged = true;
  }
  return own.studyDay;
}

export const bossOf = ({ boss }: Pick<Day, "boss">): tab.AllianceStudyBossTable | undefined =>
  tab.Data.AllianceStudyBossTableByID.getValue(boss);

/** What was earned yesterday and not claimed comes by mail. */
function endDay(player: Player): void {
  const own = kept(player);
  const { day, points, isRewarded, tasks } = own.studyDay;
  if (day === 0 || day === today()) return;
  const finished = tasks.filter((task) => stateOf(player, task) === State.Claimable);
  const rewards = finished.flatMap(({ id }) => rewardsOfTask(id));
  if (points >= MOST_POINTS && !isRewarded) rewards.push(dayReward());
  // Cleared before the mail goes out, so a second call, from newDay or studyDayOf, stops at day 0
  // and sends nothing twice.
  own.studyDay = none;
  if (rewards.length > 0)
    sendMail(player, {
      title: "公会研究奖励",
      content: "这是你昨天在公会研究中还没有领取的奖励。",
      rewards: eachOnce(rewards),
    });
}

newDay.on(endDay);

// --- Tasks ---

enum State {
  /**
   * These numbers go to the client as they are, as the state of tasks and of the day's reward.
   */
  Open = 0,
  Claimable = 1,
  Claimed = 2,
}

const rowOf = (id: number) => tab.Data.AllianceStudyTaskTableByID.getValue(id);

/** The materials of four other bosses, to be traded, and once only common ones. */
function tasksFor(player: Player, ownBoss: number): Task[] {
  const { AllianceStudyBossTable: bosses, AllianceStudyTaskTable: table } = tab.Data;
  const materials = bosses.map(({ NeedItem }) => NeedItem);
  const others = bosses.filter(({ ID }) => ID !== ownBoss).map(({ NeedItem }) => NeedItem);
  const chosen: tab.AllianceStudyTaskTable[] = [];
  // The null at the end stands for the task without a material.
  for (const material of [...draw(others, TASKS - 1), null]) {
    // A row must bring the right kind of reward, be open to the player, and differ from the tasks
    // chosen so far in type or value. Otherwise one deed could finish two equal tasks.
    const rows = table.filter(
      ({ RewardId, TaskType, TaskValue }) =>
        (material === null
          ? !RewardId.some((id) => materials.includes(id))
          : RewardId.includes(material)) &&
        isOpenTo(player, TaskType) &&
        !chosen.some((other) => other.TaskType === TaskType && other.TaskValue === TaskValue),
    );
    chosen.push(...draw(rows, 1));
  }
  // The count so far is the starting point, so earlier deeds don't help.
  return chosen.map(({ ID: id, TaskType }) => ({
    id,
    from: timesDone(player, TaskType),
    isClaimed: false,
  }));
}

function isOpenTo(player: Player, type: tab.TaskFinishType): boolean {
  const isForTwo = type === TaskFinishType_TeamworkCount || type === TaskFinishType_TeamworkWave;
  return !isForTwo || isOpen(player, OpenFunctionName_CooperationModel);
}

function rewardsOfTask(id: number): proto.RewardSimpleInfo[] {
  const row = rowOf(id);
  return row ? rewardsOf(row.RewardId, row.RewardCountAc, row.RewardTypeAc) : [];
}

/**
 * With a value of 3 and a start of 10, a count of 12 scores 2, and a count of 15 scores 3, as it
 * is capped.
 */
function scoreOf(player: Player, { id, from }: Task): number {
  const row = rowOf(id);
  return row ? Math.min(row.TaskValue, timesDone(player, row.TaskType) - from) : 0;
}

function stateOf(player: Player, task: Task): State {
  if (task.isClaimed) return State.Claimed;
  // A task whose row no longer exists scores 0 against infinity and stays open.
  const isDone = scoreOf(player, task) >= (rowOf(task.id)?.TaskValue ?? Number.POSITIVE_INFINITY);
  return isDone ? State.Claimable : State.Open;
}

/**
 * With the day in it, yesterday's id matches nothing today, even if the same row is drawn again.
 */
const uuidOf = (task: Task): string => `${today()}-${task.id}`;

const infoOfTask = (player: Player, task: Task): proto.AllianceStudyTask =>
  new proto.AllianceStudyTask({
    taskId: task.id,
    UUId: uuidOf(task),
    score: scoreOf(player, task),
    state: stateOf(player, task),
  });

/** Null when there is nothing to claim, or no longer. */
export function claimTask(player: Player, study: Study, uuid: string) {
  const task = studyDayOf(player, study).tasks.find((other) => uuidOf(other) === uuid);
  if (!task || stateOf(player, task) !== State.Claimable) return null;
  // Marked before the reward is given, so the same task can't be claimed again.
  task.isClaimed = true;
  return player.give(rewardsOfTask(task.id));
}

/** Members hear of each task that they have finished. */
deed.on((player, type, count) => {
  const { day, tasks } = kept(player).studyDay;
  if (day !== today() || !player.role.allianceData?.allianceID) return;
  const finished = tasks.filter((task) => {
    const row = rowOf(task.id);
    if (row?.TaskType !== type) return false;
    const done = timesDone(player, type) - task.from;
    // True just for the deed that crosses the line, as the count already includes it. With a value
    // of 3, going from 2 to 4 is told, and going on from 4 to 5 is not.
    return done >= row.TaskValue && done - count < row.TaskValue;
  });
  if (finished.length === 0) return;
  const changeTasks = finished.map((task) => infoOfTask(player, task));
  player.send(Ptl.AllianceStudyTaskChangePush, { changeTasks });
});

// --- What the client knows of it ---

export function roleDataOf(player: Player, study: Study): proto.AllianceStudyRoleData {
  const { boss: todayBossId, points: todayPoint, isRewarded, tasks } = studyDayOf(player, study);
  // The points alone decide this. A reward already taken is shown as claimed whatever the points
  // are.
  const canClaim = todayPoint >= MOST_POINTS;
  return new proto.AllianceStudyRoleData({
    todayBossId,
    todayPoint,
    todayReward: dayReward(),
    todayRewardStatus: isRewarded ? State.Claimed : canClaim ? State.Claimable : State.Open,
    todayTaskList: tasks.map((task) => infoOfTask(player, task)),
  });
}
