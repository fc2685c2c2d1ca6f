/*
 * Puts the egg between the back of the nest and its front, which is drawn last and covers the
 * egg's lower part, and answers just the egg for callers to change.
 */
import { addNode, type Node, type NodeOptions, type Sprite } from "@/engine";
import { picture } from "@/kit";

/** Answers the egg. */
export function eggInNest(parent: Node, place: NodeOptions): Sprite {
  const nest = addNode(parent, place);
  picture(nest, "farm/slot/nest", { y: -50 });
  const egg = picture(nest, "farm/egg/1", { y: 4 });
  picture(nest, "farm/slot/nest_front", { y: -50 });
  return egg;
}
