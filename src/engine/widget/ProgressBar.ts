import { Component } from "../Component";
import type { Sprite } from "./Sprite";

/** Shows how much of something is done: its bar grows along with it. */
export class ProgressBar extends Component {
  private _bar?: Sprite;
  private _length = 0;
  private _progress = 0;

  /** The first one's width is the full length. Another sprite can take its place at any time. */
  get bar(): Sprite {
    if (!this._bar) throw new Error(`The progress bar "${this.node.name}" has no bar`);
    return this._bar;
  }
  set bar(bar: Sprite) {
    this._length ||= bar.node.width;
    this._bar = bar;
    this.show();
  }

  /** How long the full bar is. */
  get length(): number {
    return this._length;
  }
  set length(length: number) {
    this._length = length;
    this.show();
  }

  /** From 0 to 1. */
  get progress(): number {
    return this._progress;
  }
  set progress(progress: number) {
    // What isn't a number, such as nothing of nothing, counts as no progress.
    this._progress = Math.min(1, Math.max(0, progress || 0));
    this.show();
  }

  private show(): void {
    if (this._bar) this._bar.node.width = this._length * this._progress;
  }
}
