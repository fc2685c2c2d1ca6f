import { wallClock } from "@/engine";

/** Counts down from some seconds: by the clock, or by the time that its owner adds. */
export class Stopwatch {
  static create(countdownSec: number): Stopwatch {
    return new Stopwatch(countdownSec);
  }

  readonly startMs = wallClock();
  readonly countdownSec: number;
  private customElapse = 0;

  private constructor(countdownSec: number) {
    this.countdownSec = Math.max(0, countdownSec);
  }

  /** Seconds since the start. */
  Elapse(): number {
    return (wallClock() - this.startMs) / 1000;
  }

  /** The whole seconds left. */
  Countdown(): number {
    return Math.ceil(this.leftAfter(this.Elapse()));
  }

  /** The share that is left, from 1 down to 0. */
  Progress(): number {
    return this.shareAfter(this.Elapse());
  }

  AddCustomElapse(seconds: number): void {
    this.customElapse += seconds;
  }

  CustomCountdown(): number {
    return Math.ceil(this.leftAfter(this.customElapse));
  }

  CustomProgress(): number {
    return this.shareAfter(this.customElapse);
  }

  private leftAfter(elapsed: number): number {
    return Math.max(0, this.countdownSec - elapsed);
  }

  private shareAfter(elapsed: number): number {
    return this.countdownSec === 0 ? 1 : this.leftAfter(elapsed) / this.countdownSec;
  }

  /** Puts the time in place of the letters: `Format(3725, "hh:mm:ss")` is "01:02:05". */
  static Format(seconds: number, pattern: string): string {
    const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, "0").slice(-2);
    return pattern
      .replace(/h+/, twoDigits(seconds / 3600))
      .replace(/m+/, twoDigits((seconds % 3600) / 60))
      .replace(/s+/, twoDigits(seconds % 60));
  }
}
