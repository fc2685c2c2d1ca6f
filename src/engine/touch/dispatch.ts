import type { Vec2 } from "../geometry";
import type { Node } from "../Node";
import type { TouchEvent } from "../nodeEvents";
import { isBlocker, isTouchable, nodesAt, showsAt } from "./hitTest";
import type { Touch } from "./Touch";

/*
 * Where the view, or a test, reports touches. Points are in the scene's space.
 */

const fingers = new Map<number, Finger>();

export function touchStart(id: number, x: number, y: number): void {
  touchCancel(id);
  const finger = new Finger(id, { x, y });
  fingers.set(id, finger);
  finger.tell("touch-start");
}

export function touchMove(id: number, x: number, y: number): void {
  const finger = fingers.get(id);
  finger?.moveTo(x, y);
  finger?.tell("touch-move");
}

export function touchEnd(id: number, x: number, y: number): void {
  fingers.get(id)?.moveTo(x, y);
  lift(id, "touch-end");
}

/** The host took the touch away. */
export function touchCancel(id: number): void {
  lift(id, "touch-cancel");
}

function lift(id: number, event: TouchEvent): void {
  const finger = fingers.get(id);
  fingers.delete(id);
  finger?.tell(event);
  finger?.leave();
}

/**
 * A touched node and its ancestors, from the inside out, as they were when the touch began:
 * they hear of it until its end, whatever becomes of the nodes between them.
 */
interface Trail {
  readonly path: readonly Node[];
  /** Those further in have lost the touch to a node that took it over. */
  from: number;
  /** From here on the nodes are on another trail of the same touch, which tells them. */
  readonly to: number;
  /** Bubbling ends behind the first blocker. */
  readonly bubblesTo: number;
}

/** Several nodes have the touch when those on top share it. */
function trailsAt(point: Vec2): Trail[] {
  const trails: Trail[] = [];
  const told = new Set<Node>();
  for (const target of nodesAt(point)) {
    const path: Node[] = [];
    for (let node: Node | null = target; node; node = node.parent) path.push(node);
    const to = countUntil(path, (node) => told.has(node));
    if (to === 0) continue;
    trails.push({ path, from: 0, to, bubblesTo: Math.min(to, countUntil(path, isBlocker) + 1) });
    for (const node of path) told.add(node);
  }
  return trails;
}

function countUntil(path: Node[], matches: (node: Node) => boolean): number {
  const place = path.findIndex(matches);
  return place < 0 ? path.length : place;
}

class Finger implements Touch {
  readonly start: Vec2;
  previous: Vec2;
  target!: Node;
  private readonly trails: readonly Trail[];
  private stopped = false;

  constructor(
    readonly id: number,
    public point: Vec2,
  ) {
    this.start = point;
    this.previous = point;
    this.trails = trailsAt(point);
  }

  moveTo(x: number, y: number): void {
    this.previous = this.point;
    this.point = { x, y };
  }

  stop(): void {
    this.stopped = true;
  }

  /** Capture from the root down, then bubbling up; a node may take the touch over at any point. */
  tell(event: TouchEvent): void {
    this.stopped = false;
    for (const trail of this.trails) {
      const { path, to, bubblesTo } = trail;
      this.target = path[0]!;
      for (let i = to - 1; i >= trail.from && !this.stopped; i--) {
        this.hand(path[i]!, event, "capture:");
      }
      for (let i = trail.from; i < bubblesTo && !this.stopped; i = Math.max(i + 1, trail.from)) {
        this.hand(path[i]!, event);
      }
    }
  }

  private hand(node: Node, event: TouchEvent, phase: "" | "capture:" = ""): void {
    if (!node.valid) return;
    const open = isTouchable(node);
    if (event === "touch-move" && !open) return;
    const inside = open && showsAt(node, this.point);
    node.emit(`${phase}${event === "touch-end" && !inside ? "touch-cancel" : event}`, this);
  }

  takeOver(node: Node): void {
    for (const trail of this.trails) {
      const place = trail.path.indexOf(node);
      for (; trail.from < Math.min(place, trail.to); trail.from++) {
        const inner = trail.path[trail.from]!;
        this.hand(inner, "touch-cancel", "capture:");
        if (trail.from < trail.bubblesTo) this.hand(inner, "touch-cancel");
        if (inner.valid) inner.emit("touch-over", this);
      }
    }
  }

  /** The last word to everyone who still had the touch. */
  leave(): void {
    for (const { path, from, to } of this.trails) {
      for (const node of path.slice(from, to)) if (node.valid) node.emit("touch-over", this);
    }
  }
}
