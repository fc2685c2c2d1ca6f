import type { Color, Pen } from "@/engine";
import { solid } from "../shapes";
import { palette } from "../style";

export type Draw = (pen: Pen) => void;

/**
 * What tells a toy from the others: they all are a ball of 70 by 62 on a stack of rings. Heads are
 * drawn around the ball's middle, and what a hand holds around the hand.
 */
export interface ToyLook {
  /** Of the stack, the hands and, lighter, the ball. */
  color: Color;
  /** The middle ring. */
  ring?: Color;
  ball?: Color;
  /** Sheets behind the whole toy: wings, capes. */
  back?: Draw;
  /** Behind the ball: hair, ears. */
  behind?: Draw;
  /** In place of the ball. */
  head?: Draw;
  face?: Draw;
  /** On top of the ball. */
  hat?: Draw;
  /** Behind the hands. */
  left?: Draw;
  right?: Draw;
  /** In place of both hands. */
  hands?: Draw;
}

/** By the id of the hero, lord or skin. */
export type Looks = Readonly<Record<number, ToyLook>>;

const { ink } = palette;

function eyes(draw: (side: 1 | -1, x: number) => void): void {
  for (const side of [-1, 1] as const) draw(side, 3 + 13 * side);
}

const open: Draw = (pen) =>
  eyes((_, x) => {
    pen.ellipse(x, 2, 5.5, 7.5, { fill: ink });
    pen.ellipse(x + 2, -1, 2.2, 2.8, { fill: "#ffffff" });
  });

const cheeks: Draw = (pen) =>
  eyes((side, x) => pen.ellipse(x + 9 * side, 12, 5, 3, { fill: palette.red, alpha: 0.5 }));

const stern: Draw = (pen) => {
  open(pen);
  eyes((side, x) => {
    pen.path(`M${x - 7 * side} -4L${x + 6 * side} -8`, { line: ink, lineWidth: 4.5 });
  });
};

export const leaf =
  (x: number, y: number, size = 1): Draw =>
  (pen) =>
    pen.within(x, y, size, 0, () => {
      solid(pen, "M-16 15C-28 -10 -4 -22 18 -18C22 6 4 22 -16 15Z", "#48b957", [-20, 18]);
      pen.path("M-10 10L8 -9", { line: "#ffffff", lineWidth: 4, alpha: 0.5 });
    });

/** They all look a little to the right, where the enemies walk. */
export const faces = {
  /** Eyes alone, for those with a muzzle or a beak. */
  open,
  stern,
  smile(pen) {
    open(pen);
    cheeks(pen);
    pen.path("M-3 9Q3 17 9 9", { line: ink, lineWidth: 3.5 });
  },
  bold(pen) {
    stern(pen);
    pen.path("M-4 12Q5 17 11 10", { line: ink, lineWidth: 3.5 });
  },
  calm(pen) {
    eyes((_, x) => pen.path(`M${x - 6} 2Q${x} 8 ${x + 6} 2`, { line: ink, lineWidth: 3.5 }));
    cheeks(pen);
    pen.path("M0 11Q3 14 6 11", { line: ink, lineWidth: 3 });
  },
  /** On dark faces. */
  glowing(pen) {
    eyes((_, x) => {
      pen.ellipse(x, 3, 7, 8, { fill: palette.highlight, alpha: 0.35 });
      pen.ellipse(x, 3, 4.5, 6, { fill: "#fff8c9" });
    });
  },
} satisfies Record<string, Draw>;
