import { Component, type ProgressBar } from "@/engine";

const TICK = 0.1;

/** A small bar on a tower that fills while it waits for something. */
export class TransformTimer extends Component {
  pbCountdown!: ProgressBar;

  /** From 0 to 1. */
  setProgress(share: number): void {
    this.pbCountdown.progress = share;
  }

  /** Fills once and goes. */
  startTimer(seconds: number, done: () => void): void {
    this.setProgress(0);
    const ticks = Math.ceil(seconds / TICK);
    let elapsed = 0;
    let tick = 0;
    this.schedule(
      () => {
        tick++;
        elapsed += TICK;
        this.setProgress(elapsed / seconds);
        if (tick < ticks) return;
        done();
        this.node.destroy();
      },
      TICK,
      ticks - 1,
    );
  }
}
