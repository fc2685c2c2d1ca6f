/*
 * Answers a path with a picture for the season's sign-in: one banner, one frame, or a tag with the
 * number of a day. Banner and frame are constants, while a tag is built anew for each call from
 * the digits at the end of the path. Other paths get null.
 */
import type { PictureData } from "@/engine";
import { rounded, shade } from "../shade";
import { gleam, solid } from "../shapes";
import { palette, RADIUS } from "../style";

const BANNER = "seasonsign/sjqd_bj";

/** The sun over a row of hills: another day. */
const banner: PictureData = {
  width: 542,
  height: 220,
  source(pen) {
    const sky = shade(palette.blue, 0.1);
    pen.box(0, 0, 542, 220, RADIUS, { fill: rounded(sky, 0, 220, 0.35) });
    const [x, y] = [453, 110];
    for (let i = 0; i < 12; i++) {
      // The rays start 84 from the center and the disc ends at 78, so a ring of sky stays between
      // them.
      pen.within(x, y, 1, i * 30, () => {
        pen.path("M-12 -84L0 -108L12 -84Z", { fill: palette.yellow, alpha: 0.7 });
      });
    }
    pen.ellipse(x, y, 78, 78, { fill: palette.yellow, alpha: 0.75 });
    for (const [left, top, size] of [
      [40, 52, 1],
      [268, 26, 0.7],
    ] as const) {
      pen.within(left, top, size, 0, () => {
        pen.path("M0 30A18 18 0 0 1 16 4A26 26 0 0 1 64 0A20 20 0 0 1 86 30Z", {
          fill: "#ffffff",
          alpha: 0.35,
        });
      });
    }
    // Comes last so that the hills overlap the bottom of the sun, which shows through them a
    // little because they are not opaque.
    pen.path(
      `M0 190Q90 140 200 182Q330 130 542 186V200a20 20 0 0 1 -20 20H20a20 20 0 0 1 -20 -20Z`,
      {
        fill: shade(palette.green, -0.1),
        alpha: 0.8,
      },
    );
  },
};

/** Around the day that counts. */
const frame: PictureData = {
  width: 80,
  height: 80,
  borders: [32, 32, 32, 32],
  source(pen) {
    // The wide ink line must come first: the green one follows the same box at half the width and
    // would vanish beneath it.
    pen.box(4, 4, 72, 72, RADIUS, { line: palette.ink, lineWidth: 8 });
    pen.box(4, 4, 72, 72, RADIUS, { line: palette.green, lineWidth: 4 });
  },
};

/** On a tag that hangs from the upper edge. */
const dayNumber = (day: string): PictureData => ({
  width: 84,
  height: 34,
  source(pen) {
    solid(
      pen,
      "M10 4H74a6 6 0 0 1 6 6V20a8 8 0 0 1 -8 8H12a8 8 0 0 1 -8 -8V10a6 6 0 0 1 6 -6Z",
      palette.violet,
      [4, 28],
    );
    gleam(pen, "M14 9H30", 3);
    pen.text(`第${day}天`, 42, 16, 19, { fill: "#ffffff", line: palette.ink, lineWidth: 3 });
  },
});

/** For the sign-ins, and for the days on which enough was paid. */
const DAY_NUMBER =
  /^(?:seasonsign\/sjqd_|Activity\/signIn\/day|Activity\/CumulativeRecharge\/pic_lc_day)(\d+)$/;

export default function seasonSign(path: string): PictureData | null {
  if (path === BANNER) return banner;
  if (path === "Activity/signIn/frame") return frame;
  // The digits stay text, so "Activity/signIn/day7" gives "7", leading zeros are kept and even "0"
  // counts as a day. Without a match the result is undefined, hence null.
  const day = DAY_NUMBER.exec(path)?.[1];
  return day ? dayNumber(day) : null;
}
