import { rewardOf } from "@/Logic/Common/items/rewardsOf.rules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { newDay } from "../occasions";
import { thisWeek, today } from "../time";
import type { Player } from "./Player";
import { keep } from "./PlayerData";
import { eachOnce, itemReward } from "./rewards";
import { keepRound } from "./rounds";
import { isGameOn, turnOf } from "./weeklyGames";

/* What a player has of the treasure draw: some of it lasts a week, some a day. */

const { CTI_Gold, CTI_Diamond, CTI_SummonXingshi } = proto.ConstItemID;

export const TICKET = 64;

export const isTreasureOn = (player: Player): boolean =>
  isGameOn(player, tab.OpenFunctionName.OpenFunctionName_TreasureDraw);

const PERIODS = 2;

/** Each has its own prizes. From 0. */
export const periodOf = (week = thisWeek()): number => turnOf(week) % PERIODS;

function rowsOf<Row>(rows: readonly Row[], week?: number): readonly Row[] {
  const count = rows.length / PERIODS;
  return rows.slice(count * periodOf(week), count * (periodOf(week) + 1));
}

/** The grand prize first. */
export const prizes = (): readonly tab.LimitActivityTreasureDrawTable[] =>
  rowsOf(tab.Data.LimitActivityTreasureDrawTable);

// --- Rewards for so many draws ---

interface Week {
  draws: number;
  sinceGrandPrize: number;
  /** How often each prize came, by its row. */
  drawn: Record<number, number>;
  /** The steps whose rewards were taken. */
  taken: number[];
}

const steps = (week?: number) => rowsOf(tab.Data.LimitActivityTreasureDrawAwardTable, week);

/** In the order of the steps. */
export const stepRewards: readonly proto.RewardSimpleInfo[] = [
  itemReward(CTI_Gold, 1000),
  itemReward(CTI_Diamond, 30),
  itemReward(CTI_Diamond, 60),
  itemReward(CTI_SummonXingshi, 1),
  itemReward(CTI_SummonXingshi, 2),
];

const stateOf = (count: number, target: number, isTaken: boolean): number =>
  isTaken ? 2 : Number(count >= target);

/** By row: 1 can be taken, 2 was taken. */
export const stepStates = ({ draws, taken }: Week): Map<number, number> =>
  new Map(
    steps().map(({ ID, CumulativeNum }) => [ID, stateOf(draws, CumulativeNum, taken.includes(ID))]),
  );

/** All that is due; empty if nothing is. */
export function takeSteps(week: Week, number?: number): proto.RewardSimpleInfo[] {
  const due = steps(number).flatMap(({ ID, CumulativeNum }, i) => {
    if (stateOf(week.draws, CumulativeNum, week.taken.includes(ID)) !== 1) return [];
    week.taken.push(ID);
    return stepRewards[i] ?? [];
  });
  return eachOnce(due);
}

const title = "寻宝";

export const treasureWeek = keepRound<Week>(
  "treasureWeek",
  { draws: 0, sinceGrandPrize: 0, drawn: {}, taken: [] },
  { title, now: thisWeek, left: (_player, week) => takeSteps(week, week.round) },
);

// --- Tasks, and what was bought ---

interface Day {
  /** By task. */
  scores: Record<number, number>;
  taken: number[];
  /** How many of each gift bag, and of the goods that are sold every day. */
  bags: Record<number, number>;
  goods: Record<number, number>;
}

type Task = tab.LimitActivityTreasureDrawTaskTable;

export function taskData({ ID: taskId, FinishCondition }: Task, { scores, taken }: Day) {
  const score = scores[taskId] ?? 0;
  const state = stateOf(score, FinishCondition, taken.includes(taskId));
  return new proto.TreasureDrawTaskData({ taskId, score, state });
}

/** Those whose rewards are due; they count as taken then. */
export function takeTasks(day: Day): Task[] {
  const due = tab.Data.LimitActivityTreasureDrawTaskTable.filter(
    (task) => taskData(task, day).state === 1,
  );
  day.taken.push(...due.map(({ ID }) => ID));
  return due;
}

export const treasureDay = keepRound<Day>(
  "treasureDay",
  { scores: {}, taken: [], bags: {}, goods: {} },
  { title, now: today, left: (_player, day) => eachOnce(takeTasks(day).map(rewardOf)) },
);

/** Goods that are sold once and for all. */
export const treasuresOf = keep<{ treasureGoods: Record<number, number> }>({ treasureGoods: {} });

// --- Tickets end with their week ---

const ticketsOf = keep({ turnOfTickets: 0 });

// The draw's week is a turn's last. Tickets that were paid for only after it stay for the next one.
newDay.on((player) => {
  const tickets = ticketsOf(player);
  const turn = turnOf(thisWeek());
  if (tickets.turnOfTickets === turn) return;
  tickets.turnOfTickets = turn;
  player.pay({ [TICKET]: player.item(TICKET)?.count ?? 0 });
});
