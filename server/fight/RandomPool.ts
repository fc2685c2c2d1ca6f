import type { Random } from "./Random";

const FIRST = 20;
const FURTHER = 10;

/** Travels as a signed number of 32 bits. */
const LIMIT = 2 ** 31;

/**
 * The numbers by which the client foretells its builds and merges. It has the same ones, and both
 * draw them in the same order.
 */
export class RandomPool {
  private readonly numbers: number[] = [];

  constructor(private readonly random: Random) {}

  get all(): readonly number[] {
    return this.numbers;
  }

  /** From 0 up to, not including, `count`. */
  draw(count: number): number {
    const next = this.numbers.shift();
    if (next === undefined) throw new Error("The pool was never filled");
    return next % count;
  }

  /** What the client has to add to its own. */
  fill(): number[] {
    return this.add(FIRST);
  }

  refill(): number[] {
    return this.numbers.length < FURTHER ? this.add(FURTHER) : [];
  }

  private add(count: number): number[] {
    const added = Array.from({ length: count }, () => this.random.below(LIMIT));
    this.numbers.push(...added);
    return added;
  }
}
