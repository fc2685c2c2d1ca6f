import { fontSizes } from "@/art/style";
import { addPart, Button, type Node } from "@/engine";
import { caption, label, picture, progressBar, redDot, strong } from "@/kit";
import { type Column, ColumnDot, HEIGHT, SideButton, type SideButtonOptions } from "./SideButton";

/** It grows at its foot, by the note. */
const SIZE = { width: 88, height: HEIGHT, anchor: [0.5, 1] } as const;
const NAME = { y: -68, width: 88, height: 24 };
const NOTE = { y: -90, width: 88, height: 22 };

/** A line in the list of a column. What only opens a screen needs no component of its own. */
export interface ButtonLine extends SideButtonOptions {
  readonly component?: new () => SideButton;
  /** "sideButtons/" with the key, if it has none. */
  readonly icon?: string;
  /** Whether a bar behind the note shows how much is done. */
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
    picture(root, icon, { y: -32, width: 64, height: 64 });
    // The second child: managers that show a button by themselves look for its dot there.
    const dot = redDot(root, { x: 30, y: -14, active: false });
    dot.node.add(ColumnDot).column = column;
    if (bar) it.bar = progressBar(root, NOTE);
    const title = label(root, { ...caption, ...NAME, text: options.name });
    const note = label(root, { ...strong, ...NOTE, fontSize: fontSizes.small });
    return { dot, title, note };
  });
}
