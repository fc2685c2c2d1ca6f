import { isOneTooMany, type Letter, sendMail, written } from "./players/mails";
import type { Players } from "./players/Players";
import type { Store } from "./Store";

const RECORD = "payouts";
/** Many may be away, and have to be read first. */
const A_SECOND = 10;

interface Payout {
  readonly id: string;
  readonly letter: Letter;
}

/** Mails to players who may be away. */
export class Payouts {
  private readonly due: Payout[];

  constructor(
    private readonly players: () => Players,
    private readonly store: Store,
  ) {
    this.due = store.load(RECORD, []);
  }

  owe(id: string, letter: Letter): void {
    const waiting = () => this.due.filter((other) => other.id === id).map((other) => other.letter);
    if (isOneTooMany(letter, waiting)) return;
    this.due.push({ id, letter: written(letter) });
    this.touch();
  }

  /** Runs every second. */
  tick(): void {
    if (this.due.length === 0) return;
    this.touch();
    // One by one: after an error the others wait for the next second.
    for (let left = Math.min(A_SECOND, this.due.length); left > 0; left--) {
      const payout = this.due.shift()!;
      const player = this.players().find(payout.id);
      if (player) sendMail(player, payout.letter);
      else if (this.players().isDamaged(payout.id)) this.due.push(payout);
    }
  }

  private touch(): void {
    this.store.touch(RECORD, () => JSON.stringify(this.due));
  }
}
