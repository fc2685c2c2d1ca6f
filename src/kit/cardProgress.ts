import { addPart, type Node, type NodeOptions } from "@/engine";
import { ProgressBarOfCard } from "@/Logic/Common/items/ProgressBarOfCard";
import { copiesBar, copiesText } from "./cardCopies";
import { label } from "./label";
import { row } from "./lines";

/** How near a card comes to its next level with what the player is about to get. */
export function cardProgress(
  parent: Node,
  { width = 160, height = 32, ...place }: NodeOptions = {},
): ProgressBarOfCard {
  return addPart(parent, ProgressBarOfCard, { width, height, ...place }, (_, root) => {
    const { x, z, ...text } = copiesText(root);
    const numbers = row(root, { x, z });
    return {
      ...copiesBar(root),
      lbl_numerator: label(numbers, text),
      lbl_denominator: label(numbers, text),
    };
  });
}
