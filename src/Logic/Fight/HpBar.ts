import { Component, type ProgressBar, type Sprite } from "@/engine";

/** The bar over an enemy. Layers lie on top of each other: hit points first, then shields. */
export class HpBar extends Component {
  progressBar!: ProgressBar;
  bar1!: Sprite;
  bar2?: Sprite;
  bar3?: Sprite;
  bar4?: Sprite;
  bar5?: Sprite;

  /** The layer that the progress drives. */
  private index = 0;

  private get layers(): Sprite[] {
    const { bar1, bar2, bar3, bar4, bar5 } = this;
    return [bar1, bar3, bar4, bar5, bar2].filter((bar) => bar !== undefined);
  }

  get progress(): number {
    return this.progressBar.progress;
  }
  set progress(progress: number) {
    this.progressBar.progress = progress;
  }

  /** Layers that aren't there change nothing. */
  setBarIndex(index: number): void {
    const { layers } = this;
    const layer = layers[index];
    if (!layer || index === this.index) return;
    // The one that was driven may stand half full; under others it shows whole.
    this.progressBar.progress = 1;
    this.progressBar.bar = layer;
    this.index = index;
    for (const [i, { node }] of layers.entries()) node.active = i <= index;
  }
}
