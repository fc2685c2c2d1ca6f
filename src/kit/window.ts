import { addNode, type Node } from "@/engine";
import { iconButton } from "./button";
import { panel } from "./panel";
import { ribbon } from "./ribbon";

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
  ribbon(frame, title, height / 2 - 4);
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
