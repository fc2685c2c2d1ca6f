import { Align, addNode, LayoutBox, type Node } from "@/engine";
import { column, heading, inset, label, panel, scrollArea, strong } from "@/kit";

/** Of what lies on the sheet. */
export const TAB_WIDTH = 603;
const HEAD = 66;
/** The lobby's bar below the page. */
const BOTTOM = 98;

/** The ground of a tab of the deck page. */
export const tabSheet = (parent: Node): Node =>
  panel(parent, { edges: { left: 4, right: 4, top: 4, bottom: BOTTOM } });

interface CollectionOptions {
  spacing: number;
  /** So much below the head stays where it is. */
  fixed?: number;
}

/** The same for a collection: a head with its name, and below it room to scroll. */
export function collectionSheet(
  parent: Node,
  name: string,
  { spacing, fixed = 0 }: CollectionOptions,
) {
  const sheet = tabSheet(parent);
  const head = addNode(sheet, { height: HEAD, edges: { left: 0, right: 0, top: 6 } });
  label(head, { ...heading, text: name, x: -284, align: "left" });
  const view = scrollArea(sheet, { width: TAB_WIDTH, height: 100, spacing });
  view.node.add(Align).edges = { left: 14, right: 14, top: HEAD + fixed + 6, bottom: 14 };
  return { head, content: view.content };
}

/** What is in it, so many in a row. */
export function collectionGrid(parent: Node, columns = 4): Node {
  const grid = column(parent, { width: TAB_WIDTH });
  grid.get(LayoutBox)?.setStyle({ kind: "grid", columns, spacing: 10, align: "left" });
  return grid;
}

/** The same below a title. */
export function collectionSection(parent: Node, title: string, columns?: number): Node {
  const head = inset(parent, { width: TAB_WIDTH, height: 48 });
  label(head, { ...strong, text: title, x: 20 - TAB_WIDTH / 2, align: "left" });
  return collectionGrid(parent, columns);
}
