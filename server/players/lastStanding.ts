/*
 * Keeps a player's best place of the day in last-standing battles and tells which rewards it has
 * earned. noteRank feeds the day's record, isDue checks a row against it, and the round names what
 * is still unclaimed.
 */
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { today } from "../time";
import type { Player } from "./Player";
import { keep } from "./PlayerData";
import { keepRound } from "./rounds";

/** How many battles the player has won. */
export const firstPlacesOf = keep<{ firstPlaces: number }>({ firstPlaces: 0 });

interface Day {
  /** The best place, 0 for none yet. */
  rank: number;
  /** The rewards that were taken, by their rows. */
  claimed: number[];
}

export const awardsOf = (row: tab.TaoshaRankRewardTable): proto.RewardSimpleInfo[] =>
  rewardsOf(row.RewardIDArr, row.RewardCountArr, row.RewardTypeArr);

/**
 * A better place also earns the rows of worse ones: place 2 is due for rows with an EndRank of 2,
 * 3 or 10, each once.
 */
export const isDue = (
  { ID, EndRank }: tab.TaoshaRankRewardTable,
  { rank, claimed }: Day,
): boolean => rank > 0 && rank <= EndRank && !claimed.includes(ID);

export const lastStandingToday = keepRound<Day>(
  "lastStanding",
  { rank: 0, claimed: [] },
  {
    title: "大逃杀奖励",
    now: today,
    left: (_player, day) =>
      tab.Data.TaoshaRankRewardTable.filter((row) => isDue(row, day)).flatMap(awardsOf),
  },
);

export function noteRank(player: Player, rank: number): void {
  const day = lastStandingToday(player);
  // Lower is better, so 0 needs its own check: no place is below it.
  if (day.rank === 0 || rank < day.rank) day.rank = rank;
  // Counts every win, also when the day's best is 1 already.
  if (rank === 1) firstPlacesOf(player).firstPlaces++;
}
