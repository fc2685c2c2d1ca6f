/*
 * Draws the grounds, light effects and tier panel that talents are shown with, all as fixed shapes
 * kept by path.
 */
import type { PictureData } from "@/engine";
import { shade } from "../shade";
import { icon, round, solid } from "../shapes";
import { palette, RADIUS } from "../style";

/* What talents stand on, in the pop-up that spreads points over them. */

const star = (points: number, outer: number, inner: number): string => {
  // Corners go clockwise from the top, outer and inner by turns. star(8, 50, 39) has 16 of them,
  // 22.5 degrees apart: the first is at 50, 0 and the fifth at 100, 50.
  const corners = Array.from({ length: 2 * points }, (_, i) => {
    const radius = i % 2 === 0 ? outer : inner;
    const angle = (Math.PI * i) / points;
    return `${50 + radius * Math.sin(angle)} ${50 - radius * Math.cos(angle)}`;
  });
  return `M${corners.join("L")}Z`;
};

const pictures: Readonly<Record<string, PictureData>> = {
  /** Around talents that raise a value. */
  "talent/status": icon((pen) => solid(pen, round(50, 50, 46), palette.blue, [4, 96])),
  /** Around those that do something of their own. */
  "talent/special": icon((pen) => solid(pen, star(8, 50, 39), palette.yellow, [0, 100])),
  "talent/rays": {
    width: 116,
    height: 116,
    source(pen) {
      // Eight beams. Their outer corners lie about 57.5 from the middle, inside the 58 there is,
      // so they stay whole at each turn.
      for (let angle = 0; angle < 360; angle += 45)
        pen.within(58, 58, 1, angle, () =>
          pen.path("M0 0L-13 -56H13Z", { fill: palette.yellow, alpha: 0.4 }),
        );
    },
  },
  "talent/gleam": {
    width: 60,
    height: 80,
    source: (pen) => pen.path("M34 0H58L26 80H2Z", { fill: "#ffffff", alpha: 0.5 }),
  },
  "talent/light": {
    width: 100,
    height: 100,
    source: (pen) => pen.ellipse(50, 50, 48, 48, { fill: "#ffffff", alpha: 0.8 }),
  },
  /** Behind a tier that takes points. */
  "talent/open": {
    width: 64,
    height: 64,
    borders: [28, 28, 28, 28],
    source(pen) {
      pen.box(0, 0, 64, 64, RADIUS, { fill: shade(palette.panel, 0.25) });
      // The radius shrinks by the same 3 as the edge, which keeps the rim even around the corners.
      pen.box(3, 3, 58, 58, RADIUS - 3, { fill: palette.panel });
    },
  },
};

export default pictures;
