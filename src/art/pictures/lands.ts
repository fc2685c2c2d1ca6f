import type { Color, Pen, PictureData, Size, Vec2 } from "@/engine";
import { FIELD, FIELD_SIZE, SEAT, seats } from "@/Logic/Fight/lastStanding/seats";
import {
  CELL,
  COLUMNS,
  MIDDLE_LINE,
  ownCells,
  ownPath,
  ownRaidPath,
  ROWS,
  SHORE,
} from "@/Logic/Fight/paths.rules";
import { chapterLands } from "../chapterLands";
import { type Land, lands } from "../lands";
import { rounded, shade } from "../shade";
import { icon, sign, solid } from "../shapes";
import { LINE, palette, RADIUS } from "../style";

/*
 * The halves of the board: a land with the way of the enemies, and a tray for the towers. Between
 * them lies water. The upper one is laid out as the lower one's mirror image, but seen from the
 * same side.
 */

const { ink } = palette;

/** Of the trays. */
const OWN = "#4aa8f0";
const OPPONENT = "#ff8272";
const PARTNER = "#ffb13d";

const WIDTH = 640;
/** More than fits on any screen: what lies farther from the water than the tray is just meadow. */
const HEIGHT = 620;
const LANE = 60;

/** How high the tray stands. */
const RIM = 8;

/** From the left to the right edge, in waves. */
const waves = (y: number, height: number): string =>
  `M0 ${y}q40 ${-height} 80 0${"t80 0".repeat(WIDTH / 80 - 1)}`;

/** Light spots, and what lies about, wherever nothing else is. */
function meadow(pen: Pen, { ground, litter }: Land): void {
  for (let i = 0; i < 90; i++) {
    const [x, y] = [(i * 173 + 20) % WIDTH, (i * 97 + 40) % HEIGHT];
    const draw = litter[(i - Math.ceil(i / 3)) % litter.length];
    if (i % 3 === 0) pen.ellipse(x, y, 34, 15, { fill: shade(ground, 0.2), alpha: 0.35 });
    else if (draw) pen.within(x, y, 1, 0, () => draw(pen));
  }
}

/** At the edges of the screen, where nobody walks. */
const plants = [
  [2, 500, 0.62],
  [638, 440, 0.7],
  [0, 330, 0.7],
  [642, 300, 0.6],
  [16, 150, 0.7],
  [628, 185, 0.62],
] as const;

/** Where something at a height of the lower half is drawn. */
type Down = (y: number) => number;

function shore(pen: Pen, { ground, road }: Land, isUpper: boolean, foam: Color): void {
  const draw = (y: number, fill: Color) =>
    pen.path(`${waves(y, 9)}V${isUpper ? 0 : HEIGHT}H0Z`, { fill });
  if (isUpper) {
    draw(HEIGHT - 4, foam);
    draw(HEIGHT - 10, shade(road, -0.45));
    draw(HEIGHT - 22, ground);
  } else {
    draw(4, foam);
    draw(9, shade(ground, 0.45));
    draw(15, ground);
  }
}

function lane(pen: Pen, { ground, road }: Land, path: readonly Vec2[], down: Down): void {
  const way = `M${path.map(({ x, y }) => `${x} ${down(y)}`).join("L")}`;
  pen.path(way, { line: shade(ground, -0.35), lineWidth: LANE + 10 });
  pen.path(way, { line: road, lineWidth: LANE });
  pen.path(way, { line: shade(road, 0.35), lineWidth: LANE - 26 });
  for (const [i, to] of path.entries()) {
    const from = path[i - 1] ?? to;
    for (let n = 1; n < 9; n++) {
      const aside = 40 * (n % 2) - 20 + ((n * 7) % 9);
      const x = from.x + ((to.x - from.x) * n) / 9 + aside;
      const y = from.y + ((to.y - from.y) * n) / 9 + aside;
      pen.ellipse(x, down(y), 4 + (n % 3), 3, { fill: shade(road, -0.2) });
    }
  }
}

