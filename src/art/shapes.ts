import type { Color, Ink, Pen, PictureData } from "@/engine";
import { rounded, shade } from "./shade";
import { LINE, palette } from "./style";

/*
 * What icons are put together from: toy-like things with a dark outline, lighter at their top.
 */

const { ink } = palette;

/** An icon is drawn on a sheet of 100 by 100, and made as large as it is needed, with a margin. */
export function icon(draw: (pen: Pen) => void, size = 100): PictureData {
  const margin = size * 0.05;
  return {
    width: size,
    height: size,
    source: (pen) => pen.within(margin, margin, (size - 2 * margin) / 100, 0, () => draw(pen)),
  };
}

type Span = readonly [top: number, bottom: number];

/** A closed path, over whose `span` the light falls off. With a `depth` its front side shows, too. */
export function solid(pen: Pen, path: string, color: Color, span: Span, depth = 0): void {
  const front = (ink: Ink) => pen.within(0, depth, 1, 0, () => pen.path(path, ink));
  const outline = { line: ink, lineWidth: 2 * LINE };
  front(outline);
  pen.path(path, outline);
  front({ fill: shade(color, -0.35) });
  pen.path(path, { fill: rounded(color, ...span, 0.2) });
}

/** A line with an outline: a stick, a rope, a stem. */
export function cord(pen: Pen, path: string, color: Color, width = 4): void {
  pen.path(path, { line: ink, lineWidth: width + 2 * LINE });
  pen.path(path, { line: color, lineWidth: width });
}

/** The path of a circle or an ellipse. */
export const round = (x: number, y: number, rx: number, ry = rx): string =>
  `M${x - rx} ${y}a${rx} ${ry} 0 1 1 ${2 * rx} 0a${rx} ${ry} 0 1 1 ${-2 * rx} 0Z`;

/** The path of a box with round corners. */
export const block = (x: number, y: number, width: number, height: number, r: number): string =>
  `M${x + r} ${y}h${width - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${height - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}` +
  `h${2 * r - width}a${r} ${r} 0 0 1 ${-r} ${-r}v${2 * r - height}a${r} ${r} 0 0 1 ${r} ${-r}Z`;

/** For what there is on the left and on the right. */
export const both = (draw: (side: 1 | -1) => void): void => {
  for (const side of [-1, 1] as const) draw(side);
};

/** The light that lacquered things reflect. */
export function gleam(pen: Pen, path: string, width = 5): void {
  pen.path(path, { line: "#ffffff", lineWidth: width, alpha: 0.6 });
}

/** White signs, for coins, tickets and badges: 40 across, around the point (0, 0). */
const signs = {
  tower: "M-17 19V10H-12V-2H-17V-19H-9V-12H-4V-19H4V-12H9V-19H17V-2H12V10H17V19Z",
  star: "M0 -20L6 -7L20 -5L10 5L13 19L0 12L-13 19L-10 5L-20 -5L-6 -7Z",
  crown: "M-17 15L-20 -11L-9 -2L0 -17L9 -2L20 -11L17 15Z",
  leaf: "M-17 18L-12 11C-24 -10 -2 -20 18 -18C20 2 8 20 -8 14L-13 20Z",
  bolt: "M5 -21L-14 4H-2L-6 21L14 -5H2Z",
  play: "M-11 -16L16 0L-11 16Z",
  forward: "M-20 -14L-1 0L-20 14ZM1 -14L20 0L1 14Z",
  back: "M20 -14L1 0L20 14ZM-1 -14L-20 0L-1 14Z",
  sword:
    "M19 -19L7 -17L-7 -3L3 7L17 -7ZM-11 -5L-15 -1L1 15L5 11ZM-9 7L-5 11L-14 20L-18 20L-20 18L-20 14Z",
  skull:
    "M-18 -4A18 16 0 0 1 18 -4Q18 6 10 9V18H-10V9Q-18 6 -18 -4ZM-11 -2a4 5 0 1 0 8 0a4 5 0 1 0 -8 0ZM3 -2a4 5 0 1 0 8 0a4 5 0 1 0 -8 0Z",
  compass: "M0 -21L6 -6L21 0L6 6L0 21L-6 6L-21 0L-6 -6Z",
  heart: "M0 18C-22 4 -24 -8 -17 -15C-10 -20 -3 -16 0 -9C3 -16 10 -20 17 -15C24 -8 22 4 0 18Z",
  drop: "M0 -21Q14 -3 14 6A14 14 0 0 1 -14 6Q-14 -3 0 -21Z",
  burst:
    "M0 -21L5 -11L15 -15L11 -5L21 0L11 5L15 15L5 11L0 21L-5 11L-15 15L-11 5L-21 0L-11 -5L-15 -15L-5 -11Z",
  up: "M0 -20L18 0H8V19H-8V0H-18Z",
  down: "M0 20L18 0H8V-19H-8V0H-18Z",
  check: "M-20 1L-13 -6L-5 2L13 -16L20 -9L-5 16Z",
} as const;

export type Sign = keyof typeof signs;

/** A sign, or a letter, pressed into something of a color. */
export function sign(
  pen: Pen,
  what: Sign | { letter: string },
  x: number,
  y: number,
  color: Color,
  scale = 1,
): void {
  const edge = { line: shade(color, -0.4), lineWidth: 7 };
  pen.within(x, y, scale, 0, () => {
    if (typeof what === "object") pen.text(what.letter, 0, 0, 44, { ...edge, fill: "#ffffff" });
    else {
      pen.path(signs[what], edge);
      pen.path(signs[what], { fill: "#ffffff" });
    }
  });
}
