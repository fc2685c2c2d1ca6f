/*
 * Answers what the client asks about daily tasks: the list, the reward of a finished task, the
 * gift for a watched advert, the box for collected score, and a replaced or added task. Rewarded
 * tasks and gifts add to the score in `goalOf`; opening a box spends it and moves on to the next
 * box. `doneToday` holds what limits gifts and refreshes. The handlers that pay check first, then
 * change this state, and only then send their response. The last part estimates for the economy
 * what a day's tasks are worth.
 */
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { boxOfGroup } from "@/Logic/PullCard/boxOfGroup.rules";
import { gradeOfScore } from "@/Logic/Season/gradeOfScore.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { brings, worthOf } from "../economy";
import { atRest } from "../occasions";
import { advertsUsed, isAdvertLeft, takeWatchedAdvert } from "../players/adverts";
import {
  dailyTasksOf,
  fillUp,
  hasDailyTasks,
  renewTask,
  takeTask,
  taskNews,
} from "../players/dailyTasks";
import type { Player } from "../players/Player";
import { keep, keepToday } from "../players/PlayerData";
import { boxReward } from "../players/rewards";
import { now, startOf, today } from "../time";

const { CTI_Diamond } = proto.ConstItemID;
const { Open, HaveReward } = proto.TaskState;
const { TRT_Replace_Diamond, TRT_Replace_AD, TRT_Diamond, TRT_AD } = proto.TaskRefreshType;
const {
  AdvertPosType_ChangeEveryDayTask: REPLACE,
  AdvertPosType_ResetEveryDayTask: ADD,
  AdvertPosType_TaskEveryDayGift: GIFT,
} = tab.AdvertPosType;
const Box = proto.Msg_TaskGetGoalBoxRsp.ErrorCode;
const Gift = proto.Msg_TaskGetGiftRsp.ErrorCode;
const Task = proto.Msg_TaskGetRewardRsp.ErrorCode;
const Refresh = proto.Msg_TaskRefreshRsp.ErrorCode;

/** `opened`: how many boxes, each of which was followed by the next one of the table. */
const goalOf = keep<{ goalBox: { opened: number; score: number } }>({
  goalBox: { opened: 0, score: 0 },
});

/**
 * `taskGifts` lists the ids of the gifts taken. `tasksBought` counts only added tasks paid for
 * with diamonds, and `payFor` holds it against the limit; replacements don't count towards it.
 */
const doneToday = keepToday<{ taskGifts: number[]; hasReplacedTask: boolean; tasksBought: number }>(
  { taskGifts: [], hasReplacedTask: false, tasksBought: 0 },
);

/**
 * The boxes go round in a circle: with 3 rows and 4 boxes opened, 4 % 3 gives row 1, the second.
 * An empty table makes the index NaN and the result undefined, which callers have to expect.
 */
function boxOf(player: Player): tab.TaskBoxGroupTable | undefined {
  const boxes = tab.Data.TaskBoxGroupTable;
  return boxes[goalOf(player).goalBox.opened % boxes.length];
}

// --- What there is ---

function tell(player: Player): void {
  player.send(Ptl.TaskInfoRsp, {
    boxGroupId: boxOf(player)?.BoxGroupId,
    goalBoxScore: goalOf(player).goalBox.score,
    dailyTasks: dailyTasksOf(player),
    dailyGifts: tab.Data.TaskGiftTable.map(({ GiftId: giftId }) => {
      const isTaken = doneToday(player).taskGifts.includes(giftId);
      const state = isTaken ? HaveReward : Open;
      // The id of the gift doubles as its UUId, in text. TaskGetGiftReq finds the row by the same
      // text, so both have to be formed alike.
      return new proto.GiftInfo({ UUId: String(giftId), giftId, state });
    }),
    ...refreshesLeft(player),
    adRefreshLeftSec: secondsToAdvert(player),
  });
}

/**
 * The first two figures are what is left, while the diamond one counts up from 0 as tasks are
 * bought. Without a row for the advert's position, its allowance counts as 0.
 */
