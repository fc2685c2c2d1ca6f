/*
 * Paints the banner behind a player's name from back to front: dark base, evening gradient, faint
 * stars, far towers and hills, near hills. The hills helper closes a ridge line along the banner's
 * rounded foot.
 */
import type { Ink, PictureData } from "@/engine";
import { palette, RADIUS } from "../style";

const WIDTH = 560;
const HEIGHT = 204;

/** Closed along the banner's foot, whose corners are round. */
const hills = (ridge: string): string =>
  `${ridge}V${HEIGHT - RADIUS}a${RADIUS} ${RADIUS} 0 0 1 ${-RADIUS} ${RADIUS}H${RADIUS}` +
  `a${RADIUS} ${RADIUS} 0 0 1 ${-RADIUS} ${-RADIUS}Z`;

const STAR = "M0 -20L6 -7L20 -5L10 5L13 19L0 12L-13 19L-10 5L-20 -5L-6 -7Z";
const TOWER = "M-17 40V10H-12V-2H-17V-19H-9V-12H-4V-19H4V-12H9V-19H17V-2H12V10H17V40Z";

export default {
  /** Behind a player's name and head: evening over the hills where the towers stand. */
  "profile/banner": {
    width: WIDTH,
    height: HEIGHT,
    source(pen) {
      const shape = (path: string, x: number, y: number, scale: number, ink: Ink) =>
        pen.within(x, y, scale, 0, () => pen.path(path, ink));
      pen.box(0, 0, WIDTH, HEIGHT, RADIUS, { fill: palette.ink });
      // Starts 4 lower than the dark box, which leaves a dark strip along the top.
      pen.box(0, 4, WIDTH, HEIGHT - 4, RADIUS, {
        fill: { from: [0, 4], to: [0, HEIGHT], colors: ["#2f2a80", "#8a6cf0"] },
      });
      const light = { fill: "#ffffff", alpha: 0.14 };
      shape(STAR, 26, 36, 0.6, light);
      shape(STAR, 296, 60, 1.2, light);
      shape(STAR, 424, 92, 0.7, light);
      const far = { fill: "#5a4cc4" };
      // The towers end at y 146 and 144, below the far ridge, and share its color, so they merge
      // with it.
      shape(TOWER, 232, 106, 1, far);
      shape(TOWER, 392, 112, 0.8, far);
      // A ridge has to end at the full width, here 170 + 150 + 150 + 90 = 560, because hills goes
      // straight down from there.
      pen.path(hills("M0 142q80 -46 170 -6q70 -34 150 -2q90 -44 150 4q50 -22 90 -4"), far);
      pen.path(hills("M0 172q110 -36 230 -4q120 -30 220 2q60 -18 110 -6"), { fill: "#37309a" });
    },
  },
} satisfies Readonly<Record<string, PictureData>>;
