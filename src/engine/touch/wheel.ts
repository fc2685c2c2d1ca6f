import type { Vec2 } from "../geometry";
import type { Node } from "../Node";
import { ScrollView } from "../widget/ScrollView";
import { touchCancel, touchStart } from "./dispatch";
import { nodesAt } from "./hitTest";
import type { Touch } from "./Touch";

/** Among the fingers, whose numbers are positive. */
const WHEEL = -1;

/** The mouse's wheel moves the innermost list under it. `way`: towards later rows. */
export function turnWheel(point: Vec2, way: number): void {
  let node: Node | null = nodesAt(point)[0] ?? null;
  while (node && !node.get(ScrollView)?.turn(way)) node = node.parent;
  if (node) touchList(node, point);
}

/** As a finger that drags it: what any touch closes is in the way, and nothing in the list is pressed. */
function touchList(list: Node, point: Vec2): void {
  const takeOver = (touch: Touch) => touch.takeOver(list);
  list.on("capture:touch-start", takeOver);
  touchStart(WHEEL, point.x, point.y);
  touchCancel(WHEEL);
  list.off("capture:touch-start", takeOver);
}