function refreshesLeft(player: Player) {
  const { hasReplacedTask, tasksBought } = doneToday(player);
  const adverts = tab.Data.AdvertPosTableByAdvertPos.getValue(REPLACE)?.EveryDayAdvertCount ?? 0;
  return {
    taskFreeRefreshTimes: hasReplacedTask ? 0 : 1,
    ADReplaceRefreshTimes: adverts - advertsUsed(player, REPLACE),
    DemondUseRefreshTimes: tasksBought,
  };
}

/**
 * Zero while an advert for an added task is left; otherwise the wait until the next day starts, so
 * 3600 an hour before that.
 */
const secondsToAdvert = (player: Player): number =>
  isAdvertLeft(player, ADD) ? 0 : startOf(today() + 1) - now();

// Tasks are filled up before the check, so that the list already has the new ones. A player
// without daily tasks gets no response.
answer(Ptl.TaskInfoReq, (_message, player) => {
  fillUp(player);
  if (hasDailyTasks(player)) tell(player);
});

function lookForNewOnes(player: Player): void {
  if (fillUp(player)) tell(player);
}

atRest.on((player) => {
  // Comes before the check of the grade, so newcomers get their tasks filled up too and miss only
  // the banner.
  lookForNewOnes(player);
  // Newcomers find no entry that a banner could speak of.
  if (gradeOfScore(player.role.rankData.historyMaxScore) < 1) return;
  const tasks = taskNews(player);
  if (tasks.length > 0) player.send(Ptl.TaskPushTaskInfo, { tasks });
});

// --- What it brings ---

const rewardsOfTask = ({ TaskRewardId, TaskRewardCount, TaskRewardType }: tab.TaskTable) =>
  rewardsOf([TaskRewardId], [TaskRewardCount], [TaskRewardType]);

answer(Ptl.TaskGetRewardReq, ({ taskUUId }, player) => {
  const task = takeTask(player, taskUUId);
  if (!task) {
    player.send(Ptl.TaskGetRewardRsp, { result: Task.Failed });
    return;
  }
  // Reached only with a task that `takeTask` handed over, so a refused claim adds no score.
  goalOf(player).goalBox.score += task.Score;
  // The `score` in the response is the row's Param, not the Score that has just gone to the box.
  const { TaskId: taskId, Param: score } = task;
  player.send(Ptl.TaskGetRewardRsp, {
    result: Task.Succeed,
    taskInfo: new proto.TaskData({ UUId: taskUUId, taskId, state: HaveReward, score }),
    rewards: player.give(rewardsOfTask(task)),
  });
});

answer(Ptl.TaskGetGiftReq, ({ giftUUId }, player) => {
  const { taskGifts } = doneToday(player);
  const gift = tab.Data.TaskGiftTable.find(({ GiftId }) => String(GiftId) === giftUUId);
  const isLeft = gift && hasDailyTasks(player) && !taskGifts.includes(gift.GiftId);
  // The order matters: the advert is taken only once the gift is known to be left, so a refused
  // gift uses up none. An unknown id finds no row and fails here as well.
  if (!isLeft || !takeWatchedAdvert(player, GIFT)) {
    player.send(Ptl.TaskGetGiftRsp, { result: Gift.Failed, giftUUId });
    return;
  }
  // This is the array that `doneToday` holds, not a copy: the push is what makes a second request
  // for the gift fail.
  taskGifts.push(gift.GiftId);
  goalOf(player).goalBox.score += gift.Score;
  const { GiftTaskRewardId, GiftTaskRewardCount, GiftRewardType } = gift;
  const rewards = rewardsOf([GiftTaskRewardId], [GiftTaskRewardCount], [GiftRewardType]);
  player.send(Ptl.TaskGetGiftRsp, {
    result: Gift.Succeed,
    giftUUId,
    rewards: player.give(rewards),
  });
});

