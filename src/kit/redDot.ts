import type { Node, NodeOptions } from "@/engine";
import { RedDot } from "@/Logic/Common/redDots/RedDot";
import { picture } from "./picture";

/** Tells that there is something new. */
export function redDot(parent: Node, place: NodeOptions = {}): RedDot {
  return picture(parent, "UI/red_dot", place).node.add(RedDot);
}
