/*
 * Draws the eggs of the farm, each as a shell with a pattern on it. The outline and the belts
 * around the egg both come from one function for the width at a height, so patterns end where the
 * shell does. A pattern is a drawing of its own, which the egg paints between the shell and the
 * shadow and gleam. The last and most splendid egg adds wings behind the shell and a crown before
 * it.
 */
import type { Color, Pen } from "@/engine";
import type { Draw } from "../heroes/look";
import { shade } from "../shade";
import { block, gleam, round, sign, solid } from "../shapes";
import { palette } from "../style";

/* Eggs are 84 by 104 around the origin. */

const HEIGHT = 52;

/** Half the width at a height: eggs are wider below. */
function reach(y: number): number {
  // Runs from 1 at the top to -1 at the bottom. Without the limits, a height beyond the egg would
  // take the root of a negative number and put NaN into the path; with them the width is 0 there.
  const cos = Math.max(-1, Math.min(1, -y / HEIGHT));
  // An ellipse, narrowed above and widened below: 41 at the middle, about 32.5 at -26 but 38.5 at
  // 26.
  return 41 * Math.sqrt(1 - cos * cos) * (1 - 0.17 * cos);
}

/**
 * 25 shares from 0 to 1, both ends included, so paths built on them reach both sides.
 */
const steps = Array.from({ length: 25 }, (_, i) => i / 24);

/**
 * Takes the share of the way from the left side to the right, and gives what to add to the height.
 */
type Edge = (across: number) => number;

/** They bend, as an egg is round. */
const edges = {
  plain: () => 0,
  // Five teeth, between -3 and 3: it starts at 3, and is at -3 a tenth of the way across.
  zigzag: (across) => 6 * Math.abs(((across * 5) % 1) * 2 - 1) - 3,
  waves: (across) => 4 * Math.sin(across * 4 * 2 * Math.PI),
} satisfies Record<string, Edge>;

/** The path of what goes around the egg between two heights. */
function belt(top: number, bottom: number, edge: Edge = edges.plain): string {
  // The height sinks by up to 7 in the middle. The width is taken at the bent height, less 1 to
  // stay inside the shell: a plain belt at -13 starts at "-37.0 -13.0" and passes the middle at
  // -6.
  const along = (y: number) => (across: number) => {
    const bent = y + 7 * Math.sin(across * Math.PI) + edge(across);
    // At the sides it ends where the egg does.
    return `${((2 * across - 1) * (reach(Math.min(bent, HEIGHT)) - 1)).toFixed(1)} ${bent.toFixed(1)}`;
  };
  const upper = steps.map(along(top));
  // Reversed so that the outline goes right along the top and back left along the bottom;
  // otherwise the belt would cross itself.
  const lower = steps.map(along(bottom)).reverse();
  return `M${[...upper, ...lower].join("L")}Z`;
}

/**
 * Down the right side, then up the left. Spacing the heights by a cosine puts more points near the
 * two ends, where the outline turns fastest.
 */
const shell = `M${[
  ...steps.map((share) => {
    const y = -HEIGHT * Math.cos(share * Math.PI);
    return `${reach(y).toFixed(1)} ${y.toFixed(1)}`;
  }),
  ...steps.map((share) => {
    const y = HEIGHT * Math.cos(share * Math.PI);
    return `${(-reach(y)).toFixed(1)} ${y.toFixed(1)}`;
  }),
].join("L")}Z`;

function egg(color: Color, pattern: Draw): Draw {
  return (pen) => {
    solid(pen, shell, color, [-HEIGHT, HEIGHT]);
    pattern(pen);
    // Shadow and gleam follow the pattern, so they lie on it as on the shell.
    pen.path("M-24 40Q0 54 24 40Q0 47 -24 40Z", { fill: palette.ink, alpha: 0.2 });
    gleam(pen, "M-29 -8Q-25 -30 -11 -40", 6);
  };
}

function spots(pen: Pen, fill: Color, places: readonly (readonly [number, number, number])[]) {
  for (const [x, y, size] of places) pen.ellipse(x, y, size, size * 0.9, { fill });
}

/**
 * Drawn 24 high around its middle before `size` scales it: 0.6 makes it 14.4 high.
 */
const jewel = (pen: Pen, x: number, y: number, size: number, color: Color) =>
  pen.within(x, y, size, 0, () => {
    solid(pen, "M0 -12L10 0L0 12L-10 0Z", color, [-12, 12]);
    pen.path("M0 -8L-6 0H0Z", { fill: "#ffffff", alpha: 0.6 });
  });

const gold = palette.yellow;

export interface Egg {
  /** Of the shell. */
  readonly color: Color;
  readonly draw: Draw;
}

const laid = (color: Color, pattern: Draw): Egg => ({ color, draw: egg(color, pattern) });

