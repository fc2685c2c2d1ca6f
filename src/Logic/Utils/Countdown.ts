import type { Component } from "@/engine";
import { getServerUtcTime } from "./GameUtils";

/** Tells every second how long something goes on, and then, once, that it is over. */
export class Countdown {
  private end = 0;

  /** It runs while `owner` is on the screen. */
  constructor(
    private readonly owner: Component,
    private readonly show: (secondsLeft: number) => void,
    private readonly onEnd: () => void,
  ) {}

  /**
   * By the server's clock. Starts anew if it runs already. An end that has passed is told after a
   * second: where the clocks differ, asking for the next one may bring the same again.
   */
  start(end: number): void {
    this.end = end;
    this.owner.schedule(this.tick, 1);
    if (end >= getServerUtcTime()) this.tick();
  }

  stop(): void {
    this.owner.unschedule(this.tick);
  }

  private readonly tick = (): void => {
    const left = this.end - getServerUtcTime();
    if (left >= 0) {
      this.show(left);
      return;
    }
    this.stop();
    this.onEnd();
  };
}
