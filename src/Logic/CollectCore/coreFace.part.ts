/*
 * Builds a core's square face, a glow and a panel with a name label below. The caller's `place` is
 * spread last, so its width and height win over `CORE`.
 */
import { addNode, addPart, type Node, type NodeOptions, Skeleton } from "@/engine";
import { caption, corePanel, label } from "@/kit";
import { CoreFace } from "./CoreFace";

/** Across, without the name below. */
export const CORE = 120;

export function coreFace(parent: Node, place: NodeOptions = {}): CoreFace {
  return addPart(parent, CoreFace, { width: CORE, height: CORE, ...place }, (_, root) => ({
    glow: addNode(root).add(Skeleton),
    panel: corePanel(root),
    lbl_name: label(root, { ...caption, y: -74, width: 132, height: 30 }),
  }));
}