function tray(pen: Pen, color: Color, down: Down): void {
  const cells = ownCells.map(({ x, y }) => ({ x, y: down(y) }));
  const size = { width: COLUMNS * CELL, height: ROWS * CELL };
  trayOf(pen, color, size, cells, { width: CELL, height: CELL });
}

/** One of any size, around the middle of its cells. */
function trayOf(pen: Pen, color: Color, size: Size, cells: readonly Vec2[], cell: Size): void {
  const [width, height] = [size.width + 12, size.height + 12];
  const top = Math.min(...cells.map(({ y }) => y)) - cell.height / 2;
  const [x, y] = [(WIDTH - width) / 2, top - 6];
  const [outer, depth] = [2 * LINE, height + RIM];
  pen.box(x - LINE, y - LINE, width + outer, depth + outer, RADIUS + LINE, { fill: ink });
  pen.box(x, y, width, depth, RADIUS, { fill: shade(color, -0.4) });
  pen.box(x, y, width, height, RADIUS, { fill: rounded(color, y, y + height, 0.15) });
  pen.box(x + 24, y + 2.5, width - 48, 2.5, 1, { fill: "#ffffff", alpha: 0.6 });
  const [across, high] = [cell.width - 6, cell.height - 6];
  for (const [i, middle] of cells.entries()) {
    const [left, top] = [middle.x - across / 2, middle.y - high / 2];
    pen.box(left, top, across, high, 12, { fill: shade(color, -0.35) });
    const fill = shade(color, i % 2 === 0 ? 0.72 : 0.58);
    pen.box(left, top + 4, across, high - 4, 12, { fill });
  }
}

function half(
  land: Land,
  color: Color,
  isUpper: boolean,
  path = ownPath,
  foam: Color = "#d8f6ff",
): PictureData {
  const edge = MIDDLE_LINE - SHORE;
  const down: Down = (y) => (isUpper ? HEIGHT - (edge - y) : edge - y);
  return {
    width: WIDTH,
    height: HEIGHT,
    source(pen) {
      shore(pen, land, isUpper, foam);
      pen.within(0, isUpper ? -30 : 30, 1, 0, () => meadow(pen, land));
      lane(pen, land, path, down);
      tray(pen, color, down);
      for (const [x, y, size] of plants) pen.within(x, down(y), size, 0, () => land.plant(pen));
    },
  };
}

/** An upper half where nobody fights. Something large may stand in it. */
const wilds = (land: Land, landmark?: (pen: Pen) => void): PictureData => ({
  width: WIDTH,
  height: HEIGHT,
  source(pen) {
    shore(pen, land, true, "#d8f6ff");
    pen.within(0, -30, 1, 0, () => meadow(pen, land));
    // From the back to the front.
    for (let i = 0; i < 24; i++) {
      const row = Math.floor(i / 4);
      const x = 40 + 160 * (i % 4) + 80 * (row % 2) + ((i * 37) % 30);
      const isTaken = landmark && row > 1 && row < 5 && Math.abs(x - 330) < 150;
      const size = 1 + ((i * 7) % 5) / 10;
      if (!isTaken) pen.within(x, 90 + 96 * row, size, 0, () => land.plant(pen));
    }
    if (landmark) pen.within(330, 470, 1.5, 0, () => landmark(pen));
  },
});

/** Between the lands; its sides fit together. */
const river = (color: Color, crest: Color): PictureData => ({
  width: 160,
  height: 120,
  source(pen) {
    pen.box(0, 0, 160, 120, 0, { fill: color });
    for (const [x, y] of [
      [34, 24],
      [112, 60],
      [44, 96],
    ] as const) {
      pen.path(`M${x - 18} ${y}q9 -8 18 0t18 0`, { line: crest, lineWidth: 4 });
    }
  },
});

