/*
 * Builds the pictures of the chapter pages: for each entry of chapterLands a map, a small banner,
 * a title made of toy blocks and a teller, and after them the marks that stand on a map. A land
 * brings the colors and the drawing functions for ground, plants and landmark, while the table of
 * chapters adds title, block colors and scenery under the same number. All of it ends up in one
 * record, with keys such as "chapter/1/map". Later strokes cover earlier ones, so the order of the
 * calls inside a source decides what lies in front.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { MAP_SIZE, passSpots } from "@/Logic/Chapter/mapSpots";
import { banner } from "../banner";
import { type ChapterId, type ChapterLand, chapterLands } from "../chapterLands";
import { shade } from "../shade";
import { block, gleam, icon, round, sign, solid } from "../shapes";
import { palette } from "../style";
import { standing } from "./portraits";

const { ink } = palette;

interface Chapter {
  /**
   * Each character gets its own block, and the width of the title picture is measured for four of
   * them.
   */
  readonly title: string;
  /** Of the blocks that the title stands on. */
  readonly colors: readonly Color[];
  /** What the map shows behind the road. */
  readonly scenery: (pen: Pen) => void;
  /** Beyond it lies water. */
  readonly shoreX?: number;
}

/** Water between two edges that run from the top to the bottom of a map. */
function water(pen: Pen, edges: string, color: Color, shore: Color): void {
  // The same area is painted twice. The white line of 8 lies on the middle of the shore line of
  // 26, which leaves 9 of the shore visible on the land side.
  pen.path(edges, { fill: color, line: shore, lineWidth: 26 });
  pen.path(edges, { fill: color, line: "#ffffff", lineWidth: 8 });
}

const waves = (pen: Pen, places: readonly (readonly [x: number, y: number])[]): void => {
  // One crest and one trough, centred on x: the curve starts 20 to the left, and "t" mirrors the
  // control point for the second half, so it ends 20 to the right.
  for (const [x, y] of places)
    pen.path(`M${x - 20} ${y}q10 -9 20 0t20 0`, { line: "#ffffff", lineWidth: 4, alpha: 0.7 });
};

const chapters: Readonly<Record<ChapterId, Chapter>> = {
  1: {
    title: "积木森林",
    colors: [palette.green, palette.yellow, palette.red, palette.blue],
    scenery(pen) {
      // The left end lies at x = -20 because the shore line reaches 13 to each side of the edge.
      // It so stays outside the map, and the stream seems to run on.
      const stream = "M-20 700Q150 640 300 700T660 660V740Q480 770 320 775T-20 770Z";
      water(pen, stream, "#56bdf5", "#e9d28a");
      waves(pen, [
        [60, 712],
        [250, 738],
        [560, 712],
      ]);
    },
  },
  2: {
    title: "发条矿山",
    colors: [palette.orange, palette.teal, palette.yellow, palette.violet],
    scenery(pen) {
      // Rails, on which the ore comes down.
      const rails = "M700 560Q420 660 300 620T-40 720";
      pen.path(rails, { line: "#7d5640", lineWidth: 54 });
      for (let x = -10; x < 660; x += 34) {
        // The sleepers have a formula of their own and don't read the path of the rails, so a new
        // curve needs new numbers here too. At x = -10 it gives about 712, at x = 636, the last of
        // the 20, about 595.
        const y = 712 - 0.2 * x + 14 * Math.sin(x / 90);
        pen.within(x, y - 12, 1, -14, () => pen.box(-7, -22, 14, 44, 4, { fill: "#a9744a" }));
      }
      // Both rails are the same path, moved 13 up and 13 down. They come after the sleepers in
      // order to lie on them.
      for (const aside of [-13, 13]) {
        pen.within(0, aside, 1, 0, () => pen.path(rails, { line: "#d3dbf2", lineWidth: 6 }));
      }
    },
  },
  3: {
    title: "糖果海岸",
    colors: [palette.pink, palette.teal, palette.violet, palette.orange],
    shoreX: 500,
    scenery(pen) {
      // Points and control points of the left edge have an x of 510 or more, which keeps the water
      // to the right of this chapter's shoreX. Whoever moves the edge to the left must lower
      // shoreX too, or plants will stand in the sea.
      const sea =
        "M680 -40V1600H570Q620 1380 580 1240T600 1010Q560 900 600 780T640 620" +
        "Q560 540 600 400T530 180Q560 60 510 -40Z";
      water(pen, sea, "#6fdcec", "#fff4e0");
      waves(pen, [
        [600, 260],
        [612, 800],
        [590, 900],
        [612, 1130],
        [608, 1300],
      ]);
    },
  },
};

