/*
 * Makes two sorts of buttons: stretchable blocks whose color comes from the path, and round ones
 * with a sign, kept in a table. Both are built from the bottom up: a faint shadow, an ink outline,
 * a darker side, then a brighter face that ends higher, so that the side shows below it.
 */
import type { PictureData } from "@/engine";
import { rounded, shade } from "../shade";
import { LINE, palette, RADIUS, SHADOW } from "../style";

const WIDTH = 88;
const HEIGHT = 84;
/** The front side of the block, seen below its face. */
const FRONT = 8;

const colors: Readonly<Record<string, string>> = {
  yellow: palette.yellow,
  green: palette.green,
  blue: palette.blue,
  red: palette.red,
  grey: palette.grey,
};

/** "UI/button_yellow" and so on: a toy block that asks to be pressed. Those with a sign are round. */
function button(path: string): PictureData | null {
  // Cuts off the ten characters of the prefix: "UI/button_red" leaves "red". A color that isn't
  // listed gives null.
  const color = path.startsWith("UI/button_") && colors[path.slice(10)];
  if (!color) return null;
  return {
    width: WIDTH,
    height: HEIGHT,
    borders: [30, 34, 30, 40],
    source(pen) {
      // The block is shorter than the sheet by the shadow's height, so the shadow, equally large
      // but set lower, ends right at the sheet's edge.
      const bottom = HEIGHT - SHADOW.height;
      const inner = WIDTH - 2 * LINE;
      // Ends FRONT, that is 8, above the darker box, and this strip is the visible side.
      const face = bottom - 2 * LINE - FRONT;
      pen.box(0, SHADOW.height, WIDTH, bottom, RADIUS + LINE, {
        fill: palette.ink,
        alpha: SHADOW.alpha,
      });
      pen.box(0, 0, WIDTH, bottom, RADIUS + LINE, { fill: palette.ink });
      pen.box(LINE, LINE, inner, bottom - 2 * LINE, RADIUS, { fill: shade(color, -0.3) });
      pen.box(LINE, LINE, inner, face, RADIUS, { fill: rounded(color, LINE, LINE + face) });
      pen.box(LINE + 10, LINE + 5, inner - 20, 7, 3.5, { fill: "#ffffff", alpha: 0.55 });
    },
  };
}

/** Carries a sign instead of a text. */
const roundButton = (color: string, sign: string): PictureData => ({
  width: 72,
  height: 78,
  source(pen) {
    // Lies 6 lower than the outline and ends at 42 + 36 = 78, the full height; these numbers are
    // fixed and don't follow SHADOW.height.
    pen.ellipse(36, 42, 36, 36, { fill: palette.ink, alpha: SHADOW.alpha });
    pen.ellipse(36, 36, 36, 36, { fill: palette.ink });
    pen.ellipse(36, 36, 32, 32, { fill: shade(color, -0.3) });
    // Starts at 4 like the darker disc but ends at 62 instead of 68, which leaves the side visible
    // only below.
    pen.ellipse(36, 33, 32, 29, { fill: rounded(color, 4, 62) });
    pen.path(sign, { line: palette.ink, lineWidth: 16 });
    pen.path(sign, { line: "#ffffff", lineWidth: 9 });
  },
});

const roundButtons: Readonly<Record<string, PictureData>> = {
  "UI/close": roundButton(palette.red, "M25 22L47 44M47 22L25 44"),
  "UI/help": roundButton(palette.blue, "M27 28Q28 18 37 18T46 28Q46 35 36 38M36 50V51"),
  /** To the next page; mirrored, to the last one. */
  "UI/arrow": roundButton(palette.blue, "M31 20L45 33L31 46"),
  "UI/refresh": roundButton(
    palette.blue,
    "M22 32A14 14 0 0 1 48 29M49 17V30H37M50 41A14 14 0 0 1 24 44M23 56V43H35",
  ),
  "UI/edit": roundButton(palette.blue, "M26 44L29 36L43 22L48 27L34 41Z"),
  "UI/play": roundButton(palette.green, "M32 25L45 33L32 41ZM34 33H40"),
  "UI/pause": roundButton(palette.blue, "M28 22V44M44 22V44"),
};

export default [roundButtons, button];
