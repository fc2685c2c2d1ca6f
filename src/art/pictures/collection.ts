/*
 * Draws collected things on demand instead of listing them: a path such as "record/2" is split
 * into a kind and a number. The kind chooses the drawing function and the size of the icon, the
 * number only the color.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { shade } from "../shade";
import { icon, round, solid } from "../shapes";
import { LINE, palette, toyColors } from "../style";

const { ink } = palette;

function record(pen: Pen, color: Color): void {
  solid(pen, round(50, 50, 43), "#3b3f73", [7, 93]);
  for (const radius of [36, 30]) {
    pen.path(round(50, 50, radius), { line: "#5d63a3", lineWidth: 2 });
  }
  // Two wedges on opposite sides of the centre are the light on the grooves. The label comes later
  // and covers their points.
  pen.path("M50 50L26 16A42 42 0 0 1 42 8Z", { fill: "#ffffff", alpha: 0.25 });
  pen.path("M50 50L74 84A42 42 0 0 1 58 92Z", { fill: "#ffffff", alpha: 0.25 });
  solid(pen, round(50, 50, 19), color, [31, 69]);
  const note = "M-7 9V-12L10 -16V5";
  pen.within(50, 51, 0.8, 0, () => {
    pen.path(note, { line: "#ffffff", lineWidth: 4.5 });
    for (const [x, y] of [
      [-11, 9],
      [6, 5],
    ] as const) {
      pen.ellipse(x, y, 6, 5, { fill: "#ffffff" });
    }
  });
}

/** Goes around a player's head. */
function headFrame(pen: Pen, color: Color): void {
  const ring = (line: Color, lineWidth: number) => pen.box(11, 13, 78, 78, 20, { line, lineWidth });
  // The rings share one middle line and get narrower, so each leaves its edges visible: here LINE
  // of ink inside and outside.
  ring(ink, 12 + 2 * LINE);
  ring(shade(color, -0.15), 12);
  ring(shade(color, 0.3), 5);
  for (const [x, y] of [
    [11, 52],
    [89, 52],
    [50, 91],
  ] as const) {
    solid(pen, `M${x} ${y - 9}l8 9 -8 9 -8 -9Z`, palette.red, [y - 9, y + 9]);
  }
  solid(pen, "M33 24L28 2L41 10L50 -2L59 10L72 2L67 24Z", palette.yellow, [-2, 24]);
}

interface Kind {
  readonly draw: (pen: Pen, color: Color) => void;
  readonly size: number;
}

const kinds: Readonly<Record<string, Kind>> = {
  record: { draw: record, size: 154 },
  headFrame: { draw: headFrame, size: 112 },
};

/** "record/2" ...: what players collect, by its number. */
export default function collected(path: string): PictureData | null {
  const [, name = "", id = ""] = /^(\w+)\/(\d+)$/.exec(path) ?? [];
  const kind = kinds[name];
  // The numbers wrap around: one equal to the count of colors takes the first color again.
  const color = toyColors[Number(id) % toyColors.length]!;
  return kind ? icon((pen) => kind.draw(pen, color), kind.size) : null;
}
