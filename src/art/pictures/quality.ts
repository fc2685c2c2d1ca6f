import type { Color, PictureData } from "@/engine";
import { rounded, shade } from "../shade";
import { block, sign, solid } from "../shapes";
import { rays } from "../skeletons/bursts";
import { LINE, palette, qualityColors } from "../style";

const { ink } = palette;

/** Of frames and grounds; stretched, their corners keep their size. */
const SIZE = 120;
const borders = [36, 36, 36, 36] as const;

const words: Readonly<Record<string, string>> = {
  white: "普通",
  blue: "稀有",
  violet: "史诗",
  golden: "传说",
};

/** Common things are framed in silver: plain white would outshine the rare ones. */
export const frameColors: Readonly<Record<string, Color>> = {
  ...qualityColors,
  white: "#b9c3e6",
  golden: palette.yellow,
};

function frame(color: Color): PictureData["source"] {
  return (pen) => {
    const ring = (inset: number, radius: number, line: Color, lineWidth: number) =>
      pen.box(inset, inset, SIZE - 2 * inset, SIZE - 2 * inset, radius, { line, lineWidth });
    ring(7, 22, ink, 14);
    ring(7, 22, shade(color, -0.25), 7);
    ring(6, 23, color, 4);
  };
}

const parts: Readonly<Record<string, (color: Color, quality: string) => PictureData>> = {
  frame: (color) => ({ width: SIZE, height: SIZE, borders, source: frame(color) }),
  ground: (color) => ({
    width: SIZE,
    height: SIZE,
    borders,
    source(pen) {
      const fill = rounded(shade(color, -0.3), 0, SIZE, 0.25);
      // An edge of its own, for what has no frame.
      pen.box(0, 0, SIZE, SIZE, 29, { fill: ink });
      pen.box(LINE, LINE, SIZE - 2 * LINE, SIZE - 2 * LINE, 25, { fill });
    },
  }),
  /** What a level is written on. */
  level: (color) => ({
    width: 72,
    height: 36,
    borders: [18, 17, 18, 17],
    source: (pen) => solid(pen, block(LINE, LINE, 64, 28, 14), shade(color, -0.3), [LINE, 32]),
  }),
  mark: (color, name) => ({
    width: 96,
    height: 44,
    source(pen) {
      solid(pen, "M14 6H90L82 36H6Z", color, [6, 36]);
      sign(pen, { letter: words[name]! }, 48, 21, color, 0.6);
    },
  }),
  glow: (color) => ({
    width: 240,
    height: 240,
    source(pen) {
      for (const radius of [120, 100, 80, 60]) {
        pen.ellipse(120, 120, radius, radius, { fill: color, alpha: 0.2 });
      }
    },
  }),
  /** To be turned behind a card. */
  rays,
};

/** "quality/golden/frame" and so on. */
export default function quality(path: string): PictureData | null {
  const [folder, name = "", part = ""] = path.split("/");
  const color = frameColors[name];
  return (folder === "quality" && color && parts[part]?.(color, name)) || null;
}
