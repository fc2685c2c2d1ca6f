import { now } from "../clock";
import { distance, type Vec2 } from "../geometry";
import type { Node } from "../Node";
import { nodesAt } from "./hitTest";

/** Seconds, and units of the stage, within which two taps are one gesture. */
export const DOUBLE_TAP = 0.35;
const REACH = 40;

let first: { target: Node | null | undefined; point: Vec2; time: number } | null = null;

/**
 * Hasty players tap twice. When the first tap has closed a window or opened one, the second would
 * press whatever lies there now, and buy it. `time`: when the finger came down, of which a busy
 * client hears late.
 */
export function isStrayTap(point: Vec2, time = now()): boolean {
  const target = nodesAt(point)[0];
  const isSecond =
    first !== null && time - first.time < DOUBLE_TAP && distance(first.point, point) < REACH;
  if (isSecond && target !== first?.target) return true;
  first = { target, point, time: now() };
  return false;
}

/** What lies under this tap isn't the same any more, though its node is. */
export function changedByTap(): void {
  if (first) first.target = null;
}

/** Called when a finger has been lifted, and the client has done what it asked for. */
export function endTap(point: Vec2): void {
  if (first && distance(first.point, point) < REACH) first.time = now();
}
