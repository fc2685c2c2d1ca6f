/*
 * Runs the treasure draw for the client: it tells the state of the event, takes tickets for
 * prizes, hands out rewards for steps and tasks, and raises task scores when deeds happen.
 * Progress lives in two records of the player, one for the event's week with draws and prizes, and
 * one for the day with task scores and purchases. Handlers change these records first and build
 * the reply from them afterwards. What costs or gives something is refused while the event is off.
 */
import { rewardOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { drawPlace } from "../draw";
import { brings, worthOf } from "../economy";
import { deed } from "../occasions";
import { isOpenAt } from "../players/gates";
import { usualWorth } from "../players/goals";
import type { Player } from "../players/Player";
import { keepToday } from "../players/PlayerData";
import { eachOnce } from "../players/rewards";
import {
  isTreasureOn,
  periodOf,
  prizes,
  stepRewards,
  stepStates,
  TICKET,
  takeSteps,
  takeTasks,
  taskData,
  treasureDay,
  treasureWeek,
} from "../players/treasureDraw";
import { tellOfGame } from "../players/weeklyGames";
import { firstDayOf, thisWeek } from "../time";
import { bagsBought, freeGoods, goodsBought } from "./treasureShop";

const { OpenFunctionName_TreasureDraw } = tab.OpenFunctionName;
const { Successed, End, NumError, TicketLess } = proto.Msg_TreasureDrawRsp.ErrorCode;
const Claimed = proto.Msg_GetTreasureDrawRewardRsp.ErrorCode;
const Done = proto.Msg_GetTreasureDrawTaskRsp.ErrorCode;

const tasks = () => tab.Data.LimitActivityTreasureDrawTaskTable;

// Every other week.
brings("treasure draw", "events", ({ cups }) => {
  // A player with too few cups for the event gains nothing from it.
  if (!isOpenAt(cups, OpenFunctionName_TreasureDraw)) return 0;
  const tickets = freeGoods().reduce((sum, reward) => sum + worthOf(reward), 0);
  // The free goods can be had on each day of the event, but it runs only every other week, so
  // their worth is halved.
  return tickets / 2 + usualWorth(tasks().map(rewardOf), 2) + usualWorth(stepRewards, 14);
});

tellOfGame(OpenFunctionName_TreasureDraw, (player, status) =>
  player.send(Ptl.PushTreasureDrawStatusChange, status),
);

// --- What the client knows of it ---

const toldOf = keepToday({ hasSeenTreasure: false });

const dateOf = (day: number): string => {
  // The day is a count of days since the start of 1970, and the UTC getters keep the server's time
  // zone out of it. Months count from 0, hence the + 1: day 31 gives 2月1日.
  const date = new Date(day * 24 * 60 * 60 * 1000);
  return `${date.getUTCMonth() + 1}月${date.getUTCDate()}日`;
};

/** What begins anew at midnight. */
const daily = (player: Player) => ({
  taskData: tasks().map((task) => taskData(task, treasureDay(player))),
  giftData: bagsBought(player),
  shopData: goodsBought(player),
});

/** Whoever has the pet gets what takes its place. */
function receivedData(player: Player): Map<number, number> {
  const { drawn } = treasureWeek(player);
  // Object keys are strings, while the client's map goes by number.
  const received = new Map(Object.entries(drawn).map(([id, count]) => [Number(id), count]));
  const [pet] = prizes();
  // A pet owned from before counts as received at least once, even if this event hasn't brought
  // it. Both the client's view and drawPrize depend on that.
  if (pet && player.item(pet.RewardID)) received.set(pet.ID, received.get(pet.ID) ?? 1);
  return received;
}

answer(Ptl.GetTreasureDrawDataReq, (_message, player) => {
  if (!isTreasureOn(player)) {
    player.send(Ptl.GetTreasureDrawDataRsp, {
      result: proto.Msg_GetTreasureDrawDataRsp.ErrorCode.Failed,
    });
    return;
  }
  const week = treasureWeek(player);
  // The week's first day is a Monday, so + 6 gives the Sunday on which it ends.
  const monday = firstDayOf(thisWeek());
  player.send(Ptl.GetTreasureDrawDataRsp, {
    seasonId: periodOf() + 1,
    openDate: dateOf(monday),
    endDate: dateOf(monday + 6),
    cnt: week.draws,
    topNum: week.sinceGrandPrize,
    receivedData: receivedData(player),
    rewardData: stepStates(week),
    rewardList: stepRewards.map(
      ({ rewardId: rewardID, rewardType, rewardCount: rewardNum }) =>
        new proto.TreasureDrawAward({ rewardID, rewardType, rewardNum }),
    ),
    ...daily(player),
  });
  const today = toldOf(player);
  if (today.hasSeenTreasure) return;
  // Noted for today only, so the push goes out once a day, after the reply to the first look.
  today.hasSeenTreasure = true;
  player.send(Ptl.RoleTreasureDrawChangePush, { isZero: true, ...daily(player) });
});

// --- Draws ---

type Prize = tab.LimitActivityTreasureDrawTable;

function drawPrize(player: Player): { row: Prize; reward: proto.RewardSimpleInfo } {
  const week = treasureWeek(player);
  const rows = prizes();
  const [grand] = rows;
  // The count is raised before it is compared, so it includes this draw. With a CumulativeNum of
  // 100 and 99 draws behind, it becomes 100 and the grand prize is sure. An empty table makes the
  // limit 0, and the missing row then throws below.
  const isSure = ++week.sinceGrandPrize >= (grand?.CumulativeNum ?? 0);
  // The grand prize is the first row. It also takes part in the chance draw with its own weight,
  // so it can come early.
  const row = rows[isSure ? 0 : drawPlace(rows.map(({ Weight }) => Weight))];
  if (!row) throw new Error("There are no prizes");
  week.draws++;
  if (row !== grand) {
    week.drawn[row.ID] = (week.drawn[row.ID] ?? 0) + 1;
    return { row, reward: rewardOf(row) };
  }
  // The count starts over whether the prize came by chance or because it was due.
  week.sinceGrandPrize = 0;
  // In a draw of ten nothing is given until all ten are drawn, so the player's items don't show a
  // pet won a moment ago. The count in week.drawn does, and a second one in the same ten is
  // replaced too.
  const before = receivedData(player).get(row.ID) ?? 0;
  week.drawn[row.ID] = before + 1;
  const { RewardID2: RewardID, RewardType2: RewardType, RewardCount2: RewardCount } = row;
  // With a Limit of 1, a before of 0 brings the pet itself, and 1 brings the second set of reward
  // columns.
  const hasIt = before >= row.Limit;
  return { row, reward: rewardOf(hasIt ? { RewardID, RewardType, RewardCount } : row) };
}

answer(Ptl.TreasureDrawReq, ({ num }, player) => {
  const refuse = (result: number) => player.send(Ptl.TreasureDrawRsp, { result });
  if (!isTreasureOn(player)) return refuse(End);
  if (num !== 1 && num !== 10) return refuse(NumError);
  // Tickets are taken once for the whole lot and after the other checks, so a refused draw costs
  // nothing.
  if (!player.pay({ [TICKET]: num })) return refuse(TicketLess);
  const drawn = Array.from({ length: num }, () => drawPrize(player));
  const week = treasureWeek(player);
  // The prizes are given before the reply is built, because receivedData looks at what the player
  // owns.
  const awards = player.give(eachOnce(drawn.map(({ reward }) => reward)));
  player.send(Ptl.TreasureDrawRsp, {
    result: Successed,
    cnt: week.draws,
    topNum: week.sinceGrandPrize,
    rewardData: stepStates(week),
    receivedData: receivedData(player),
    ids: drawn.map(({ row }) => row.ID),
    awards,
  });
});

// --- Rewards: a claim takes all that is due ---

answer(Ptl.GetTreasureDrawRewardReq, (_message, player) => {
  const week = treasureWeek(player);
  // While the event is off nothing is taken from the record, and the answer is Failed with no
  // awards.
  const due = isTreasureOn(player) ? takeSteps(week) : [];
  player.send(Ptl.GetTreasureDrawRewardRsp, {
    result: due.length > 0 ? Claimed.Successed : Claimed.Failed,
    rewardData: stepStates(week),
    awards: player.give(due),
  });
});

answer(Ptl.GetTreasureDrawTaskReq, (_message, player) => {
  const day = treasureDay(player);
  const due = isTreasureOn(player) ? takeTasks(day) : [];
  // Only the tasks claimed just now are told, with the state they have after the claim.
  player.send(Ptl.GetTreasureDrawTaskRsp, {
    result: due.length > 0 ? Done.Successed : Done.Failed,
    taskData: due.map((task) => taskData(task, day)),
    awards: player.give(eachOnce(due.map(rewardOf))),
  });
});

deed.on((player, done, count) => {
  const asked = tasks().filter(({ Type }) => Type === done);
  if (asked.length === 0 || !isTreasureOn(player)) return;
  const day = treasureDay(player);
  // Chosen before the scores change, so a task that this deed completes is still told to the
  // client, while one completed earlier is left out.
  const open = asked.filter((task) => taskData(task, day).state === 0);
  for (const { ID, FinishCondition } of open)
    day.scores[ID] = Math.min(FinishCondition, (day.scores[ID] ?? 0) + count);
  if (open.length === 0) return;
  player.send(Ptl.RoleTreasureDrawChangePush, {
    taskData: open.map((task) => taskData(task, day)),
  });
});
