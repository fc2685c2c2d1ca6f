/*
 * Paints the two backgrounds for events, each through banner with its own sky, hills and scene.
 * The road to the landmark borrows its colors, plant and landmark from the land of chapter 1, so a
 * change there shows here too.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { banner } from "../banner";
import { chapterLands } from "../chapterLands";
import { shade } from "../shade";
import { cord, round, solid } from "../shapes";
import { palette } from "../style";

const { red, yellow, blue, green, pink, ink } = palette;
const SIZE = { width: 580, height: 250 } as const;
const { road, ground, plant, landmark } = chapterLands[1];

function flag(pen: Pen, x: number, y: number, color: Color): void {
  solid(pen, `M${x - 14} ${y}H${x + 14}L${x} ${y + 28}Z`, color, [y, y + 28]);
}

function balloon(pen: Pen, x: number, y: number, color: Color): void {
  // The string starts at y + 24, just below the balloon, whose lower edge is at y + 21.
  pen.path(`M${x} ${y + 24}Q${x - 10} ${y + 50} ${x + 4} ${y + 74}`, { line: ink, lineWidth: 2 });
  solid(pen, round(x, y, 17, 21), color, [y - 21, y + 21]);
  pen.ellipse(x - 6, y - 8, 4, 6, { fill: "#ffffff", alpha: 0.6 });
}

/** Behind the scores of events that last some days. Words and rewards cover all but the top right. */
const pictures: Readonly<Record<string, PictureData>> = {
  "dayTasks/heroRoad": banner({
    ...SIZE,
    sky: "#5fa8f0",
    hills: [
      [84, 30, shade(ground, -0.25)],
      [124, -26, shade(ground, -0.35)],
    ],
    scene(pen) {
      const way = "M30 244Q240 236 340 170T486 88";
      pen.path(way, { line: shade(road, -0.4), lineWidth: 28 });
      pen.path(way, { line: shade(road, -0.1), lineWidth: 18 });
      // The plants come before the landmark, which stands at the end of the road at about (486,
      // 88).
      for (const x of [360, 404, 552]) pen.within(x, 86, 0.55, 0, () => plant(pen));
      pen.within(484, 88, 0.5, 0, () => landmark(pen));
    },
  }),
  "dayTasks/mayDay": banner({
    ...SIZE,
    sky: "#ff9a5c",
    hills: [
      [100, 26, "#d9603f"],
      [150, -24, "#b8432f"],
    ],
    scene(pen) {
      balloon(pen, 386, 58, pink);
      balloon(pen, 414, 72, yellow);
      cord(pen, "M430 8Q506 66 574 14", "#ffffff", 3);
      // The flags don't follow the cord by themselves; their places are read off its curve.
      // Halfway the cord is at (504, 38.5), and the blue flag starts at y = 37, so it covers the
      // cord.
      flag(pen, 467, 29, red);
      flag(pen, 504, 37, blue);
      flag(pen, 540, 31, green);
    },
  }),
};

export default pictures;
