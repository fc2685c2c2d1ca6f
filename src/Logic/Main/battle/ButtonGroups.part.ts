/*
 * Builds the two side columns of the home page from the same parts: a ground, a list of buttons
 * and the pair of arrows that fold it. Heights aren't settled here: the column's setViewShow works
 * them out from the height of its node, which follows from the edges.
 */
import { addNode, addPart, type Edges, type Node } from "@/engine";
import { iconButton, inset, picture, scrollArea } from "@/kit";
import type { ButtonGroups } from "./ButtonGroups";
import { ButtonGroups_Left, ButtonGroups_Right, GAP, HANDLE, RIM } from "./ButtonGroups";
import { addLeftButtons, addRightButtons } from "./buttons/lists.part";

const WIDTH = 96;

/** Between the season and the entries of fights, whatever room a screen leaves there. */
const BETWEEN = { top: 300, bottom: 520 };
/** At the right the season pass stands above those. */
const ABOVE_PASS = { ...BETWEEN, bottom: 552 };

export function addButtonGroups(page: Node): void {
  // With 300 and 520 off a page of 1136 the node is 316 high; less HANDLE and RIM, 268 are left
  // for buttons.
  addColumn(page, ButtonGroups_Left, { left: 4, ...BETWEEN }, addLeftButtons);
  addColumn(page, ButtonGroups_Right, { right: 4, ...ABOVE_PASS }, addRightButtons);
}

export function addColumn(
  page: Node,
  type: new () => ButtonGroups,
  edges: Edges,
  addButtons: (to: Node) => void,
): void {
  addPart(page, type, { width: WIDTH, edges }, (it, root) => {
    // Ground and list are held at the top only, so both grow downwards as their heights are set.
    const view = inset(root, { width: WIDTH, anchor: [0.5, 1], edges: { top: 0 } });
    const scroll_view = scrollArea(root, {
      width: WIDTH,
      height: 0,
      anchor: [0.5, 1],
      edges: { top: RIM },
      spacing: GAP,
    });
    addButtons(scroll_view.content);
    const fold = addNode(view, { edges: { bottom: HANDLE / 2 } });
    const size = { width: WIDTH, height: HANDLE, RIM };
    // Both arrows share one place and one click; setViewShow leaves one of them active.
    const arrow = (path: string) => iconButton(fold, path, { ...size, click: () => it.onClick() });
    return {
      scroll_view,
      view,
      pailie_jiantou1: arrow("sideButtons/unfold").node,
      pailie_jiantou2: arrow("sideButtons/fold").node,
      btnRed: picture(fold, "UI/red_dot", { x: 34, y: 8 }).node,
    };
  });
}
