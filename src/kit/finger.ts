import { type Node, repeatForever, runAction, scaleTo, sequence } from "@/engine";
import { picture } from "./picture";

/** Its tip is on the parent's origin. */
export function finger(parent: Node): Node {
  return picture(parent, "fight/finger", { x: 30, y: -44 }).node;
}

/** Points at what the player should press. */
export function tappingFinger(parent: Node): void {
  runAction(finger(parent), repeatForever(sequence(scaleTo(0.35, 1.15), scaleTo(0.35, 1))));
}
