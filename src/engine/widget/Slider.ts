import type { Node } from "../Node";
import type { Touch } from "../touch/Touch";
import { InputBlocker } from "./InputBlocker";

/** Follows a finger from its left end, 0, to its right end, 1. Its node is what can be touched. */
export class Slider extends InputBlocker {
  handle?: Node;
  /** Runs when the player moved it, never for a change made by code. */
  onSlide: ((progress: number) => void) | null = null;

  private _progress = 0;

  get progress(): number {
    return this._progress;
  }
  set progress(value: number) {
    this._progress = Math.min(1, Math.max(0, value || 0));
    this.place();
  }

  override _arrange(): void {
    this.place();
  }

  override _resized(): void {
    this.place();
  }

  override onEnable(): void {
    this.node.on("touch-start", this.follow, this);
    this.node.on("touch-move", this.follow, this);
  }

  override onDisable(): void {
    this.node.offOwner(this);
  }

  private follow(touch: Touch): void {
    const { box } = this.node;
    const before = this._progress;
    this.progress = (this.node.toLocal(touch.point).x - box.x) / box.width;
    if (this._progress !== before) this.onSlide?.(this._progress);
  }

  private place(): void {
    const { x, width } = this.node.box;
    if (this.handle) this.handle.x = x + this._progress * width;
  }
}
