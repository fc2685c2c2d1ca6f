import type { PictureData } from "@/engine";
import { icon } from "../shapes";
import { palette } from "../style";

const { ink, red } = palette;

/* What shows among many players. */

const pictures: Readonly<Record<string, PictureData>> = {
  /** In place of the face of somebody who is out: a place for the rank. */
  "fight/knocked_out": icon((pen) => {
    pen.box(2, 8, 96, 88, 18, { fill: ink, alpha: 0.75 });
    pen.path("M18 24L82 80M82 24L18 80", { line: red, lineWidth: 12, alpha: 0.75 });
  }),
  /** Around a player's target. */
  "fight/aim": icon((pen) => {
    for (const [line, lineWidth] of [
      [ink, 13],
      [red, 7],
    ] as const) {
      pen.ellipse(50, 50, 36, 36, { line, lineWidth });
      pen.path("M50 4V22M50 96V78M4 50H22M96 50H78", { line, lineWidth });
    }
  }),
  /** Its ends fit together. */
  "fight/aim_line": {
    width: 24,
    height: 8,
    source: (pen) => pen.box(2, 2, 14, 4, 2, { fill: "#ffffff" }),
  },
};

export default pictures;
