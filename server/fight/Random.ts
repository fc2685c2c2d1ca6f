/** Chance that repeats itself: the same seed brings the same numbers. */
export class Random {
  constructor(private state: number) {}

  /** Goes on from another seed. */
  reseed(seed: number): void {
    this.state = seed;
  }

  /** Any whole number from 0 to 2^32 - 1. */
  whole(): number {
    this.state = (this.state + 0x9e3779b9) | 0;
    let mixed = this.state ^ (this.state >>> 16);
    mixed = Math.imul(mixed, 0x21f0aaad);
    mixed ^= mixed >>> 15;
    mixed = Math.imul(mixed, 0x735a2d97);
    return (mixed ^ (mixed >>> 15)) >>> 0;
  }

  /** From 0 up to, not including, `count`. */
  below(count: number): number {
    return this.whole() % count;
  }

  oneOf<T>(list: readonly T[]): T {
    const chosen = list[this.below(list.length)];
    if (chosen === undefined) throw new RangeError("There is nothing to choose from");
    return chosen;
  }
}
