/*
 * Handles the client's rainbow task requests and tells the player what changed at login, on a new
 * day, at rest and at a season's end. The ladder is kept elsewhere and reached through ladderOf;
 * the handlers check a request, let functions such as takeReward, finishTask or changeTask act on
 * the ladder, and then reply. Finishing and changing a task share refusalOf, which comes before
 * anything is paid. The last part estimates for the economy what the ladder brings a day.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { brings, worthOf } from "../economy";
import { atRest, login, newDay, seasonEnd } from "../occasions";
import { advertsUsed, useAdvert } from "../players/adverts";
import type { Player } from "../players/Player";
import { keepToday } from "../players/PlayerData";
import {
  beginLadder,
  changeTask,
  finishTask,
  isDone,
  isLadderOn,
  ladderOf,
  levelsOf,
  rewardsLeft,
  takeNews,
  takeReward,
} from "../players/rainbowTasks";
import { currentSeason, endOf, seasonsEnd } from "../players/season";
import { now } from "../time";

const { CTI_Gold, CTI_Diamond } = proto.ConstItemID;
const { AdvertPosType_RefreshRainbowTask: REFRESH } = tab.AdvertPosType;
const { TaskFinishType_FightCount } = tab.TaskFinishType;
const Upgrade = proto.Msg_UpLvRainbowRsp.ErrorCode;
const Finish = proto.Msg_ImmFinishRainbowTaskRsp.ErrorCode;
const Refresh = proto.Msg_RefreshRainbowTaskRsp.ErrorCode;
const Claim = proto.Msg_ReceiveRainbowRewardRsp.ErrorCode;

/**
 * In seconds, as it is compared with the difference of seasonsEnd() and now().
 */
const DAY = 24 * 60 * 60;

const refreshesOf = keepToday({ hasRefreshedRainbowTask: false });

// --- What the player is told ---

// The page shows the running task as soon as it has the role.
newDay.on((player) => void ladderOf(player));

/**
 * Both halves are needed: the last task can be done while rewards still wait to be taken.
 */
const isAllTaken = (player: Player): boolean => {
  const ladder = ladderOf(player);
  return isDone(ladder, ladder.tasks.length - 1) && rewardsLeft(ladder).length === 0;
};

login.on((player) => {
  if (isAllTaken(player)) player.send(Ptl.PushRainbowTaskRedDotStatus, { bHave: false });
});

atRest.on((player) => {
  const data = takeNews(player);
  if (data) player.send(Ptl.PushRainbowTaskUpdate, { data });
});

// What is left must be read before beginLadder starts the new ladder. It is added to the caller's
// array, while the running task is read afterwards, so the push tells of the new season.
seasonEnd.on((player, rewards) => {
  rewards.push(...rewardsLeft(ladderOf(player)));
  beginLadder(player, currentSeason());
  player.send(Ptl.PushRainbowTaskRedDotStatus, { bHave: true });
  const runningTaskData = player.role.runningRainbowTask?.data;
  player.send(Ptl.PushRainbowTaskExpireRefresh, { runningTaskData });
});

answer(Ptl.RainbowTaskListReq, (_message, player) => {
  const ladder = ladderOf(player);
  const { UpdateRainbowTaskAdCount } = tab.Data.GetKeyValue_ConfigTable();
  // The adverts left are the table's limit less those used: with a limit of 3 and 1 used, 2 are
  // told.
  player.send(Ptl.RainbowTaskListRsp, {
    bFreeRefreshTask: !refreshesOf(player).hasRefreshedRainbowTask,
    leftAdCount: UpdateRainbowTaskAdCount - advertsUsed(player, REFRESH),
    bCanUpLv: !ladder.isUpgraded,
    overUTC: endOf(ladder.season),
    taskList: levelsOf(ladder),
  });
});

// --- What the player wants ---

answer(Ptl.ReceiveRainbowRewardReq, ({ bLeftReward, taskStarLv }, player) => {
  // Without a reward the reply still names the level, with an empty list. Otherwise it lists what
  // player.give returns, not the reward as taken from the ladder.
  const reward = takeReward(player, taskStarLv, bLeftReward);
  player.send(Ptl.ReceiveRainbowRewardRsp, {
    result: reward ? Claim.Succeed : Claim.Failed,
    taskStarLv,
    bLeftReward,
    reward: reward ? player.give([reward]) : [],
  });
});

answer(Ptl.UpLvRainbowReq, (_message, player) => {
  const result = upgrade(player);
  player.send(Ptl.UpLvRainbowRsp, { result });
});

/**
 * Paying is the last check, so a refusal for any other reason costs nothing. The time limit
 * includes its edge: with exactly 86400 seconds left the upgrade is refused, with 86401 it can
 * still be bought.
 */
