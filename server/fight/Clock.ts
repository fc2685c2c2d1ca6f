interface Plan {
  readonly at: number;
  readonly act: () => void;
}

/** Time that can stand still, with what is to happen in it. */
export class Clock {
  /** Milliseconds. */
  time = 0;
  private plans: Plan[] = [];

  later(milliseconds: number, act: () => void): void {
    this.plans.push({ at: this.time + milliseconds, act });
  }

  advance(milliseconds: number): void {
    this.time += milliseconds;
    if (!this.plans.some(({ at }) => at <= this.time)) return;
    const due = this.plans.filter(({ at }) => at <= this.time);
    this.plans = this.plans.filter(({ at }) => at > this.time);
    // The sort keeps the order of what falls due at once.
    for (const { act } of due.sort((one, other) => one.at - other.at)) act();
  }
}
