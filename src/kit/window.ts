import { addNode, type Node } from "@/engine";
import { iconButton } from "./button";
import { column } from "./lines";
import { panel } from "./panel";
import { ribbon } from "./ribbon";

interface WindowOptions {
  title: string;
  /** Without a height it is as high as its content, which lines up in a column. */
  size: readonly [width: number, height?: number];
  /** Without it there is no close button. */
  close?: () => void;
}

/** On the narrowest screen the close button still shows whole. */
const OUTERMOST = 285;

/** A panel with a title, in the middle of its parent. Returns the node for its content. */
export function window(parent: Node, { title, size, close }: WindowOptions): Node {
  const [width, height] = size;
  const frame = panel(parent, { name: "window", width, ...(height && { height }) });
  const head = addNode(frame, { edges: { top: 0 }, z: 1 });
  ribbon(head, title, -4);
  if (close) {
    const x = Math.min(width / 2 - 16, OUTERMOST);
    iconButton(head, "UI/close", { name: "close", x, y: -16, z: 2, click: close });
  }
  if (height) return addNode(frame, { name: "body", width, height });
  const padding = { top: 80, bottom: 36 };
  const body = column(frame, { name: "body", width, spacing: 40, padding });
  body.on("resized", () => {
    frame.height = body.height;
  });
  return body;
}
