import { Align, type Component, type Edges } from "@/engine";

/** Keeps a part at its parent's edges: `align(button(root, "返回"), { left: 20, bottom: 20 })`. */
export function align<C extends Component>(part: C, edges: Edges): C {
  part.node.add(Align).edges = edges;
  return part;
}
