import { fontSizes, palette } from "@/art/style";
import { addNode, Label, type Node, type NodeOptions, RichText, type TextStyle } from "@/engine";
import { NewRichText } from "@/Logic/Common/items/NewRichText";

export interface TextOptions extends NodeOptions, Partial<TextStyle> {
  text?: string | number;
}

const ACROSS = { left: 0, center: 0.5, right: 1 };
const UPWARDS = { bottom: 0, middle: 0.5, top: 1 };

/**
 * A text. It is as large as it needs to be, up to a `maxWidth`; given a `width` it wraps, given a
 * `height` too it shrinks to fit. `x` and `y` are the place of the side that it is aligned to.
 */
export function label(parent: Node, options: TextOptions = {}): Label {
  return addText(Label, parent, options);
}

/** The same with markup: "共<color=#ffe14d>3</color>个". */
export function richText(
  parent: Node,
  { onLink, ...options }: TextOptions & { onLink?: (name: string) => void } = {},
): RichText {
  const text = addText(RichText, parent, options);
  if (onLink) text.onLink = onLink;
  return text;
}

/** The same, but it types out what its `startPlay` is given. */
export function typedText(parent: Node, options: Omit<TextOptions, "text"> = {}): NewRichText {
  return addText(NewRichText, parent, options);
}

function addText<T extends Label | RichText>(
  type: new () => T,
  parent: Node,
  options: TextOptions,
): T {
  const {
    text = "",
    fontSize = fontSizes.text,
    lineHeight = 0,
    maxWidth = 0,
    align = "center",
    valign = "middle",
    bold = false,
    italic = false,
    underline = false,
    outline = null,
    ...place
  } = options;
  const anchor = [ACROSS[align], UPWARDS[valign]] as const;
  const widget = addNode(parent, { anchor, color: palette.text, ...place }).add(type);
  widget.setStyle({
    fontSize,
    lineHeight,
    maxWidth,
    align,
    valign,
    bold,
    italic,
    underline,
    outline,
  });
  widget.text = text;
  return widget;
}
