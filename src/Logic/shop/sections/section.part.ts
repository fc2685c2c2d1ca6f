import { addNode, LayoutBox, type Node, type NodeOptions } from "@/engine";
import { column, picture, ribbon } from "@/kit";
import type { SP_cardNode } from "../goods/SP_cardNode";
import { spCardNode } from "../goods/SP_cardNode.part";

const WIDTH = 624;

/** Of a section on its page: jumps go by its name and its upper edge. */
export const sectionPlace = (name: string): NodeOptions => ({
  name,
  width: WIDTH,
  anchor: [0.5, 1],
  active: false,
});

/**
 * A section's panel with its title. What is put on it lines up below each other; `beside` puts
 * something next to the title.
 */
export function sectionPanel(
  root: Node,
  title: string,
  beside?: (head: Node, y: number) => void,
): Node {
  // The title stands above the panel, and the next section begins right below.
  root.add(LayoutBox).setStyle({ kind: "column", padding: { top: 44, bottom: 12 } });
  const { node: panel } = picture(root, "UI/panel", { width: WIDTH - 10, fit: "sliced" });
  const top = 34;
  panel.add(LayoutBox).setStyle({ kind: "column", spacing: 14, padding: { top, bottom: 28 } });
  const head = addNode(panel);
  ribbon(head, title, top);
  beside?.(head, top);
  return panel;
}

/** Places for goods, three side by side. */
export function goodsGrid(panel: Node, count: number): SP_cardNode[] {
  const grid = column(panel);
  grid.get(LayoutBox)?.setStyle({ kind: "grid", columns: 3, spacing: 10 });
  return Array.from({ length: count }, () => spCardNode(grid));
}
