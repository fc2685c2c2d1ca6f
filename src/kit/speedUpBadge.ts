import type { Label, Node, NodeOptions } from "@/engine";
import { label } from "./label";
import { inset } from "./panel";
import { amount } from "./texts";

/** Lies over what opens boxes faster, and tells for how many hours. */
export function speedUpBadge(parent: Node, place: NodeOptions): { badge: Node; hours: Label } {
  const badge = inset(parent, { active: false, z: 1, width: 150, height: 56, ...place });
  const style = { ...amount, fontSize: 32 } as const;
  label(badge, { ...style, text: "小时", x: -14, align: "left" });
  return { badge, hours: label(badge, { ...style, x: -18, align: "right" }) };
}
