import {
  addNode,
  type Node,
  type NodeOptions,
  repeatForever,
  rotateBy,
  runAction,
  Skeleton,
} from "@/engine";
import { picture } from "@/kit";

/** Where a pet is presented: its feet are at the origin. */
export function petStage(parent: Node, place: NodeOptions) {
  const stage = addNode(parent, place);
  const light = picture(stage, "quality/golden/rays", { y: 60, scale: 1.3 }).node;
  light.opacity = 110;
  runAction(light, repeatForever(rotateBy(40, 360)));
  picture(stage, "UI/stage", { y: -8, scale: 0.8 });
  return { stage, spineNode: addNode(stage).add(Skeleton) };
}
