/*
 * Draws toys out of ellipses and paths and hangs them on bones: stacked heroes and wound-up
 * enemies. The path is split into a kind, which chooses the maker, and a number, which chooses the
 * color and, for a hero, the hat. Both makers return the same `boardMovements` as animations and
 * share the pictures of shadow and light, which are made once when the module loads.
 */
import { type Color, type Pen, Picture } from "@/engine";
import { boardMovements } from "../movements";
import { rounded, shade } from "../shade";
import type { SkeletonKind } from "../skeletons";
import { LINE, palette, SHADOW, toyColors } from "../style";

const { ink } = palette;

function ball(width: number, height: number, color: Color, decorate?: (pen: Pen) => void): Picture {
  // The outline is no stroke: an ellipse of ink fills the whole sheet, and a colored one, smaller
  // by LINE all round, covers its middle. `decorate` comes last, so it draws on top, in
  // coordinates that start at the upper left corner of the sheet.
  return new Picture({
    width,
    height,
    source(pen) {
      const [x, y] = [width / 2, height / 2];
      pen.ellipse(x, y, x, y, { fill: ink });
      const fill = rounded(color, LINE, height - LINE, 0.2);
      pen.ellipse(x, y, x - LINE, y - LINE, { fill });
      decorate?.(pen);
    },
  });
}

/**
 * The point x, y lies midway between the eyes. The hero passes 38, 32 on a ball whose middle is
 * 35, 31, so the face looks a little to the right.
 */
function face(pen: Pen, x: number, y: number): void {
  for (const side of [-1, 1]) {
    pen.ellipse(x + 12 * side, y, 5, 7, { fill: ink });
    // The glint moves by +2 in both eyes instead of being mirrored, so the light seems to come
    // from one side.
    pen.ellipse(x + 12 * side + 2, y - 3, 2, 2.5, { fill: "#ffffff" });
    pen.ellipse(x + 22 * side, y + 9, 5, 3, { fill: palette.red, alpha: 0.5 });
  }
  pen.path(`M${x - 6} ${y + 7}Q${x} ${y + 15} ${x + 6} ${y + 7}`, { line: ink, lineWidth: 3 });
}

/** An angry look, with a tooth. */
function grin(pen: Pen, x: number, y: number): void {
  for (const side of [-1, 1]) {
    pen.ellipse(x + 14 * side, y, 9, 10, { fill: "#ffffff" });
    // The pupils sit 11 from the middle and the whites 14, which turns the eyes inward.
    pen.ellipse(x + 11 * side, y + 1, 4, 5, { fill: ink });
    // From the high outer end down to the low inner end; this slant makes the look angry.
    pen.path(`M${x + 25 * side} ${y - 14}L${x + 5 * side} ${y - 6}`, { line: ink, lineWidth: 5 });
  }
  // The control point lies above the ends, so the corners of the mouth hang down; in `face` it
  // lies below them and gives a smile.
  pen.path(`M${x - 15} ${y + 18}Q${x} ${y + 10} ${x + 15} ${y + 18}`, { line: ink, lineWidth: 4 });
  pen.path(`M${x + 3} ${y + 14}l4 8 5 -6z`, { fill: "#ffffff", line: ink, lineWidth: 2 });
}

const shadow = new Picture({
  width: 90,
  height: 20,
  source: (pen) => pen.ellipse(45, 10, 45, 10, { fill: ink, alpha: SHADOW.alpha }),
});

const light = new Picture({
  width: 150,
  height: 150,
  source(pen) {
    // The discs overlap and add up: opacity is 0.22 at the rim, about 0.39 further in and about
    // 0.53 in the middle, a soft glow without a gradient.
    for (const radius of [75, 62, 50]) {
      pen.ellipse(75, 75, radius, radius, { fill: palette.highlight, alpha: 0.22 });
    }
  },
});

/** Paths on a sheet of 60 by 44, to be worn with its lower edge on the head. */
const hats = [
  "M8 42Q26 34 30 3Q34 34 52 42Q30 48 8 42Z",
  "M10 42L5 12L20 24L30 5L40 24L55 12L50 42Z",
  "M28 42Q26 26 8 20Q6 4 28 16Q36 2 54 8Q50 28 33 28L34 42Z",
  "M8 42Q6 10 30 8Q54 10 52 42Z",
];

