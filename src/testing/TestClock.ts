import type { Clock } from "@/engine/clock";

const START = 1000;

/** Time that stands still until a test moves it. */
export class TestClock implements Clock {
  private time = START;
  private timers: { readonly due: number; readonly callback: () => void }[] = [];

  /** The device's time at the start; tests may set it. */
  startOfWallClock = Date.UTC(2028, 0, 5, 3, 4, 5);
  /** A fixed course of numbers, so that every run is the same; tests may put in another. */
  random = seededRandom(1);

  now = (): number => this.time;
  wall = (): number => Math.round(this.startOfWallClock + (this.time - START) * 1000);

  after(seconds: number, callback: () => void): () => void {
    const timer = { due: this.time + Math.max(0, seconds), callback };
    this.timers.push(timer);
    return () => {
      this.timers = this.timers.filter((other) => other !== timer);
    };
  }

  /** Moves on and runs what comes due on the way, in order. */
  moveTo(time: number): void {
    for (let next = this.nextTill(time); next; next = this.nextTill(time)) {
      this.timers.splice(this.timers.indexOf(next), 1);
      this.time = Math.max(this.time, next.due);
      next.callback();
    }
    // A timer may have been a rounding error ahead.
    this.time = Math.max(this.time, time);
  }

  private nextTill(time: number) {
    let next = null;
    for (const timer of this.timers)
      if (timer.due <= time + 1e-9 && (!next || timer.due < next.due)) next = timer;
    return next;
  }

  /** As if the machine had slept: what should have happened meanwhile comes due once. */
  sleepTill(time: number): void {
    this.time = Math.max(this.time, time);
  }

  /** Nothing of what another test file has set up comes due any more. */
  restart(): void {
    const { startOfWallClock, random } = new TestClock();
    Object.assign(this, { time: START, timers: [], startOfWallClock, random });
  }

  get timerCount(): number {
    return this.timers.length;
  }
}

export function seededRandom(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state * 48271) % 2147483647;
    return state / 2147483647;
  };
}
