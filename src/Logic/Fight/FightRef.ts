/** Counts what holds something back; at 0 it is free. */
export class FightRef {
  private refCount = 0;

  get Ref(): number {
    return this.refCount;
  }

  addRef(): void {
    this.refCount++;
  }

  decRef(): void {
    this.refCount = Math.max(0, this.refCount - 1);
  }

  clear(): void {
    this.refCount = 0;
  }
}
