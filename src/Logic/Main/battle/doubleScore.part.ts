/*
 * Puts a 72 by 72 icon button near the top right corner of a page and returns the component that
 * handles its clicks.
 */
import { addPart, type Node } from "@/engine";
import { iconButton } from "@/kit";
import { DoubleSprNode } from "./DoubleSprNode";

export function addDoubleScore(page: Node): DoubleSprNode {
  const place = { width: 72, height: 72, edges: { right: 92, top: 96 } };
  return addPart(page, DoubleSprNode, place, (it, root) => {
    const icon = { width: 72, height: 72, click: () => it.onClick() };
    return { badge: iconButton(root, "ItemIcon/double_score", icon).node };
  });
}
