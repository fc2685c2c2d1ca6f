import { Component, type Node, type Rect } from "@/engine";

/** Further than any window reaches. */
const FAR = 5000;

const NOWHERE: Rect = { x: 0, y: 0, width: 0, height: 0 };
const EVERYWHERE: Rect = { x: -FAR, y: 0, width: 2 * FAR, height: FAR };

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

  private gap = NOWHERE;

  override onLoad(): void {
    this.node.on("resized", this.surroundGap, this);
  }

  /** Blocks the whole screen. */
  close(): void {
    this.node.active = true;
    this.show(NOWHERE, false);
    this.scheduleOnce(this.giveWay, PATIENCE.closed);
  }

  /** Lets through what is touched within a place. With `lit` all else is in the dark. */
  open(place: Rect, lit = false): void {
    this.show(place, lit);
    this.scheduleOnce(this.giveWay, PATIENCE.open);
  }

  /** The place has moved, which isn't news to who waits there. */
  move(place: Rect, lit: boolean): void {
    if (!this.hasGivenWay) this.show(place, lit);
  }

  /** Nobody has touched the place for so long that everything else can be touched, too. */
  get hasGivenWay(): boolean {
    return this.gap === EVERYWHERE;
  }

  /** The player can touch whatever there is. */
  get isFree(): boolean {
    return !this.node.active || this.hasGivenWay;
  }

  private readonly giveWay = () => this.show(EVERYWHERE, false);

  hide(): void {
    this.unschedule(this.giveWay);
    this.node.active = false;
  }

  private show(place: Rect, lit: boolean): void {
    this.gap = place;
    this.surroundGap();
    this.dim(lit);
    this.light.setPosition(place.x + place.width / 2, place.y + place.height / 2);
    this.light.setSize(place.width + 20, place.height + 20);
  }

  private surroundGap(): void {
    // Were the sides higher than the screen, their ends would be cut off, and light fall between.
    const { height } = this.node;
    const { x, y } = this.gap;
    const [right, top] = [x + this.gap.width, y + this.gap.height];
    cover(this.left, -FAR, 0, x, height);
    cover(this.right, right, 0, FAR, height);
    cover(this.top, x, top, right, height);
    cover(this.bottom, x, 0, right, y);
  }

  private dim(on: boolean): void {
    for (const side of [this.left, this.right, this.top, this.bottom]) side.opacity = on ? 120 : 0;
    this.light.active = on;
  }
}

function cover(side: Node, left: number, bottom: number, right: number, top: number): void {
  side.setPosition(left, bottom);
  side.setSize(Math.max(0, right - left), Math.max(0, top - bottom));
}
