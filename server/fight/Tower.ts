import { type BuffSums, buffSums } from "@/Logic/Fight/buffSums.rules";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { attributeOf, durationOf, type Growth } from "./attributes";
import { type Blow, blowOf } from "./blow";
import type { Buff } from "./buffs";
import { Clock } from "./Clock";
import type { Enemy } from "./Enemy";
import { heroGrowth } from "./growth";
import type { Side } from "./Side";

/** A count of milliseconds that players see on the tower. */
interface Countdown {
  readonly ends: number;
  readonly duration: number;
}

export class Tower {
  /** Stands still while the tower is frozen or asleep. */
  readonly clock = new Clock();
  cell = -1;
  row!: tab.CardTable;
  blow!: Blow;
  /** When it strikes next. */
  readyAt = 0;
  /** What lies on it, whoever stands around it. */
  buffs: readonly Buff[] = [];
  /** What these and all others come to. */
  sums: BuffSums = buffSums([]);
  /** Frozen or asleep. */
  isHeld = false;
  countdown: Countdown | null = null;
  /** It has charged itself up. */
  isSuper = false;
  /** Enemies that it holds. */
  readonly prey: Enemy[] = [];

  /** Damage below a whole point, which comes with the next blow. */
  leftover = 0;

  private strength = 0;
  private readonly attributes = new Map<number, number>();

  /** `card`: of the deck; `shape`: the card that it shows; `level`: by merging. */
  constructor(
    readonly id: number,
    private readonly side: Side,
    readonly card: proto.FightCardData,
    shape: number,
    public level: number,
    strength: number,
  ) {
    this.change(shape, level, strength);
  }

  get shape(): number {
    return this.row.ID;
  }

  /** Milliseconds between two blows. */
  get interval(): number {
    return Math.max(1, Math.round(this.blow.interval / Math.max(0.2, 1 + this.sums.speed / 100)));
  }

  grow(level: number, strength: number): void {
    this.change(this.shape, level, strength);
  }

  /** Another shape of the same hero. */
  become(shape: number): void {
    this.change(shape, this.level, this.strength);
  }

  private change(shape: number, level: number, strength: number): void {
    const row = tab.Data.CardTableByID.getValue(shape);
    if (!row) throw new Error(`There is no card ${shape}`);
    this.row = row;
    this.level = level;
    this.strength = strength;
    this.blow = blowOf(this.card, shape, level, strength, heroGrowth(this.side, this.card, level));
    this.attributes.clear();
  }

  private get growth(): Growth {
    const { shape: cardId, level, strength } = this;
    return { cardId, cardLv: this.card.level, strength, level };
  }

  /** What players read of it. Times are in seconds. */
  attribute(type: number): number {
    const value = this.attributes.get(type) ?? attributeOf(type, this.growth);
    this.attributes.set(type, value);
    return value;
  }

  /** The same in milliseconds. */
  time(type: number): number {
    return Math.round(1000 * this.attribute(type));
  }

  /** Milliseconds that what an attribute tells of lasts; 0: for ever. */
  durationOf(type: number): number {
    return durationOf(type, this.growth);
  }

  /** Where players see how long it takes. */
  countDown(milliseconds: number, act: () => void): void {
    const { clock } = this;
    this.countdown = { ends: clock.time + milliseconds, duration: milliseconds };
    clock.later(milliseconds, () => {
      this.countdown = null;
      act();
    });
  }
}
