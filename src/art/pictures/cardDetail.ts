/*
 * Makes the pictures for the details of a card: a table of fixed ones under their whole paths, and
 * the steps of two previews that cardDetail makes on demand. The round buttons share plate, which
 * moves the origin to the button's middle, so the paths for their signs are laid out around 0.
 * Signs get a darker rim of the plate's color beneath the white, either through strokes or by an
 * outline drawn before the fill.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { shade } from "../shade";
import { block, icon, round, sign, solid } from "../shapes";
import { LINE, palette, SHADOW } from "../style";

/* The page that tells all about a card, and the steps of its previews. */

const { ink } = palette;

/** White strokes, pressed into a badge as the signs are. */
function strokes(path: string, width = 7) {
  return (pen: Pen, color: Color): void => {
    // Being 7 wider than the white, it shows 3.5 on each side whatever the width.
    pen.path(path, { line: shade(color, -0.4), lineWidth: width + 7 });
    pen.path(path, { line: "#ffffff", lineWidth: width });
  };
}

const star = "M50 4L63 35L96 38L71 60L79 93L50 75L21 93L29 60L4 38L37 35Z";

/** Without a star the button only offers one. */
const strength = (level: string): PictureData =>
  icon((pen) => {
    // The level is text cut from the path, so it is compared with "0" and not with the number.
    const color = level === "0" ? palette.grey : palette.yellow;
    solid(pen, star, color, [4, 93], 5);
    sign(pen, level === "0" ? { letter: "+" } : { letter: level }, 50, 56, color, 0.9);
  }, 80);

/** Each merge lays a ring on the stack. */
const synthesis = (level: string): PictureData =>
  icon((pen) => {
    const colors = [palette.violet, palette.pink, palette.violet];
    for (const [i, color] of colors.entries()) {
      // Gives widths of 88, 74 and 60 at heights of 66, 40 and 14. Each ring is 26 high, so it
      // rests exactly on the one before. The three rings stay the same at each level; the letter
      // tells it.
      const [width, y] = [88 - 14 * i, 66 - 26 * i];
      solid(pen, block(50 - width / 2, y, width, 26, 13), color, [y, y + 26]);
    }
    sign(pen, { letter: level }, 50, 54, palette.violet, 1.1);
  }, 80);

/** A round button that carries a sign of its own. */
const plate = (color: Color, draw: (pen: Pen) => void): PictureData => ({
  width: 72,
  height: 78,
  source(pen) {
    pen.ellipse(36, 42, 36, 36, { fill: ink, alpha: SHADOW.alpha });
    solid(pen, round(36, 34, 31), color, [4, 66], 4);
    // What draw puts at 0, 0 lands at 36, 35: the eye, from -21 to 21, reaches from 15 to 57.
    pen.within(36, 35, 1, 0, () => draw(pen));
  },
});

const eye = "M-21 0Q0 -21 21 0Q0 21 -21 0Z";
const shirt = "M-8 -16Q0 -9 8 -16L22 -8L16 4L10 1V18H-10V1L-16 4L-22 -8Z";
const gift =
  "M-18 -4H-2V18H-18ZM2 -4H18V18H2ZM-21 -14H-2V-7H-21ZM2 -14H21V-7H2ZM-2 -15Q-16 -26 -14 -16ZM2 -15Q16 -26 14 -16Z";
const heart = "M0 18C-26 -2 -20 -19 -9 -17Q-2 -16 0 -8Q2 -16 9 -17C20 -19 26 -2 0 18Z";

function arrow(color: Color): PictureData {
  return icon((pen) => solid(pen, "M50 6L92 50H68V92H32V50H8Z", color, [6, 92], 4), 40);
}

const others: Readonly<Record<string, PictureData>> = {
  /** Fills the screen, darker towards its edges. */
  "cardDetail/ground": {
    width: 64,
    height: 256,
    smooth: true,
    source(pen) {
      const colors = [palette.ink, "#4a4fc0", "#6d7cf0", "#3b3f9c", palette.ink];
      pen.box(0, 0, 64, 256, 0, { fill: { from: [0, 0], to: [0, 256], colors } });
    },
  },
  "cardDetail/levelUp": arrow(palette.green),
  "cardDetail/notYet": arrow(palette.blue),
  /** From a value to the next. */
  "cardDetail/next": icon((pen) => {
    solid(pen, "M8 34H46V10L92 50L46 90V66H8Z", palette.green, [10, 90]);
  }, 32),
  "cardDetail/eye": plate(palette.blue, (pen) => {
    // The first call makes the drawing function and the second runs it; the color has to be the
    // plate's own for the rim to match.
    strokes(eye, 5)(pen, palette.blue);
    pen.ellipse(0, 0, 6, 6, { fill: "#ffffff" });
  }),
  "cardDetail/eye_closed": plate(palette.grey, (pen) => {
    strokes("M-20 -4Q0 15 20 -4M-12 6L-17 13M0 9V17M12 6L17 13", 5)(pen, palette.grey);
  }),
  "cardDetail/show": plate(palette.blue, (pen) => {
    strokes(heart, 5)(pen, palette.blue);
  }),
  "cardDetail/skin": plate(palette.violet, (pen) => {
    // The outline comes before the fill, which then covers its inner half and leaves 3.5 outside
    // the shirt.
    pen.path(shirt, { line: shade(palette.violet, -0.4), lineWidth: 7 });
    pen.path(shirt, { fill: "#ffffff" });
  }),
  "cardDetail/gift": plate(palette.orange, (pen) => {
    pen.path(gift, { line: shade(palette.orange, -0.4), lineWidth: 7 });
    pen.path(gift, { fill: "#ffffff" });
  }),
  "cardDetail/shown": plate(palette.pink, (pen) => {
    pen.path(heart, { line: shade(palette.pink, -0.4), lineWidth: 7, fill: "#ffffff" });
    pen.path(heart, { fill: "#ffffff" });
  }),
  /** Behind a level. */
  "cardDetail/level": {
    width: 64,
    height: 52,
    borders: [26, 26, 26, 26],
    source(pen) {
      // LINE is taken off the height three times, once above and twice below, so the block sits
      // nearer to the top.
      solid(pen, block(LINE, LINE, 64 - 2 * LINE, 52 - 3 * LINE, 20), palette.panel, [4, 46], 4);
    },
  },
};

function cardDetail(path: string): PictureData | null {
  const [folder, name = "", step = ""] = path.split("/");
  // Only paths such as "preview/strength/3" are made here; those that begin with "cardDetail/" are
  // found in the table.
  if (folder !== "preview") return null;
  // Strength has the steps 0 to 4 and synthesis 1 to 7, each a single digit; another step, or
  // none, gives null.
  if (name === "strength" && /^[0-4]$/.test(step)) return strength(step);
  return name === "synthesis" && /^[1-7]$/.test(step) ? synthesis(step) : null;
}

export default [others, cardDetail];
