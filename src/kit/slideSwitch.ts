import { fontSizes } from "@/art/style";
import { addNode, type Node, type NodeOptions, Toggle } from "@/engine";
import { label } from "./label";
import { picture } from "./picture";
import { strong } from "./texts";

export interface SlideSwitchOptions extends NodeOptions {
  /** Run when the player turns it on or off. */
  on?: () => void;
  off?: () => void;
}

/** Turns something on and off. `checked` tells and sets how it stands. */
export function slideSwitch(parent: Node, { on, off, ...place }: SlideSwitchOptions = {}): Toggle {
  const toggle = addNode(parent, { width: 112, height: 56, ...place }).add(Toggle);
  const side = (path: string, text: string, x: number) => {
    const { node } = picture(toggle.node, path);
    label(node, { ...strong, text, x, fontSize: fontSizes.text });
    return node;
  };
  toggle.mark = side("UI/switch_on", "开", -24);
  toggle.blank = side("UI/switch_off", "关", 24);
  toggle.onClick = () => (toggle.checked ? on : off)?.();
  return toggle;
}
