/*
 * Draws a land either as a globe on a small icon or as a framed view in one of three sizes.
 * battleMap splits the path into a number and a name, finds the land by the number and hands it to
 * the maker that views holds under the name. Both ways of drawing take colors and plant from the
 * same land, and view measures its scenery mostly in parts of width and height, so one routine
 * serves all three sizes.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { type Land, lands } from "../lands";
import { rounded, shade } from "../shade";
import { gleam, icon, round, solid } from "../shapes";
import { LINE, palette, RADIUS } from "../style";

const { ink } = palette;

/** The road on which the enemies come, and what grows beside it. */
function globe(pen: Pen, { sky, ground, road, plant }: Land): void {
  solid(pen, round(50, 50, 44), sky, [6, 60]);
  // The closing arc has the sky's radius of 44, so the ground follows the globe's lower edge.
  pen.path("M7 44Q28 28 50 40T93 42A44 44 0 1 1 7 44Z", { fill: rounded(ground, 34, 94, 0.2) });
  pen.path("M62 40Q30 52 56 62T46 84", { line: shade(ground, -0.35), lineWidth: 17 });
  // Repeats the path 6 narrower, which leaves a dark edge of 3 on each side.
  pen.path("M62 40Q30 52 56 62T46 84", { line: road, lineWidth: 11 });
  pen.within(36, 74, 0.56, 0, () => plant(pen));
  pen.ellipse(72, 22, 7, 7, { fill: "#fff3a8" });
  gleam(pen, "M15 34Q22 18 36 12", 5);
}

/**
 * Drawn upwards from 0, so x and y tell where its foot stands; the tip of the flag is 116 above it
 * at scale 1.
 */
function tower(pen: Pen, x: number, y: number, scale: number): void {
  pen.within(x, y, scale, 0, () => {
    solid(pen, "M-24 0V-58H-30V-84H-18V-74H-8V-84H8V-74H18V-84H30V-58H24V0Z", "#f4f6ff", [-84, 0]);
    solid(pen, "M-9 0V-20A9 9 0 0 1 9 -20V0Z", palette.red, [-29, 0]);
    pen.path("M0 -84V-116", { line: ink, lineWidth: 5 });
    solid(pen, "M0 -116L28 -106L0 -96Z", palette.yellow, [-116, -96]);
  });
}

/** The same land as a framed view of any size. */
function view(width: number, height: number, land: Land): PictureData {
  const { sky, ground, road, plant } = land;
  return {
    width,
    height,
    source(pen) {
      const [inner, high] = [width - 2 * LINE, height - 2 * LINE];
      const horizon = 0.42 * height;
      const right = width - LINE;
      const floor = height - LINE;
      const corner = RADIUS;
      pen.box(0, 0, width, height, corner + LINE, { fill: ink });
      pen.box(LINE, LINE, inner, high, corner, { fill: rounded(sky, 0, horizon, 0.25) });
      pen.ellipse(0.78 * width, 0.2 * height, 0.09 * height, 0.09 * height, { fill: "#fff3a8" });
      // A wave across the whole width, closed along the frame's rounded lower corners. T mirrors
      // the first curve, so a positive bend rises on the left and dips on the right, and a
      // negative one does the reverse.
      const hill = (y: number, bend: number, fill: Color) =>
        pen.path(
          `M${LINE} ${y}Q${0.25 * width} ${y - bend} ${0.5 * width} ${y}T${right} ${y}` +
            `V${floor - corner}Q${right} ${floor} ${right - corner} ${floor}` +
            `H${LINE + corner}Q${LINE} ${floor} ${LINE} ${floor - corner}Z`,
          { fill: rounded(fill, horizon, height, 0.12) },
        );
      // The far hill comes first, since the nearer one covers its lower part: at a height of 320
      // they start at 134.4 and 172.8.
      hill(horizon, 0.2 * height, shade(ground, -0.12));
      hill(horizon + 0.12 * height, -0.12 * height, ground);
      const lineWidth = 0.13 * height;
      // Half the road's width plus 5 is half the width of its darker edge, so even a round end of
      // that stroke stops at the floor.
      const end = floor - lineWidth / 2 - 5;
      const way =
        `M${0.62 * width} ${horizon + 0.1 * height}Q${0.2 * width} ${0.6 * height} ` +
        `${0.5 * width} ${0.72 * height}T${0.56 * width} ${end}`;
      pen.path(way, { line: shade(ground, -0.3), lineWidth: lineWidth + 10 });
      pen.path(way, { line: road, lineWidth });
      // Plants and tower are sized for a height of 320; in the view of 150 they shrink to about
      // 0.47.
      const size = height / 320;
      for (const [x, y, scale] of [
        [0.12, 0.66, 1],
        [0.9, 0.62, 0.85],
        [0.8, 0.88, 1.15],
      ] as const) {
        pen.within(x * width, y * height, scale * size, 0, () => plant(pen));
      }
      tower(pen, 0.27 * width, 0.9 * height, 1.1 * size);
    },
  };
}

const views: Readonly<Record<string, (land: Land) => PictureData>> = {
  small: (land) => icon((pen) => globe(pen, land), 111),
  big: (land) => view(440, 320, land),
  wide: (land) => view(284, 150, land),
  pet: (land) => view(240, 200, land),
};

/** "battleMap/1/small" and so on. */
export default function battleMap(path: string): PictureData | null {
  const [, id, name = ""] = /^battleMap\/(\d+)\/(\w+)$/.exec(path) ?? [];
  // Ids count from 1 and start over after the last land. A path that doesn't match gives NaN,
  // which finds no land.
  const land = lands[(Number(id) - 1) % lands.length];
  return (id && land && views[name]?.(land)) || null;
}
