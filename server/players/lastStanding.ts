import type { Player } from "./Player";
import { keep, keepToday } from "./PlayerData";

/** How many battles the player has won. */
export const firstPlacesOf = keep<{ firstPlaces: number }>({ firstPlaces: 0 });

/** The best place of the day, 0 for none yet, and the rewards that were taken. */
export const lastStandingToday = keepToday<{ lastStanding: { rank: number; claimed: number[] } }>({
  lastStanding: { rank: 0, claimed: [] },
});

export function noteRank(player: Player, rank: number): void {
  const { lastStanding } = lastStandingToday(player);
  if (lastStanding.rank === 0 || rank < lastStanding.rank) lastStanding.rank = rank;
  if (rank === 1) firstPlacesOf(player).firstPlaces++;
}
