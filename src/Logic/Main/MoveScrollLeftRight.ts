import { Component, type Touch } from "@/engine";

/** A finger that moves no further means to tap. */
const TAP = 20;

/** Tells of swipes across its node, also of those that begin on a button or a list in it. */
export class MoveScrollLeftRight extends Component {
  private moveCallback: ((distance: number) => void) | null = null;

  override onLoad(): void {
    this.node.on("capture:touch-end", (touch) => this.OnTouchEnd(touch), this);
  }

  /** The distance is positive for a swipe to the left. */
  setCallback(callback: (distance: number) => void): void {
    this.moveCallback = callback;
  }

  OnTouchEnd(touch: Touch): void {
    const { start, point } = touch;
    const distance = start.x - point.x;
    // Whoever scrolls a list hardly keeps to a straight line.
    if (Math.abs(distance) <= Math.max(TAP, Math.abs(start.y - point.y))) return;
    // A button that the finger began and ended on isn't meant.
    touch.stop();
    this.moveCallback?.(distance);
  }
}
