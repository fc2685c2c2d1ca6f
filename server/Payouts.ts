import { writeWhole } from "../scripts/writeWhenChanged";
import { type Letter, sendMail, written } from "./players/mails";
import type { Players } from "./players/Players";
import { readOrPutAside } from "./readOrPutAside";

/** Many may be away, and have to be read first. */
const A_SECOND = 10;

interface Payout {
  readonly id: string;
  readonly letter: Letter;
}

/** Mails to players who may be away. */
export class Payouts {
  private readonly due: Payout[];
  private isSaved = true;

  constructor(
    private readonly players: () => Players,
    private readonly file?: string,
  ) {
    this.due = (file && readOrPutAside(file, (text): Payout[] => JSON.parse(text))) || [];
  }

  owe(id: string, letter: Letter): void {
    this.due.push({ id, letter: written(letter) });
    this.isSaved = false;
  }

  /** Runs every second. */
  tick(): void {
    for (const { id, letter } of this.due.splice(0, A_SECOND)) {
      const player = this.players().find(id);
      if (player) sendMail(player, letter);
      this.isSaved = false;
    }
    if (!this.isSaved && this.file) writeWhole(this.file, JSON.stringify(this.due));
    this.isSaved = true;
  }
}
