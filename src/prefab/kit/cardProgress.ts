/*
 * Draws a progress bar with two numbers over it and hands them to `ProgressBarOfCard`, together
 * with two arrows that share one place and a yellow picture that starts hidden. The sizes follow
 * from `width` and `height`.
 */
import { textOutline } from "@/art/style";
import { addNode, addPart, LayoutBox, type Node, type NodeOptions } from "@/engine";
import { ProgressBarOfCard } from "@/Logic/Common/ProgressBarOfCard";
import { label } from "./label";
import { picture } from "./picture";
import { progressBar } from "./progressBar";

/** How near a card comes to its next level with what the player is about to get. */
export function cardProgress(
  parent: Node,
  { width = 160, height = 32, ...place }: NodeOptions = {},
): ProgressBarOfCard {
  return addPart(parent, ProgressBarOfCard, { width, height, ...place }, (_, root) => {
    const bar = progressBar(root, { width, height });
    // At 160 wide this is x -74, which is 6 inside the left edge.
    const arrow = { x: 6 - width / 2, z: 1 };
    const numbers = addNode(root, { x: 8, z: 1 });
    // The row places the two labels by their widths, so they stay side by side when a number gains
    // a digit.
    numbers.add(LayoutBox).setStyle({ kind: "row" });
    const text = { bold: true, outline: textOutline, fontSize: 0.68 * height } as const;
    return {
      prog_bar_exp: bar,
      lbl_numerator: label(numbers, text),
      lbl_denominator: label(numbers, text),
      spr_bar_full: picture(bar.node, "UI/bar_yellow", { active: false }).node,
      spr_up_arrow: picture(root, "cardDetail/levelUp", arrow).node,
      spr_not_up_arrow: picture(root, "cardDetail/notYet", arrow).node,
    };
  });
}