/** Away from the road, from the back to the front. */
const plants = [
  [70, 40],
  [250, 60],
  [440, 30],
  [570, 110],
  [40, 190],
  [180, 170],
  [400, 150],
  [560, 270],
  [52, 330],
  [130, 420],
  [600, 420],
  [36, 560],
  [604, 540],
  [246, 874],
  [420, 878],
  [40, 850],
  [606, 900],
  [60, 1010],
  [236, 1130],
  [126, 1110],
  [600, 1180],
  [36, 1300],
  [230, 1400],
  [420, 1336],
  [560, 1340],
  [100, 1440],
  [380, 1450],
  [600, 1490],
  [220, 1530],
] as const;

/**
 * Turns the spots, which count from the middle of the map with y upwards, into the pen's
 * coordinates, which count from the top left with y downwards. A spot at (0, 292) would land at
 * half the width and 292 above the middle, which is where the landmark stands.
 */
const roadOf = (): string => {
  const spots = passSpots.map(({ x, y }) => ({
    x: MAP_SIZE.width / 2 + x,
    y: MAP_SIZE.height / 2 - y,
  }));
  return `M${spots.map(({ x, y }) => `${x} ${y}`).join("L")}`;
};

/**
 * Paints from the ground up: litter, scenery, road, plants, landmark. Without a shoreX the limit
 * is infinite, and no plant is left out.
 */
const map = (
  land: ChapterLand,
  { scenery, shoreX = Number.POSITIVE_INFINITY }: Chapter,
): PictureData => ({
  ...MAP_SIZE,
  source(pen) {
    const { width, height } = MAP_SIZE;
    const { ground, road, litter, plant, landmark } = land;
    const colors = [shade(ground, 0.3), ground, shade(ground, -0.12)];
    pen.box(0, 0, width, height, 0, { fill: { from: [0, 0], to: [0, height], colors } });
    // The places follow from i alone, without chance, so the map looks the same however often it
    // is drawn. For i = 2 the fractions are 0.5098 and 0.1396.
    for (let i = 0; i < 100; i++) {
      // Evenly, and in no rows.
      const [x, y] = [((i * 0.7549) % 1) * width, ((i * 0.5698) % 1) * height];
      // For an empty list the index is NaN and draw is undefined, which the check below catches.
      // Every third step paints a pale patch instead of litter.
      const draw = litter[i % litter.length];
      if (i % 3 === 0) pen.ellipse(x, y, 40, 17, { fill: shade(ground, 0.25), alpha: 0.4 });
      else if (draw) pen.within(x, y, 1, 0, () => draw(pen));
    }
    scenery(pen);
    const way = roadOf();
    // The widest line goes first. The next one leaves 6 of it as an edge on both sides, and the
    // last one marks the trodden middle.
    pen.path(way, { line: shade(ground, -0.35), lineWidth: 66 });
    pen.path(way, { line: road, lineWidth: 54 });
    pen.path(way, { line: shade(road, 0.4), lineWidth: 28 });
    for (const [x, y] of plants) if (x < shoreX) pen.within(x, y, 1.1, 0, () => plant(pen));
    // Behind the last pass.
    pen.within(width / 2, height / 2 - 292, 1, 0, () => landmark(pen));
  },
});

