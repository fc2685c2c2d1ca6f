import type { Color } from "@/engine";
import type { Draw } from "../heroes/look";
import { shade } from "../shade";
import { round, solid } from "../shapes";
import { palette } from "../style";

/** What belongs to a landscape for the farm, wherever it is seen. */
export interface Theme {
  readonly grass: Color;
  readonly soil: Color;
  /** Of signs and fences. */
  readonly wood: Color;
  /** Lies or grows around the nests, some 20 across, with its foot on the origin. */
  readonly litter: readonly Draw[];
  /** Lies on top of signs. */
  readonly topping: Draw;
}

const tuft =
  (line: Color): Draw =>
  (pen) =>
    pen.path("M-7 -9L-2 0L0 -13L3 0L8 -8", { line, lineWidth: 4 });

const flower =
  (color: Color): Draw =>
  (pen) => {
    pen.path("M0 -8V0", { line: "#3f9e38", lineWidth: 3 });
    for (let angle = 0; angle < 360; angle += 72)
      pen.within(0, -11, 0.72, angle, () => pen.ellipse(0, -7, 5, 6, { fill: color }));
    pen.ellipse(0, -11, 3, 3, { fill: "#ffb020" });
  };

const shell: Draw = (pen) => {
  solid(pen, "M0 0L-12 -11Q-10 -20 0 -20T12 -11Z", "#ffd9c2", [-20, 0]);
  pen.path("M0 -3L-5 -15M0 -3V-17M0 -3L5 -15", { line: "#f0997a", lineWidth: 2 });
};

const starfish: Draw = (pen) =>
  solid(pen, "M0 -19L4 -10L13 -10L6 -4L9 4L0 -1L-9 4L-6 -4L-13 -10L-4 -10Z", "#ff8a5c", [-19, 4]);

const snowball: Draw = (pen) => {
  pen.ellipse(0, 0, 15, 5, { fill: "#a9c6ea" });
  pen.path("M-14 0Q-11 -11 -3 -9Q4 -15 9 -8Q15 -7 14 0Z", { fill: "#ffffff" });
};

const petals: Draw = (pen) => {
  for (const [x, y, angle] of [
    [-8, -3, 30],
    [4, -10, 100],
    [9, 0, -20],
  ] as const) {
    pen.within(x, y, 1, angle, () => pen.ellipse(0, 0, 5.5, 3.4, { fill: "#ff7fb4" }));
  }
};

export const mapleLeaf =
  (color: Color): Draw =>
  (pen) => {
    const leaf =
      "M0 9L-2 3L-9 5L-7 0L-12 -5L-6 -5L-5 -10L0 -5L0 -13L0 -5L5 -10L6 -5L12 -5L7 0L9 5L2 3Z";
    pen.path(leaf, { fill: color, line: color, lineWidth: 2.5 });
    pen.path("M0 8V13", { line: shade(color, -0.4), lineWidth: 2.5 });
  };

const lyingLeaf =
  (color: Color): Draw =>
  (pen) =>
    pen.within(0, -6, 0.8, 35, () => mapleLeaf(color)(pen));

const pumpkin: Draw = (pen) => {
  solid(pen, round(0, -8, 14, 10), palette.orange, [-18, 2]);
  pen.path("M-5 -17Q-9 -8 -5 1M5 -17Q9 -8 5 1", { line: "#c95a12", lineWidth: 2.5 });
  pen.path("M0 -18Q0 -23 4 -24", { line: "#3f8a3a", lineWidth: 4 });
};

const sprout: Draw = (pen) => {
  solid(pen, "M-18 4C-28 -14 -42 -12 -44 -4C-38 6 -26 8 -18 4Z", "#7fdc4f", [-12, 6]);
  solid(pen, "M-18 4C-18 -16 -2 -20 6 -12C4 0 -8 7 -18 4Z", "#7fdc4f", [-18, 5]);
};

const snowCap: Draw = (pen) =>
  pen.path(
    "M-37 3Q-38 -8 -22 -8Q-10 -13 4 -9Q34 -12 37 3Q28 9 20 2Q10 11 0 3Q-10 9 -18 3Q-28 9 -37 3Z",
    {
      fill: "#ffffff",
      line: palette.ink,
      lineWidth: 3,
    },
  );

/** The path of five petals. */
const petalRing = Array.from({ length: 5 }, (_, i) => {
  const angle = (i / 5) * 2 * Math.PI - Math.PI / 2;
  return round(6 * Math.cos(angle), 6 * Math.sin(angle), 5);
}).join("");

const blossoms: Draw = (pen) => {
  for (const [x, y, size] of [
    [-27, 1, 1],
    [-11, -3, 0.75],
  ] as const) {
    pen.within(x, y, size, 0, () => {
      solid(pen, petalRing, "#ff9ccb", [-11, 11]);
      pen.ellipse(0, 0, 3.2, 3.2, { fill: "#fff3a8" });
    });
  }
};

/** By the id of the skin. */
export const themes = {
  24: {
    grass: "#8fe05a",
    soil: "#b97a45",
    wood: "#d99a5b",
    litter: [tuft("#3f9e38"), flower("#ffffff"), flower("#ffb8dd"), tuft("#3f9e38")],
    topping: sprout,
  },
  25: {
    grass: "#ffe9ae",
    soil: "#d99c57",
    wood: "#e0b98a",
    litter: [shell, starfish, shell, tuft("#7fbf5a")],
    topping: (pen) => pen.within(-22, 8, 1, -14, () => starfish(pen)),
  },
  26: {
    grass: "#f4faff",
    soil: "#8fa9dc",
    wood: "#9a7358",
    litter: [snowball, tuft("#8fb4e0"), snowball, snowball],
    topping: snowCap,
  },
  27: {
    grass: "#b6ea84",
    soil: "#b57a8f",
    wood: "#c96a5a",
    litter: [petals, flower("#ffffff"), petals, tuft("#5fae4a")],
    topping: blossoms,
  },
  28: {
    grass: "#efc352",
    soil: "#9a5c36",
    wood: "#b5703c",
    litter: [lyingLeaf("#e8502f"), pumpkin, lyingLeaf("#ff8a2e"), tuft("#b8862a")],
    topping(pen) {
      pen.within(-20, 0, 1.1, -20, () => mapleLeaf("#e8502f")(pen));
      pen.within(22, -1, 0.9, 30, () => mapleLeaf("#ffa63d")(pen));
    },
  },
} as const satisfies Record<number, Theme>;
