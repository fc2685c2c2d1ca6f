import {
  addNode,
  LayoutBox,
  type LayoutStyle,
  type Node,
  type NodeOptions,
  ScrollView,
} from "@/engine";
import { edgeShade } from "./edgeShade";

export interface ScrollAreaOptions
  extends NodeOptions,
    Partial<Pick<LayoutStyle, "kind" | "columns" | "spacing" | "padding">> {
  width: number;
  height: number;
}

/**
 * An area that scrolls. What is put on its `content` lines up: below each other, unless told
 * otherwise. For rows of data take a `list`.
 */
export function scrollArea(
  parent: Node,
  { kind = "column", columns, spacing = 12, padding = 0, ...place }: ScrollAreaOptions,
): ScrollView & { readonly content: Node } {
  const view = addNode(parent, place).add(ScrollView);
  const { width, height } = place;
  const sideways = kind === "row";
  const content = sideways
    ? addNode(view.node, { name: "content", height, x: -width / 2, anchor: [0, 0.5] })
    : addNode(view.node, { name: "content", width, y: height / 2, anchor: [0.5, 1] });
  content.add(LayoutBox).setStyle({ kind, spacing, padding, ...(columns && { columns }) });
  view.direction = sideways ? "horizontal" : "vertical";
  edgeShade(view);
  return Object.assign(view, { content });
}
