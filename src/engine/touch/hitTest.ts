import type { Vec2 } from "../geometry";
import type { Node } from "../Node";
import { TOUCH_EVENTS } from "../nodeEvents";
import { runningScene } from "../scenes";
import { InputBlocker } from "../widget/InputBlocker";

/** The nodes that a touch at this point belongs to, topmost first. */
export function nodesAt(point: Vec2): Node[] {
  const found: Node[] = [];
  const scene = runningScene();
  if (scene) search(scene, point, found);
  return found;
}

/** Looks at the node drawn last first. Returns whether the search is over. */
function search(node: Node, point: Vec2, found: Node[]): boolean {
  if (!node.valid || !node.touchable) return false;
  node.sortChildren();
  for (let i = node.children.length - 1; i >= 0; i--) {
    const child = node.children[i]!;
    if (child.active && search(child, point, found)) return true;
  }
  const blocks = isBlocker(node);
  if (!blocks && !TOUCH_EVENTS.some((event) => node.hears(event))) return false;
  if (!showsAt(node, point)) return false;
  found.push(node);
  return blocks || !node.sharesTouches;
}

export function isBlocker(node: Node): boolean {
  return node.components.some(
    (component) => component instanceof InputBlocker && component.enabled && component.valid,
  );
}

/** Whether the node runs and touches are open to it. */
export function isTouchable(node: Node): boolean {
  if (!node.activeInTree) return false;
  for (let at: Node | null = node; at; at = at.parent) if (!at.touchable) return false;
  return true;
}

/** Whether the point lies in the part of the node that nothing clips; a scene's root is everywhere. */
export function showsAt(node: Node, point: Vec2): boolean {
  if (!node.parent) return true;
  if (!node.contains(point)) return false;
  for (let above: Node | null = node.parent; above; above = above.parent) {
    if (above.clips && !above.contains(point)) return false;
  }
  return true;
}
