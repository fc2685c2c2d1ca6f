import { fontSizes, palette } from "@/art/style";
import type { Node } from "@/engine";
import { label } from "./label";
import { inset } from "./panel";
import { type ScrollAreaOptions, scrollArea } from "./scrollArea";

const MARGIN = 20;

/**
 * A long text to read, a paragraph each. The first is its title; those that begin with a Chinese
 * number, as in "二、", are headings.
 */
export function article(
  parent: Node,
  [title = "", ...paragraphs]: readonly string[],
  { width, height, ...place }: Pick<ScrollAreaOptions, "width" | "height" | "x" | "y">,
): Node {
  const field = inset(parent, { width, height, ...place });
  const room = width - 2 * MARGIN;
  const { content } = scrollArea(field, { width: room, height: height - MARGIN, padding: 8 });
  label(content, { text: title, width: room, fontSize: fontSizes.heading, bold: true });
  for (const text of paragraphs) {
    const isHeading = /^[一二三四五六七八九十]+、/.test(text);
    label(content, {
      text,
      width: room,
      align: "left",
      fontSize: isHeading ? fontSizes.text : fontSizes.small,
      bold: isHeading,
      color: isHeading ? palette.highlight : palette.text,
    });
  }
  return field;
}
