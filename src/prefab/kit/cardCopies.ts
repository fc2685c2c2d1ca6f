/*
 * Draws a progress bar with a label over it and two arrows at its left end, and hands them to
 * `CardCopies`. Both arrows share one place, and the yellow picture for a full bar starts hidden.
 */
import { textOutline } from "@/art/style";
import { addPart, type Node, type NodeOptions } from "@/engine";
import { CardCopies } from "@/Logic/Main/CardCopies";
import { label } from "./label";
import { picture } from "./picture";
import { progressBar } from "./progressBar";

/** The copies of a card towards its next level. */
export function cardCopies(
  parent: Node,
  { width = 120, height = 28, ...place }: NodeOptions = {},
): CardCopies {
  return addPart(parent, CardCopies, { width, height, ...place }, (_, root) => {
    const arrow = { x: 10 - width / 2, y: 1, z: 1, width: height + 6, height: height + 6 };
    // At 120 wide the bar is 108 and runs from -48 to 60: flush on the right, with its left end
    // under the arrow.
    const bar = progressBar(root, { x: 6, width: width - 12, height });
    return {
      prog_bar_exp: bar,
      lbl_exp: label(root, {
        x: 12,
        width: width - 40,
        height,
        fontSize: 0.68 * height,
        bold: true,
        outline: textOutline,
      }),
      spr_up_arrow: picture(root, "cardDetail/levelUp", arrow).node,
      spr_not_up_arrow: picture(root, "cardDetail/notYet", arrow).node,
      spr_bar_full: picture(bar.node, "UI/bar_yellow", { active: false }).node,
    };
  });
}
