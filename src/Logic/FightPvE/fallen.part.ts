/*
 * Builds the two panels that tell who is out of the fight and for how many seconds. Both start
 * inactive, and the scene shows or hides them through FallenSide.
 */
import { palette } from "@/art/style";
import { addPart, InputBlocker, type Node, type NodeOptions } from "@/engine";
import { heading, inset, label, strong } from "@/kit";
import type { Lift } from "@/Logic/Fight/board.part";
import { MIDDLE_LINE, TRAY } from "@/Logic/Fight/paths.rules";
import { FallenSide } from "./FallenSide";

/** Over the board of whoever is out for a while. */
export function addFallenSides(uiNode: Node, lift: Lift) {
  const height = lift.middle - 70;
  const cover = { y: height / 2, width: 640, height };
  // The plate is placed from the centre of the cover, which lies at height / 2. Subtracting that
  // puts it at TRAY + lift.own within uiNode.
  const bottomFallen = fallenSide(uiNode, cover, TRAY + lift.own - height / 2, "你倒下了");
  // Nothing can be commanded meanwhile.
  bottomFallen.node.add(InputBlocker);
  // The partner's panel mirrors TRAY at MIDDLE_LINE and blocks no touches.
  const other = { y: 2 * MIDDLE_LINE - TRAY + lift.other };
  return { bottomFallen, topFallen: fallenSide(uiNode, other, 0, "队友倒下了") };
}

function fallenSide(uiNode: Node, place: NodeOptions, y: number, text: string): FallenSide {
  return addPart(uiNode, FallenSide, { x: 320, active: false, ...place }, (_, root) => {
    const plate = inset(root, { y, width: 412, height: 252, opacity: 225 });
    label(plate, { ...heading, text, y: 62 });
    label(plate, { ...strong, text: "后重新上场", y: -70 });
    return { lblSeconds: label(plate, { ...strong, fontSize: 64, color: palette.highlight }) };
  });
}
