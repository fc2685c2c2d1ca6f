/*
 * Makes a row with a `ToggleGroup` and fills it with tabs, each a `Toggle` with two faces of the
 * same size and text. The faces differ in picture and text colour and become the toggle's `mark`
 * and `blank`. The bar has to exist first, since a tab is added as its child.
 */
import { fontSizes, palette } from "@/art/style";
import { addNode, type Node, type NodeOptions, Toggle, ToggleGroup } from "@/engine";
import { label } from "./label";
import { row } from "./lines";
import { picture } from "./picture";
import { strong } from "./texts";

/** Holds tabs side by side, of which one is marked. */
export function tabBar(parent: Node, place: NodeOptions = {}): Node {
  const bar = row(parent, { spacing: 8, ...place });
  bar.add(ToggleGroup);
  return bar;
}

interface TabOptions extends NodeOptions {
  checked?: boolean;
  fontSize?: number;
  /** Runs on each tap, also on one that changes nothing. */
  click?: () => void;
}

export function tab(
  bar: Node,
  text: string,
  {
    checked = false,
    fontSize = fontSizes.text,
    click,
    width = 160,
    height = 64,
    ...place
  }: TabOptions = {},
): Toggle {
  const toggle = addNode(bar, { width, height, ...place }).add(Toggle);
  const face = (path: string, color: string) => {
    const { node } = picture(toggle.node, path, { width, height, fit: "sliced" });
    // Leaves the text 24 less in width and 20 less in height than the tab: 136 by 44 in one of 160
    // by 64.
    const room = { width: width - 24, height: height - 20 };
    label(node, { ...strong, text, color, ...room, fontSize });
    return node;
  };
  toggle.mark = face("UI/tab_on", palette.text);
  toggle.blank = face("UI/tab", palette.softText);
  toggle.checked = checked;
  // Set after `checked`, so giving the tab its first state cannot run `click`. The wrapper also
  // keeps arguments of the toggle from reaching it.
  if (click) toggle.onClick = () => click();
  return toggle;
}
