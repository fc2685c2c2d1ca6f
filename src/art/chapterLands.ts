/*
 * Draws what sets the chapters' lands apart: a plant, a landmark and the litter on the ground,
 * gathered with the colors in one record by chapter number. Each drawing gets a pen whose origin
 * is the foot or the middle of the thing, with y growing downwards, so heights are negative. What
 * is painted later covers what came before, so the order of the calls is part of each picture. The
 * pair of numbers given to `solid` is the top and the bottom of the shape, and has to follow when
 * a path changes.
 */
import type { Color, Pen } from "@/engine";
import type { Land } from "./lands";
import { block, cord, gleam, round, solid } from "./shapes";
import { palette } from "./style";

/* The lands of the chapters. What grows in them is made of toys. */

type Draw = (pen: Pen) => void;

/** Seen from the side, with the stud on its top; `x` is its middle, `y` its foot. */
const brick = (x: number, y: number, size = 20): string =>
  `M${x - size / 2} ${y}v${-size}h${size / 4}v-4h${size / 2}v4h${size / 4}v${size}Z`;

/** From the foot to the top. Many of them stand on a map: a row is one shape. */
const blockRows = [
  [brick(0, 2, 18), "#b87a44", [-20, 2]],
  [[-22, 0, 22].map((x) => brick(x, -18)).join(""), "#2f9a54", [-42, -18]],
  [[-11, 11].map((x) => brick(x, -40)).join(""), "#48b957", [-64, -40]],
  [brick(0, -62), "#7fd968", [-86, -62]],
] as const;

/**
 * Goes up from the trunk, so that each row hides part of the studs below it. The trunk's stud
 * reaches from -16 to -20, and the next row has its foot at -18: half of the stud stays in sight.
 */
const blockTree: Draw = (pen) => {
  for (const [path, color, span] of blockRows) solid(pen, path, color, span);
};

const crystals: Draw = (pen) => {
  solid(pen, "M-26 2L-34 -22L-24 -38L-12 -20L-10 2Z", palette.violet, [-38, 2]);
  solid(pen, "M10 2L12 -24L24 -44L34 -20L26 2Z", "#4cbef4", [-44, 2]);
  // The tall crystal comes after the two at its sides to stand before them.
  solid(pen, "M-14 4L-15 -44L0 -72L15 -42L13 4Z", "#59e0d0", [-72, 4]);
  gleam(pen, "M-6 -46L-5 -14", 4);
  // The rubble comes last because it hides the feet of all three: it covers heights from -3 to 11,
  // and they end at 2 and 4.
  pen.ellipse(0, 4, 34, 7, { fill: "#5d4a57" });
};

const candyCane: Draw = (pen) => {
  const cane = "M-10 0V-48a14 14 0 0 1 28 0v6";
  cord(pen, cane, "#ffffff", 11);
  pen.path("M-15 -8l10 -7M-15 -24l10 -7M-15 -40l10 -7M-6 -61l8 7M10 -62l-3 10M23 -46l-10 -3", {
    line: "#f0527a",
    lineWidth: 5,
  });
  // The bow is tied over the stripes; its two halves meet on the stem, at -10 across.
  solid(pen, "M-10 -22L-26 -32V-14ZM-10 -22L6 -32V-14Z", palette.teal, [-32, -14]);
};

/**
 * Takes the color first and returns the drawing, so that one shape can lie about in several
 * colors. The brick is shrunk to three quarters and tilted by 12 degrees around its foot.
 */
const lostBlock =
  (fill: Color): Draw =>
  (pen) =>
    pen.within(0, 8, 0.75, 12, () =>
      pen.path(brick(0, 0), { fill, line: palette.ink, lineWidth: 5 }),
    );

const sprout: Draw = (pen) =>
  pen.path("M-6 -7l4 7l3 -10l3 10l5 -6", { line: "#3f9e38", lineWidth: 3 });

/** The path of a wheel of the clockwork, around the origin. */
function cogs(size: number): string {
  // 32 corners make 16 pairs, by turns the end of a tooth and the bottom of a gap, so a wheel has
  // 8 teeth.
  const corners = Array.from({ length: 32 }, (_, i) => {
    // Pairs are an eighth of π apart, and the two corners of a pair 0.04 π to either side. Angles
    // run from the top: for a size of 20 the first tooth ends between "-2.5 -19.8" and "2.5
    // -19.8".
    const turn = (Math.floor(i / 2) / 8 + (i % 2 === 0 ? -0.04 : 0.04)) * Math.PI;
    const radius = Math.floor(i / 2) % 2 === 0 ? size : 0.78 * size;
    return `${(radius * Math.sin(turn)).toFixed(1)} ${(-radius * Math.cos(turn)).toFixed(1)}`;
  });
  return `M${corners.join("L")}Z`;
}

function gear(pen: Pen, size: number, color: Color): void {
  solid(pen, cogs(size), color, [-size, size]);
  // The dark disk goes under a smaller one in the wheel's color, which leaves a ring around the
  // axle.
  pen.ellipse(0, 0, 0.34 * size, 0.34 * size, { fill: palette.ink });
  pen.ellipse(0, 0, 0.2 * size, 0.2 * size, { fill: color });
}

const littleGear =
  (fill: Color): Draw =>
  (pen) => {
    pen.path(cogs(11), { fill, line: palette.ink, lineWidth: 4 });
    pen.ellipse(0, 0, 3.5, 3.5, { fill: palette.ink });
  };

