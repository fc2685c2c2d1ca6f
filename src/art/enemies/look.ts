import type { Color, Pen } from "@/engine";
import type { gaits } from "../movements";
import { solid } from "../shapes";
import { palette } from "../style";

/**
 * What tells an enemy from the others: they all are wound up with a key, and in a bad mood.
 * Bodies are drawn around their middle, 48 above the ground, and are some 84 by 74.
 */
export interface EnemyLook {
  /** Of the feet. */
  color: Color;
  gait: keyof typeof gaits;
  body: (pen: Pen) => void;
  /** In place of feet; drawn around a point 20 above the ground. */
  below?: (pen: Pen) => void;
  /** Where the key is, if the body isn't as wide as usual. */
  keyX?: number;
}

export type EnemyLooks = Readonly<Record<number, EnemyLook>>;

const { ink } = palette;

export function glare(pen: Pen, x: number, y: number, size = 1): void {
  pen.within(x, y, size, 0, () => {
    for (const side of [-1, 1]) {
      pen.ellipse(14 * side, 0, 9, 10, { fill: "#ffffff" });
      pen.ellipse(11 * side, 1, 4, 5, { fill: ink });
      pen.path(`M${25 * side} -14L${5 * side} -6`, { line: ink, lineWidth: 5 });
    }
  });
}

/** An angry look, with a tooth. */
export function grin(pen: Pen, x: number, y: number, size = 1): void {
  glare(pen, x, y, size);
  pen.within(x, y, size, 0, () => {
    pen.path("M-15 19Q0 11 15 19", { line: ink, lineWidth: 4 });
    pen.path("M3 14l4 8 5 -6z", { fill: "#ffffff", line: ink, lineWidth: 2 });
  });
}

export function horns(pen: Pen, x: number, y: number): void {
  for (const side of [-1, 1]) {
    const horn = `M${(x - 9) * side} ${y + 6}Q${(x - 2) * side} ${y - 16} ${(x + 12) * side} ${y - 20}Q${(x + 6) * side} ${y - 8} ${(x + 9) * side} ${y + 8}Z`;
    solid(pen, horn, "#fff3d0", [y - 20, y + 8]);
  }
}