/** From the plainest to the most splendid. */
export const eggs: readonly [Egg, ...Egg[]] = [
  laid("#fff0d2", (pen) =>
    spots(pen, "#d9a86c", [
      [12, -24, 5],
      [-14, 2, 6],
      [20, 8, 4],
      [2, 22, 7],
      [-22, 24, 3.5],
      [24, 28, 3],
      [-4, -36, 3],
    ]),
  ),
  laid("#a9ec8f", (pen) => {
    pen.path(belt(-8, 16, edges.waves), { fill: "#ffffff" });
    // The spots on the belt sit at 8 near the sides and at 12 further in, to follow its bend.
    spots(pen, "#4fb84a", [
      [-25, 8, 5],
      [-9, 12, 5],
      [9, 12, 5],
      [25, 8, 5],
      [0, -28, 5],
    ]);
    spots(pen, "#ffffff", [
      [-14, 34, 4],
      [14, 34, 4],
    ]);
  }),
  laid("#62b8ff", (pen) => {
    pen.path(belt(-30, -20, edges.zigzag), { fill: "#fff3a8" });
    pen.path(belt(-6, 10, edges.zigzag), { fill: "#ffffff" });
    pen.path(belt(24, 32, edges.zigzag), { fill: "#fff3a8" });
  }),
  laid("#a070f5", (pen) => {
    pen.path(belt(-13, 17), { fill: shade("#a070f5", -0.35) });
    pen.path(belt(-16, -12), { fill: "#ffb0e6" });
    pen.path(belt(17, 21), { fill: "#ffb0e6" });
    // At 9 it is in the middle of the belt: halfway from -13 to 17 is 2, and the bend adds 7.
    sign(pen, "star", 0, 9, gold, 0.62);
    for (const side of [-1, 1]) sign(pen, "star", 27 * side, 3, gold, 0.36);
    spots(pen, "#ffe9fa", [
      [12, -30, 3],
      [-4, -37, 2.4],
      [-16, 36, 3],
      [10, 39, 2.4],
    ]);
  }),
  laid("#f0455e", (pen) => {
    for (const [top, bottom] of [
      [-33, -29],
      [30, 34],
    ] as const) {
      pen.path(belt(top, bottom), { fill: gold });
    }
    spots(pen, "#ffe9c9", [
      [-18, -15, 2.6],
      [0, -11, 2.6],
      [18, -15, 2.6],
      [-22, 26, 2.6],
      [0, 32, 2.6],
      [22, 26, 2.6],
    ]);
    pen.path(belt(-8, 12), { fill: shade(gold, -0.35) });
    // Leaves a rim of the wider belt beneath: 2 above and 3 below.
    pen.path(belt(-6, 9), { fill: gold });
    jewel(pen, 0, 8, 1.15, "#4fdcff");
    for (const side of [-1, 1]) jewel(pen, 27 * side, 3, 0.6, "#ffffff");
  }),
  {
    color: gold,
    draw(pen) {
      for (const side of [-1, 1])
        for (const [angle, length] of [
          [84, 20],
          [62, 28],
          [40, 34],
        ] as const) {
          // Wings come first, as their roots at 32 lie within the shell, some 40 wide there.
          // Mirroring the angle as well as the place makes a pair.
          pen.within(32 * side, 20, 1, angle * side, () =>
            solid(pen, `M-8 0Q-9 ${-length} 0 ${-length - 8}Q9 ${-length} 8 0Z`, "#ffffff", [
              -length,
              0,
            ]),
          );
        }
      // The egg is made and drawn at once, since it has to come between the wings and the crown.
      // Its shell is a slightly different yellow than `color`.
      egg("#ffd23d", (pen) => {
        pen.path(belt(-13, 19, edges.waves), { fill: "#ffffff" });
        pen.path(belt(-10, 16, edges.waves), { fill: "#4a52d9" });
        spots(pen, "#ffffff", [
          [12, -28, 3],
          [-16, 38, 3],
          [0, 42, 3],
          [16, 38, 3],
        ]);
        for (const side of [-1, 1]) jewel(pen, 26 * side, 5, 0.62, "#ff7fc0");
        solid(pen, round(0, 10, 15), gold, [-5, 25]);
        sign(pen, "heart", 0, 11, palette.red, 0.5);
      })(pen);
      // The crown sits on the top of the shell at -52 and rises to -71, so this egg is taller than
      // the others.
      solid(
        pen,
        "M-19 -42L-25 -64L-11 -56L0 -71L11 -56L25 -64L19 -42Q0 -35 -19 -42Z",
        gold,
        [-71, -38],
      );
      solid(pen, round(0, -52, 4), palette.red, [-56, -48]);
      pen.path(block(-15, -46, 30, 3, 1.5), { fill: "#ffffff", alpha: 0.5 });
    },
  },
];
