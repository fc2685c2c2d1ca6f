import { addNode, LayoutBox, type LayoutStyle, type Node, type NodeOptions } from "@/engine";

type LineOptions = NodeOptions &
  Partial<Pick<LayoutStyle, "spacing" | "padding" | "align" | "valign">>;

/** What is put on it stands side by side; it is as large as that. */
export const row = (parent: Node, options?: LineOptions): Node => line(parent, "row", options);

/** The same for things below each other. */
export const column = (parent: Node, options?: LineOptions): Node =>
  line(parent, "column", options);

function line(
  parent: Node,
  kind: LayoutStyle["kind"],
  { spacing = 0, padding = 0, align = "center", valign = "middle", ...place }: LineOptions = {},
): Node {
  const node = addNode(parent, place);
  node.add(LayoutBox).setStyle({ kind, spacing, padding, align, valign });
  return node;
}
