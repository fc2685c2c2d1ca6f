/*
 * Draws what is shown at a nest: the nest itself, a lock and the signs for its states. The two
 * nest pictures share one canvas and one origin, so the front alone fits exactly over the whole
 * nest and can cover what lies between. The record holds functions that paint when called, and the
 * parts of the lock and the turning egg are exported for use elsewhere.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { eggs } from "../farm/eggs";
import { shade } from "../shade";
import { block, cord, gleam, icon, round, sign, solid } from "../shapes";
import { palette } from "../style";

const { ink } = palette;
const STRAW = "#f0bf55";

const WIDTH = 210;
const HEIGHT = 110;

const nest = (draw: (pen: Pen) => void): PictureData => ({
  width: WIDTH,
  height: HEIGHT,
  source: (pen) => pen.within(WIDTH / 2, 46, 1, 0, () => draw(pen)),
});

/** The path of stalks that run around the bowl, none quite like the other. */
function stalks(count: number, seed: number): string {
  const paths = Array.from({ length: count }, (_, i) => {
    // Multiples of 0.618 modulo 1 spread the stalks without chance, so the same count and seed
    // give the same picture. With 16 and 0.2 the second stalk has its middle at 42, a half length
    // of 18 and a y of 27.2, which gives M24 25Q42 21 60 15.
    const middle = -66 + 132 * ((i * 0.618 + seed) % 1);
    const half = 12 + 10 * ((i * 0.414 + seed) % 1);
    const y = 26 + 19 * (i / count);
    // They follow the bowl, whose sides rise.
    const at = (x: number) => `${x.toFixed(0)} ${(y - 22 * (x / 80) ** 2).toFixed(0)}`;
    return `M${at(middle - half)}Q${at(middle)} ${at(middle + half)}`;
  });
  return paths.join("");
}

/** What sticks out of it, each end in its own direction. */
function ends(pen: Pen, places: readonly (readonly [x: number, y: number, angle: number])[]): void {
  for (const [x, y, angle] of places)
    pen.within(x, y, 1, angle, () =>
      solid(pen, "M-5 6L-3 -17L0 -20L3 -17L5 6Z", shade(STRAW, 0.2), [-20, 6]),
    );
}

function back(pen: Pen): void {
  pen.ellipse(0, 46, 86, 13, { fill: ink, alpha: 0.25 });
  ends(pen, [
    [-66, -14, -34],
    [-54, -18, -14],
    [-14, -22, -12],
    [34, -20, 14],
    [62, -16, 24],
    [72, -12, 48],
  ]);
  solid(pen, round(0, 0, 84, 26), shade(STRAW, -0.1), [-26, 26]);
  pen.path("M-70 -8Q-44 -21 -10 -21M-46 -19Q-20 -24 14 -21M4 -18Q44 -19 68 -7", {
    line: shade(STRAW, -0.4),
    lineWidth: 3,
  });
  pen.ellipse(0, 2, 66, 16, { fill: "#7d4a2c" });
  pen.ellipse(0, 8, 56, 10, { fill: "#a3683c" });
}

/**
 * The loose ends go first, so that the bowl covers their feet. The bowl's upper edge dips in the
 * middle and leaves the hollow painted by back in view.
 */
function front(pen: Pen): void {
  ends(pen, [
    [-82, 20, -78],
    [-76, 32, -112],
    [82, 16, 72],
    [78, 30, 106],
  ]);
  const bowl =
    "M-84 -4Q-70 16 -36 19Q0 23 36 19Q70 16 84 -4Q93 14 84 28Q66 51 0 51Q-66 51 -84 28Q-93 14 -84 -4Z";
  solid(pen, bowl, STRAW, [0, 51]);
  pen.path(stalks(16, 0.2), { line: shade(STRAW, -0.35), lineWidth: 3 });
  pen.path(stalks(13, 0.65), { line: shade(STRAW, 0.5), lineWidth: 3 });
}

/** An egg that leans over, between the arrows of a turn. */
export function turning(pen: Pen, color: Color): void {
  pen.within(50, 50, 0.5, 18, () => eggs[0].draw(pen));
  // One arrow drawn twice, half a turn apart about the same middle.
  for (const angle of [0, 180])
    pen.within(50, 50, 0.88, angle, () => {
      cord(pen, "M-40 10A41 41 0 0 1 12 -39", color, 9);
      solid(pen, "M10 -55L35 -32L6 -20Z", color, [-55, -20]);
    });
}

const pictures: Readonly<Record<string, PictureData>> = {
  "farm/slot/nest": nest((pen) => {
    back(pen);
    front(pen);
  }),
  /** Its front alone, in the same place: for what is to lie inside. */
  "farm/slot/nest_front": nest(front),
  "farm/slot/lock": {
    width: 120,
    height: 130,
    source(pen) {
      // The shackle goes first: its ends reach down to 61, and the body, which starts at 57, hides
      // them. As a const declared further down, shackle exists only once the module has been
      // evaluated that far, so this must not be called earlier.
      pen.within(60, 43, 1, 0, () => shackle(pen));
      pen.within(60, 65, 1, 0, () => lockBody(pen));
    },
  },
  /** A shield. */
  "farm/slot/protected": icon((pen) => {
    solid(pen, "M50 6L88 18V48Q86 78 50 95Q14 78 12 48V18Z", palette.blue, [6, 95]);
    sign(pen, "check", 52, 50, palette.blue, 1.25);
    gleam(pen, "M22 26L44 18");
  }, 44),
  "farm/slot/flipped": icon((pen) => {
    turning(pen, "#c3cbff");
    solid(pen, round(74, 74, 21), palette.green, [53, 95]);
    sign(pen, "check", 75, 75, palette.green, 0.75);
  }, 60),
  "farm/slot/flip_hint": icon((pen) => {
    solid(pen, "M50 3A42 38 0 0 1 62 78L50 96L38 78A42 38 0 0 1 50 3Z", "#fffbe8", [3, 96]);
    // turning has its middle at 50, 50; scaled by 0.64 and moved, it lands at 50, 42, in the round
    // part of the drop.
    pen.within(18, 10, 0.64, 0, () => turning(pen, palette.orange));
  }, 92),
  /** An egg can be laid here. */
  "farm/slot/produce": icon((pen) => {
    solid(pen, round(50, 48, 42), palette.green, [6, 90], 5);
    gleam(pen, "M17 38Q23 20 41 14");
    pen.path("M50 26V70M28 48H72", { line: ink, lineWidth: 25 });
    pen.path("M50 28V68M30 48H70", { line: "#ffffff", lineWidth: 15 });
  }, 88),
  /** Around that one. */
  "farm/slot/arrow_light": {
    width: 180,
    height: 180,
    source(pen) {
      // The discs overlap, so the glow gains strength inwards in three steps: 0.16 at the rim,
      // then about 0.33, and 0.53 in the middle.
      for (const [radius, alpha] of [
        [88, 0.16],
        [74, 0.2],
        [62, 0.3],
      ] as const) {
        pen.ellipse(90, 90, radius, radius, { fill: "#fff8b8", alpha });
      }
    },
  },
};

export const shackle = (pen: Pen): void =>
  cord(pen, "M-23 18V0a23 23 0 0 1 46 0V18", "#c4cfe8", 11);

export function lockBody(pen: Pen): void {
  solid(pen, block(-40, -8, 80, 62, 16), palette.yellow, [-8, 54], 4);
  pen.ellipse(0, 18, 9, 9, { fill: ink });
  pen.path("M-5 20L-8 38H8L5 20Z", { fill: ink });
  gleam(pen, "M-28 2H8", 5);
}

export default pictures;
