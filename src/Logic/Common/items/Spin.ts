import type { Component } from "@/engine";

/** So many slots before the end the light slows down. */
const SLOW_SLOTS = 4;

/** A light that runs around a wheel, faster and faster, and stops slowly. In seconds. */
export class Spin {
  private slot = 0;
  private interval = 0;
  private next: (() => void) | null = null;

  constructor(
    private readonly owner: Component,
    private readonly slots: number,
    private readonly show: (slot: number) => void,
  ) {}

  /** `passes`: how often it comes by the place where it slows down. */
  start(end: number, passes: number, onEnd: () => void): void {
    const slowsAt = (end - SLOW_SLOTS + this.slots) % this.slots;
    let left = passes;
    const run = () => {
      this.step();
      if (this.interval > 0.05) this.interval -= 0.04;
      if (this.slot === slowsAt) left--;
      this.after(this.interval, left > 0 ? run : stop);
    };
    const stop = () => {
      this.interval += 0.1;
      this.step();
      if (this.slot === end) this.after(1, onEnd);
      else this.after(this.interval, stop);
    };
    this.interval = 0.3;
    run();
  }

  /** At once. The next time it begins here. */
  stop(slot = this.slot): void {
    if (this.next) this.owner.unschedule(this.next);
    this.next = null;
    this.slot = slot;
    this.show(slot);
  }

  private step(): void {
    this.slot = (this.slot + 1) % this.slots;
    this.show(this.slot);
  }

  private after(seconds: number, act: () => void): void {
    this.next = () => act();
    this.owner.scheduleOnce(this.next, seconds);
  }
}
