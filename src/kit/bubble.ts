import { addNode, InputBlocker, type Node, type NodeOptions, Sprite } from "@/engine";

/** At the middle of the upper edge, from which `placeBubble` of the toolkit hangs it. */
export const bubbleAnchor = [0.5, 1] as const;

/** What stands beside a thing that was tapped; `placeBubble` of the toolkit puts it there. */
export function bubble(parent: Node, place: NodeOptions = {}): Node {
  const node = addNode(parent, { anchor: bubbleAnchor, ...place });
  makeBubble(node);
  return node;
}

/** Turns a node into one. */
export function makeBubble(node: Node): void {
  const ground = node.add(Sprite);
  ground.fit = "sliced";
  ground.setTexture("UI/bubble");
  node.add(InputBlocker);
}
