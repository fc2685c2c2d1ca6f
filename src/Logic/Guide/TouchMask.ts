import { Component, type Node, type Rect } from "@/engine";

/** Further than any screen reaches. */
const FAR = 5000;

/** In seconds. A block that is meant never lasts as long. */
const PATIENCE = 10;

/** Keeps the player's touches to one place, or from everything. */
export class TouchMask extends Component {
  left!: Node;
  right!: Node;
  top!: Node;
  bottom!: Node;
  /** Shines around the place. */
  light!: Node;

  /** Blocks the whole screen, but not for ever: whatever is waited for may never come. */
  close(): void {
    this.node.active = true;
    this.place({ x: -FAR, y: -FAR, width: 0, height: 0 });
    this.dim(false);
    this.scheduleOnce(this.hide, PATIENCE);
  }

  /** Lets through what is touched within a place. With `lit` all else is in the dark. */
  open(place: Rect, lit = false): void {
    this.unschedule(this.hide);
    this.place(place);
    this.dim(lit);
    this.light.setPosition(place.x + place.width / 2, place.y + place.height / 2);
    this.light.setSize(place.width + 20, place.height + 20);
  }

  readonly hide = (): void => {
    this.unschedule(this.hide);
    this.node.active = false;
  };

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
