import { addPart, Button, type Node } from "@/engine";
import { caption, label, picture, progressBar, redDot } from "@/kit";
import { type Column, ColumnDot, SideButton, type SideButtonOptions } from "./SideButton";

const SIZE = { width: 88, height: 80 };
const FOOT = { y: -28, width: 88, height: 24 };

/** A line in the list of a column. What only opens a screen needs no component of its own. */
export interface ButtonLine extends SideButtonOptions {
  readonly component?: new () => SideButton;
  /** "sideButtons/" with the key, if it has none. */
  readonly icon?: string;
  /** Whether a bar behind the name shows how much is done. */
  readonly bar?: boolean;
  /** False: something shows it later. */
  readonly active?: boolean;
}

export function addSideButton(
  parent: Node,
  key: string,
  {
    component = SideButton,
    icon = `sideButtons/${key}`,
    bar = false,
    active = true,
    ...options
  }: ButtonLine,
  column: Column | null = null,
): void {
  addPart(parent, component, { name: `btn${key}`, active, ...SIZE }, (it, root) => {
    it.options = options;
    it.column = column;
    root.add(Button).onClick = () => it.press();
    picture(root, icon, { y: 8, width: 64, height: 64 });
    // The second child: managers that show a button by themselves look for its dot there.
    const dot = redDot(root, { x: 30, y: 26, active: false });
    dot.node.add(ColumnDot).column = column;
    if (bar) it.bar = progressBar(root, FOOT);
    return { dot, title: label(root, { ...caption, ...FOOT, text: options.name }) };
  });
}
