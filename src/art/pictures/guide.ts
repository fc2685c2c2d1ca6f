import type { Pen, PictureData } from "@/engine";
import { rounded } from "../shade";
import { icon } from "../shapes";
import { palette } from "../style";

const { ink, highlight } = palette;

/* What the tutorial points with. */

const pictures: Readonly<Record<string, PictureData>> = {
  /** Goes around what the player is to look at. */
  "Guide/frame": {
    width: 60,
    height: 60,
    borders: [26, 26, 26, 26],
    source(pen) {
      pen.box(4, 4, 52, 52, 16, { line: ink, lineWidth: 8 });
      pen.box(4, 4, 52, 52, 16, { line: highlight, lineWidth: 4 });
    },
  },
  /** The way of a finger that drags. */
  "Guide/track": {
    width: 60,
    height: 60,
    borders: [26, 0, 26, 0],
    source(pen) {
      pen.box(0, 18, 60, 24, 12, { fill: rounded(highlight, 18, 42) });
    },
  },
  "Guide/light": icon((pen: Pen) => {
    for (let i = 0; i < 8; i++)
      pen.within(50, 50, 1, i * 45, () =>
        pen.path("M-6 -20L0 -50L6 -20Z", { fill: highlight, alpha: 0.8 }),
      );
    pen.ellipse(50, 50, 32, 32, { fill: rounded("#7d6bff", 18, 82), line: ink, lineWidth: 4 });
  }),
};

export default pictures;
