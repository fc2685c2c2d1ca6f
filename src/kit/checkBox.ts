import { addNode, type Node, type NodeOptions, Toggle } from "@/engine";
import { picture } from "./picture";

interface CheckBoxOptions extends NodeOptions {
  checked?: boolean;
  change?: (checked: boolean) => void;
}

/** A box to tick. */
export function checkBox(
  parent: Node,
  { checked = false, change, ...place }: CheckBoxOptions = {},
): Toggle {
  const toggle = addNode(parent, { width: 52, height: 52, ...place }).add(Toggle);
  picture(toggle.node, "UI/check_box");
  toggle.mark = picture(toggle.node, "UI/check_mark", { x: 3, y: 5 }).node;
  toggle.checked = checked;
  if (change) toggle.onClick = () => change(toggle.checked);
  return toggle;
}
