/*
 * Builds a toy from the look that belongs to its number, in one of two sizes. The kind in the path
 * chooses a build, the number a look, and `toy` joins them. Looks draw in plain units around an
 * origin; `toy` multiplies sheets and bone positions by the same scale, so one set of drawings
 * fits both the board and the portrait.
 */
import { type Pen, Picture } from "@/engine";
import { looks } from "../heroes";
import type { ToyLook } from "../heroes/look";
import { boardMovements } from "../movements";
import { shade } from "../shade";
import { gleam, round, solid } from "../shapes";
import type { SkeletonKind } from "../skeletons";
import { light, shadow } from "../stand";

/** How a toy is built for where it stands. */
interface Build {
  /** Heights and widths of the rings, the lowest first. */
  rings: readonly (readonly [y: number, width: number])[];
  /**
   * Height of the head above the body bone, before scaling; the hands and the flash are placed
   * from it too.
   */
  head: number;
  scale: number;
  /** Of the lines: large drawings have finer ones. */
  lines: number;
}

/**
 * The keys are the kinds that may stand in the path.
 */
const builds: Readonly<Record<string, Build>> = {
  hero: {
    rings: [
      [0, 84],
      [16, 68],
    ],
    head: 40,
    scale: 1,
    lines: 1,
  },
  portrait: {
    rings: [
      [0, 92],
      [22, 78],
      [43, 66],
    ],
    head: 76,
    scale: 2,
    lines: 0.6,
  },
};

/**
 * Twice the radius 15 of the arcs in `ring`, so the two have to change together.
 */
const RING = 30;

function ring(pen: Pen, y: number, width: number, color: string): void {
  // Heights of rings count upwards, but y of the pen grows downwards, hence the minus.
  const [x, top] = [-width / 2, -y - RING / 2];
  // A bar with round ends: width 84 gives a straight part of 54 between two half circles of 15.
  // The width has to be more than 30.
  const path = `M${x + 15} ${top}h${width - 30}a15 15 0 0 1 0 30h${30 - width}a15 15 0 0 1 0 -30Z`;
  solid(pen, path, color, [top, top + RING]);
  gleam(pen, `M${x + 15} ${top + 20}h${width * 0.25}`, 4);
}

function toy(look: ToyLook, { rings, head, scale, lines }: Build): ReturnType<SkeletonKind> {
  const { color, ball = shade(color, 0.25) } = look;

  /** A picture around the origin of a sheet; `y` is its middle. */
  const sheet = (width: number, height: number, y: number, draw: (pen: Pen) => void) =>
    new Picture({
      width: width * scale,
      height: height * scale,
      // Moves the origin so that `y` falls on the middle of the sheet: the body of a portrait is
      // 220 high with y -24, which puts the origin at 158. The pieces below are raised by the same
      // amount, 24 or 16, which brings the origin back onto the bone.
      source: (pen) =>
        pen.within((width / 2) * scale, (height / 2 - y) * scale, scale, 0, () =>
          draw(lines === 1 ? pen : withLines(pen, lines)),
        ),
    });

  const hand = (tool?: (pen: Pen) => void) =>
    sheet(90, 110, -16, (pen) => {
      // The tool comes first, so that the hand closes over it.
      tool?.(pen);
      if (look.hands) look.hands(pen);
      else solid(pen, round(0, 0, 8), shade(color, 0.4), [-8, 8]);
    });

  const body = sheet(100, 110, -24, (pen) => {
    for (const [i, [y, width]] of rings.entries()) {
      // Only the second ring from below has a color of its own; a third one, as in the portrait,
      // takes that of the toy again.
      ring(pen, y, width, i === 1 ? (look.ring ?? "#ffffff") : color);
    }
  });

  const face = sheet(130, 140, -16, (pen) => {
    // The order is from back to front: the hat covers the head, and `behind` is covered by it.
    look.behind?.(pen);
    if (look.head) look.head(pen);
    else solid(pen, round(0, 0, 31, 27), ball, [-27, 27]);
    look.face?.(pen);
    look.hat?.(pen);
  });

  const at = (y: number) => y * scale;
  return {
    bones: {
      ground: {},
      root: {},
      body: { parent: "root", y: at(16) },
      flash: { parent: "body", y: at(head - 10), opacity: 0 },
      head: { parent: "body", y: at(head) },
      left: { parent: "body", x: at(-42), y: at(head - 22) },
      right: { parent: "body", x: at(42), y: at(head - 22) },
      // Where its shots set out.
      gongji: { parent: "head", x: at(30) },
    },
    pieces: {
      shadow: { bone: "ground", picture: shadow, scale },
      flash: { bone: "flash", picture: light, scale },
      ...(look.back && { back: { bone: "head", picture: sheet(160, 150, 0, look.back) } }),
      body: { bone: "body", picture: body, y: at(24) },
      left: { bone: "left", picture: hand(look.left), y: at(16) },
      head: { bone: "head", picture: face, y: at(16) },
      right: { bone: "right", picture: hand(look.right), y: at(16) },
    },
    animations: boardMovements,
  };
}

/** The same pen with finer lines. */
function withLines(pen: Pen, factor: number): Pen {
  // Works on a copy, so the ink of the caller keeps its width: 5 becomes 3 with a factor of 0.6.
  // Ink that names no width is passed on without one.
  const fine = <I extends { lineWidth?: number }>(ink: I): I => ({
    ...ink,
    ...(ink.lineWidth !== undefined && { lineWidth: ink.lineWidth * factor }),
  });
  return {
    box: (x, y, width, height, radius, ink) => pen.box(x, y, width, height, radius, fine(ink)),
    ellipse: (x, y, rx, ry, ink) => pen.ellipse(x, y, rx, ry, fine(ink)),
    path: (data, ink) => pen.path(data, fine(ink)),
    text: (text, x, y, size, ink) => pen.text(text, x, y, size, fine(ink)),
    // Passes `draw` on unchanged; what it draws with this same pen still gets the finer lines.
    within: (x, y, scale, angle, draw) => pen.within(x, y, scale, angle, draw),
  };
}

/** "spine/hero/11004" is how it stands on the board, "spine/portrait/11004" where it is presented. */
const heroes: SkeletonKind = (path) => {
  // Takes any word as the kind; one without a build, such as "enemy", ends in null below, as does
  // a number without a look.
  const [, kind = "", id = ""] = /^spine\/(\w+)\/(\d+)$/.exec(path) ?? [];
  const build = builds[kind];
  const look = looks[Number(id)];
  return build && look ? toy(look, build) : null;
};

export default heroes;
