/*
 * Draws what messages appear on or with: a toast, a horn, a board, a sheet and a waiting ring.
 * Most are stacks of boxes, each smaller than the one below, so that the rims left over look like
 * outlines and frames. Those with borders are meant to be stretched, and their details keep to the
 * corners.
 */
import type { Color, PictureData } from "@/engine";
import { rounded, shade } from "../shade";
import { gleam, round, solid } from "../shapes";
import { LINE, palette, RADIUS, SHADOW } from "../style";

const [wood, cork, paper] = ["#c98a4b", "#e3b77c", "#fff3d6"];

const notices: Readonly<Record<string, PictureData>> = {
  /** What a short notice stands on, over any ground. */
  "UI/toast": {
    width: 96,
    height: 64,
    borders: [32, 31, 32, 31],
    source(pen) {
      pen.box(0, 0, 96, 64, 32, { fill: palette.ink, alpha: 0.88 });
    },
  },
  /** Calls for attention. */
  "UI/horn": {
    width: 44,
    height: 40,
    source(pen) {
      const outline = { line: palette.ink, lineWidth: 2 * LINE };
      const bell = "M16 14L31 5V35L16 26Z";
      const grip = "M5 15H16V25H14L16 34H9L7 25H5Z";
      // Both outlines come before either fill. The fills then cover the inner half of the strokes,
      // LINE wide, and no ink runs across the seam at x 16.
      for (const path of [bell, grip]) pen.path(path, outline);
      pen.path(bell, { fill: rounded(palette.yellow, 5, 35) });
      pen.path(grip, { fill: rounded(palette.red, 14, 34) });
      pen.path("M36 14Q40 20 36 26", { line: palette.yellow, lineWidth: 4 });
    },
  },
  /** Cork in a wooden frame. */
  "UI/notice_board": {
    width: 128,
    height: 128,
    borders: [50, 50, 50, 50],
    source(pen) {
      const { ink } = palette;
      // Leaves room below the board for its shadow, which has the same size and is moved down by
      // just that much.
      const high = 128 - SHADOW.height;
      /** A layer whose edge lies so far within the picture's. */
      const layer = (edge: number, r: number, fill: Color) =>
        pen.box(edge, edge, 128 - 2 * edge, high - 2 * edge, r, { fill });
      pen.box(0, SHADOW.height, 128, high, RADIUS + 8, { fill: ink, alpha: SHADOW.alpha });
      layer(0, RADIUS + 8, ink);
      layer(LINE, RADIUS + 4, shade(wood, 0.35));
      layer(LINE + 4, RADIUS, wood);
      layer(22, 14, ink);
      layer(22 + LINE, 10, shade(cork, -0.25));
      pen.box(26, 32, 76, high - 58, 10, { fill: cork });
    },
  },
  /** Paper that two pins hold. */
  "UI/notice_sheet": {
    width: 112,
    height: 112,
    borders: [48, 48, 48, 48],
    source(pen) {
      pen.box(4, 10, 104, 102, 12, { fill: palette.ink, alpha: SHADOW.alpha });
      pen.box(2, 4, 108, 102, 12, { fill: palette.ink });
      pen.box(2 + LINE, 4 + LINE, 108 - 2 * LINE, 102 - 2 * LINE, 8, { fill: paper });
      // Mirrored about the middle, as 112 - 24 is 88. A pin ends at 24 + 9 = 33, within the border
      // of 48, so stretching doesn't distort it.
      for (const x of [24, 88]) {
        solid(pen, round(x, 24, 9), palette.red, [15, 33], 3);
        gleam(pen, `M${x - 4} 21q2 -3 5 -3`, 3);
      }
    },
  },
  /** A ring of beads that grow towards the one that leads. */
  "UI/waiting": {
    width: 120,
    height: 120,
    source(pen) {
      const colors = [palette.yellow, palette.green, palette.blue, palette.red];
      for (let i = 0; i < 8; i++) {
        const angle = (i / 8) * 2 * Math.PI;
        // Sine for x and minus cosine for y put the first bead at the top, (60, 16), and go on
        // clockwise. Radii grow from 6 to 13.
        const x = 60 + 44 * Math.sin(angle);
        const y = 60 - 44 * Math.cos(angle);
        const size = 6 + i;
        pen.ellipse(x, y, size, size, { fill: palette.ink });
        pen.ellipse(x, y, size - LINE + 1, size - LINE + 1, { fill: colors[i % 4] });
      }
    },
  },
};

export default notices;
