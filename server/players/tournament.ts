import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { now } from "../time";
import { ROUND_POINTS } from "../tournament/bracket";
import { runningSince, selectionEndOf } from "../tournament/calendar";
import { isOpen } from "./gates";
import type { Player } from "./Player";
import { keep } from "./PlayerData";
import { itemReward } from "./rewards";

const { CTI_PeakMatchCoin } = proto.ConstItemID;

/** For a victory in the selection. */
const VICTORY = { points: 10, coins: 5 };
/** For a won round. */
const ROUND_COINS = 30;

/** Tournaments are known by when they began: developers have several first ones. */
interface Standing {
  since: number;
  points: number;
}

export const tournamentsOf = keep<{
  tournament: Standing & { last: Standing; entered: number; bestTop: number };
}>({
  tournament: { since: 0, points: 0, entered: 0, bestTop: 0, last: { since: 0, points: 0 } },
});

/** In the tournament that runs. */
export function standingOf(player: Player) {
  const { tournament } = tournamentsOf(player);
  const since = runningSince();
  if (tournament.since !== since) {
    const { since: before, points } = tournament;
    Object.assign(tournament, { since, points: 0, last: { since: before, points } });
  }
  return tournament;
}

/** What a ranked victory brings: points, and coins among the rewards. Nothing after the selection. */
export function countVictory(player: Player): {
  points: number;
  rewards: proto.RewardSimpleInfo[];
} {
  const isSelecting = now() < selectionEndOf(runningSince());
  if (!isSelecting || !isOpen(player, tab.OpenFunctionName.OpenFunctionName_PeakMatch))
    return { points: 0, rewards: [] };
  standingOf(player).points += VICTORY.points;
  return {
    points: VICTORY.points,
    rewards: [itemReward(CTI_PeakMatchCoin, VICTORY.coins)],
  };
}

/** What a won round brings; its coins are still to be given. */
export function countRound(player: Player, round: number): proto.RewardSimpleInfo[] {
  const standing = standingOf(player);
  standing.points += ROUND_POINTS;
  standing.bestTop = Math.max(standing.bestTop, round + 1);
  return [itemReward(CTI_PeakMatchCoin, ROUND_COINS)];
}

export const pointsIn = (player: Player, since: number): number => {
  const { tournament } = tournamentsOf(player);
  const standing = [tournament, tournament.last].find((one) => one.since === since);
  return standing?.points ?? 0;
};
