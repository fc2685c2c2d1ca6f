import { type Node, Toggle } from "@/engine";

/** Of a tab in the bar, and how much wider the marked one is: six of them fill the bar. */
const WIDTH = 97;
const GAIN = 58;

/** The marked tab springs out of the bar and takes room from the others. */
const STIFFNESS = 420;
const DAMPING = 24;
/** Longer steps would make the spring swing up. */
const LONGEST_STEP = 1 / 30;
const STILL = 0.002;

/** A tab of the lobby. */
export class LobbyTab extends Toggle {
  /** Stands behind the marked one. */
  block!: Node;
  icon!: Node;
  caption!: Node;

  /** From 0, in the bar, to 1, marked; it swings a little past both. */
  private height = 0;
  private speed = 0;

  override onLoad(): void {
    this.height = Number(this.checked);
    this.place();
  }

  override update(dt: number): void {
    const way = Number(this.checked) - this.height;
    if (way === 0 && this.speed === 0) return;
    const step = Math.min(dt, LONGEST_STEP);
    this.speed += (way * STIFFNESS - this.speed * DAMPING) * step;
    this.height += this.speed * step;
    if (Math.abs(way) < STILL && Math.abs(this.speed) < STILL) {
      this.height = Number(this.checked);
      this.speed = 0;
    }
    this.place();
  }

  private place(): void {
    const { height, node, block, icon, caption } = this;
    node.width = WIDTH + GAIN * height;
    block.active = height > 0.05;
    block.width = node.width - 4;
    block.y = -54 - 60 * (1 - height);
    icon.y = 14 + 30 * height;
    icon.setScale(0.66 + 0.48 * height);
    caption.setScale(0.84 + 0.24 * height);
  }
}
