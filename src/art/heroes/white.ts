/*
 * Defines another set of heroes by id and also exports pieces that can be reused: the `heart` and
 * `crescent` outlines, the `flame` drawing and the `ace` builder. `ace` turns a colour and a suit
 * outline into a complete look, and the table calls it for the spade. Outlines are SVG path
 * strings drawn near the origin, so one string can serve at full size and shrunk. The constants
 * and `ace` stand above the table because its entries use them while it is being built.
 */
import type { Color } from "@/engine";
import { shade } from "../shade";
import { block, cord, gleam, round, sign, solid } from "../shapes";
import { palette } from "../style";
import { type Draw, faces, type Looks, type ToyLook } from "./look";

const { ink } = palette;
const STEEL = "#98a3c9";

/**
 * Two closed subpaths, the leaf and the flared stalk, in one string, so they are painted by a
 * single call. Together they run from y -58 to 34.
 */
const spade =
  "M0 -58C14 -38 46 -26 44 2C42 24 18 28 0 16C-18 28 -42 24 -44 2C-46 -26 -14 -38 0 -58ZM-6 12H6L12 34H-12Z";
export const heart =
  "M0 -38C10 -62 54 -58 50 -18C47 10 20 26 0 44C-20 26 -47 10 -50 -18C-54 -58 -10 -62 0 -38Z";

/** A card player in the hood of a suit. */
export function ace(color: Color, suit: string): ToyLook {
  return {
    color,
    ball: "#fff0dc",
    face: faces.bold,
    behind(pen) {
      // The pair matches the spade, from its tip at -58 to its foot at 34, and is used for
      // whichever suit is passed in. A new suit should therefore be drawn to about that height
      // around the origin.
      solid(pen, suit, color, [-58, 34]);
      gleam(pen, "M-33 -10Q-28 -26 -12 -36", 5);
    },
    right: (pen) =>
      pen.within(2, -16, 1, 16, () => {
        solid(pen, block(-16, -24, 32, 44, 5), "#ffffff", [-24, 60]);
        // At scale 0.26 the spade shrinks from 92 units high to about 24 and lies between y -16
        // and 8, well inside a card that spans -24 to 20.
        pen.within(0, -1, 0.26, 0, () => pen.path(suit, { fill: shade(color, -0.1) }));
      }),
  };
}

/**
 * Two large arcs between the same end points, swept in opposite directions: out along radius 24
 * and back along radius 19. The area between them is the moon, so an end point has to be changed
 * in both.
 */
export const crescent = "M14 -66A24 24 0 1 0 22 -28A19 19 0 1 1 14 -66Z";

export const flame: Draw = (pen) =>
  pen.within(2, -18, 1, 14, () => {
    solid(
      pen,
      "M0 -34Q4 -18 14 -10Q24 4 14 16Q8 22 0 22Q-10 22 -16 14Q-24 0 -12 -12Q-10 -4 -4 -6Q-10 -20 0 -34Z",
      palette.orange,
      [-34, 22],
    );
    // The inner flame shares the local origin and tilt of the outer one and stays within its
    // outline, so both lean together.
    pen.path("M1 -8Q14 6 6 16Q0 20 -6 16Q-12 6 1 -8Z", { fill: shade(palette.highlight, 0.2) });
  });

