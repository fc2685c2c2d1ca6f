import { addNode, type Node, type NodeOptions, Toggle } from "@/engine";
import { label, type TextOptions } from "./label";
import { row } from "./lines";
import { picture } from "./picture";

interface CheckBoxOptions extends NodeOptions {
  /** Between the box and what stands beside it. */
  spacing?: number;
  /** Stands beside the box, and ticks it as well. */
  text?: TextOptions;
  checked?: boolean;
  change?: (checked: boolean) => void;
}

/** Seconds in which the second tap of a double tap comes: it doesn't undo the first. */
const DOUBLE_TAP = 0.3;

/** A box to tick. What else is put on its node stands behind the text. */
export function checkBox(
  parent: Node,
  { text, checked = false, change, ...place }: CheckBoxOptions = {},
): Toggle {
  const toggle = row(parent, { spacing: 10, ...place }).add(Toggle);
  const box = addNode(toggle.node, { width: 52, height: 52 });
  picture(box, "UI/check_box");
  toggle.mark = picture(box, "UI/check_mark", { x: 3, y: 5 }).node;
  toggle.checked = checked;
  toggle.onClick = () => {
    toggle.interactable = false;
    toggle.scheduleOnce(() => {
      toggle.interactable = true;
    }, DOUBLE_TAP);
    change?.(toggle.checked);
  };
  if (text) label(toggle.node, text);
  return toggle;
}
