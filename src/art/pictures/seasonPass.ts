/*
 * Draws the season pass art with pen calls, each picture on its own small grid. The fixed pictures
 * stand in a record under their full paths, while a badge is made on request by a function that
 * reads the step from the end of the path. The default export lists both, so whoever looks up a
 * picture must handle a record as well as a function that may answer null.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { rounded, shade } from "../shade";
import { block, gleam, icon, round, sign, solid } from "../shapes";
import { LINE, palette, RADIUS } from "../style";

const gold = palette.yellow;

/** By five levels each, the last for the top. */
const colors: readonly Color[] = [
  "#8d9bd6",
  palette.teal,
  palette.blue,
  palette.violet,
  palette.pink,
  palette.orange,
  palette.red,
];

/** A gem in a mount, which grows wings and a crown on the way up. Its middle takes a number. */
function badge(step: number): PictureData | null {
  // A step outside 0 to 6, a fraction or NaN finds no color, so the caller gets null instead of a
  // broken badge.
  const color = colors[step];
  if (!color) return null;
  return icon((pen) => {
    if (step >= 2)
      for (const side of [-1, 1])
        pen.within(50, 0, 1, 0, () => {
          // The sign of side mirrors one outline around x = 50: the inner edge lands at 22 or 78,
          // which the mount, drawn later from 16 to 84, covers.
          const wing = `M${side * 28} 66Q${side * 50} 62 ${side * 49} 30Q${side * 38} 42 ${side * 28} 38Z`;
          solid(pen, wing, gold, [30, 66]);
        });
    if (step >= 4) solid(pen, "M32 22L28 2L41 11L50 0L59 11L72 2L68 22Z", gold, [0, 22]);
    solid(pen, "M50 10L84 29V69L50 90L16 69V29Z", gold, [10, 90], 4);
    const gem = "M50 20L76 34V64L50 80L24 64V34Z";
    pen.path(gem, { fill: rounded(color, 20, 80, 0.25), line: shade(color, -0.45), lineWidth: 4 });
    gleam(pen, "M31 37L46 29", 5);
  }, 140);
}

function bag(pen: Pen): void {
  solid(pen, "M36 30Q4 48 10 78Q14 94 50 94Q86 94 90 78Q96 48 64 30Z", "#c98a4b", [30, 94], 3);
  solid(pen, "M32 8L42 14L50 6L58 14L68 8L62 30H38Z", "#c98a4b", [6, 30]);
  solid(pen, block(32, 26, 36, 11, 5), palette.red, [26, 37]);
  solid(pen, round(50, 65, 19), gold, [46, 84]);
  sign(pen, "tower", 50, 65, gold, 0.62);
  gleam(pen, "M20 66Q22 54 30 48", 5);
}

function bolt(pen: Pen, x: number): void {
  pen.within(x, 0, 1, 0, () => solid(pen, "M58 6L18 56H43L34 94L82 40H55L68 6Z", gold, [6, 94]));
}

const seasonPass: Readonly<Record<string, PictureData>> = {
  "seasonPass/gold_bag": icon(bag, 140),
  /** Energy while it counts twice. */
  "seasonPass/double": {
    width: 130,
    height: 100,
    source(pen) {
      bolt(pen, -12);
      bolt(pen, 18);
      solid(pen, round(100, 72, 25), palette.red, [47, 97]);
      sign(pen, { letter: "×2" }, 100, 72, palette.red, 0.72);
    },
  },
  /** Beneath the rewards that only the pass brings. */
  "seasonPass/lane": {
    width: 80,
    height: 80,
    borders: [32, 32, 32, 32],
    source(pen) {
      pen.box(0, 0, 80, 80, RADIUS, { fill: shade(gold, -0.25) });
      pen.box(LINE, LINE, 80 - 2 * LINE, 80 - 2 * LINE, RADIUS - LINE, {
        fill: rounded("#8a5bd8", 0, 80, 0.15),
      });
    },
  },
  /** How much more it is worth than it costs. */
  "seasonPass/worth": {
    width: 170,
    height: 130,
    source(pen) {
      // 28 points at steps of π/14 make one full turn. Even ones reach the whole radius and odd
      // ones 0.82 of it, which gives 14 spikes; point 0 lies at 165, 64.
      const points = Array.from({ length: 28 }, (_, i) => {
        const [angle, reach] = [(i * Math.PI) / 14, i % 2 === 0 ? 1 : 0.82];
        return `${85 + 80 * reach * Math.cos(angle)} ${64 + 58 * reach * Math.sin(angle)}`;
      });
      solid(pen, `M${points.join("L")}Z`, palette.red, [6, 122]);
    },
  },
  /** The pass itself: a ticket that shines. */
  "seasonPass/ticket": {
    width: 300,
    height: 190,
    source(pen) {
      // The arcs of radius 21 run against the direction of the corner arcs, so they cut a notch
      // into each side between y 74 and 116.
      const shape =
        "M30 14H270a16 16 0 0 1 16 16V74a21 21 0 0 0 0 42V160a16 16 0 0 1 -16 16H30a16 16 0 0 1 -16 -16V116a21 21 0 0 0 0 -42V30a16 16 0 0 1 16 -16Z";
      solid(pen, shape, gold, [14, 176], 6);
      pen.box(48, 34, 204, 122, 14, {
        fill: rounded(palette.violet, 34, 156, 0.25),
        line: shade(gold, -0.35),
        lineWidth: 5,
      });
      // Twelve rays at 30 degrees each close the circle around the panel's center. They end 58
      // from it, just within the panel's half height of 61.
      for (let i = 0; i < 12; i++)
        pen.within(150, 95, 1, i * 30, () =>
          pen.path("M-7 -34L0 -58L7 -34Z", { fill: "#ffffff", alpha: 0.35 }),
        );
      sign(pen, "crown", 150, 95, palette.violet, 1.7);
      gleam(pen, "M34 30H92", 7);
    },
  },
};

/**
 * The prefix has 17 characters, so "seasonPass/badge/3" leaves "3", the violet step. Text that is
 * no number becomes NaN, and badge turns that into null.
 */
const badges = (path: string): PictureData | null =>
  path.startsWith("seasonPass/badge/") ? badge(Number(path.slice(17))) : null;

export default [seasonPass, badges];