/** "battleMap/1/top" and "battleMap/1/bottom" are the halves of the board. */
const halves = lands.flatMap((land, i) => [
  [`battleMap/${i + 1}/top`, half(land, OPPONENT, true)],
  [`battleMap/${i + 1}/bottom`, half(land, OWN, false)],
]);

/** Where lava meets the land. */
const EMBERS = "#ffd24a";
const [meadows, , , , , , , volcanoes] = lands;

/** Where two fight together, whatever lands they own. */
const shared = {
  ...(meadows && {
    "cooperation/top": half(meadows, PARTNER, true),
    "cooperation/bottom": half(meadows, OWN, false),
  }),
  ...(volcanoes && {
    "Raid/top": half(volcanoes, PARTNER, true, ownRaidPath, EMBERS),
    "Raid/bottom": half(volcanoes, OWN, false, ownRaidPath, EMBERS),
  }),
};

/** Where somebody defends the lower half alone. */
const alone = {
  ...(volcanoes && { "WorldBoss/top": wilds(volcanoes) }),
  ...Object.fromEntries(
    Object.entries(chapterLands).flatMap(([id, land]) => [
      [`chapter/${id}/top`, wilds(land, land.landmark)],
      [`chapter/${id}/bottom`, half(land, OWN, false)],
    ]),
  ),
};

/** The rock in the river on which the boss of a raid stands, with a way to either shore. */
const rock: PictureData = {
  width: 150,
  height: 110,
  source(pen) {
    pen.ellipse(75, 62, 74, 40, { fill: EMBERS });
    pen.ellipse(75, 60, 68, 36, { fill: ink });
    pen.ellipse(75, 58, 64, 33, { fill: "#4a333d" });
    pen.box(75 - LANE / 2, 0, LANE, 110, 0, { fill: "#e6c3a8" });
    pen.ellipse(75, 52, 60, 29, { fill: "#7a5560" });
    pen.ellipse(75, 50, 48, 22, { fill: "#946a76" });
    pen.path("M40 44l12 8l10 -7M98 62l10 -8l8 4", { line: "#ff8a3d", lineWidth: 4 });
  },
};

/** Where the faces of many others stand, in place of the upper half. */
const arena = (land: Land): PictureData => ({
  width: WIDTH,
  height: HEIGHT,
  source(pen) {
    shore(pen, land, true, "#d8f6ff");
    pen.within(0, -30, 1, 0, () => meadow(pen, land));
    const middle = HEIGHT - (FIELD.y - MIDDLE_LINE - SHORE);
    const cells = seats.map(({ x, y }) => ({ x: FIELD.x + x, y: middle - y }));
    trayOf(pen, OPPONENT, FIELD_SIZE, cells, SEAT);
  },
});

const pictures: Readonly<Record<string, PictureData>> = {
  ...shared,
  ...alone,
  ...(meadows && { "fight/arena": arena(meadows) }),
  "Raid/rock": rock,
  "Raid/lava": river("#f2762e", "#ffc25c"),
  /** A stretch of the boss's life. */
  "Raid/grade": icon((pen) => {
    solid(pen, "M14 20Q50 4 86 20V52Q82 80 50 94Q18 80 14 52Z", palette.red, [10, 94]);
    sign(pen, "bolt", 50, 50, "#8f1f30", 1.3);
  }),
  "fight/water": river("#56bdf5", "#a5e2ff"),
  /** Floats across the water, where the lands differ. */
  "fight/border": {
    width: 64,
    height: 20,
    source(pen) {
      pen.path("M0 10H64", { line: "#ffffff", lineWidth: 4 });
      for (const [x, color] of [
        [16, palette.red],
        [48, "#ffffff"],
      ] as const) {
        pen.box(x - 11, 1, 22, 18, 9, { fill: ink });
        pen.box(x - 8, 4, 16, 12, 6, { fill: color });
      }
    },
  },
  ...Object.fromEntries(halves),
};

export default pictures;
