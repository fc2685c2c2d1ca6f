/*
 * Makes the panels behind and around a lord from a path that names a quality and a part. The
 * quality selects a color, the part selects a function that turns this color into a drawing, and
 * any path that fails one of these lookups yields null.
 */
import type { Color, PictureData } from "@/engine";
import { rounded, shade } from "../shade";
import { round, solid } from "../shapes";
import { palette } from "../style";
import { frameColors } from "./quality";

const { ink, yellow } = palette;

/** Stretched, their corners keep their size. */
const SIZE = 160;
const borders = [50, 50, 50, 50] as const;

const parts: Readonly<Record<string, (color: Color) => PictureData["source"]>> = {
  /** A curtain behind the lord. */
  ground: (color) => (pen) => {
    const cloth = shade(color, -0.35);
    pen.box(4, 4, SIZE - 8, SIZE - 8, 28, { fill: rounded(cloth, 0, SIZE, 0.3) });
    pen.ellipse(SIZE / 2, SIZE / 2, 52, 56, { fill: color, alpha: 0.3 });
    pen.ellipse(SIZE / 2, SIZE / 2, 38, 42, { fill: color, alpha: 0.3 });
  },
  /** In the color of the quality, with golden corners. */
  frame: (color) => (pen) => {
    // One outline stroked three times, ever thinner: 18, 10 and 5 leave 4 units of ink and 2.5 of
    // the darker tone on either side.
    for (const [line, lineWidth] of [
      [ink, 18],
      [shade(color, -0.25), 10],
      [color, 5],
    ] as const) {
      pen.box(12, 12, SIZE - 24, SIZE - 24, 22, { line, lineWidth });
    }
    for (const angle of [0, 90, 180, 270]) {
      // Only the upper left corner is described, measured from the middle, and turned four times.
      // Its -74 to -36 become 6 to 44, inside the border of 50 that is not stretched.
      pen.within(SIZE / 2, SIZE / 2, 1, angle, () => {
        solid(
          pen,
          "M-74 -36V-58Q-74 -74 -58 -74H-36L-46 -60H-54Q-60 -60 -60 -54V-46Z",
          yellow,
          [-74, -36],
        );
        solid(pen, round(-63, -63, 7), palette.red, [-70, -56]);
      });
    }
  },
};

/** "lordPanel/golden/frame" and "…/ground" */
export default function lordPanel(path: string): PictureData | null {
  const [folder, quality = "", part = ""] = path.split("/");
  const color = frameColors[quality];
  const draw = parts[part];
  if (folder !== "lordPanel" || !color || !draw) return null;
  return { width: SIZE, height: SIZE, borders, source: draw(color) };
}
