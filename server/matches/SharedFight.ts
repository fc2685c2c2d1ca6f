import { FightPtl } from "@/Protocol/client_protocol";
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
  protected override readonly patience = 2 * PATIENCE;

  override tick(): void {
    if (!this.hasBegun && now() - this.madeAt > PATIENCE) {
      for (const seat of this.seats) if (!seat.isReady) this.disconnect(seat);
    }
    super.tick();
  }

  override disconnect(seat: Seat): void {
    seat.goAway();
    this.beginIfComplete();
  }

  override giveUp(seat: Seat): void {
    seat.goAway();
    this.dismiss(seat, { isWin: false, isSurrender: true });
    for (const { player } of this.present) player.send(FightPtl.FightPartnerLeft);
    if (this.present.length === 0) this.decide([]);
  }
}
