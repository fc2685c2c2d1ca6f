import type { Color, Pen, PictureData } from "@/engine";
import { CELL, ownCells, ownPath } from "@/Logic/Fight/paths";
import { rounded, shade } from "../shade";
import { icon, round, sign, solid } from "../shapes";
import { silver } from "../skeletons/fight";
import { LINE, palette, RADIUS, SHADOW } from "../style";

const { ink } = palette;

/** Half of the board, from the middle line down. */
const WIDTH = 640;
const HEIGHT = 440;
const TOP = 660;

const LANE = 62;

/** The ground of one player: a mat with the lane around it, and the cells. */
function half(mat: Color): PictureData {
  const lane = ownPath.map(({ x, y }) => `${x} ${TOP - y}`);
  const way = `M${lane.join("L")}`;
  return {
    width: WIDTH,
    height: HEIGHT,
    source(pen) {
      pen.box(0, 0, WIDTH, HEIGHT, 0, { fill: shade(mat, 0.12) });
      for (let i = 0; i < 40; i++) {
        const [x, y] = [(i * 173) % WIDTH, (i * 97) % HEIGHT];
        pen.ellipse(x, y, 9 + (i % 3) * 5, 6 + (i % 3) * 3, { fill: mat, alpha: 0.45 });
      }
      pen.path(way, { line: ink, lineWidth: LANE + 2 * LINE });
      pen.path(way, { line: "#f3d9a4", lineWidth: LANE });
      pen.path(way, { line: "#e5c284", lineWidth: LANE - 30 });
      const [first] = ownCells;
      if (!first) return;
      const [x, y] = [first.x - CELL / 2 - 8, TOP - first.y - CELL / 2 - 8];
      const [width, height] = [5 * CELL + 16, 3 * CELL + 16];
      pen.box(x, y + SHADOW.height, width, height, RADIUS, { fill: ink });
      pen.box(x, y, width, height, RADIUS, { fill: ink });
      const edge = { fill: shade(mat, -0.3) };
      pen.box(x + LINE, y + LINE, width - 2 * LINE, height - 2 * LINE, RADIUS - 4, edge);
      for (const [i, cell] of ownCells.entries()) {
        const tile = { fill: shade(mat, i % 2 === 0 ? 0.42 : 0.3) };
        pen.box(cell.x - 37, TOP - cell.y - 37, 74, 74, 12, tile);
      }
    },
  };
}

const bar = (fill: Color): PictureData => ({
  width: 32,
  height: 16,
  borders: [8, 8, 8, 8],
  source(pen) {
    pen.box(0, 0, 32, 16, 8, { fill });
    pen.box(5, 3, 22, 3, 1.5, { fill: "#ffffff", alpha: 0.5 });
  },
});

const heart = (color: Color): PictureData =>
  icon((pen) => {
    const shape = "M50 90C6 58 2 30 16 17C30 4 46 14 50 26C54 14 70 4 84 17C98 30 94 58 50 90Z";
    solid(pen, shape, color, [10, 90], 5);
    pen.path("M20 34Q22 24 31 23", { line: "#ffffff", lineWidth: 7, alpha: 0.7 });
  });

const star = (color: Color) =>
  icon((pen) => {
    solid(pen, "M50 4L63 35L96 38L71 60L79 93L50 75L21 93L29 60L4 38L37 35Z", color, [4, 93]);
  }, 60);

/** The large round button that builds. */
const buildButton: PictureData = {
  width: 210,
  height: 120,
  source(pen) {
    pen.box(0, 8, 210, 112, 34, { fill: ink, alpha: SHADOW.alpha });
    pen.box(0, 0, 210, 112, 34, { fill: ink });
    pen.box(5, 5, 200, 102, 29, { fill: shade(palette.yellow, -0.35) });
    pen.box(5, 5, 200, 92, 29, { fill: rounded(palette.yellow, 5, 97) });
    pen.box(24, 13, 162, 8, 4, { fill: "#ffffff", alpha: 0.5 });
  },
};

const finger = (pen: Pen): void => {
  const hand =
    "M38 4Q50 2 50 16V44Q60 38 64 46Q74 42 77 51Q88 50 88 62V74Q88 98 62 98H52Q40 98 32 86L14 62Q10 52 20 50Q26 49 32 58L34 60V14Q34 5 38 4Z";
  solid(pen, hand, "#ffe3c4", [2, 98]);
};

const pictures: Readonly<Record<string, PictureData>> = {
  "fight/own": half("#57b8e8"),
  "fight/other": half("#ef8a7c"),
  "fight/silver": icon((pen) => pen.within(50, 52, 1, 0, () => silver(pen))),
  "fight/heart": heart(palette.red),
  "fight/heart_lost": heart("#4b4f80"),
  "fight/star": star(palette.yellow),
  "fight/build": buildButton,
  "fight/finger": icon(finger, 110),
  "fight/flag": icon((pen) => {
    pen.path("M24 96V8", { line: ink, lineWidth: 14 });
    pen.path("M24 94V10", { line: "#d9a066", lineWidth: 6 });
    solid(pen, "M28 10Q52 0 70 12Q82 20 92 12V52Q80 62 66 52Q50 42 28 52Z", "#ffffff", [6, 58]);
  }),
  "fight/clock": icon((pen) => {
    solid(pen, round(50, 52, 38), "#ffffff", [14, 90]);
    pen.path("M50 30V54L66 62", { line: ink, lineWidth: 9 });
  }),
  "fight/swords": icon((pen) => {
    for (const angle of [0, 90]) {
      pen.within(50, 50, 2.1, angle, () => sign(pen, "sword", 0, 0, "#8fa4d8", 1));
    }
  }),
  "fight/hp": bar("#5ce35a"),
  "fight/hp_boss": bar(palette.red),
  "fight/shield_1": bar("#58b6ff"),
  "fight/shield_2": bar(palette.violet),
  "fight/shield_3": bar(palette.yellow),
  "fight/shield_4": bar(palette.orange),
  "fight/hp_ground": {
    width: 32,
    height: 16,
    borders: [8, 8, 8, 8],
    source: (pen) => pen.box(0, 0, 32, 16, 8, { fill: ink }),
  },
  /** Where the enemies of a side come in, and where they must not get. */
  "fight/gate": icon((pen) => {
    solid(pen, "M8 92V44Q8 6 50 6Q92 6 92 44V92Z", "#8c7ad8", [6, 92]);
    pen.path("M24 92V48Q24 22 50 22Q76 22 76 48V92Z", { fill: "#2a2154" });
  }, 80),
  /** Points along the way of the enemies, to the right. */
  "fight/way": icon((pen) => {
    solid(pen, "M20 12L52 12L84 50L52 88L20 88L50 50Z", "#ffe14d", [12, 88]);
  }, 40),
  "fight/castle": icon((pen) => {
    solid(pen, "M8 92V30H24V44H38V30H62V44H76V30H92V92Z", "#ffd27a", [30, 92]);
    pen.path("M38 92V72Q38 60 50 60Q62 60 62 72V92Z", { fill: "#7a4a2a" });
  }, 80),
};

export default (path: string): PictureData | null => pictures[path] ?? null;
