/*
 * Builds the tutorial's layer over the scenes: a mask of four sides and a light, a node that
 * collects hints, and the finger, added in this order. What is returned fills the controller's
 * fields, while the trigger gets the controller itself. In development a panel with three buttons
 * is added.
 */
import { addNode, addPart, InputBlocker, Label, type Node, prefab, Sprite } from "@/engine";
import { button, everywhere, picture, tappingFinger } from "@/kit";
import { GuideController } from "./GuideController";
import { GuideRecorder } from "./GuideRecorder";
import { GuideTrigger } from "./GuideTrigger";
import { TouchMask } from "./TouchMask";

/** The layer of the tutorial. Its origin is the screen's lower left corner, like the scenes'. */
export default prefab(
  GuideController,
  { name: "guide", anchor: [0, 0], edges: everywhere },
  (it, root) => {
    root.add(GuideTrigger).guide = it;
    // With the origin at the lower left corner, screen coordinates can be used as they are for
    // hints and for the mask.
    const all = { anchor: [0, 0], edges: everywhere } as const;
    const touchMask = addPart(root, TouchMask, all, (_, mask) => ({
      left: addSide(mask),
      right: addSide(mask),
      top: addSide(mask),
      bottom: addSide(mask),
      light: picture(mask, "Guide/frame", { fit: "sliced" }).node,
    }));
    const hints = addNode(root, all);
    const finger = addNode(root);
    tappingFinger(finger);
    // Other modes get neither the panel nor the recorder.
    if (import.meta.env.MODE === "development") addDeveloperPanel(root);
    return { touchMask, finger, hints };
  },
);

function addDeveloperPanel(root: Node): void {
  addPart(root, GuideRecorder, { edges: { left: 44, centerY: 0 }, opacity: 200 }, (it, panel) => {
    const add = (text: string, y: number, click: () => void) =>
      button(panel, text, { y, width: 84, height: 48, fontSize: 18, color: "blue", click });
    const record = add("录制", 56, () => it.onRecordClick());
    add("断线", 0, () => it.onDisconnectClick());
    // Handed over as a bare function, so `CancelGuide` must work without `this`.
    add("取消", -56, GuideController.CancelGuide);
    // The recorder gets the label of its own button. It is found by the child's name, so that has
    // to stay `text` in the kit's button.
    return { recordText: record.node.child("text")!.get(Label)! };
  });
}

/** Keeps touches from what lies below it. */
function addSide(mask: Node): Node {
  const side = addNode(mask, { anchor: [0, 0], color: "#000000" });
  side.add(Sprite).setTexture("UI/popImg");
  side.add(InputBlocker);
  return side;
}
