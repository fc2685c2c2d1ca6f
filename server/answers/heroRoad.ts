/*
 * Runs a task event of ten days that begins for each player with their own first look at it. The
 * list request sets that first day, and DayTasks does the work with tasks, scores and claims. The
 * answers here translate its results into messages and add the end time. The event's usual worth
 * is also entered in the economy.
 */
import { heroRoad } from "@/Logic/DayTasks/dayTaskEvents.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { answer } from "../answer";
import { brings } from "../economy";
import { DayTasks, rewardsOfEvent } from "../players/dayTasks";
import { usualWorth } from "../players/goals";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { startOf, today } from "../time";

const Claim = proto.Msg_ReceiveHeroLoadTaskRewardRsp.ErrorCode;
const StepClaim = proto.Msg_ReceiveHeroLoadTaskStepRewardRsp.ErrorCode;

/** After the last tasks have opened, there are some days left for them. */
const DAYS = 10;

/** The day of the player's first look, 0 before it. */
const begunOf = keep({ heroRoadBegan: 0 });

/**
 * Before the first look the saved day is 0, and Infinity puts the start after every real day.
 */
const firstDay = (player: Player) => begunOf(player).heroRoadBegan || Number.POSITIVE_INFINITY;
/**
 * Begun on day 100, the event ends as day 110 starts, so days 100 to 109 count.
 */
const endUTC = (player: Player) => startOf(begunOf(player).heroRoadBegan + DAYS);

const cell = (task: object) => new proto.HeroLoadTaskCell(task);

const road = new DayTasks(heroRoad, {
  title: "英雄之路",
  firstDay,
  length: DAYS,
  // Sends the client the tasks handed over by DayTasks, wrapped as cells.
  tell: (player, tasks) => player.send(Ptl.PushHeroLoadTaskUpate, { tasks: tasks.map(cell) }),
});

/** Such cups are reached in those days. */
const NEWCOMER = 700;

// Players above 700 cups are counted with nothing; at exactly 700 the event still counts.
brings("hero road", "events", ({ cups }) =>
  cups > NEWCOMER ? 0 : usualWorth(rewardsOfEvent(heroRoad), DAYS),
);

answer(Ptl.HeroLoadTaskListReq, (_message, player) => {
  // Sets the day just once, as later looks find it filled. It must come before the list and the
  // end time, which both depend on it.
  begunOf(player).heroRoadBegan ||= today();
  const { tasks, ...list } = road.list(player);
  player.send(Ptl.HeroLoadTaskListRsp, { ...list, endUTC: endUTC(player), tasks: tasks.map(cell) });
});

answer(Ptl.ReceiveHeroLoadTaskRewardReq, ({ taskId, ntype }, player) => {
  const isForAdvert = ntype === proto.HLAwardType.ADTaskType;
  // The claim comes first, so the score read for the answer is the one after it.
  const { result, task, reward } = road.claim(player, taskId, isForAdvert);
  player.send(Ptl.ReceiveHeroLoadTaskRewardRsp, {
    result: Claim[result],
    reward,
    taskCells: task && cell(task),
    endUTC: endUTC(player),
    HLScore: road.list(player).score,
  });
});

answer(Ptl.ReceiveHeroLoadTaskStepRewardReq, ({ scoreID }, player) => {
  // The result is a name, looked up in this message's own error codes; the two claims have
  // separate enums.
  const { result, reward } = road.claimStep(player, scoreID);
  player.send(Ptl.ReceiveHeroLoadTaskStepRewardRsp, {
    result: StepClaim[result],
    reward,
    scoreID,
    endUTC: endUTC(player),
  });
});
