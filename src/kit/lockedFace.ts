import type { Node, NodeOptions } from "@/engine";
import { picture } from "./picture";

/** Lies over a card that can't be touched or changed. */
export function lockedFace(parent: Node, place: NodeOptions): Node {
  const veil = picture(parent, "UI/veil", { active: false, fit: "sliced", ...place });
  picture(veil.node, "UI/lock");
  return veil.node;
}
