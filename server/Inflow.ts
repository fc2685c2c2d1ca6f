/** Far above what a client needs, which is a few messages a second. */
const PER_SECOND = 100;
/** For whoever was held up. */
const AT_ONCE = 1000;

/** Counts what one connection sends. */
export class Inflow {
  private left = AT_ONCE;
  private since = performance.now();

  /** Takes one more; false when it is too much. */
  take(): boolean {
    const now = performance.now();
    this.left = Math.min(AT_ONCE, this.left + ((now - this.since) * PER_SECOND) / 1000) - 1;
    this.since = now;
    return this.left >= 0;
  }
}
