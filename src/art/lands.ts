/*
 * Describes nine fighting grounds as data: three colours, one tall plant and a list of small
 * litter drawings apiece. The drawings are plain functions of a pen that paint around the origin,
 * so the caller decides where they land. `grass`, `flower` and `stone` take a colour first and
 * return such a function, which lets several lands share a shape. Lands are told apart by position
 * in the list, so inserting or reordering entries changes which map gets which look. Drawings must
 * be defined above the list, since it reads them while being built.
 */
import type { Color, Pen } from "@/engine";
import { shade } from "./shade";
import { cord, round, solid } from "./shapes";

/* The lands that fights are fought on: how they look, wherever they are drawn. */

type Draw = (pen: Pen) => void;

/**
 * `litter` may name a drawing more than once, so its length is not the number of different
 * drawings: sprinkles, gumdrop, sprinkles makes three entries but two drawings.
 */
export interface Land {
  readonly sky: Color;
  readonly ground: Color;
  readonly road: Color;
  /** Stands with its foot on the origin, some 75 high. */
  readonly plant: Draw;
  /** What lies about, some 20 across. */
  readonly litter: readonly Draw[];
}

const WOOD = "#a5693a";

// --- What grows there ---

const roundTree: Draw = (pen) => {
  // The trunk goes up to -24 and the crown, painted next, down to -16, so 8 units of trunk are
  // hidden and no gap shows.
  solid(pen, "M-5 -24H5V2H-5Z", WOOD, [-24, 2]);
  solid(pen, round(0, -44, 26, 28), "#2f9a54", [-72, -16]);
  pen.ellipse(-8, -54, 8, 7, { fill: "#ffffff", alpha: 0.25 });
};

const snowyPine: Draw = (pen) => {
  solid(pen, "M-5 -14H5V2H-5Z", WOOD, [-14, 2]);
  // Tiers run from the lowest up, so each higher one laps over the tip of the one below. The first
  // has its base at y -10 and its top at -40, and the second starts at -30.
  for (const [y, width] of [
    [-10, 27],
    [-30, 22],
    [-50, 16],
  ] as const) {
    const top = y - 30;
    // The rounded tip is shared by the green tier and its snow, so their upper edges coincide.
    const sides = `L4 ${top}Q0 ${top - 4} -4 ${top}`;
    solid(pen, `M${-width} ${y}Q0 ${y + 9} ${width} ${y}${sides}Z`, "#3f97a8", [top, y + 5]);
    // Keeps the snow inside the tier. For width 27 this gives about 14.9, while the green at that
    // height is still about 17 wide on either side.
    const edge = 0.55 * width;
    // `T` mirrors the previous control point, so the lower edge dips on the left and swells on the
    // right from a single given curve.
    const snow = `M${-edge} ${y - 13}Q${-edge / 2} ${y - 7} 0 ${y - 13}T${edge} ${y - 13}${sides}Z`;
    pen.path(snow, { fill: "#ffffff" });
  }
};

const lollipop: Draw = (pen) => {
  cord(pen, "M0 -24V0", "#ffffff", 5);
  solid(pen, round(0, -46, 25), "#ff6fa8", [-71, -21]);
  // Three half circles of radius 5, 10 and 14 join end to end, with ends at x 10, -10 and 18, all
  // inside the candy's radius of 25.
  const swirl = "M0 -46a5 5 0 0 1 10 0a10 10 0 0 1 -20 0a14 14 0 0 1 28 0";
  pen.path(swirl, { line: "#ffffff", lineWidth: 5 });
};

const palm: Draw = (pen) => {
  cord(pen, "M0 0Q-9 -24 3 -48", "#c98a4e", 8);
  const leaves =
    "M3 -54Q10 -78 26 -70Q18 -66 17 -58Q34 -62 38 -42Q28 -46 19 -44Q24 -36 20 -26Q10 -34 3 -42" +
    "Q-4 -34 -14 -26Q-18 -36 -13 -44Q-22 -46 -32 -42Q-28 -62 -11 -58Q-12 -66 -20 -70Q-4 -78 3 -54Z";
  solid(pen, leaves, "#4cc35f", [-76, -26]);
  // The nuts lie 5 to either side of x 3, where the trunk ends.
  for (const x of [-2, 8]) pen.ellipse(x, -47, 5, 5, { fill: "#8a5530" });
};

const coral: Draw = (pen) => {
  // Every branch is its own subpath starting on the stem or at its fork at y -34, so one `cord`
  // call draws the whole plant.
  const branches =
    "M0 0V-34M0 -12Q-20 -16 -19 -44M0 -16Q19 -18 18 -38M0 -34Q-8 -44 -6 -62M0 -34Q10 -44 9 -56";
  cord(pen, branches, "#ff7f8e", 9);
  pen.path("M-19 -42V-36M-6 -60V-52M18 -36V-30", { line: "#ffc2c8", lineWidth: 4 });
};

