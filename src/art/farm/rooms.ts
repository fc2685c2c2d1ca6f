import type { Color, Pen } from "@/engine";
import { rounded, shade } from "../shade";
import { cord, round, solid } from "../shapes";
import { LINE, palette, RADIUS } from "../style";

/* What the rooms of the farm are furnished with. */

/** The walls of a room in a frame with round corners, boarded from top to bottom. */
export function walls(pen: Pen, width: number, height: number, color: Color): void {
  pen.box(0, 0, width, height, RADIUS + LINE, { fill: palette.ink });
  pen.box(LINE, LINE, width - 2 * LINE, height - 2 * LINE, RADIUS, {
    fill: rounded(color, 0, height, 0.18),
  });
  for (let x = 50; x < width - 20; x += 46)
    pen.path(`M${x} ${LINE}V${height - LINE}`, { line: shade(color, -0.25), lineWidth: 3 });
}

/** A paper lantern on its string, from `y` down. */
export function lantern(pen: Pen, x: number, y: number, color: Color, size = 1): void {
  pen.within(x, y, size, 0, () => {
    cord(pen, "M0 -4V16", "#8a5638", 2);
    for (const radius of [62, 46])
      pen.ellipse(0, 40, radius, radius, { fill: "#ffe9a0", alpha: 0.14 });
    solid(pen, round(0, 40, 27, 23), color, [17, 63]);
    pen.path("M-10 19Q-19 40 -10 61M10 19Q19 40 10 61", {
      line: shade(color, -0.3),
      lineWidth: 2.5,
    });
    pen.ellipse(0, 40, 10, 14, { fill: "#fff8c9", alpha: 0.75 });
    solid(pen, "M-11 13H11V20H-11ZM-11 60H11V67H-11Z", palette.yellow, [13, 67]);
    cord(pen, "M0 68V80", palette.red, 3);
  });
}

/** A string of little lights between two points, hanging through. */
export function lights(pen: Pen, from: number, to: number, y: number, depth: number): void {
  pen.path(`M${from} ${y}Q${(from + to) / 2} ${y + 2 * depth} ${to} ${y}`, {
    line: palette.ink,
    lineWidth: 3,
  });
  const colors = [palette.yellow, palette.pink, palette.teal, palette.orange];
  const count = Math.round((to - from) / 34);
  for (let i = 1; i < count; i++) {
    const share = i / count;
    const [x, height] = [from + (to - from) * share, y + 4 * depth * share * (1 - share) + 7];
    const color = colors[i % colors.length] ?? palette.yellow;
    pen.ellipse(x, height, 12, 12, { fill: color, alpha: 0.25 });
    pen.ellipse(x, height, 5.5, 6.5, {
      fill: shade(color, 0.35),
      line: palette.ink,
      lineWidth: 2.5,
    });
  }
}

/** Where sprites live, on a sheet of 100 by 100. */
export function mushroomHouse(pen: Pen): void {
  solid(pen, "M24 92Q18 68 26 46H74Q82 68 76 92Z", "#fff3da", [46, 92]);
  solid(pen, "M4 54Q6 10 50 8Q94 10 96 54Q74 44 50 54Q26 44 4 54Z", palette.red, [8, 54]);
  for (const [x, y, size] of [
    [32, 28, 7],
    [60, 22, 6],
    [78, 38, 6],
    [50, 42, 5],
  ] as const) {
    pen.ellipse(x, y, size, size * 0.85, { fill: "#ffffff" });
  }
  solid(pen, "M39 92V76a11 12 0 0 1 22 0V92Z", "#c98449", [64, 92]);
  pen.ellipse(56, 80, 2, 2, { fill: palette.yellow });
}
