/*
 * Draws the parts of a compass that turns to pick one of eight places, and the icon for a kill.
 * Rim, slices and winner's light are separate pictures, so the slices can turn while the rim
 * stays. They share one size, middle and number of places, which must agree for the parts to fit
 * over each other.
 */
import type { PictureData } from "@/engine";
import { shade } from "../shade";
import { icon, round, sign, solid } from "../shapes";
import { LINE, palette } from "../style";
import { slice } from "../wheel";

const SIZE = 520;
const MIDDLE = SIZE / 2;
const PLACES = 8;

/** The rim of the compass, with a nail between two places. */
const rim: PictureData = {
  width: SIZE,
  height: SIZE,
  source(pen) {
    const disc = (radius: number, fill: string) =>
      pen.ellipse(MIDDLE, MIDDLE, radius, radius, { fill, line: palette.ink, lineWidth: LINE });
    disc(256, shade(palette.teal, -0.35));
    disc(246, palette.teal);
    disc(222, palette.ink);
    // Starts at the top and goes clockwise, since y grows downwards: nail 4 is at 90 degrees, at
    // (494, 260). At 234 from the middle the nails stay on the teal band between 222 and 246.
    for (let i = 0; i < 2 * PLACES; i++) {
      const angle = (i * Math.PI) / PLACES;
      const [x, y] = [MIDDLE + 234 * Math.sin(angle), MIDDLE - 234 * Math.cos(angle)];
      pen.ellipse(x, y, 6, 6, { fill: i % 2 ? palette.yellow : "#ffffff" });
    }
  },
};

/** What turns: a slice for each place, and a star in the middle. */
const face: PictureData = {
  width: SIZE,
  height: SIZE,
  source(pen) {
    for (let i = 0; i < PLACES; i++) {
      // The two fills alternate all the way round only while `PLACES` is even.
      const fill = i % 2 ? palette.panel : shade(palette.violet, -0.15);
      pen.within(MIDDLE, MIDDLE, 1, (360 / PLACES) * i, () =>
        pen.path(slice(220, PLACES), { fill, line: palette.ink, lineWidth: LINE }),
      );
    }
    pen.within(MIDDLE, MIDDLE, 1, 0, () => {
      solid(pen, "M-62 0a62 62 0 1 1 124 0a62 62 0 1 1 -124 0Z", palette.yellow, [-62, 62]);
      sign(pen, "compass", 0, 0, palette.yellow, 2.1);
    });
  },
};

/** Marks the place that has won. */
const light: PictureData = {
  width: 170,
  height: 210,
  source(pen) {
    // Scaled by 0.92, the slice of 220 reaches about 202 from the point (85, 206), short of the
    // upper edge.
    pen.within(85, 206, 0.92, 0, () => {
      pen.path(slice(220, PLACES), { fill: "#fff3b0", alpha: 0.35 });
      pen.path(slice(220, PLACES), { line: palette.highlight, lineWidth: 8 });
    });
  },
};

const needle: PictureData = {
  width: 64,
  height: 78,
  source: (pen) => solid(pen, "M8 8H56L32 68Z", palette.red, [8, 68]),
};

/** For each time that somebody has brought the boss down. */
const kill = icon((pen) => {
  solid(pen, round(50, 50, 42), palette.red, [8, 92]);
  sign(pen, "skull", 50, 50, palette.red, 1.5);
});

export default {
  "worldboss/kill": kill,
  "worldboss/compass/zp_bg": rim,
  "worldboss/compass/zp_zhuanpan": face,
  "worldboss/compass/zp_xuanzhong": light,
  "worldboss/compass/needle": needle,
};
