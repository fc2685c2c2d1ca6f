/*
 * Builds an AmountPicker with the count between a minus and a plus button. It just supplies the
 * parts; counting and limits are the component's work.
 */
import { addPart, type Node, type NodeOptions } from "@/engine";
import { button, headline, inset, label } from "@/kit";
import { AmountPicker } from "./AmountPicker";

export const amountPicker = (parent: Node, place: NodeOptions): AmountPicker =>
  addPart(parent, AmountPicker, place, (_, root) => {
    // Both step buttons share one look and differ in sign and side.
    const step = (text: string, x: number) =>
      button(root, text, { ...headline, x, width: 84, height: 84, color: "blue" });
    return {
      btnLeftNode: step("-", -140),
      btnRightNode: step("+", 140),
      lbcount: label(inset(root, { width: 160, height: 72 }), { ...headline, width: 140 }),
    };
  });
