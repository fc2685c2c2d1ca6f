/*
 * Supplies the season's pictures in two ways: a record of fixed entries and a function that builds
 * a picture from a path with a grade in it. The grade is an index into emblems, which decides
 * whether the path is known and gives color, sign, wings and crown; grounds is a parallel list
 * that must keep the same order and length. Pictures by grade are built anew at each request, and
 * their drawing waits until source is called with a pen.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { rounded, shade } from "../shade";
import { gleam, type Sign, sign, solid } from "../shapes";
import { LINE, palette } from "../style";

const { ink } = palette;

interface Emblem {
  readonly color: Color;
  readonly sign: Sign;
  /** Feathers at either side. */
  readonly wings: number;
  readonly crowned?: boolean;
}

/** By grade: each one grander than the one before. */
const emblems: readonly Emblem[] = [
  { color: "#9aa5cf", sign: "sword", wings: 0 },
  { color: "#cf8a52", sign: "sword", wings: 0 },
  { color: "#b9c7e6", sign: "tower", wings: 1 },
  { color: palette.yellow, sign: "tower", wings: 1 },
  { color: palette.teal, sign: "star", wings: 2 },
  { color: palette.blue, sign: "star", wings: 2 },
  { color: palette.violet, sign: "bolt", wings: 3 },
  { color: palette.red, sign: "bolt", wings: 3, crowned: true },
  { color: palette.orange, sign: "crown", wings: 3, crowned: true },
];

const WIDTH = 200;
const HEIGHT = 160;

/** Bent upwards, the uppermost the longest. */
function wing(pen: Pen, side: number, feathers: number, color: Color): void {
  // Runs from the lowest feather to the uppermost, so that upper ones overlap lower ones; with 0
  // feathers nothing is drawn. With three feathers the uppermost has a reach of 62 + 27 = 89, and
  // its tip on the right lies at 130 + 89 * 0.72 = 194. A fourth would pass the picture's width of
  // 200.
  for (let i = feathers - 1; i >= 0; i--) {
    const reach = 62 + (feathers - i) * 9;
    const [x, y] = [100 + side * 30, 62 + i * 19];
    const tip = `${x + side * reach * 0.72} ${y - 30 + i * 6}`;
    const path = `M${x} ${y - 10}Q${x + side * reach * 0.3} ${y - 12} ${tip}Q${x + side * reach * 0.62} ${y + 10} ${x} ${y + 16}Z`;
    solid(pen, path, shade(color, 0.55 - 0.15 * i), [y - 30, y + 16]);
  }
}

function emblem(pen: Pen, { color, sign: what, wings, crowned = false }: Emblem): void {
  // Wings come before the shield, which hides their roots, and the crown comes last, over the
  // shield's upper edge.
  for (const side of [-1, 1]) wing(pen, side, wings, color);
  const shield = "M100 18L148 32V80Q146 122 100 146Q54 122 52 80V32Z";
  solid(pen, shield, shade(color, 0.25), [18, 146]);
  pen.path("M100 31L136 42V80Q134 112 100 131Q66 112 64 80V42Z", {
    fill: rounded(shade(color, -0.25), 31, 131, 0.2),
  });
  sign(pen, what, 100, 76, color, 1.35);
  gleam(pen, "M62 40L84 33", 6);
  if (!crowned) return;
  solid(pen, "M72 30L64 4L84 15L100 0L116 15L136 4L128 30Z", palette.yellow, [0, 30]);
  for (const x of [82, 100, 118]) pen.ellipse(x, 22, 3.5, 3.5, { fill: palette.red });
}

const STAR = "M20 3L25.5 14L38 16L29 24.5L31 37L20 31L9 37L11 24.5L2 16L14.5 14Z";

const star = (draw: (pen: Pen) => void): PictureData => ({ width: 40, height: 40, source: draw });

/** By grade, from the first meadows up to the sky. */
const grounds: readonly Color[] = [
  "#7d8bc4",
  "#5cb85c",
  "#35a7a0",
  "#e0a53a",
  "#3d9be0",
  "#5b6be8",
  "#8f5fe0",
  "#d0526e",
  "#e8803a",
];

/** The upper edge is that of the next grade's ground, which hangs over in tufts. */
function ground(grade: number): PictureData {
  const color = grounds[grade] ?? palette.blue;
  // The last grade has no successor and falls back to its own color, but source then returns
  // before the tufts are drawn.
  const above = shade(grounds[grade + 1] ?? color, -0.12);
  return {
    width: 640,
    height: 400,
    borders: [0, 60, 0, 0],
    source(pen) {
      const fill = rounded(color, 60, 400);
      pen.box(0, 0, 640, 400, 0, { fill });
      if (!grounds[grade + 1]) return;
      // Eight tufts of 80 fill the width of 640. A curve sinks half as deep as its control point,
      // 22 or 31, so even the shadow ends at 24 + 31 = 55, inside the upper border of 60 that is
      // not stretched.
      const tufts = Array.from({ length: 8 }, (_, i) => `q40 ${i % 2 === 0 ? 44 : 62} 80 0`).join(
        "",
      );
      pen.path(`M0 0V24${tufts}V0Z`, { fill: ink, alpha: 0.25 });
      // The same outline 8 higher covers the shadow except for a strip along the tufts.
      pen.path(`M0 0V16${tufts}V0Z`, { fill: above });
    },
  };
}