export const white = {
  // 阿铁: a smith with goggles
  11000: {
    color: "#6f83c6",
    ball: "#f7c9a4",
    face: faces.bold,
    hat(pen) {
      solid(pen, "M-34 -8Q-34 -40 0 -40Q34 -40 34 -8Q0 -20 -34 -8Z", "#9a5b3c", [-40, -8]);
      for (const x of [-12, 16]) {
        // Rim and glass share a centre. Glass of radius 6.5 in a rim of 11 leaves a ring 4.5 wide.
        solid(pen, round(x, -19, 11), palette.yellow, [-30, -8]);
        pen.ellipse(x, -19, 6.5, 6.5, { fill: "#8fe3ff" });
        gleam(pen, `M${x - 3} -21L${x + 1} -23`, 3);
      }
    },
    right(pen) {
      pen.within(0, 0, 1, 22, () => {
        solid(pen, block(-4, -34, 8, 46, 3), "#b9794a", [-34, 12]);
        // Painted after the handle and overlapping it from -34 to -28, so the top of the handle
        // disappears into the head.
        solid(pen, block(-18, -48, 36, 20, 5), STEEL, [-48, -28]);
        gleam(pen, "M-11 -43H3", 4);
      });
    },
  },
  // 小满: a farmer
  11001: {
    color: "#5cc14b",
    ball: "#ffd9a8",
    face: faces.smile,
    hat(pen) {
      solid(pen, round(0, -16, 50, 11), "#f3c04a", [-27, -5]);
      solid(pen, "M-26 -18Q-26 -50 0 -50Q26 -50 26 -18Q0 -10 -26 -18Z", "#f8d06a", [-50, -12]);
      pen.path("M-26 -22Q0 -13 26 -22", { line: palette.red, lineWidth: 7 });
    },
    right(pen) {
      cord(pen, "M0 12V-22", "#c9962e");
      // Rows are x, y and tilt: two mirrored pairs of grains and an upright one on top.
      for (const [x, y, angle] of [
        [-9, -18, -28],
        [9, -18, 28],
        [-9, -32, -28],
        [9, -32, 28],
        [0, -44, 0],
      ] as const) {
        pen.within(x, y, 1, angle, () => solid(pen, round(0, 0, 5.5, 10), "#ffcf3f", [-10, 10]));
      }
    },
  },
  // 波波: a diver in a bubble
  11002: {
    color: "#22bdb4",
    ball: "#ffdfc2",
    face: faces.smile,
    hat(pen) {
      cord(pen, "M-6 -30Q-14 -44 4 -46Q16 -46 14 -34", palette.orange, 5);
      pen.ellipse(0, -3, 45, 42, { fill: "#bdf3ff", alpha: 0.2 });
      // The dark line is 9 wide and the pale one over it 3, on the same ellipse, so 3 units of
      // dark remain on either side.
      pen.ellipse(0, -3, 45, 42, { line: ink, lineWidth: 9 });
      pen.ellipse(0, -3, 45, 42, { line: "#e4fbff", lineWidth: 3 });
      gleam(pen, "M-33 -14Q-28 -32 -12 -37", 7);
      // The collar spans 28 to 39 and the bubble also ends at 39, so the collar covers its lowest
      // part and has to come last.
      solid(pen, block(-32, 28, 64, 11, 5), palette.yellow, [28, 39]);
    },
    right(pen) {
      cord(pen, "M0 8V-14", palette.pink);
      pen.ellipse(0, -28, 14, 14, { fill: "#d8f8ff", alpha: 0.8 });
      cord(pen, round(0, -28, 14), palette.pink);
    },
  },
  // 艾比: a bee
  11004: {
    color: "#ffc21f",
    ring: "#3a2f5c",
    ball: "#ffd84d",
    face: faces.smile,
    back(pen) {
      for (const side of [-1, 1]) {
        // Offset and angle are both signed by `side`, which mirrors place and tilt alike. That
        // both are 34 ties nothing together; either can change alone.
        pen.within(34 * side, -6, 1, 34 * side, () => {
          solid(pen, round(0, -14, 17, 29), "#c9f1ff", [-43, 15]);
          gleam(pen, "M-6 -30Q-9 -18 -6 -6", 5);
        });
      }
    },
    hat(pen) {
      pen.path("M-20 -24Q0 -34 20 -24", { line: "#3a2f5c", lineWidth: 9 });
      for (const side of [-1, 1]) {
        pen.path(`M${9 * side} -30Q${12 * side} -46 ${24 * side} -50`, { line: ink, lineWidth: 5 });
        solid(pen, round(25 * side, -51, 6), palette.orange, [-57, -45]);
      }
    },
    right(pen) {
      pen.within(0, 0, 1, 20, () => {
        solid(pen, "M-6 12L0 -52L6 12Z", "#dfe7ff", [-52, 12]);
        solid(pen, block(-10, 0, 20, 8, 4), palette.orange, [0, 8]);
      });
    },
  },
  // 露娜: the moon
  11010: {
    color: "#7a6be0",
    ring: "#ffe98a",
    ball: "#f3e8ff",
    face: faces.calm,
    behind(pen) {
      solid(pen, "M-34 -20Q-52 20 -38 34L-18 26H18L38 34Q52 20 34 -20Z", "#4c3fb0", [-20, 34]);
    },
    hat(pen) {
      solid(
        pen,
        "M-37 4Q-40 -36 0 -38Q40 -36 37 4Q26 -16 4 -19Q-22 -18 -37 4Z",
        "#5b4dc8",
        [-38, 4],
      );
      solid(pen, crescent, palette.highlight, [-68, -24]);
    },
    right(pen) {
      cord(pen, "M0 12V-24", "#ffffff");
      sign(pen, "star", 0, -34, palette.violet, 0.85);
    },
  },
  // 黑桃: the ace of spades
  11020: ace("#3c4270", spade),
  // 大壮: a boxer
  11030: {
    color: "#d8843f",
    ring: "#3f7dff",
    ball: "#e9a05c",
    face: faces.bold,
    hat(pen) {
      solid(pen, "M-8 -28Q-14 -46 2 -50Q0 -42 8 -44Q16 -46 14 -28Z", "#5b3524", [-50, -28]);
      solid(pen, "M32 -16L52 -26L50 -12L54 0L34 -6Z", palette.red, [-26, 0]);
      // The band goes last to cover the bottom of the hair and the inner end of the knot.
      solid(
        pen,
        "M-35 -8Q-33 -22 -26 -26Q0 -36 26 -26Q33 -22 35 -8Q0 -24 -35 -8Z",
        palette.red,
        [-32, -8],
      );
    },
    hands(pen) {
      solid(pen, round(0, -4, 19, 18), palette.red, [-22, 14]);
      solid(pen, block(-13, 10, 26, 10, 4), "#ffffff", [10, 26]);
      gleam(pen, "M-9 -12Q-4 -17 4 -16", 4);
    },
  },
  // 小椒: a chili
  11050: {
    color: "#ee3b2f",
    ring: "#ffb02e",
    ball: "#ff5a3d",
    face: faces.bold,
    hat(pen) {
      solid(
        pen,
        "M-30 -18Q-26 -36 -4 -36Q-8 -54 12 -58L16 -48Q6 -46 8 -36Q28 -34 31 -18Q22 -24 14 -16Q6 -26 -2 -15Q-10 -26 -17 -15Q-23 -22 -30 -18Z",
        "#44b649",
        [-56, -14],
      );
    },
    right: flame,
  },
} satisfies Looks;
