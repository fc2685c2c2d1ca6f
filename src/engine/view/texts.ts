import type { Texture } from "pixi.js";
import type { TextLine, TextLook } from "../Look";
import type { Color } from "../Pen";
import { BASELINE, fontOf } from "./fonts";
import type { Box } from "./patches";
import { newSheet, reuse } from "./textures";

/** A line of text, drawn once for all places where it stands. */
export interface DrawnLine {
  readonly texture: Texture;
  /** What the texture covers, seen from the left end and the middle of the line. */
  readonly box: Box;
}

const drawn = new Map<string, DrawnLine>();

export function drawLine(
  line: TextLine,
  look: TextLook,
  fill: Color,
  outline: Color | null,
  resolution: number,
): DrawnLine {
  const { fontSize, bold, italic, underline } = look;
  const { text, width } = line;
  const border = outline ? (look.outline?.width ?? 0) : 0;
  const key = [text, width, fontSize, bold, italic, underline, fill, outline, border, resolution];
  return reuse(drawn, key.join("\n"), () => {
    // Italic and swinging letters reach beyond the width that the line counts with.
    const sides = border + fontSize / 4;
    const above = border + fontSize * 0.75;
    const sheet = newSheet(width + 2 * sides, 2 * above, resolution);
    const { context } = sheet;
    context.font = fontOf(fontSize, bold, italic);
    context.translate(sides, above + BASELINE * fontSize);
    const natural = context.measureText(text).width;
    if (natural > 0) context.scale(width / natural, 1);
    if (outline) {
      context.strokeStyle = outline;
      context.lineWidth = 2 * border;
      context.lineJoin = "round";
      context.strokeText(text, 0, 0);
    }
    context.fillStyle = fill;
    context.fillText(text, 0, 0);
    if (underline) context.fillRect(0, fontSize * 0.1, natural, fontSize * 0.06);
    const box = {
      minX: -sides,
      minY: -above,
      maxX: sheet.width - sides,
      maxY: sheet.height - above,
    };
    return { texture: sheet.texture, box };
  });
}
