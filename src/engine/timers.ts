import type { Component } from "./Component";
import { ROUNDING } from "./clock";
import { reportError } from "./errors";
import { frameNumber } from "./frameCount";

interface Timer {
  readonly callback: (dt: number) => void;
  readonly interval: number;
  runsLeft: number;
  /** Seconds until the next run; what a run was late by is taken off the next. */
  wait: number;
  sinceLastRun: number;
  /** A timer set within a frame counts from the next one on. */
  readonly setIn: number;
}

const running = new Set<Timers>();

/** The timers of one component. They stand still while it is off. */
export class Timers {
  private timers: readonly Timer[] = [];

  constructor(private readonly component: Component) {}

  set(callback: (dt: number) => void, interval: number, repeat: number, delay: number): void {
    if (this.component.destroyed) return;
    const timer = {
      callback,
      interval,
      runsLeft: repeat + 1,
      wait: delay,
      sinceLastRun: 0,
      setIn: frameNumber(),
    };
    this.timers = [...this.timers.filter((other) => other.callback !== callback), timer];
    running.add(this);
  }

  remove(callback: (dt: number) => void): void {
    this.timers = this.timers.filter((timer) => timer.callback !== callback);
    if (this.timers.length === 0) running.delete(this);
  }

  clear(): void {
    this.timers = [];
    running.delete(this);
  }

  step(dt: number): void {
    if (!this.component._on || !this.component._started) return;
    for (const timer of this.timers) {
      if (timer.setIn === frameNumber() || !this.timers.includes(timer)) continue;
      timer.wait -= dt;
      timer.sinceLastRun += dt;
      if (timer.wait > ROUNDING) continue;
      const elapsed = timer.sinceLastRun;
      timer.sinceLastRun = 0;
      // Late by more than an interval: the missed runs are dropped.
      timer.wait = timer.interval > 0 ? timer.interval + (timer.wait % timer.interval) : 0;
      timer.runsLeft--;
      if (timer.runsLeft <= 0) this.remove(timer.callback);
      try {
        timer.callback.call(this.component, elapsed);
      } catch (error) {
        reportError(error, `timer of ${this.component.constructor.name}`);
      }
      if (!this.component._on) return;
    }
  }
}

export function stepTimers(dt: number): void {
  for (const timers of [...running]) timers.step(dt);
}

/** How many components have timers; for tests that look for leaks. */
export function timerCount(): number {
  return running.size;
}
