import { InputBlocker, type Node, type NodeOptions } from "@/engine";
import { picture } from "./picture";

/** What stands beside a thing that was tapped; `placeBubble` of the toolkit puts it there. */
export function bubble(parent: Node, place: NodeOptions = {}): Node {
  const { node } = picture(parent, "UI/bubble", { fit: "sliced", anchor: [0.5, 1], ...place });
  node.add(InputBlocker);
  return node;
}