answer(Ptl.TaskGetGoalBoxReq, ({ boxGroupId }, player) => {
  const { goalBox } = goalOf(player);
  const box = boxOf(player);
  // The request has to name the box whose turn it is; another group fails whatever the score.
  // Without a current box the comparison is with undefined and fails too.
  const isFull = box?.BoxGroupId === boxGroupId && goalBox.score >= box.Score;
  if (!isFull) {
    player.send(Ptl.TaskGetGoalBoxRsp, { result: Box.Failed });
    return;
  }
  // Only the price goes, and the rest counts towards the next box: 130 points and a box for 100
  // leave 30.
  goalBox.score -= box.Score;
  // Has to come before the response, where `boxOf` is asked again and then gives the next box.
  goalBox.opened++;
  const { RewardType_BoxGroupType } = tab.RewardType;
  player.send(Ptl.TaskGetGoalBoxRsp, {
    result: Box.Succeed,
    refreshBoxGroupId: boxOf(player)?.BoxGroupId,
    goalBoxScore: goalBox.score,
    rewards: player.give(rewardsOf([boxGroupId], [1], [RewardType_BoxGroupType])),
  });
});

// --- Other tasks ---

answer(Ptl.TaskRefreshReq, ({ refreshType, taskUUId }, player) => {
  // At midnight nobody shall pay for what comes by itself.
  lookForNewOnes(player);
  const isReplacement = refreshType === TRT_Replace_Diamond || refreshType === TRT_Replace_AD;
  // Null stands for an added task. Only a replacement passes on the id from the request and gets
  // it back in the response.
  const replaced = isReplacement ? taskUUId : null;
  // The payment goes along as a function: nothing is charged unless `renewTask` calls it. The
  // figures in the response are read afterwards and so include what was paid.
  const task = renewTask(player, replaced, () => payFor(player, refreshType));
  player.send(Ptl.TaskRefreshRsp, {
    result: task ? Refresh.Succeed : Refresh.Failed,
    ...refreshesLeft(player),
    ADRefreshLeftSec: secondsToAdvert(player),
    ...(replaced && { taskUUId: replaced }),
    ...(task && { taskInfo: task }),
  });
});

/**
 * Charges for a refresh and tells whether that worked. Each way of paying keeps its own limit, and
 * a refusal leaves the counts in `doneToday` unchanged.
 */
function payFor(player: Player, type: proto.TaskRefreshType): boolean {
  const done = doneToday(player);
  const config = tab.Data.GetKeyValue_ConfigTable();
  switch (type) {
    case TRT_Replace_Diamond:
      // The free replacement comes under the diamond type: the first one only sets the flag, later
      // ones cost diamonds.
      if (done.hasReplacedTask) return player.pay({ [CTI_Diamond]: config.TaskUpdateCostDiamond });
      done.hasReplacedTask = true;
      return true;
    case TRT_Diamond: {
      const isLeft = done.tasksBought < config.ConsumeDiamondMaxAddTaskTimes;
      // At the limit `pay` isn't called at all. With a limit of 2, the counts 0 and 1 get through
      // and 2 is refused.
      const isPaid = isLeft && player.pay({ [CTI_Diamond]: config.TaskRefreshCostDiamond });
      if (isPaid) done.tasksBought++;
      return isPaid;
    }
    case TRT_Replace_AD:
      return takeWatchedAdvert(player, REPLACE);
    case TRT_AD:
      return takeWatchedAdvert(player, ADD);
    default:
      return false;
  }
}

// --- What it is worth ---

/** Of three tasks a day, some take longer than others. */
const tasksDone = (fights: number): number => Math.min(3, fights / 5);

/**
 * Needs at least one number: an empty list gives 0 / 0, which is NaN.
 */
const mean = (numbers: readonly number[]): number =>
  numbers.reduce((sum, number) => sum + number, 0) / numbers.length;

// The gifts cost what they are worth.
brings("daily tasks", "tasks", ({ fights, cups }) => {
  const { TaskTable, TaskBoxGroupTable } = tab.Data;
  const reward = mean(TaskTable.flatMap(rewardsOfTask).map(worthOf));
  // What one point of score is worth, on average over the boxes, at the grade that `cups` lead to.
  const box = mean(
    TaskBoxGroupTable.map(({ BoxGroupId, Score }) => {
      return worthOf(boxReward(boxOfGroup(BoxGroupId, gradeOfScore(cups)))) / Score;
    }),
  );
  const points = mean(TaskTable.map(({ Score }) => Score));
  // Ten fights make two tasks. With a reward worth 20, 10 points a task and 0.5 a point, that is 2
  // * (20 + 5) = 50. From 15 fights on, it stays at three tasks.
  return tasksDone(fights) * (reward + points * box);
});