const short = ({ sky, ground, road, plant, landmark }: ChapterLand): PictureData =>
  banner({
    width: 540,
    height: 180,
    sky,
    hills: [
      [96, 34, shade(ground, -0.12)],
      [122, -20, ground],
    ],
    scene(pen) {
      const way = "M250 168Q330 150 400 150";
      // The road ends at (400, 150), and the landmark is drawn last, to stand over that end.
      pen.path(way, { line: shade(ground, -0.3), lineWidth: 24 });
      pen.path(way, { line: road, lineWidth: 16 });
      for (const [x, y, size] of [
        [500, 128, 0.9],
        [300, 122, 0.8],
        [336, 146, 0.7],
      ] as const) {
        pen.within(x, y, size, 0, () => plant(pen));
      }
      pen.within(418, 154, 0.78, 0, () => landmark(pen));
    },
  });

/** A letter on each of four blocks. */
const title = ({ title, colors }: Chapter): PictureData => ({
  width: 400,
  height: 110,
  source(pen) {
    // Spreading the string splits it by code points, so a character made of two UTF-16 units would
    // still get a single block.
    for (const [i, letter] of [...title].entries()) {
      // The centres lie at 56, 152, 248 and 344. Blocks with an even index stand 8 lower and lean
      // the other way, so the row looks stacked by hand.
      pen.within(56 + 96 * i, i % 2 === 0 ? 58 : 50, 1, i % 2 === 0 ? -5 : 5, () => {
        solid(pen, block(-42, -42, 84, 84, 18), colors[i] ?? palette.blue, [-42, 42], 5);
        gleam(pen, "M-28 -32H4", 5);
        pen.text(letter, 0, 0, 56, { fill: "#ffffff", line: ink, lineWidth: 9 });
      });
    }
  },
});

/** From the knees up. */
const teller = (id: string): PictureData => ({
  width: 300,
  height: 300,
  // Chapter "1" asks for "spine/portrait/40001". The portrait is looked up on drawing, and if
  // there is none, the picture stays empty.
  source: (pen) =>
    pen.within(150, 292, 0.88, 0, () => standing(`spine/portrait/${40000 + Number(id)}`)?.(pen)),
});

/** A place on the way, like a drum. */
const spot = (color: Color, draw: (pen: Pen) => void = () => {}): PictureData =>
  icon((pen) => {
    // The inner disc sits 2 higher than this rim. That leaves 8 of the rim at the back and 12 at
    // the front, which gives the drum its height.
    solid(pen, round(50, 44, 44, 38), "#fff3d0", [6, 82], 10);
    solid(pen, round(50, 42, 33, 28), color, [14, 70]);
    draw(pen);
  }, 96);

const pictures: Readonly<Record<string, PictureData>> = {
  ...Object.fromEntries(
    Object.entries(chapterLands).flatMap(([id, land]) => {
      // The keys of an object are strings, so the number has to be restored. A land without a
      // chapter of the same number would fail right here on loading, when map takes the chapter
      // apart.
      const chapter = chapters[Number(id) as ChapterId];
      return [
        [`chapter/${id}/map`, map(land, chapter)],
        [`chapter/${id}/short`, short(land)],
        [`chapter/${id}/title`, title(chapter)],
        [`chapter/${id}/teller`, teller(id)],
      ];
    }),
  ),
  "chapter/spot/won": spot(palette.green),
  "chapter/spot/next": spot(palette.yellow),
  "chapter/spot/locked": spot(palette.grey),
  /** Footsteps from one pass to the next; its ends fit together. */
  "chapter/steps": {
    width: 30,
    height: 20,
    source(pen) {
      // The dash leaves 5 free at either end, so tiles laid side by side show even gaps of 10.
      pen.box(5, 3, 20, 14, 7, { fill: ink });
      pen.box(7.5, 5.5, 15, 9, 4.5, { fill: palette.yellow });
    },
  },
  /** Somebody strong waits there. */
  "chapter/boss": icon((pen) => {
    solid(pen, "M18 40Q2 26 10 6Q22 20 38 24H62Q78 20 90 6Q98 26 82 40Z", "#fff3d0", [6, 40]);
    // Comes after the horns, to cover the place where they meet.
    solid(pen, round(50, 56, 38, 36), palette.red, [20, 92]);
    sign(pen, "skull", 50, 56, palette.red, 1.25);
  }, 60),
};

export default pictures;
