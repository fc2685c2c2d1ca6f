import { InputBlocker, type Node, type NodeOptions } from "@/engine";
import { picture } from "./picture";

/** What a screen's parts stand on. Touches on it reach nothing beneath. */
export function panel(parent: Node, place: NodeOptions = {}): Node {
  const { node } = picture(parent, "UI/panel", { fit: "sliced", ...place });
  node.add(InputBlocker);
  return node;
}

/** A darker field on a panel, for a row or a group of things. */
export function inset(parent: Node, place: NodeOptions = {}): Node {
  return picture(parent, "UI/inset", { fit: "sliced", ...place }).node;
}