function hat(shape: string, color: Color): Picture {
  return new Picture({
    width: 60,
    height: 48,
    source(pen) {
      // A line is centered on its path, so half of it, LINE - 1, stands out beyond the shape. The
      // colored fill that follows hides the inner half, which is why the order matters.
      pen.path(shape, { fill: ink, line: ink, lineWidth: 2 * LINE - 2 });
      pen.path(shape, { fill: rounded(color, 4, 44, 0.2) });
    },
  });
}

/** A stacking toy: two rings, and a head with a hat. */
function hero(id: number, color: Color): ReturnType<SkeletonKind> {
  // One picture for both hands. The hat comes from the remainder of the id, so 101 wears hats[1],
  // and its color lies three places further in `toyColors` than that of the body, to set the two
  // apart.
  const hand = ball(20, 20, shade(color, 0.4));
  return {
    bones: {
      ground: {},
      root: {},
      body: { parent: "root", y: 16 },
      flash: { parent: "body", y: 30, opacity: 0 },
      head: { parent: "body", y: 40 },
      left: { parent: "body", x: -38, y: 18 },
      right: { parent: "body", x: 38, y: 18 },
      // Where its shots set out.
      gongji: { parent: "head", x: 30 },
    },
    pieces: {
      shadow: { bone: "ground", picture: shadow },
      flash: { bone: "flash", picture: light },
      foot: { bone: "body", picture: ball(84, 32, shade(color, -0.12)) },
      ring: { bone: "body", picture: ball(68, 30, "#ffffff"), y: 16 },
      head: {
        bone: "head",
        picture: ball(70, 62, shade(color, 0.25), (pen) => face(pen, 38, 32)),
      },
      hat: {
        bone: "head",
        picture: hat(hats[id % hats.length]!, toyColors[(id + 3) % toyColors.length]!),
        y: 42,
      },
      left: { bone: "left", picture: hand },
      right: { bone: "right", picture: hand },
    },
    animations: boardMovements,
  };
}

/**
 * Serves both horns: they differ by place and angle, and are not mirrored.
 */
const horn = new Picture({
  width: 24,
  height: 30,
  source: (pen) =>
    pen.path("M4 28Q2 10 18 3Q14 16 21 26Z", { fill: "#fff3d0", line: ink, lineWidth: LINE }),
});

/** The key on the back of a toy that is wound up. */
const key = new Picture({
  width: 34,
  height: 30,
  source(pen) {
    // The shaft runs to the right edge of the sheet, so that its end disappears behind the body.
    pen.path("M16 15L34 15", { line: ink, lineWidth: 9 });
    for (const y of [8, 22]) {
      pen.ellipse(10, y, 7, 6, { fill: palette.yellow, line: ink, lineWidth: LINE });
    }
  },
});

/** A wound-up monster on two feet. */
function enemy(_: number, color: Color): ReturnType<SkeletonKind> {
  // The number itself is not used here; it shows only through the color, so enemies whose numbers
  // share a color look alike.
  const foot = ball(30, 18, shade(color, -0.35));
  return {
    bones: {
      ground: {},
      root: {},
      leftFoot: { parent: "root", x: -17, y: 8 },
      rightFoot: { parent: "root", x: 17, y: 8 },
      body: { parent: "root", y: 44 },
      flash: { parent: "body", opacity: 0 },
    },
    pieces: {
      shadow: { bone: "ground", picture: shadow },
      flash: { bone: "flash", picture: light },
      key: { bone: "body", picture: key, x: -50, y: 4 },
      leftFoot: { bone: "leftFoot", picture: foot },
      rightFoot: { bone: "rightFoot", picture: foot },
      leftHorn: { bone: "body", picture: horn, x: -22, y: 38, angle: 20 },
      rightHorn: { bone: "body", picture: horn, x: 22, y: 38, angle: -10 },
      body: { bone: "body", picture: ball(84, 74, color, (pen) => grin(pen, 46, 34)) },
    },
    animations: boardMovements,
  };
}

/**
 * Typed by `hero`, so both makers take the same arguments, even one that ignores the first.
 */
const makers: Readonly<Record<string, typeof hero>> = { hero, enemy };

/** "spine/hero/101" and "spine/enemy/7": each number has its own color and shape. */
const figures: SkeletonKind = (path) => {
  // Without a match `kind` stays empty, no maker is found and the result is null. Numbers beyond
  // the end of `toyColors` start again from its beginning.
  const [, kind = "", id = ""] = /^spine\/(hero|enemy)\/(\d+)$/.exec(path) ?? [];
  return makers[kind]?.(Number(id), toyColors[Number(id) % toyColors.length]!) ?? null;
};

export default figures;
