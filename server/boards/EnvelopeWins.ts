import { writeWhole } from "../../scripts/writeWhenChanged";
import { readOrPutAside } from "../readOrPutAside";

const LENGTH = 20;

interface Win {
  readonly name: string;
  /** In diamonds. */
  readonly bonus: number;
}

/** The last wins from red envelopes. They invite others to pay, so all of them are real. */
export class EnvelopeWins {
  private wins: readonly Win[];

  constructor(private readonly file?: string) {
    this.wins = (file && readOrPutAside(file, (text): Win[] => JSON.parse(text))) || [];
  }

  /** The newest first. */
  last(): readonly Win[] {
    return this.wins;
  }

  add(win: Win): void {
    this.wins = [win, ...this.wins].slice(0, LENGTH);
    if (this.file) writeWhole(this.file, JSON.stringify(this.wins));
  }
}
