import type { TextLine, TextLook } from "../Look";
import type { Color } from "../Pen";
import { BASELINE, fontOf } from "./fonts";
import { drawOnce, newSheet, type Sheet } from "./textures";

interface TextInk {
  readonly fill: Color;
  readonly outline: Color | null;
}

/** All lines of text share one store: a list that scrolls shows most of them again. */
const texts = {};

/** Draws a line of text as seen from its left end and its middle. */
export function drawLine(
  { text, width }: TextLine,
  look: TextLook,
  { fill, outline }: TextInk,
  resolution: number,
): Sheet {
  const { fontSize, bold, italic, underline } = look;
  const border = look.outline?.width ?? 0;
  const key = [text, width, fontSize, bold, italic, underline, border, fill, outline, resolution];
  return drawOnce(texts, key.join("\n"), () => {
    // Italic and swinging letters reach beyond the width that the line counts with.
    const beside = border + fontSize / 4;
    const above = border + fontSize * 0.75;
    const box = { minX: -beside, minY: -above, maxX: width + beside, maxY: above };
    return newSheet(box, resolution, (context) => {
      context.font = fontOf(fontSize, bold, italic);
      const natural = context.measureText(text).width;
      if (natural > 0) context.scale(width / natural, 1);
      const baseline = BASELINE * fontSize;
      if (outline) {
        context.strokeStyle = outline;
        context.lineWidth = 2 * border;
        context.lineJoin = "round";
        context.strokeText(text, 0, baseline);
      }
      context.fillStyle = fill;
      context.fillText(text, 0, baseline);
      if (underline) context.fillRect(0, baseline + fontSize * 0.1, natural, fontSize * 0.06);
    });
  });
}
