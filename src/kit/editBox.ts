/*
 * Builds a text input on an inset field, which also gives the size. The written text and the
 * placeholder are two labels laid out from the same measures, so they start at the same spot.
 */
import { fontSizes, palette } from "@/art/style";
import { EditBox, type Node, type NodeOptions } from "@/engine";
import { label } from "./label";
import { inset } from "./panel";

interface EditBoxOptions extends NodeOptions {
  /** Shows while the box is empty. */
  placeholder?: string;
  maxLength?: number;
  password?: boolean;
  multiline?: boolean;
  replaces?: boolean;
}

/** A field that the player writes into. */
export function editBox(
  parent: Node,
  {
    placeholder = "",
    maxLength,
    password = false,
    multiline = false,
    replaces = false,
    ...place
  }: EditBoxOptions = {},
): EditBox {
  const field = inset(parent, { width: 360, height: 64, ...place });
  const { width, height } = field;
  const box = field.add(EditBox);
  // The labels are placed by their aligned side. At the default 360 by 64 they start at 20 - 180 =
  // -160, and when multiline their top is at 32 - 12 = 20.
  const text = {
    width: width - 40,
    height: height - 16,
    x: 20 - width / 2,
    align: "left",
    valign: multiline ? "top" : "middle",
    y: multiline ? height / 2 - 12 : 0,
    fontSize: fontSizes.text,
  } as const;
  box.label = label(field, text);
  box.placeholder = label(field, { ...text, text: placeholder, color: palette.softText });
  box.placeholder.node.opacity = 150;
  box.password = password;
  box.multiline = multiline;
  box.replaces = replaces;
  // Without a limit the component keeps its own; 0 is still passed on.
  if (maxLength !== undefined) box.maxLength = maxLength;
  return box;
}
