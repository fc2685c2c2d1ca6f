/**
 * Something loaded by path. Whoever keeps an asset holds a reference;
 * with the last one dropped it leaves the cache, and what still shows it goes on showing it.
 */
export abstract class Asset {
  /** The path it was loaded from; empty for one made in code. */
  path = "";
  private references = 0;

  /** Set by the cache, to hear when nobody holds the asset any more. */
  whenReleased: (() => void) | null = null;

  get refCount(): number {
    return this.references;
  }

  addRef(): this {
    this.references++;
    return this;
  }

  decRef(): this {
    this.references--;
    if (this.references <= 0) this.whenReleased?.();
    return this;
  }
}
