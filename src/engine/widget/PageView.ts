import type { Node } from "../Node";
import { nearestInside } from "./momentum";
import { ScrollView } from "./ScrollView";

/** Seconds from one page to another. */
const TURN = 0.3;
/** A finger that leaves faster turns the page however short its way was. */
const FLICK = 300;

/**
 * Shows one child of its content at a time, each as large as the window, side by side.
 * Its node raises `page-turned` on arrival at another page.
 */
export class PageView extends ScrollView {
  override direction: ScrollView["direction"] = "horizontal";

  private _page = 0;
  private heading = 0;
  private laidOut = 0;

  get pages(): readonly Node[] {
    return this.content?.children ?? [];
  }

  /** The index of the page that was last arrived at. */
  get page(): number {
    return this._page;
  }

  get currentPage(): Node | null {
    return this.pages[this._page] ?? null;
  }

  /** Turns to a page by its index or its node's name; in 0 seconds, it is there at once. */
  turnTo(page: number | string, seconds = TURN): void {
    const index =
      typeof page === "number" ? page : this.pages.findIndex((node) => node.name === page);
    if (!this.pages[index]) throw new Error(`There is no page "${page}"`);
    if (index === this.heading && seconds > 0) return;
    this.heading = index;
    this.scrollTo({ x: index * this.pageWidth }, seconds);
    if (seconds <= 0) this.arrive();
  }

  /** Takes a turn under way to its end. */
  override stop(): void {
    if (this.moving && this.pages[this.heading]) this.turnTo(this.heading, 0);
  }

  override _arrange(): void {
    const window = this.content?.parent;
    if (!this.content || !window) return;
    const { width, height } = window;
    this.laidOut = this.pages.length;
    this.content.setSize(width * this.laidOut, height);
    const { x, y } = this.content.box;
    for (const [i, page] of this.pages.entries()) {
      page.setSize(width, height);
      page.setPosition(x + (i + page.anchorX) * width, y + page.anchorY * height);
    }
  }

  override _resized(): void {
    this._arrange();
    super._resized();
  }

  override update(dt: number): void {
    if (this.pages.length !== this.laidOut) this._arrange();
    super.update(dt);
  }

  protected override restingPlace(): number {
    return this.heading * this.pageWidth;
  }

  protected override letRun(): void {
    const place = -this.offset.x / this.pageWidth;
    const { x } = this.speed;
    const page = x > FLICK ? Math.ceil(place) : x < -FLICK ? Math.floor(place) : Math.round(place);
    this.heading = nearestInside(page, this.pages.length - 1);
    this.scrollTo({ x: this.heading * this.pageWidth }, TURN);
  }

  protected override end(): void {
    this.arrive();
    super.end();
  }

  private arrive(): void {
    if (this._page === this.heading) return;
    this._page = this.heading;
    this.node.emit("page-turned", this);
  }

  private get pageWidth(): number {
    return this.content?.parent?.width ?? 0;
  }
}