/**
 * point and stand are called while this record is built, although they are declared further down.
 * That works because function declarations are hoisted; as const arrows they would throw here.
 */
const others: Readonly<Record<string, PictureData>> = {
  "season/star": star((pen) => {
    // The stroke comes first, so the fill covers its inner half and the star keeps its full size.
    pen.path(STAR, { line: ink, lineWidth: LINE });
    pen.path(STAR, { fill: rounded(palette.yellow, 3, 37, 0.3) });
  }),
  "season/sparkle": star((pen) => {
    pen.path("M20 0Q22 18 40 20Q22 22 20 40Q18 22 0 20Q18 18 20 0Z", { fill: "#ffffff" });
  }),
  /** Behind what is told of a season. */
  "season/background": {
    width: 640,
    height: 160,
    borders: [0, 0, 0, 16],
    source(pen) {
      pen.box(0, 0, 640, 160, 0, { fill: ink });
      pen.box(0, 0, 640, 155, 0, { fill: palette.rim });
      // Heights of 160, 155 and 149 leave bands of 5 and 6 at the foot, both within the lower
      // border of 16.
      pen.box(0, 0, 640, 149, 0, {
        fill: { from: [0, 0], to: [0, 149], colors: ["#2c3186", "#5a63d8"] },
      });
      for (const [x, y, size] of [
        [70, 112, 1.5],
        [150, 40, 0.9],
        [505, 118, 1.1],
        [580, 60, 1.7],
      ] as const) {
        // The star's own middle is (20, 20), so the shift by 20 * size puts that middle on x and
        // y: 70, 112 at size 1.5 starts from 40, 82.
        pen.within(x - 20 * size, y - 20 * size, size, 0, () =>
          pen.path(STAR, { fill: "#ffffff", alpha: 0.12 }),
        );
      }
    },
  },
  /** Fills the way that the player has come, lying on its side. */
  "season/road": {
    width: 8,
    height: 20,
    source: (pen) => pen.box(0, 0, 8, 20, 0, { fill: rounded(palette.yellow, 0, 20, 0.35) }),
  },
  /** Carries the number of a step. */
  "season/step": {
    width: 76,
    height: 36,
    source(pen) {
      pen.box(0, 0, 76, 36, 18, { fill: ink });
      pen.box(LINE, LINE, 76 - 2 * LINE, 36 - 2 * LINE, 14, { fill: palette.panel });
    },
  },
  /** The player's place, pointing at what is next. */
  "season/marker": {
    width: 132,
    height: 60,
    source(pen) {
      const shape = "M18 8H100L124 30L100 52H18Q6 52 6 40V20Q6 8 18 8Z";
      solid(pen, shape, palette.red, [8, 52]);
      gleam(pen, "M18 15H92", 4);
    },
  },
  "season/point": point("#ffffff", 0.35),
  "season/point_reached": point(palette.yellow),
  "season/stand": stand("#ffffff", 0.35),
  "season/stand_reached": stand(palette.yellow),
  /** Where a star may go. */
  "season/star_place": star((pen) => {
    pen.path(STAR, { line: ink, lineWidth: LINE });
    pen.path(STAR, { fill: "#6b74b8" });
  }),
};

/** Of the path from reward to reward. */
function point(color: Color, alpha = 1): PictureData {
  return {
    width: 24,
    height: 18,
    source(pen) {
      // Only an opaque point gets a dark edge; under a translucent one the ink would show through
      // the fill.
      if (alpha === 1) pen.ellipse(12, 10, 12, 8, { fill: ink });
      pen.ellipse(12, 8, 9, 6, { fill: color, alpha });
    },
  };
}

/** What a reward stands on. */
function stand(color: Color, alpha = 1): PictureData {
  return {
    width: 150,
    height: 52,
    source(pen) {
      pen.ellipse(75, 28, 75, 24, { fill: ink, alpha: 0.3 });
      if (alpha === 1) pen.ellipse(75, 24, 70, 22, { fill: ink });
      pen.ellipse(75, 22, 65, 18, { fill: color, alpha });
    },
  };
}

/** The number of a grade, on a plate. */
function plate(grade: number, color: Color): PictureData {
  return {
    width: 56,
    height: 40,
    source(pen) {
      solid(pen, "M12 4H44L52 20L44 36H12L4 20Z", color, [4, 36]);
      sign(pen, { letter: String(grade) }, 28, 20, color, 0.6);
    },
  };
}

/** "season/grade/3" and so on. */
function season(path: string): PictureData | null {
  const [folder, kind = "", id = ""] = path.split("/");
  // An empty id has to be ruled out first, since Number("") is 0 and would pass for the first
  // grade. An id that is not a number or lies outside 0 to 8 finds no emblem and ends in null.
  const grade = folder === "season" && id !== "" ? emblems[Number(id)] : undefined;
  if (grade && kind === "ground") return ground(Number(id));
  if (grade && kind === "number") return plate(Number(id), grade.color);
  // Both kinds give the same drawing: "season/grade/3" and "season/badge/3" show the yellow tower
  // with one feather a side.
  if (grade && (kind === "grade" || kind === "badge")) {
    return { width: WIDTH, height: HEIGHT, source: (pen) => emblem(pen, grade) };
  }
  return null;
}

/**
 * The two do not overlap: the record's paths have no third part, so season answers null for them.
 */
export default [others, season];
