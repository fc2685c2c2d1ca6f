import type { Color, Pen, PictureData } from "@/engine";
import { rounded, shade } from "../shade";
import { block, gleam, icon, round, sign, solid } from "../shapes";
import { LINE, palette, RADIUS } from "../style";

const { ink, violet } = palette;

/** Gold, silver and bronze. */
const metals = [palette.yellow, "#c3cde8", "#d9935c"] as const;

/** For the first three of a ranking, whose place goes on it. */
function rosette(color: Color): PictureData {
  return {
    width: 72,
    height: 72,
    source(pen) {
      solid(pen, "M20 38L12 68L24 63L31 70L36 46Z", palette.red, [38, 70]);
      solid(pen, "M52 38L60 68L48 63L41 70L36 46Z", palette.red, [38, 70]);
      solid(pen, round(36, 32, 27), color, [5, 59]);
      pen.ellipse(36, 32, 19, 19, { fill: shade(color, -0.2) });
      gleam(pen, "M15 26Q18 14 30 11", 4);
    },
  };
}

/** A field like those on every panel, with a rim in its color. */
const ground = (color: Color): PictureData => ({
  width: 64,
  height: 64,
  borders: [28, 28, 28, 28],
  source(pen) {
    pen.box(0, 0, 64, 64, RADIUS, { fill: ink });
    pen.box(LINE, LINE, 64 - 2 * LINE, 64 - 2 * LINE, RADIUS - LINE, { fill: color });
    const rim = 2 * LINE - 1;
    const fill = rounded(shade(color, -0.5), rim, 64 - rim, 0.16);
    pen.box(rim, rim, 64 - 2 * rim, 64 - 2 * rim, RADIUS - rim, { fill });
  },
});

/** What one of the first three stands on, as high as it has to be. */
const step = (color: Color): PictureData => ({
  width: 96,
  height: 64,
  borders: [24, 30, 24, 8],
  source(pen) {
    solid(pen, "M4 22Q4 16 10 16H86Q92 16 92 22V60H4Z", shade(color, -0.25), [16, 60]);
    solid(pen, block(4, 4, 88, 18, 8), color, [4, 22]);
    gleam(pen, "M12 10H84", 3);
  },
});

/** Evening, for those whom everybody looks at. */
const stage: PictureData = {
  width: 96,
  height: 96,
  borders: [28, 28, 28, 28],
  source(pen) {
    pen.box(0, 0, 96, 96, RADIUS, { fill: ink });
    const fill = { from: [0, 4], to: [0, 96], colors: ["#2f2a80", "#6a5be0"] } as const;
    pen.box(0, 4, 96, 92, RADIUS, { fill });
  },
};

/** The way to the best of last season. */
function hall(pen: Pen): void {
  const [gold, silver, bronze] = metals;
  for (const [letter, x, top, color] of [
    ["2", 8, 58, silver],
    ["3", 64, 66, bronze],
    ["1", 36, 46, gold],
  ] as const) {
    solid(pen, block(x, top, 28, 92 - top, 4), color, [top, 92]);
    sign(pen, { letter }, x + 14, top + 15, color, 0.5);
  }
  sign(pen, "crown", 50, 24, palette.orange, 0.95);
}

export default {
  "ranking/1": rosette(metals[0]),
  "ranking/2": rosette(metals[1]),
  "ranking/3": rosette(metals[2]),
  "ranking/ground/1": ground(metals[0]),
  "ranking/ground/2": ground(metals[1]),
  "ranking/ground/3": ground(metals[2]),
  "ranking/ground/own": ground(violet),
  "ranking/step/1": step(metals[0]),
  "ranking/step/2": step(metals[1]),
  "ranking/step/3": step(metals[2]),
  "ranking/stage": stage,
  "ranking/hall": icon(hall),
  "ranking/tag_own": {
    width: 104,
    height: 36,
    source(pen) {
      solid(pen, block(4, 4, 96, 28, 10), violet, [4, 32]);
      pen.text("我的排名", 52, 18, 20, { fill: "#ffffff", line: ink, lineWidth: 3 });
    },
  },
} satisfies Readonly<Record<string, PictureData>>;