const coal: Draw = (pen) => {
  pen.path("M-11 6L-8 -5L2 -8L11 -1L9 6Z", { fill: "#5d4a57" });
  pen.path("M-5 -2L1 -4", { line: "#8f7a8a", lineWidth: 3 });
};

const sweet =
  (color: Color): Draw =>
  (pen) => {
    pen.path("M-7 0L-16 -7V7ZM7 0L16 -7V7Z", { fill: color });
    pen.ellipse(0, 0, 9, 8, { fill: color });
    pen.path("M-3 -6Q2 0 -3 6", { line: "#ffffff", lineWidth: 3 });
  };

const shell: Draw = (pen) => {
  pen.path("M0 8L-10 -2Q-9 -9 0 -9T10 -2Z", { fill: "#ffffff" });
  pen.path("M0 7L-5 -6M0 7V-7M0 7L5 -6", { line: "#f2a8b8", lineWidth: 2 });
};

const treeHouse: Draw = (pen) => {
  solid(pen, "M-24 4Q-14 -30 -16 -70H16Q14 -30 24 4Z", "#a5693a", [-70, 4]);
  solid(pen, round(0, -112, 74, 56), "#3aa857", [-168, -56]);
  gleam(pen, "M-52 -126Q-40 -150 -14 -156", 7);
  solid(pen, block(-34, -112, 68, 52, 6), "#ffd98a", [-112, -60]);
  solid(pen, "M-44 -108L0 -146L44 -108Z", palette.red, [-146, -108]);
  solid(pen, block(-10, -90, 20, 30, 6), "#a5693a", [-90, -60]);
  for (const y of [-50, -34, -18]) pen.path(`M-9 ${y}H9`, { line: "#ffdf9c", lineWidth: 5 });
};

const mine: Draw = (pen) => {
  solid(pen, "M-104 4L-78 -74L-30 -128L22 -142L74 -84L104 4Z", "#8f6552", [-142, 4]);
  pen.path("M-60 -70L-28 -104M20 -118L50 -84", { line: "#b88a70", lineWidth: 8 });
  pen.path("M-36 4V-46Q0 -78 36 -46V4Z", { fill: "#33203a" });
  cord(pen, "M-38 4V-48M38 4V-48M-48 -50H48", "#d99a52", 10);
  // The wheels mesh: their middles are some 44 apart, less than the 50 that their sizes add up to,
  // so teeth reach into gaps. Moving or resizing one means adjusting the other.
  pen.within(52, -46, 1, 10, () => gear(pen, 30, "#f2b84b"));
  pen.within(82, -14, 1, 0, () => gear(pen, 20, "#b9c2dd"));
  pen.ellipse(0, -38, 9, 9, { fill: "#fff3a8" });
  pen.ellipse(0, -38, 20, 20, { fill: "#fff3a8", alpha: 0.3 });
};

const candyCastle: Draw = (pen) => {
  for (const [x, color] of [
    [-52, "#c9a8ff"],
    [52, "#8fe3d6"],
  ] as const) {
    // The towers come before the hall, which reaches 42 to each side and so hides the inner 10 of
    // each tower, whose walls begin at 32.
    solid(pen, block(x - 20, -84, 40, 88, 6), "#fff4fa", [-84, 4]);
    solid(
      pen,
      `M${x - 28} -80Q${x - 20} -122 ${x} -134Q${x + 20} -122 ${x + 28} -80Z`,
      color,
      [-134, -80],
    );
  }
  solid(pen, block(-42, -74, 84, 78, 6), "#ffc2dc", [-74, 4]);
  solid(pen, "M-36 -72Q-34 -128 0 -158Q34 -128 36 -72Z", "#f0629a", [-158, -72]);
  pen.path("M-28 -92Q0 -80 28 -92M-20 -118Q0 -108 20 -118", { line: "#ffffff", lineWidth: 7 });
  // The ball reaches down to -155, and so overlaps the tip of the roof at -158.
  solid(pen, round(0, -164, 9), palette.yellow, [-173, -155]);
  solid(pen, "M-16 4V-28A16 16 0 0 1 16 -28V4Z", "#8a4a5c", [-44, 4]);
};

/**
 * The record below is checked against this with `satisfies`, so a chapter without a landmark
 * doesn't compile.
 */
export interface ChapterLand extends Land {
  /** Stands on the origin, some 170 high. */
  readonly landmark: Draw;
}

/** By the chapter's number. */
export const chapterLands = {
  1: {
    sky: "#9fe3ff",
    ground: "#74cf57",
    road: "#ffdf9c",
    plant: blockTree,
    landmark: treeHouse,
    litter: [sprout, lostBlock(palette.red), sprout, lostBlock(palette.blue), sprout],
  },
  2: {
    sky: "#ffb868",
    ground: "#cf9a63",
    road: "#f2d3a4",
    plant: crystals,
    landmark: mine,
    litter: [coal, littleGear("#f2b84b"), coal, littleGear("#b9c2dd")],
  },
  3: {
    sky: "#a8ecff",
    ground: "#ffd7a8",
    road: "#fff4e0",
    plant: candyCane,
    landmark: candyCastle,
    litter: [sweet("#ff7fa8"), shell, sweet("#4cc9c0"), shell, sweet("#a98bf5")],
  },
} satisfies Record<number, ChapterLand>;

/**
 * The record has no type annotation, which would widen its keys to `number`; this way the type is
 * 1, 2 or 3, and grows with the record.
 */
export type ChapterId = keyof typeof chapterLands;
