import { Component } from "../Component";
import { now } from "../clock";
import type { Vec2 } from "../geometry";
import type { Node } from "../Node";
import type { Touch } from "../touch/Touch";
import { LayoutBox } from "./LayoutBox";
import { glide, nearestInside, pull } from "./momentum";
import { type Axis, originOf, roomOf, rounded } from "./scrollRange";

/** A finger that strays no further still presses what lies under it. */
const SLACK = 12;
/** Touching a content that runs faster only stops it. */
const FAST = 100;
/** Seconds of a drag that count for the speed at which it lets go, and the fewest to tell one. */
const MEMORY = 0.1;
const MOMENT = 1 / 60;

/** Seconds until a turn of the mouse's wheel has come to rest. */
const WHEEL_TIME = 0.15;

const AXES = { vertical: ["y"], horizontal: ["x"], both: ["x", "y"] } as const;

const ZERO: Readonly<Vec2> = { x: 0, y: 0 };

const PLACES = {
  top: { y: 0 },
  bottom: { y: Number.POSITIVE_INFINITY },
  left: { x: 0 },
  right: { x: Number.POSITIVE_INFINITY },
} as const;

/** A scroll that code asked for. */
interface Course {
  readonly from: Vec2;
  readonly to: Partial<Vec2>;
  readonly seconds: number;
  readonly attenuated: boolean;
}

/**
 * Moves its content behind a window: by the finger, with momentum, and by code. Its node raises
 * `scroll-began` when the player starts to drag, `scrolling` in each frame in which the content
 * moves, and `scroll-ended` when it has come to rest, always in a later frame than a jump.
 */
export class ScrollView extends Component {
  /** What is moved, with any anchor. Its parent is the window. */
  content?: Node;
  direction: keyof typeof AXES = "vertical";
  /** Whether a drag ends the touch for what lies under the finger, so that nothing is pressed. */
  cancelsTouches = true;

  protected speed = ZERO;
  private _draggable = true;
  private finger: Touch | null = null;
  /** Where the finger was in the last frame, in the window's space; null until it drags. */
  private grip: Vec2 | null = null;
  /** Where it was of late, in the same space. A flick can be over before the next frame. */
  private trace: readonly { readonly at: Vec2; readonly time: number }[] = [];
  private course: Course | null = null;
  private elapsed = 0;
  /** An end is still to be told. */
  protected moving = false;
  private placed = false;
  /** Where the content stood at its start when it was last moved. */
  private origin = ZERO;
  private watched: Node | undefined;

  /** Whether the player can scroll. Code always can. Switched off, it ends a drag, too. */
  get draggable(): boolean {
    return this._draggable;
  }
  set draggable(value: boolean) {
    this._draggable = value;
    if (value) return;
    this.speed = ZERO;
    this.letGo();
  }

  /** How far it has scrolled: y grows towards later rows, x falls towards later columns. */
  get offset(): Vec2 {
    return { x: 0 - this.placeOf("x"), y: this.placeOf("y") };
  }

  /** The distance from one end to the other; 0 where all fits. */
  get maxOffset(): Vec2 {
    this.content?.get(LayoutBox)?.refresh();
    return { x: this.roomOf("x"), y: this.roomOf("y") };
  }

  /**
   * Scrolls to an end or an offset, at once unless it is given seconds. The sign of x is ignored;
   * an axis that isn't named stays. `attenuated`: the movement slows down towards its end.
   */
  scrollTo(to: keyof typeof PLACES | Partial<Vec2>, seconds = 0, attenuated = true): void {
    this.content?.get(LayoutBox)?.refresh();
    // The player's drag ends, and that finger starts no other.
    if (this.grip) this.finger = null;
    this.grip = null;
    const from = { x: this.placeOf("x"), y: this.placeOf("y") };
    this.course = { from, to: typeof to === "string" ? PLACES[to] : to, seconds, attenuated };
    this.elapsed = 0;
    this.speed = ZERO;
    this.moving = true;
    this.placed = true;
    if (seconds <= 0) this.travel(0);
  }

