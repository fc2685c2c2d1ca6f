import { type Node, screen } from "@/engine";

/**
 * Hangs a bubble, whose anchor is the middle of its upper edge, from a node; or sets it on top of
 * the node. At the side of the screen it lines up with the node's own side.
 */
export function placeBubble(bubble: Node, anchor: Node, onTop = false): void {
  const { width, height } = bubble;
  const box = anchor.worldBox();
  let { x } = anchor.toWorld();
  const inward = width / 2 - (x - box.x);
  if (x + width / 2 > screen.width) x -= inward;
  else if (x < width / 2) x += inward;
  const point = { x, y: onTop ? box.y + box.height + height : box.y };
  bubble.position = bubble.parent?.toLocal(point) ?? point;
}
