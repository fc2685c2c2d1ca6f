import type { Node } from "../Node";

/* How a content lies behind its window, along one axis. */

export type Axis = "x" | "y";

/** Where the content stands while its left, or upper, edge is at the window's. */
export function originOf(content: Node, window: Node, axis: Axis): number {
  return axis === "x"
    ? content.anchorX * content.width * content.scaleX - window.anchorX * window.width
    : (1 - window.anchorY) * window.height -
        (1 - content.anchorY) * content.height * content.scaleY;
}

/** The distance from one end of the content to the other; 0 when it fits. */
export function roomOf(content: Node, window: Node, axis: Axis): number {
  const spare =
    axis === "x"
      ? content.width * content.scaleX - window.width
      : content.height * content.scaleY - window.height;
  return Math.max(0, rounded(spare));
}

/** Without the traces of floating-point sums, so that the end is the end. Never -0. */
export function rounded(length: number): number {
  return Math.round(length * 10000) / 10000 + 0;
}