  /** Goes on by the mouse's wheel. Returns whether there is more to see that way. */
  turn(way: number): boolean {
    const axes: readonly Axis[] = AXES[this.direction];
    if (!this._draggable || !axes.includes("y")) return false;
    const from = this.course?.to.y ?? this.placeOf("y");
    const y = nearestInside(from + way, this.roomOf("y"));
    if (y === from) return false;
    this.scrollTo({ y }, WHEEL_TIME);
    return true;
  }

  /** Scrolls as far as it takes to see all of a row, or of what lies in it. */
  showRow(row: Node): void {
    const [box, window] = [row.worldBox(), this.node.worldBox()];
    const above = Math.max(0, box.y + box.height - window.y - window.height);
    const below = Math.max(0, window.y - box.y);
    if (above + below > 1) this.scrollTo({ y: this.offset.y + below - above });
  }

  /** Ends all movement but the player's drag. */
  stop(): void {
    this.course = null;
    this.speed = ZERO;
  }

  override _arrangeAfterChildren(): void {
    // The listener of a copy, or of a tree that was cleaned up, is missing.
    this.watch(undefined);
    // However the layout placed the content: it begins at its start.
    this.move((place, room) => this.restingPlace(this.placed ? place : 0, room));
    this.placed = true;
  }

  override _resized(): void {
    this.keepPlace();
  }

  override onEnable(): void {
    this.node.clips = true;
    this.node.on("capture:touch-start", this.hold, this);
    this.node.on("capture:touch-move", this.drag, this);
    this.node.on("touch-over", this.release, this);
  }

  override onDisable(): void {
    this.node.offOwner(this);
    this.letGo();
    this.stop();
    this.end();
  }

  override update(dt: number): void {
    if (this.grip) this.follow();
    else if (this.course) {
      this.travel(dt);
      if (!this.course) this.end();
    } else if (this.moving) this.coast(dt);
    else this.rest();
  }

  /** Where a content belongs that nothing moves. */
  protected restingPlace(place: number, room: number): number {
    return nearestInside(place, room);
  }

  /** The player let go of the content. */
  protected letRun(): void {}

  protected end(): void {
    if (!this.moving) return;
    this.moving = false;
    this.node.emit("scroll-ended", this);
  }

  // --- The finger ---

  private hold(touch: Touch): void {
    if (!this._draggable || this.finger) return;
    this.finger = touch;
    const fast = Math.hypot(this.speed.x, this.speed.y) > FAST;
    this.speed = ZERO;
    this.trace = [];
    this.note(touch);
    if (fast && this.cancelsTouches) touch.takeOver(this.node);
  }

  private drag(touch: Touch): void {
    if (touch !== this.finger) return;
    this.note(touch);
    if (this.grip) return;
    if (!this.isMeantBy(touch) || this.leavesToOthers(touch)) return;
    this.grip = this.gripOf(touch);
    this.course = null;
    this.moving = true;
    if (this.cancelsTouches) touch.takeOver(this.node);
    this.node.emit("scroll-began", this);
  }

  private release(touch: Touch): void {
    if (touch !== this.finger) return;
    if (this.grip) {
      this.follow();
      this.speed = this.speedOf(touch);
    }
    this.letGo();
  }

  private letGo(): void {
    const dragged = this.grip !== null;
    this.finger = null;
    this.grip = null;
    if (dragged) this.letRun();
  }

  /** Whether the finger has gone far enough, and in a direction in which there is more to see. */
  private isMeantBy({ start, point }: Touch): boolean {
    const x = Math.abs(point.x - start.x);
    const y = Math.abs(point.y - start.y);
    const axis = x > y ? "x" : "y";
    const axes: readonly Axis[] = AXES[this.direction];
    return Math.max(x, y) > SLACK && axes.includes(axis) && this.roomOf(axis) > 0;
  }

