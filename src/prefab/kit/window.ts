import { fontSizes, textOutline } from "@/art/style";
import { addNode, type Node } from "@/engine";
import { iconButton } from "./button";
import { label } from "./label";
import { panel } from "./panel";
import { picture } from "./picture";

export interface WindowOptions {
  title: string;
  size: readonly [width: number, height: number];
  /** Without it there is no close button. */
  close?: () => void;
}

/** A panel with a title, in the middle of its parent. Returns the node for its content. */
export function window(parent: Node, { title, size, close }: WindowOptions): Node {
  const [width, height] = size;
  const frame = panel(parent, { name: "window", width, height });
  const text = label(frame, {
    name: "title",
    text: title,
    y: height / 2 - 4,
    z: 2,
    fontSize: fontSizes.title,
    bold: true,
    outline: textOutline,
  });
  picture(frame, "UI/ribbon", {
    y: height / 2 - 8,
    width: Math.max(260, text.node.width + 100),
    height: 76,
    z: 1,
    fit: "sliced",
  });
  if (close) {
    iconButton(frame, "UI/close", {
      name: "close",
      x: width / 2 - 16,
      y: height / 2 - 16,
      z: 2,
      click: close,
    });
  }
  return addNode(frame, { name: "body", width, height });
}
