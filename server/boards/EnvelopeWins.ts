import type { Store } from "../Store";

const RECORD = "envelopeWins";
const LENGTH = 20;

interface Win {
  readonly name: string;
  /** In diamonds. */
  readonly bonus: number;
}

/** The last wins from red envelopes. They invite others to pay, so all of them are real. */
export class EnvelopeWins {
  private wins: readonly Win[];

  constructor(private readonly store: Store) {
    this.wins = store.load(RECORD, []);
  }

  /** The newest first. */
  last(): readonly Win[] {
    return this.wins;
  }

  add(win: Win): void {
    this.wins = [win, ...this.wins].slice(0, LENGTH);
    this.store.touch(RECORD, () => JSON.stringify(this.wins));
  }
}
