/*
 * Builds a scrolling list for rows of data: a scroll view with shaded edges, run by an
 * InfiniteList on the same node. The caller places it by its middle, which is turned into the edge
 * that the rows start from. Direction and settings are in place before the list is returned to be
 * filled.
 */
import { addPart, type Node, type NodeOptions, ScrollView } from "@/engine";
import { InfiniteList, ListDirection } from "@/Logic/InfiniteList/InfiniteList";
import { edgeShade } from "./edgeShade";

type Setting =
  "spacing" | "headPadding" | "bottomPadding" | "sidePadding" | "bDynamicSize" | "bDelay";

interface ListOptions extends NodeOptions, Partial<Pick<InfiniteList, Setting>> {
  width: number;
  height: number;
  horizontal?: boolean;
}

/** A scrolling list, placed by its middle. Its `InitRows` or `Init` says what it shows. */
export function list(
  parent: Node,
  {
    horizontal = false,
    spacing = 12,
    headPadding = 0,
    bottomPadding = 0,
    sidePadding = { x: 0, y: 0 },
    bDynamicSize = false,
    bDelay = false,
    x = 0,
    y = 0,
    ...place
  }: ListOptions,
): InfiniteList {
  const settings = { spacing, headPadding, bottomPadding, sidePadding, bDynamicSize, bDelay };
  // Rows are laid out from the node's own origin.
  const anchor = [horizontal ? 0 : 0.5, 1] as const;
  // The anchor is not in the middle, so the start is moved to match: 400 by 300 at 0, 0 starts at
  // y 150, and a horizontal one also at x -200.
  const start = { x: horizontal ? x - place.width / 2 : x, y: y + place.height / 2 };
  return addPart(parent, InfiniteList, { ...place, ...start, anchor }, (list, root) => {
    const view = root.add(ScrollView);
    view.direction = horizontal ? "horizontal" : "vertical";
    edgeShade(view);
    list.direction = horizontal ? ListDirection.Horizontal : ListDirection.Vertical;
    // Cells share the root's anchor across, 0 or 0.5, to line up with its origin.
    list.SetCellNodeAnchorX(root.anchorX);
    Object.assign(list, settings);
    return {};
  });
}
