import type { Vec2 } from "../geometry";
import type { Node } from "../Node";
import { ScrollView } from "../widget/ScrollView";
import { nodesAt } from "./hitTest";

/** The mouse's wheel moves the innermost list under it. `way`: towards later rows. */
export function turnWheel(point: Vec2, way: number): void {
  let node: Node | null = nodesAt(point)[0] ?? null;
  while (node && !node.get(ScrollView)?.turn(way)) node = node.parent;
}
