import type { Color, Pen } from "@/engine";
import type { Draw } from "../heroes/look";
import { rounded, shade } from "../shade";
import { cord, gleam, round, solid } from "../shapes";
import { LINE, palette } from "../style";
import { mapleLeaf } from "./themes";

/* The large trees at the sides of the landscapes, some 190 high, with their foot on the origin. */

const lobes = [
  [-44, -92, 32],
  [44, -92, 32],
  [-26, -126, 36],
  [28, -130, 35],
  [0, -100, 44],
  [-16, -74, 28],
  [22, -74, 28],
] as const;

/** `accent` is strewn over the crown. */
export const leafyTree =
  (color: Color, bark: Color, accent: Draw): Draw =>
  (pen) => {
    pen.ellipse(0, 2, 44, 9, { fill: palette.ink, alpha: 0.18 });
    solid(
      pen,
      "M-15 3Q-7 -14 -9 -46L-30 -70L-22 -76L-2 -58L18 -78L27 -72L9 -46Q7 -14 16 3Q0 8 -15 3Z",
      bark,
      [-76, 5],
    );
    const crown = lobes.map(([x, y, size]) => round(x, y, size)).join("");
    pen.path(crown, { line: palette.ink, lineWidth: 2 * LINE });
    pen.path(crown, { fill: rounded(color, -166, -46, 0.22) });
    for (const [x, y, size] of lobes)
      pen.ellipse(x - size * 0.2, y - size * 0.3, size * 0.55, size * 0.42, {
        fill: shade(color, 0.45),
        alpha: 0.4,
      });
    for (const [x, y] of [
      [-52, -84],
      [-30, -112],
      [-34, -142],
      [-2, -126],
      [6, -88],
      [26, -148],
      [42, -112],
      [56, -86],
      [-14, -64],
      [28, -66],
    ] as const)
      pen.within(x, y, 1, 13 * x, () => accent(pen));
  };

export const mapleTree = (color: Color): Draw =>
  leafyTree(color, "#8a5638", (pen) =>
    pen.within(0, 0, 0.5, 0, () => mapleLeaf(shade(color, 0.5))(pen)),
  );

const FROND =
  "M0 4Q22 -30 62 -22Q84 -16 92 10Q82 4 76 6Q74 -2 64 2Q58 -6 48 0Q40 -6 32 2Q20 -2 0 4Z";

export function palmTree(pen: Pen): void {
  pen.ellipse(4, 2, 34, 8, { fill: palette.ink, alpha: 0.18 });
  cord(pen, "M0 0Q-20 -56 8 -122", "#c98a4e", 15);
  for (const [x, y] of [
    [-6, -24],
    [-8, -46],
    [-6, -68],
    [-1, -90],
  ] as const)
    pen.path(`M${x - 7} ${y}q7 5 14 -1`, { line: "#93592f", lineWidth: 4 });
  pen.within(8, -126, 1, 0, () => {
    for (const [angle, side] of [
      [-46, 1],
      [46, -1],
      [-14, 1],
      [14, -1],
      [30, 1],
      [-30, -1],
    ] as const)
      pen.within(0, 0, 1, angle, () =>
        solid(pen, side > 0 ? FROND : mirrored(FROND), side > 0 ? "#3fb85a" : "#4fca66", [-30, 10]),
      );
    for (const x of [-9, 8]) solid(pen, round(x, 6, 9), "#8a5530", [-3, 15]);
    gleam(pen, "M10 -14Q30 -24 52 -18", 4);
  });
}

/** Paths of absolute points only. */
const mirrored = (path: string): string =>
  path.replace(/([MQL ])(-?\d+) (-?\d+)/g, (_, before, x, y) => `${before}${-Number(x)} ${y}`);

export function pineTree(pen: Pen): void {
  pen.ellipse(0, 2, 46, 9, { fill: palette.ink, alpha: 0.16 });
  solid(pen, "M-9 -22H9L11 4H-11Z", "#8a5638", [-22, 4]);
  for (const [y, width] of [
    [-14, 56],
    [-48, 49],
    [-82, 40],
    [-114, 29],
  ] as const) {
    const top = y - 52;
    // A hem of four scallops.
    const hem = `q${-width / 4} 10 ${-width / 2} 0`.repeat(4);
    const tier = `M0 ${top}Q10 ${top + 30} ${width} ${y}${hem}Q-10 ${top + 30} 0 ${top}Z`;
    solid(pen, tier, "#3f97a8", [top, y + 6]);
    const snow = width * 0.62;
    pen.path(
      `M0 ${top + 3}Q6 ${top + 22} ${snow} ${y - 17}q${-snow / 4} 9 ${-snow / 2} 1q${-snow / 4} 10 ${-snow / 2} 1` +
        `q${-snow / 4} 9 ${-snow / 2} -1q${-snow / 4} 8 ${-snow / 2} -1Q-6 ${top + 22} 0 ${top + 3}Z`,
      { fill: "#ffffff" },
    );
  }
}