  /** Of several scroll views around the finger, the innermost that can go its way moves. */
  private leavesToOthers(touch: Touch): boolean {
    let inside = true;
    for (let node: Node | null = touch.target; node; node = node.parent) {
      const view = node.get(ScrollView);
      if (view === this) inside = false;
      else if (view?.finger === touch && (view.grip || (inside && view.isMeantBy(touch))))
        return true;
    }
    return false;
  }

  private note(touch: Touch): void {
    const time = now();
    const late = this.trace.filter((place) => time - place.time < MEMORY);
    this.trace = [...late, { at: this.gripOf(touch), time }];
  }

  private speedOf(touch: Touch): Vec2 {
    const time = now();
    const first = this.trace.find((place) => time - place.time < MEMORY);
    if (!first) return ZERO;
    const last = this.gripOf(touch);
    const seconds = Math.max(time - first.time, MOMENT);
    return { x: (first.at.x - last.x) / seconds, y: (last.y - first.at.y) / seconds };
  }

  private gripOf(touch: Touch): Vec2 {
    return this.content?.parent?.toLocal(touch.point) ?? ZERO;
  }

  // --- The content ---

  private follow(): void {
    if (!this.finger || !this.grip) return;
    const grip = this.gripOf(this.finger);
    const way = { x: this.grip.x - grip.x, y: grip.y - this.grip.y };
    this.grip = grip;
    this.move((place, room, axis) => pull(place, way[axis], room));
  }

  private travel(dt: number): void {
    if (!this.course) return;
    const { from, to, seconds, attenuated } = this.course;
    this.elapsed += dt;
    const share = this.elapsed > seconds - 1e-6 ? 1 : this.elapsed / seconds;
    const done = attenuated ? 1 - (1 - share) ** 3 : share;
    if (share === 1) this.course = null;
    this.move((place, room, axis) => {
      const goal = to[axis];
      if (goal === undefined) return place;
      // The end may have moved since the scroll began.
      const end = nearestInside(axis === "x" ? Math.abs(goal) : goal, room);
      return from[axis] * (1 - done) + end * done;
    });
  }

  private coast(dt: number): void {
    const speed = { x: 0, y: 0 };
    const before = this.speed;
    this.speed = speed;
    this.move((place, room, axis) => {
      const next = glide({ place, speed: before[axis] }, room, dt);
      speed[axis] = next.speed;
      return next.place;
    });
    if (speed.x === 0 && speed.y === 0 && !this.course) this.end();
  }

  private rest(): void {
    this.move((place, room) => this.restingPlace(place, room));
  }

  /** Takes the content to a new place on each axis along which it scrolls. */
  private move(next: (place: number, room: number, axis: Axis) => number): void {
    const { content } = this;
    const window = content?.parent;
    if (!content || !window) return;
    this.watch(content);
    let moved = false;
    for (const axis of AXES[this.direction]) {
      const before = this.placeOf(axis);
      const origin = originOf(content, window, axis);
      const place = next(before, roomOf(content, window, axis), axis);
      if (place === before && origin === this.origin[axis]) continue;
      this.origin = { ...this.origin, [axis]: origin };
      content[axis] = origin + (axis === "x" ? -place : place);
      if (place !== before) moved = true;
    }
    if (moved) this.node.emit("scrolling", this);
  }

  private watch(content: Node | undefined): void {
    if (content === this.watched) return;
    this.watched?.off("resized", this.keepPlace, this);
    this.watched = content;
    content?.on("resized", this.keepPlace, this);
  }

  /** A content that grows about its middle would slip away under the player's eyes. */
  private keepPlace(): void {
    this.move((place) => place);
  }

  /** How far the content has moved from its start towards its end. */
  private placeOf(axis: Axis): number {
    if (!this.content) return 0;
    const way = this.content[axis] - this.origin[axis];
    return rounded(axis === "x" ? -way : way);
  }

  private roomOf(axis: Axis): number {
    const window = this.content?.parent;
    return this.content && window ? roomOf(this.content, window, axis) : 0;
  }
}
