import { Component, type Node, type Rect } from "@/engine";

/** Further than any screen reaches. */
const FAR = 5000;

/** Larger than any screen. */
const EVERYWHERE: Rect = { x: -FAR, y: -FAR, width: 2 * FAR, height: 2 * FAR };

/**
 * Seconds until the player is free again, whatever the tutorial waits for: no block that is meant
 * lasts as long, and a place that nobody touches may lie below something else.
 */
const PATIENCE = { closed: 10, open: 60 };

/** Keeps the player's touches to one place, or from everything. */
export class TouchMask extends Component {
  left!: Node;
  right!: Node;
  top!: Node;
  bottom!: Node;
  /** Shines around the place. */
  light!: Node;

  /** Blocks the whole screen. */
  close(): void {
    this.node.active = true;
    this.show({ x: -FAR, y: -FAR, width: 0, height: 0 }, false);
    this.scheduleOnce(this.giveWay, PATIENCE.closed);
  }

  /** Lets through what is touched within a place. With `lit` all else is in the dark. */
  open(place: Rect, lit = false): void {
    this.show(place, lit);
    this.scheduleOnce(this.giveWay, PATIENCE.open);
  }

  private readonly giveWay = () => this.show(EVERYWHERE, false);

  hide(): void {
    this.unschedule(this.giveWay);
    this.node.active = false;
  }

  private show(place: Rect, lit: boolean): void {
    this.place(place);
    this.dim(lit);
    this.light.setPosition(place.x + place.width / 2, place.y + place.height / 2);
    this.light.setSize(place.width + 20, place.height + 20);
  }

  private place({ x, y, width, height }: Rect): void {
    cover(this.left, -FAR, -FAR, x, FAR);
    cover(this.right, x + width, -FAR, FAR, FAR);
    cover(this.top, x, y + height, x + width, FAR);
    cover(this.bottom, x, -FAR, x + width, y);
  }

  private dim(on: boolean): void {
    for (const side of [this.left, this.right, this.top, this.bottom]) side.opacity = on ? 120 : 0;
    this.light.active = on;
  }
}

function cover(side: Node, left: number, bottom: number, right: number, top: number): void {
  side.setPosition(left, bottom);
  side.setSize(right - left, top - bottom);
}
