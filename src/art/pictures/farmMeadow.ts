/*
 * Paints the farm's background, a meadow with a house, as one picture of WIDTH by HEIGHT. The
 * scene runs from far to near, since whatever is drawn later covers what came before. House, trees
 * and bushes are drawn around a point of their own and set down with pen.within; fence and path
 * take coordinates of the whole picture instead. The apple tree is exported for other pictures
 * too.
 */
import type { Pen, PictureData } from "@/engine";
import { cloud, ground, HEIGHT, hill, sky, sun, WIDTH } from "../farm/scenery";
import { themes } from "../farm/themes";
import { leafyTree } from "../farm/trees";
import { shade } from "../shade";
import { cord, gleam, round, solid } from "../shapes";
import { palette } from "../style";

const GRASS = "#86d95a";

export const appleTree = leafyTree("#4fb84f", "#a5693a", (pen) =>
  solid(pen, round(0, 0, 5.5), palette.red, [-6, 6]),
);

/** Where eggs are looked after: a house like an egg. */
function hatchery(pen: Pen): void {
  pen.ellipse(0, 2, 78, 14, { fill: palette.ink, alpha: 0.2 });
  solid(pen, "M-58 0Q-70 -62 -42 -104H42Q70 -62 58 0Z", "#fff3da", [-104, 0]);
  for (const [x, y] of [
    [-40, -60],
    [44, -44],
    [-46, -20],
    [36, -82],
  ] as const) {
    pen.ellipse(x, y, 6, 5, { fill: "#f0c48a" });
  }
  const roof = "M-68 -92Q-52 -150 0 -160Q52 -150 68 -92Q34 -106 0 -92Q-34 -106 -68 -92Z";
  solid(pen, roof, palette.red, [-160, -92]);
  gleam(pen, "M-44 -114Q-34 -138 -14 -146", 6);
  solid(pen, "M-20 0V-34a20 22 0 0 1 40 0V0Z", "#b5703c", [-56, 0]);
  pen.ellipse(11, -24, 3, 3, { fill: palette.yellow });
  solid(pen, round(0, -78, 12), "#8fe0ff", [-90, -66]);
  cord(pen, "M0 -160V-176", "#b5703c", 5);
  solid(pen, "M2 -177L30 -168L2 -158Z", palette.yellow, [-177, -158]);
}

/**
 * The rails go first so that the pickets cover them. Pickets stand 30 apart, beginning 8 inside
 * the left end: from 476 to 650 they stand at 484, 514 and so on to 634, as the next, 664, would
 * lie past the end.
 */
function fence(pen: Pen, from: number, to: number, y: number): void {
  cord(pen, `M${from} ${y - 22}H${to}M${from} ${y - 10}H${to}`, "#ffe9c4", 5);
  for (let x = from + 8; x < to; x += 30) {
    const picket = `M${x - 5} ${y}V${y - 30}L${x} ${y - 36}L${x + 5} ${y - 30}V${y}Z`;
    solid(pen, picket, "#fff6e0", [y - 36, y]);
  }
}

function bush(pen: Pen): void {
  const leaves = "M-40 6a18 18 0 0 1 2 -34a24 24 0 0 1 40 -10a22 22 0 0 1 34 14a16 16 0 0 1 4 30Z";
  solid(pen, leaves, "#4fb84f", [-46, 6]);
  for (const [x, y] of [
    [-22, -18],
    [2, -28],
    [22, -12],
  ] as const) {
    pen.ellipse(x, y, 4.5, 4.5, { fill: "#ffd1ec" });
  }
}

/** Stones to step on, from the door down between the nests. */
function way(pen: Pen): void {
  for (let i = 0; i < 19; i++) {
    // The square term widens the gaps downwards, so the path seems to come nearer: the first stone
    // lies at 488, the second at 534.75, the last at 1559.
    const y = 488 + 46 * i + i * i * 0.75;
    // Pulls the first stones right, towards the house at 390: 98 for the first, about 44 and 11
    // for the next two, then nothing. Without the floor of zero the square would grow again from
    // the fifth stone on.
    const bend = 98 * Math.max(0, 1 - i / 3) ** 2;
    const x = 290 + bend + 16 * Math.sin(i * 0.75) + (i % 2 === 0 ? -13 : 13);
    const size = 0.72 + 0.024 * i;
    pen.ellipse(x, y + 5 * size, 27 * size, 13 * size, { fill: shade(GRASS, -0.4), alpha: 0.6 });
    pen.ellipse(x, y, 26 * size, 13 * size, { fill: "#d3c6ae" });
    pen.ellipse(x, y - 2.5 * size, 24 * size, 10.5 * size, { fill: "#f6ecd6" });
  }
}

function meadow(pen: Pen): void {
  sky(pen, ["#48b0ff", "#8fdcff", "#e2f8ff"]);
  sun(pen, 300, 262, 42, "#fff3a0");
  for (const [x, y, size] of [
    [500, 290, 0.8],
    [120, 300, 1],
    [420, 120, 1.1],
    [140, 90, 0.8],
  ] as const) {
    pen.within(x, y, size, 0, () => cloud()(pen));
  }
  hill(pen, "M0 420Q90 340 210 392T440 380T640 396V480H0Z", "#a5e3b0");
  hill(pen, "M0 440Q150 384 300 428T640 412V500H0Z", "#9be377");
  ground(pen, "M0 452Q160 430 320 452T640 446", GRASS, themes[24].litter);
  way(pen);
  // The gap from 300 to 476 leaves room for the house, which is placed at 390.
  fence(pen, -10, 300, 470);
  fence(pen, 476, 650, 470);
  pen.within(390, 470, 0.95, 0, () => hatchery(pen));
  for (const [x, y, size] of [
    [524, 476, 0.6],
    [44, 490, 0.9],
    [606, 500, 1],
  ] as const) {
    pen.within(x, y, size, 0, () => appleTree(pen));
  }
  for (const [x, y, size] of [
    [50, 1178, 1],
    [590, 1182, 1.1],
    [10, 1400, 1.2],
    [626, 1420, 1.2],
  ] as const) {
    pen.within(x, y, size, 0, () => bush(pen));
  }
}

export default {
  "farm/bg/nc_bj": { width: WIDTH, height: HEIGHT, source: meadow },
} satisfies Record<string, PictureData>;