const pillar: Draw = (pen) => {
  // Base, shaft and top are stacked edge to edge at y -8 and -48, so a taller shaft means moving
  // everything above it.
  solid(pen, "M-12 -8H12V2H-12Z", "#f4c74d", [-8, 2]);
  solid(pen, "M-8 -48H8V-8H-8Z", "#ffffff", [-48, -8]);
  pen.path("M-2.5 -44V-12M3 -44V-12", { line: "#cfd4f2", lineWidth: 2 });
  solid(pen, "M-14 -56H14V-48H-14Z", "#f4c74d", [-56, -48]);
  solid(pen, round(0, -66, 9), "#ffe14d", [-75, -57]);
};

const cherryTree: Draw = (pen) => {
  cord(pen, "M0 0V-26M0 -16L12 -32", "#8a5a4a", 7);
  // The arcs use relative steps that add up to zero, bringing the outline back to -20, -28.
  // Changing one step shifts those after it and breaks that closure unless another makes up for
  // it.
  const crown =
    "M-20 -28a14 14 0 0 1 -6 -24a17 17 0 0 1 22 -18a17 17 0 0 1 26 12a14 14 0 0 1 0 28" +
    "a14 13 0 0 1 -21 5a14 13 0 0 1 -21 -3Z";
  solid(pen, crown, "#ff9cc6", [-74, -22]);
  for (const [x, y] of [
    [-14, -54],
    [4, -60],
    [14, -46],
    [-6, -40],
  ] as const) {
    pen.ellipse(x, y, 3.5, 3.5, { fill: "#ffe6f1" });
  }
};

const mushroom: Draw = (pen) => {
  // The glow is wider than the cap and translucent, so it goes underneath.
  pen.ellipse(0, -36, 40, 36, { fill: "#6ff0e0", alpha: 0.18 });
  solid(pen, "M-9 1Q-5 -16 -9 -28H9Q5 -16 9 1Z", "#e9e2ff", [-28, 1]);
  solid(pen, "M-29 -26Q-28 -60 0 -61Q28 -60 29 -26Q0 -16 -29 -26Z", "#35c9c0", [-61, -20]);
  for (const [x, y, size] of [
    [-12, -40, 6],
    [8, -48, 5],
    [15, -32, 4],
  ] as const) {
    pen.ellipse(x, y, size, size, { fill: "#e4fffb" });
  }
};

const volcano: Draw = (pen) => {
  solid(pen, "M-32 0L-11 -50Q0 -44 11 -50L32 0Q0 7 -32 0Z", "#7a5560", [-50, 4]);
  // Opens with the same crater curve as the cone, so the lava meets the rim exactly; change both
  // together.
  const lava = "M-11 -50Q0 -44 11 -50L18 -32Q13 -24 8 -33Q3 -12 -3 -30Q-10 -20 -17 -34Z";
  pen.path(lava, { fill: "#ff8a2a" });
  pen.path("M-6 -44Q0 -40 6 -44", { line: "#ffe14d", lineWidth: 5 });
};

// --- What lies about ---

const grass =
  (color: Color): Draw =>
  (pen) =>
    pen.path("M-6 -7l4 7l3 -10l3 10l5 -6", { line: color, lineWidth: 3 });

const flower =
  (color: Color): Draw =>
  (pen) => {
    // Steps of 72 degrees give five petals. At scale 0.7 a petal reaches 13 x 0.7, about 9 units,
    // which keeps the flower some 18 across.
    for (let angle = 0; angle < 360; angle += 72) {
      pen.within(0, 0, 0.7, angle, () => pen.ellipse(0, -7, 5, 6, { fill: color }));
    }
    // Drawn after the petals and outside their scaling, so it covers their inner ends at its full
    // radius of 3.
    pen.ellipse(0, 0, 3, 3, { fill: "#ffb020" });
  };

const flake: Draw = (pen) => {
  const line = { line: "#9cc6ef", lineWidth: 2.5 };
  // The path crosses the centre, so three turns make six arms; a turn of 180 would only repeat the
  // first.
  for (const angle of [0, 60, 120]) {
    pen.within(0, 0, 1, angle, () => pen.path("M0 -10V10M-3 -8L0 -5L3 -8M-3 8L0 5L3 8", line));
  }
};

const snowHeap: Draw = (pen) => {
  pen.ellipse(0, 3, 17, 6, { fill: "#b5d2f0" });
  pen.path("M-16 2Q-12 -9 -3 -6Q4 -13 9 -5Q15 -5 16 2Z", { fill: "#ffffff" });
};

const sprinkles: Draw = (pen) => {
  for (const [path, line] of [
    ["M-9 -4l6 -5", "#ff6fa8"],
    ["M5 -7l6 4", "#ffc629"],
    ["M-4 7h8", "#5aa9ff"],
  ] as const) {
    pen.path(path, { line, lineWidth: 5 });
  }
};

