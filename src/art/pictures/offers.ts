/*
 * Describes the pictures for offers and for the gift chain as vector drawings, exported as one
 * record keyed by picture path. The coin, bag, legend, supply and arrow functions draw in
 * coordinates of about 0 to 100 and go to icon together with a number, while place builds larger
 * grounds whose drawing waits until source is called with a pen. Inside a drawing the order of
 * calls is the stacking order: what comes later covers what came before.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { banner } from "../banner";
import { rounded, shade } from "../shade";
import { block, gleam, icon, round, sign, solid } from "../shapes";
import { LINE, palette, RADIUS } from "../style";

/** What stands at the head of an offer. */

function coin(pen: Pen): void {
  // The pair repeats the top and bottom of the path: a radius of 42 around y 50 gives 8 and 92.
  // Change it together with the path.
  solid(pen, round(50, 50, 42), palette.yellow, [8, 92], 5);
  pen.path(round(50, 50, 32), { line: "#c98200", lineWidth: 3 });
  pen.text("1元", 50, 51, 30, { fill: "#ffffff", line: "#a05a00", lineWidth: 6 });
  gleam(pen, "M20 36Q28 18 46 14", 4);
}

function bag(pen: Pen): void {
  solid(pen, "M20 38Q8 92 50 92T80 38Z", palette.violet, [38, 92]);
  solid(pen, "M26 20L38 34H62L74 20Q50 8 26 20Z", palette.violet, [10, 36]);
  solid(pen, "M24 32H76V42H24Z", palette.yellow, [32, 42]);
  sign(pen, "star", 50, 66, palette.violet, 0.9);
  gleam(pen, "M26 56Q24 72 32 80", 4);
}

/** A card with a crown on it. */
function legend(pen: Pen): void {
  solid(pen, "M24 14H76V90H24Z", palette.yellow, [14, 90], 4);
  solid(pen, "M31 21H69V83H31Z", "#8a5bd6", [21, 83]);
  sign(pen, "crown", 50, 50, palette.orange, 0.8);
  gleam(pen, "M36 28V52", 4);
}

/** A crate that came down by parachute. */
function supply(pen: Pen): void {
  // The four cords meet at y 66, inside the crate, which starts at 58. Canopy and crate are
  // painted afterwards and so hide the cords' ends.
  for (const x of [12, 38, 62, 88]) pen.path(`M${x} 38L50 66`, { line: palette.ink, lineWidth: 3 });
  solid(
    pen,
    "M6 40Q8 4 50 4T94 40Q83 32 72 40Q61 32 50 40Q39 32 28 40Q17 32 6 40Z",
    palette.red,
    [4, 40],
  );
  solid(pen, block(28, 58, 44, 36, 5), palette.yellow, [58, 94]);
  sign(pen, "star", 50, 76, palette.yellow, 0.7);
  gleam(pen, "M18 26Q24 14 38 11", 4);
}

/** The ground of a gift in a chain. */
const place = (color: Color): PictureData => ({
  width: 256,
  height: 250,
  source(pen) {
    pen.box(0, 0, 256, 250, RADIUS + 4, { fill: palette.ink });
    const fill = rounded(shade(color, -0.35), 0, 250);
    pen.box(LINE, LINE, 256 - 2 * LINE, 250 - 2 * LINE, RADIUS, { fill });
    // 248 and 242 are the picture's 256 and 250 less twice the extra 4, which keeps the line
    // equally far from all four edges.
    pen.box(LINE + 4, LINE + 4, 248 - 2 * LINE, 242 - 2 * LINE, RADIUS - 3, {
      line: shade(color, 0.2),
      lineWidth: 3,
    });
  },
});

/** The stage on which the newcomers' pack presents its heroes: a sunrise, with toys in the air. */
function sunrise(pen: Pen): void {
  for (const [x, y, size, toy] of [
    [250, 200, 0.45, "crown"],
    [316, 30, 0.5, "star"],
    [536, 44, 0.6, "star"],
    [530, 190, 0.45, "crown"],
  ] as const)
    sign(pen, toy, x, y, palette.yellow, size);
  // The dark ellipse spans y 188 to 224 and the yellow one 188 to 216, so the rim shows 8 below, 6
  // at the sides and nothing at the top.
  pen.ellipse(410, 206, 134, 18, { fill: palette.ink });
  pen.ellipse(410, 202, 128, 14, { fill: rounded(palette.yellow, 188, 216) });
}

function arrow(pen: Pen): void {
  solid(pen, "M16 36H46V14L88 50L46 86V64H16Z", palette.yellow, [14, 86]);
}

const offers: Readonly<Record<string, PictureData>> = {
  "offer/oneYuan": icon(coin, 170),
  "offer/bag": icon(bag, 180),
  "offer/legend": icon(legend, 190),
  "offer/supply": icon(supply, 200),
  "offer/newcomers": banner({
    width: 564,
    height: 236,
    sky: "#ff9442",
    hills: [
      [176, 30, "#c2529c"],
      [196, -22, "#7a4fd0"],
    ],
    scene: sunrise,
  }),
  "giftChain/blue": place(palette.blue),
  "giftChain/golden": place(palette.orange),
  "giftChain/arrow": icon(arrow, 42),
  "giftChain/dot": icon((pen) => solid(pen, round(50, 50, 40), palette.yellow, [10, 90]), 22),
};

export default offers;
