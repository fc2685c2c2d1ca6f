import type { Node, NodeOptions } from "@/engine";
import { picture, row } from "@/kit";

const STARS = 5;

/** The stars that a technology can gain; whoever fills it hides those that are missing. */
export function starRow(parent: Node, place: NodeOptions = {}): Node[] {
  const stars = row(parent, place);
  return Array.from({ length: STARS }, () => picture(stars, "season/star").node);
}