const gumdrop: Draw = (pen) => {
  pen.path("M-9 6Q-9 -9 0 -10Q9 -9 9 6Z", { fill: "#ffb347" });
  pen.ellipse(-3, -3, 2.5, 3, { fill: "#ffffff", alpha: 0.6 });
};

/**
 * A line in the fill's own colour thickens the star by 1.5 all round.
 */
const starfish: Draw = (pen) =>
  pen.path("M0 -11L3 -3L11 -3L5 2L7 10L0 5L-7 10L-5 2L-11 -3L-3 -3Z", {
    fill: "#ff8a5c",
    line: "#ff8a5c",
    lineWidth: 3,
  });

const shell: Draw = (pen) => {
  // `T` mirrors the first half of the arch, so the right side follows from the left.
  pen.path("M0 8L-10 -2Q-9 -9 0 -9T10 -2Z", { fill: "#fff6ea" });
  pen.path("M0 7L-5 -6M0 7V-7M0 7L5 -6", { line: "#e8b48a", lineWidth: 2 });
};

const bubbles: Draw = (pen) => {
  const ring = { line: "#d8fff6", lineWidth: 2.5, alpha: 0.8 };
  pen.ellipse(-4, 4, 6, 6, ring);
  pen.ellipse(6, -5, 4, 4, ring);
};

const petals: Draw = (pen) => {
  for (const [x, y, angle] of [
    [-7, 2, 30],
    [4, -6, 100],
    [8, 6, -20],
  ] as const) {
    pen.within(x, y, 1, angle, () => pen.ellipse(0, 0, 5, 3, { fill: "#ff8fbe" }));
  }
};

const puff: Draw = (pen) =>
  pen.path("M-11 6a6 6 0 0 1 1 -11a8 8 0 0 1 14 -2a6 6 0 0 1 7 13Z", { fill: "#ffffff" });

const sparkle: Draw = (pen) => {
  pen.ellipse(0, 0, 12, 12, { fill: "#fff3a8", alpha: 0.15 });
  pen.path("M0 -9L2.5 -2.5L9 0L2.5 2.5L0 9L-2.5 2.5L-9 0L-2.5 -2.5Z", { fill: "#fff3a8" });
};

const crack: Draw = (pen) => {
  // The path is stroked twice, 6 wide and then 2.5, which leaves 1.75 of the outer colour on
  // either side of the bright core.
  const path = "M-16 4l9 -7l7 6l8 -9l8 5";
  pen.path(path, { line: "#ff6a1f", lineWidth: 6 });
  pen.path(path, { line: "#ffd24d", lineWidth: 2.5 });
};

/**
 * The given colour is not painted itself: the body and the highlight are shades of it, 0.25 in
 * opposite directions.
 */
const stone =
  (color: Color): Draw =>
  (pen) => {
    pen.path("M-11 5Q-11 -5 -2 -7T11 5Z", { fill: shade(color, -0.25) });
    pen.path("M-8 0Q-6 -5 0 -5", { line: shade(color, 0.25), lineWidth: 2.5 });
  };

/** By the map's number. */
export const lands: readonly Land[] = [
  {
    sky: "#7fd4ff",
    ground: "#5cc24d",
    road: "#ffe3a8",
    plant: roundTree,
    litter: [grass("#3f9e38"), flower("#ffffff"), flower("#ffd1ec"), flower("#fff3a8")],
  },
  {
    sky: "#9fc4ff",
    ground: "#e3f1ff",
    road: "#a9c3ea",
    plant: snowyPine,
    litter: [flake, snowHeap],
  },
  {
    sky: "#ffc2e2",
    ground: "#a5ecd0",
    road: "#ffc9de",
    plant: lollipop,
    litter: [sprinkles, gumdrop, sprinkles],
  },
  {
    sky: "#7fe0f0",
    ground: "#ffcf73",
    road: "#fff3d0",
    plant: palm,
    litter: [shell, starfish, stone("#ffcf73")],
  },
  {
    sky: "#3f8fe0",
    ground: "#22a8a0",
    road: "#c9f2dc",
    plant: coral,
    litter: [bubbles, grass("#137a78"), shell, bubbles],
  },
  {
    sky: "#bfe6ff",
    ground: "#ffc6dc",
    road: "#fff6ea",
    plant: cherryTree,
    litter: [petals, grass("#8ccf7a"), petals],
  },
  {
    sky: "#3a2f8f",
    ground: "#5a4bb5",
    road: "#c4b5f5",
    plant: mushroom,
    litter: [sparkle, grass("#3d3190"), flower("#8ff0e6")],
  },
  {
    sky: "#ff9a5c",
    ground: "#5f434e",
    road: "#e6c3a8",
    plant: volcano,
    litter: [crack, stone("#7a5560")],
  },
  {
    sky: "#ffd98a",
    ground: "#e9ecff",
    road: "#ffe9a8",
    plant: pillar,
    litter: [puff, sparkle, puff],
  },
];
