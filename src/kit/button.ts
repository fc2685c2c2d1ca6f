import { fontSizes } from "@/art/style";
import { Button, type Node, type NodeOptions } from "@/engine";
import { label } from "./label";
import { picture } from "./picture";
import { strong } from "./texts";

export interface ButtonOptions extends Omit<NodeOptions, "color"> {
  /** Yellow is what the player is meant to press, green agrees, red refuses, blue is all else. */
  color?: "yellow" | "green" | "blue" | "red";
  click?: () => void;
  fontSize?: number;
}

/** A button with a text. Another text or icon can be put on its node. */
export function button(
  parent: Node,
  text: string,
  { color = "yellow", click, fontSize = fontSizes.heading, ...place }: ButtonOptions = {},
): Button {
  const face = picture(parent, `UI/button_${color}`, {
    fit: "sliced",
    width: 200,
    height: 84,
    ...place,
  });
  const { node } = face;
  const button = node.add(Button);
  if (click) button.onClick = () => click();
  label(node, {
    ...strong,
    name: "text",
    text,
    y: 5,
    width: 0.8 * node.width,
    height: 0.7 * node.height,
    fontSize,
  });
  return button;
}

/** A picture that can be pressed. */
export function iconButton(
  parent: Node,
  path: string,
  { click, ...place }: NodeOptions & { click?: () => void } = {},
): Button {
  const button = picture(parent, path, place).node.add(Button);
  if (click) button.onClick = () => click();
  return button;
}
