import { type Action, delay, distance, moveTo, type Node, sequence, type Vec2 } from "@/engine";

const BEFORE_LEAVING = 0.1;

/** How sprites and eggs cross the farm, at so many units a second. */
export const flight = (node: Node, place: Vec2, speed: number): Action =>
  sequence(delay(BEFORE_LEAVING), moveTo(distance(node, place) / speed, place));
