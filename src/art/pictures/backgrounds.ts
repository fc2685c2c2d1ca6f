import type { Color, Ink, Pen, PictureData } from "@/engine";
import { shade } from "../shade";
import { palette } from "../style";

const SIZE = 320;

/** Each fits into a circle of radius 50 around its origin. */
const toys: readonly ((pen: Pen, ink: Ink) => void)[] = [
  /** A star. */
  (pen, ink) =>
    pen.path("M0 -46L14 -16L46 -12L22 10L28 42L0 26L-28 42L-22 10L-46 -12L-14 -16Z", ink),
  /** A building block. */
  (pen, ink) => {
    pen.box(-34, -22, 68, 52, 12, ink);
    pen.box(-24, -38, 18, 12, 5, ink);
    pen.box(6, -38, 18, 12, 5, ink);
  },
  /** A crown. */
  (pen, ink) => pen.path("M-36 30L-44 -22L-20 -2L0 -36L20 -2L44 -22L36 30Z", ink),
  /** A stack of rings. */
  (pen, ink) => {
    pen.ellipse(0, -28, 14, 14, ink);
    pen.box(-26, -10, 52, 20, 10, ink);
    pen.box(-38, 14, 76, 22, 11, ink);
  },
];

/** Sides that touch fit together. */
const scattered = (ink: Ink, ground?: Color): PictureData => ({
  width: SIZE,
  height: SIZE,
  source(pen) {
    if (ground) pen.box(0, 0, SIZE, SIZE, 0, { fill: ground });
    for (const [i, draw] of toys.entries()) {
      const x = SIZE * (i % 2 === 0 ? 0.25 : 0.75);
      const y = SIZE * (i < 2 ? 0.25 : 0.75);
      pen.within(x, y, 0.9, i % 3 === 0 ? -14 : 12, () => draw(pen, ink));
    }
  },
});

const patterns: Readonly<Record<string, PictureData>> = {
  "UI/pattern": scattered({ fill: shade(palette.blue, 0.16) }, palette.blue),
  /** For any sky. */
  "UI/toys": scattered({ fill: "#ffffff", alpha: 0.2 }),
};

export default (path: string): PictureData | null => patterns[path] ?? null;
