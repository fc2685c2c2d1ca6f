/*
 * Builds the bar that shows a card's copies, with its text and arrows, and hands the parts to
 * `CardCopies`. The bar and the text style are functions of their own, so that other components
 * can be built from them.
 */
import { addPart, type Node, type NodeOptions } from "@/engine";
import { CardCopies } from "@/Logic/Main/CardCopies";
import { label } from "./label";
import { picture } from "./picture";
import { progressBar } from "./progressBar";
import { strong } from "./texts";

/** The copies of a card towards its next level. */
export function cardCopies(
  parent: Node,
  { width = 120, height = 28, ...place }: NodeOptions = {},
): CardCopies {
  return addPart(parent, CardCopies, { width, height, ...place }, (_, root) => ({
    ...copiesBar(root),
    lbl_exp: label(root, { ...copiesText(root), width: width - 36, height }),
  }));
}

/** Blue on its way, green once the copies are there. */
export function copiesBar(root: Node) {
  const { width, height } = root;
  const bar = progressBar(root, { width, height, color: "blue" });
  // Both arrows share this place, so they cover each other if shown together. At 120 by 28 they
  // are 38 large, centred at x -48, and stick out 7 beyond the left end.
  const arrow = { x: 12 - width / 2, y: 2, z: 2, width: height + 10, height: height + 10 };
  return {
    prog_bar_exp: bar,
    spr_bar_full: picture(bar.node, "UI/bar_green", {
      width: width - 8,
      height: height - 8,
      fit: "sliced",
    }).node,
    spr_up_arrow: picture(root, "cardDetail/levelUp", arrow).node,
    spr_not_up_arrow: picture(root, "cardDetail/notYet", arrow).node,
  };
}

export const copiesText = ({ height }: Node) =>
  ({ ...strong, x: 8, z: 1, fontSize: Math.round(0.7 * height) }) as const;
