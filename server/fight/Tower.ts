import type { proto } from "@/Protocol/client_protocol";
import { type Blow, blowOf } from "./blow";

export class Tower {
  blow: Blow;
  /** When it strikes next. */
  readyAt = 0;

  /** `level`: by merging; `strength`: of its card. */
  constructor(
    readonly id: number,
    readonly card: proto.FightCardData,
    public level: number,
    strength: number,
  ) {
    this.blow = blowOf(card, level, strength);
  }

  grow(level: number, strength: number): void {
    this.level = level;
    this.blow = blowOf(this.card, level, strength);
  }
}
