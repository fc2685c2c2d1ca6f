/*
 * Describes the parts of a ladder in the night sky: sky, stars, cloud banks, rope, rungs, a star
 * and the badge for a finished task. Builders such as clouds and rung make variants of one drawing
 * from a height or a color, and the default export keys the results by picture path. The rainbow
 * colors are exported as well, and the rope uses the same list for its stripes.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { rounded, shade } from "../shade";
import { gleam, icon, sign, solid } from "../shapes";
import { LINE, palette, RADIUS } from "../style";

/* The ladder of the rainbow tasks, which leads from cloud to cloud through the night. */

const { ink, red, orange, yellow, green, blue, violet } = palette;

/**
 * The order matters: rope paints these as stripes from left to right.
 */
export const rainbow: readonly Color[] = [red, orange, yellow, green, blue, violet];

const twinkle = "M0 -12Q2 -2 12 0Q2 2 0 12Q-2 2 -12 0Q-2 -2 0 -12Z";

const stars: PictureData = {
  width: 640,
  height: 1400,
  source(pen) {
    for (let i = 1; i <= 110; i++) {
      // Steps of the golden ratio fill the sky without rows.
      const [x, y] = [640 * ((i * 0.618) % 1), (1400 * i) / 110];
      // Sizes cycle through four steps from 0.8 to 1.8. Every third star is a twinkle, except down
      // to y 130, where the crescent is: i = 3 lies at y 38 and stays a dot, i = 12 lies at y 153
      // and becomes a twinkle.
      const size = 0.8 + (i % 4) / 3;
      const isLarge = i % 3 === 0 && y > 130;
      if (isLarge) pen.within(x, y, size, 0, () => pen.path(twinkle, { fill: "#fff3b0" }));
      else pen.ellipse(x, y, 2 * size, 2 * size, { fill: "#ffffff", alpha: 0.55 });
    }
    solid(pen, "M566 24A40 40 0 1 0 602 82A34 34 0 0 1 566 24Z", "#ffe9a0", [20, 100]);
    pen.within(592, 46, 1.4, 0, () => pen.path(twinkle, { fill: "#fff3b0" }));
  },
};

/** A bank of clouds, deep enough to hide the end of the ladder. */
const clouds = (height: number): PictureData => ({
  width: 640,
  height,
  source(pen) {
    const light = rounded("#6f66dc", 0, height, 0.2);
    const puffs = Array.from({ length: 9 }, (_, i) => ({ x: 80 * i, r: i % 2 ? 62 : 48 }));
    // Two passes: first the whole bank grown by LINE in ink, then the whole bank in its own color.
    // Drawing puff by puff with its rim would leave dark arcs across the neighbors.
    for (const [rim, fill] of [
      [LINE, ink],
      [0, light],
    ] as const) {
      pen.box(0, 50 - rim, 640, height - 76 + 2 * rim, 0, { fill });
      for (const { x, r } of puffs) {
        pen.ellipse(x, 52, r + rim, 0.7 * r + rim, { fill });
        // 110 - r swaps the two widths, 48 and 62, so a wide puff above has a narrow one below.
        // With a rim of 4 the lower edge is height - 30 + 26 + 4, exactly the picture's foot.
        pen.ellipse(x, height - 30, 110 - r + rim, 26 + rim, { fill });
      }
    }
    for (const { x, r } of puffs)
      pen.path(`M${x - 0.6 * r} 38Q${x - 0.3 * r} 22 ${x} 20`, {
        line: "#ffffff",
        lineWidth: 6,
        alpha: 0.3,
      });
  },
});

/** A rope in the colors of the rainbow; one piece goes on where the other ends. */
const rope: PictureData = {
  width: 44,
  height: 40,
  source(pen) {
    pen.box(0, 0, 44, 40, 0, { fill: ink });
    // Six stripes of 6 take 36 of the 44, which leaves an ink edge of 4 on both sides as long as
    // LINE is 4.
    for (const [i, color] of rainbow.entries())
      pen.box(LINE + 6 * i, 0, 6, 40, 0, { fill: shade(color, 0.1) });
  },
};

const rung = (color: Color): PictureData => ({
  width: 120,
  height: 120,
  borders: [40, 40, 40, 40],
  source(pen) {
    pen.box(0, 6, 120, 114, RADIUS + LINE, { fill: ink, alpha: 0.3 });
    pen.box(0, 0, 120, 114, RADIUS + LINE, { fill: ink });
    // 112 and 106 are 120 and 114 less 8, written out for a LINE of 4; changing LINE alone would
    // make the margins uneven. The same holds for the box inside.
    pen.box(LINE, LINE, 112, 106, RADIUS, { fill: shade(color, 0.35) });
    pen.box(LINE + 3, LINE + 3, 106, 100, RADIUS - 3, { fill: rounded(color, 0, 114, 0.08) });
  },
});

const starPath =
  "M50 4Q54 4 57 10L66 30L88 33Q98 35 91 43L75 59L79 82Q80 93 70 88L50 78L30 88Q20 93 21 82L25 59L9 43Q2 35 12 33L34 30L43 10Q46 4 50 4Z";

const star = (pen: Pen): void => {
  solid(pen, starPath, yellow, [4, 90], 5);
  gleam(pen, "M38 30L45 14", 6);
};

export default {
  "rainbow/sky": {
    width: 8,
    height: 256,
    smooth: true,
    source: (pen) =>
      pen.box(0, 0, 8, 256, 0, {
        fill: { from: [0, 0], to: [0, 256], colors: ["#191850", "#332f8f", "#6a4fc0", "#c07bd0"] },
      }),
  },
  "rainbow/stars": stars,
  /** Above the ladder, and all that is below it. */
  "rainbow/clouds": clouds(120),
  "rainbow/ground": clouds(260),
  "rainbow/rope": rope,
  "rainbow/rung": rung(palette.panel),
  "rainbow/rung_closed": rung(palette.inset),
  "rainbow/star": icon(star, 92),
  /** A task is done. */
  "rainbow/done": {
    width: 132,
    height: 48,
    source(pen) {
      pen.box(0, 0, 132, 48, 24, { fill: ink });
      pen.box(LINE, LINE, 124, 40, 20, { fill: rounded(green, 4, 44, 0.2) });
      sign(pen, "check", 28, 24, green, 0.6);
      pen.text("已完成", 80, 24, 24, { fill: "#ffffff", line: ink, lineWidth: 5 });
    },
  },
} satisfies Record<string, PictureData>;
