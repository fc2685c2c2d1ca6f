/*
 * Builds the layer of the tutorial: a touch mask, a node for hints and a pulsing finger. The mask
 * consists of four black sides that block input and a framed light that gets no blocker here. A
 * `GuideTrigger` sits on the same root and is given the controller as its `guide`.
 */
import {
  addNode,
  addPart,
  InputBlocker,
  type Node,
  prefab,
  repeatForever,
  runAction,
  Sprite,
  scaleTo,
  sequence,
} from "@/engine";
import { GuideController } from "@/Logic/Guide/GuideController";
import { GuideTrigger } from "@/Logic/Guide/GuideTrigger";
import { TouchMask } from "@/Logic/Guide/TouchMask";
import { everywhere, picture } from "./kit";

/** The layer of the tutorial. Its origin is the screen's lower left corner, like the scenes'. */
export default prefab(
  GuideController,
  { name: "guide", anchor: [0, 0], edges: everywhere },
  (it, root) => {
    root.add(GuideTrigger).guide = it;
    const touchMask = addPart(root, TouchMask, {}, (_, mask) => ({
      left: addSide(mask),
      right: addSide(mask),
      top: addSide(mask),
      bottom: addSide(mask),
      light: picture(mask, "Guide/frame", { fit: "sliced" }).node,
    }));
    // Anchored and stretched like the root, so a position means the same in both.
    const hints = addNode(root, { anchor: [0, 0], edges: everywhere });
    const finger = addNode(root);
    const { node } = picture(finger, "fight/finger", { x: 30, y: -44 });
    // The pulse runs on the picture inside, which leaves the scale and position of `finger` itself
    // free.
    runAction(node, repeatForever(sequence(scaleTo(0.35, 1.15), scaleTo(0.35, 1))));
    return { touchMask, finger, hints };
  },
);

/** Keeps touches from what lies below it. */
function addSide(mask: Node): Node {
  // Grows to the right and upwards from its position; it gets no size here.
  const side = addNode(mask, { anchor: [0, 0], color: "#000000" });
  side.add(Sprite).setTexture("UI/popImg");
  side.add(InputBlocker);
  return side;
}
