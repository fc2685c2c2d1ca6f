/** How a line keeps messages waiting. */
export interface Slowness {
  /** Milliseconds from a request to its answer. */
  readonly delay: number;
  /** Now and then nothing comes through for so many milliseconds, and then all at once. */
  readonly holdUp: number;
}

const BETWEEN_HOLD_UPS = 20_000;

/**
 * A line as players have it away from home. Only what the server sends is late: that the requests
 * aren't, nobody can tell.
 */
export class SlowLine {
  private readonly waiting: (() => void)[] = [];
  private heldUntil = 0;
  private nextHoldUp = Date.now() + BETWEEN_HOLD_UPS;

  constructor(private readonly slowness: Slowness) {}

  /** Never before what was sent earlier. */
  send(deliver: () => void): void {
    const { delay, holdUp } = this.slowness;
    if (delay === 0 && holdUp === 0) {
      deliver();
      return;
    }
    const now = Date.now();
    if (holdUp > 0 && now >= this.nextHoldUp) {
      this.heldUntil = now + holdUp;
      this.nextHoldUp = this.heldUntil + BETWEEN_HOLD_UPS;
    }
    this.waiting.push(deliver);
    setTimeout(() => this.waiting.shift()?.(), Math.max(delay, this.heldUntil - now));
  }
}
