import { FightPtl, proto } from "@/Protocol/client_protocol";
import type { Fight } from "../fight/Fight";
import type { Side } from "../fight/Side";
import type { Player } from "../players/Player";
import { now } from "../time";
import { Match } from "./Match";
import type { Seat } from "./Seat";

/** Seconds until nobody waits any longer for a partner who hasn't opened the fight. */
const PATIENCE = 20;

/**
 * Two who fight together. For whoever gives up, stays away or loses the connection, the server
 * plays on, so that nobody spoils it for the other one.
 */
export abstract class SharedFight extends Match {
  constructor(
    id: number,
    players: readonly Player[],
    fight: Fight,
    private readonly whenOver: () => void,
  ) {
    super(id, players, fight);
  }

  override get hasFailed(): boolean {
    return !this.isOver && !this.isRunning && now() - this.beganAt > 2 * PATIENCE;
  }

  override fail(waiting: readonly Player[]): void {
    for (const player of waiting)
      player.send(FightPtl.FightReadyRsp, { result: proto.CommonErrorCode.Failed });
    this.whenOver();
  }

  override decide(winners: readonly Side[]): void {
    if (!this.isRunning) return;
    super.decide(winners);
    this.whenOver();
  }

  override tick(): void {
    if (!this.isOver && !this.isRunning && now() - this.beganAt > PATIENCE) this.beginWithout();
    super.tick();
  }

  private beginWithout(): void {
    const here = this.seats.filter(({ isReady }) => isReady);
    if (here.length === 0) return;
    for (const seat of this.seats) if (!seat.isReady) seat.goAway();
    for (const seat of here) seat.open();
  }

  override disconnect(seat: Seat): void {
    if (this.isRunning) seat.goAway();
  }

  override giveUp(seat: Seat): void {
    // Whoever has given up has been paid.
    if (!this.isRunning || seat.end) return;
    seat.goAway();
    this.dismiss(seat, { isWin: false, isSurrender: true });
    if (this.present.length === 0) this.decide([]);
  }
}
