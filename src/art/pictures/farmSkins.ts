/*
 * Builds three pictures for each theme: the ground beneath a nest, a board and a round mark. Each
 * builder takes from the theme just the colours and ornaments it needs, and the export turns the
 * table of themes into one flat record, so a new theme brings its three pictures without further
 * changes here.
 */
import type { Pen, PictureData } from "@/engine";
import { type Theme, themes } from "../farm/themes";
import { rounded, shade } from "../shade";
import { block, gleam, round, solid } from "../shapes";
import { LINE, palette } from "../style";

/* What of a farm's skin is seen around the nests. */

/** Where something grows at the rim of the ground. */
const places = [
  [-113, -14],
  [112, -8],
  [-102, 36],
  [104, 34],
  [-120, 14],
  [120, 16],
] as const;

/** A nest lies on its middle. */
const ground = ({ grass, soil, litter }: Theme): PictureData => ({
  width: 290,
  height: 160,
  source: (pen) =>
    pen.within(145, 74, 1, 0, () => {
      pen.ellipse(0, 20, 140, 60, { fill: palette.ink, alpha: 0.16 });
      // Four ellipses stacked upwards, from 12 to -3, give the ground its thickness: what a higher
      // one leaves bare of the lower shows as a rim.
      pen.ellipse(0, 12, 132, 56, { fill: shade(soil, -0.2) });
      pen.ellipse(0, 9, 132, 56, { fill: soil });
      pen.ellipse(0, 0, 132, 56, { fill: shade(grass, -0.28) });
      pen.ellipse(0, -3, 128, 52, { fill: rounded(grass, -50, 50, 0.14) });
      pen.ellipse(0, 4, 92, 34, { fill: shade(grass, -0.2), alpha: 0.5 });
      // Goes round the litter as often as needed: with four kinds the fifth place gets the first
      // again. An empty list gives NaN as index, so nothing is found and nothing drawn.
      for (const [i, [x, y]] of places.entries())
        pen.within(x, y, 0.95, 0, () => litter[i % litter.length]?.(pen));
    }),
});

/** The number goes into its middle. */
const board = ({ wood, topping }: Theme): PictureData => ({
  width: 104,
  height: 96,
  source: (pen) =>
    pen.within(52, 44, 1, 0, () => {
      // The post starts at 18, behind the board that ends at 24, so no gap shows.
      solid(pen, block(-6, 18, 12, 30, 4), shade(wood, -0.25), [18, 48]);
      solid(pen, block(-34, -24, 68, 48, 10), wood, [-24, 24], 3);
      pen.box(-27, -17, 54, 34, 7, { fill: shade(wood, 0.45) });
      for (const x of [-22, 22]) pen.ellipse(x, -12, 2, 2, { fill: shade(wood, -0.4) });
      pen.within(0, -24, 1, 0, () => topping(pen));
    }),
});

/** Leads to the rules. */
const mark = ({ wood, topping }: Theme): PictureData => ({
  width: 84,
  height: 84,
  source: (pen) =>
    pen.within(42, 46, 1, 0, () => {
      solid(pen, round(0, 0, 31), wood, [-31, 31], 3);
      pen.ellipse(0, 0, 23, 23, { fill: rounded(palette.blue, -23, 23, 0.25) });
      letter(pen);
      gleam(pen, "M-25 -8Q-22 -20 -12 -25", 4);
      // Last, so that the ornament lies over the rim and the gleam.
      pen.within(0, -28, 0.8, 0, () => topping(pen));
    }),
});

function letter(pen: Pen): void {
  pen.text("?", 0, 1, 36, { fill: "#ffffff", line: palette.ink, lineWidth: 2 * LINE - 1 });
}

/** "farm/farmSkin/ground_24" and so on, by the id of the skin. */
export default Object.fromEntries(
  Object.entries<Theme>(themes).flatMap(([skin, theme]): [string, PictureData][] => [
    [`farm/farmSkin/ground_${skin}`, ground(theme)],
    [`farm/farmSkin/board_${skin}`, board(theme)],
    [`farm/farmSkin/mark_${skin}`, mark(theme)],
  ]),
);
