import { addPart, Button, type Node } from "@/engine";
import { caption, label, picture, progressBar, redDot, strong } from "@/kit";
import { type Column, ColumnDot, SideButton, type SideButtonOptions } from "./SideButton";

const SIZE = { width: 88, height: 84 };
const NAME = { width: 88, height: 24 };
const NOTE = { y: -34, width: 88, height: 17 };

/** A line in the list of a column. What only opens a screen needs no component of its own. */
export interface ButtonLine extends SideButtonOptions {
  readonly component?: new () => SideButton;
  /** "sideButtons/" with the key, if it has none. */
  readonly icon?: string;
  /** Whether a bar behind the note shows how much is done. */
  readonly bar?: boolean;
}

export function addSideButton(
  parent: Node,
  key: string,
  { component = SideButton, icon = `sideButtons/${key}`, bar = false, ...options }: ButtonLine,
  column: Column | null = null,
): void {
  addPart(parent, component, { name: `btn${key}`, ...SIZE }, (it, root) => {
    it.options = options;
    it.column = column;
    root.add(Button).onClick = () => it.press();
    const face = picture(root, icon, { width: 64, height: 64 }).node;
    // The second child: managers that show a button by themselves look for its dot there.
    const dot = redDot(root, { x: 30, y: 26, active: false });
    dot.node.add(ColumnDot).column = column;
    if (bar) it.bar = progressBar(root, NOTE);
    const title = label(root, { ...caption, ...NAME, text: options.name });
    const note = label(root, { ...strong, ...NOTE, fontSize: 16 });
    return { dot, icon: face, title, note };
  });
}
