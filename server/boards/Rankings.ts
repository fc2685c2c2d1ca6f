/*
 * Holds one ranking for each contest and passes player updates and the regular tick on to all of
 * them.
 */
import type { Payouts } from "../Payouts";
import type { Player } from "../players/Player";
import type { Store } from "../Store";
import * as contests from "./contests";
import { type Contest, RoundRanking } from "./RoundRanking";

/** Who is ahead in each contest. */
export class Rankings {
  private readonly all: ReadonlyMap<Contest, RoundRanking>;

  constructor(payouts: Payouts, store: Store) {
    const rankingOf = (contest: Contest) => new RoundRanking(contest, payouts, store);
    // Whatever `contests` exports gets a ranking, so that module may export nothing but contests.
    this.all = new Map(Object.values(contests).map((contest) => [contest, rankingOf(contest)]));
  }

  of(contest: Contest): RoundRanking {
    // Found by identity: it must be the very object that `contests` exports, since an equal copy
    // would give undefined.
    return this.all.get(contest)!;
  }

  /** Whenever something of the player may have changed. */
  update(player: Player, time?: number): void {
    for (const ranking of this.all.values()) ranking.update(player, time);
  }

  /** Runs every second. */
  tick(): void {
    for (const ranking of this.all.values()) ranking.tick();
  }
}
