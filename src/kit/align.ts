import { Align, type Component, type Edges } from "@/engine";

/** Of a part that is as large as its parent: `addNode(root, { edges: everywhere })`. */
export const everywhere: Edges = { left: 0, right: 0, top: 0, bottom: 0 };

/** Keeps a part at its parent's edges: `align(button(root, "返回"), { left: 20, bottom: 20 })`. */
export function align<C extends Component>(part: C, edges: Edges): C {
  part.node.add(Align).edges = edges;
  return part;
}