function upgrade(player: Player): proto.Msg_UpLvRainbowRsp.ErrorCode {
  const ladder = ladderOf(player);
  if (!isLadderOn(player)) return Upgrade.TaskOver;
  if (ladder.isUpgraded) return Upgrade.AlreadyUpLv;
  // Little of it would still be earned.
  if (seasonsEnd() - now() <= DAY) return Upgrade.BanLvUpTime;
  const { UpLvRainbowTaskCostDiamond } = tab.Data.GetKeyValue_ConfigTable();
  if (!player.pay({ [CTI_Diamond]: UpLvRainbowTaskCostDiamond })) return Upgrade.DiamondNotEnough;
  ladder.isUpgraded = true;
  return Upgrade.Succeed;
}

/** Why a task can neither be finished at once nor changed: the messages of both call it so. */
function refusalOf(player: Player, id: string) {
  // The strings returned are keys that both Finish and Refresh have, so each caller looks up its
  // own error code; null means go ahead.
  const ladder = ladderOf(player);
  const level = levelsOf(ladder).findIndex(({ data }) => data.UUId === id);
  if (!isLadderOn(player)) return "TaskOver";
  // An unknown ID gives level -1, which would pass the next comparison, so it has to be caught
  // here. With running at 2, level 3 is not open yet, and level 1 is refused if it is done.
  if (level < 0) return "TaskInExistence";
  if (level > ladder.running) return "TaskUnOpen";
  return isDone(ladder, level) ? "Failed" : null;
}

answer(Ptl.ImmFinishRainbowTaskReq, ({ taskUUID, bCostGold }, player) => {
  const refuse = (result: proto.Msg_ImmFinishRainbowTaskRsp.ErrorCode) =>
    player.send(Ptl.ImmFinishRainbowTaskRsp, { result, taskUUID });
  const refusal = refusalOf(player, taskUUID);
  if (refusal) return refuse(Finish[refusal]);
  const config = tab.Data.GetKeyValue_ConfigTable();
  const isPaid = bCostGold
    ? player.pay({ [CTI_Gold]: config.ImmFinishRainbowTaskCostGold })
    : player.pay({ [CTI_Diamond]: config.ImmFinishRainbowTaskCostDiamond });
  if (!isPaid) return refuse(bCostGold ? Finish.GoldNotEnough : Finish.DiamondNotEnough);
  // finishTask isn't given the ID: it works from the player alone, and the ID served only for the
  // check above and for the reply.
  const data = finishTask(player);
  player.send(Ptl.ImmFinishRainbowTaskRsp, { result: Finish.Succeed, taskUUID, data });
});

answer(Ptl.RefreshRainbowTaskReq, ({ taskUUID, taskStarLv }, player) => {
  const refusal = refusalOf(player, taskUUID);
  // The refresh is handed over as a callback, so changeTask decides whether it is spent. After a
  // refusal neither of them runs.
  const isChanged = !refusal && changeTask(player, () => useRefresh(player));
  const ladder = ladderOf(player);
  player.send(Ptl.RefreshRainbowTaskRsp, {
    result: isChanged ? Refresh.Succeed : Refresh[refusal ?? "Failed"],
    taskStarLv,
    ...(isChanged && { newTask: levelsOf(ladder)[ladder.running]! }),
  });
});

/** The client reports the advert only afterwards. */
function useRefresh(player: Player): boolean {
  // The first call of the day uses up the free refresh by setting the flag; later calls depend on
  // useAdvert.
  const today = refreshesOf(player);
  if (today.hasRefreshedRainbowTask) return useAdvert(player, REFRESH);
  today.hasRefreshedRainbowTask = true;
  return true;
}

// --- What it is worth ---

/** Days. */
const SEASON = 30;

// The filter counts down a season's fights, so the table's order matters. With 10 fights a day
// there are 300: conditions of 100, 150 and 80 leave 200, 50 and -30, so two tasks are reached.
// Tasks of other types cost no fights and don't count as reached.
brings("rainbow tasks", "tasks", ({ fights }) => {
  const { RainbowTaskTable, RainbowTaskRewardTable } = tab.Data;
  let left = fights * SEASON;
  const reached = RainbowTaskTable.filter(({ Type, FinishCondition }) => {
    if (Type === TaskFinishType_FightCount) left -= FinishCondition;
    return Type === TaskFinishType_FightCount && left >= 0;
  });
  // Only the number of reached tasks matters here: two of them take the first two reward rows, and
  // of these the right-hand reward.
  const worths = RainbowTaskRewardTable.slice(0, reached.length).map((row) =>
    worthOf({
      rewardType: row.RightRewardType,
      rewardId: row.RightRewardID,
      rewardCount: row.RightRewardCount,
    }),
  );
  return worths.reduce((sum, worth) => sum + worth, 0) / SEASON;
});
