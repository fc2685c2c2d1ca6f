import type { PictureData } from "@/engine";
import { icon, round, sign, solid } from "../shapes";
import { palette } from "../style";

/* What stands on the cards besides their figures. */

const { ink } = palette;

const pictures: Readonly<Record<string, PictureData>> = {
  /** Darkens the lower end of a card, so that its figure fades and texts can be read. */
  "cards/shadow": {
    width: 32,
    height: 64,
    smooth: true,
    source(pen) {
      const colors = [`${ink}00`, `${ink}b0`, `${ink}d0`];
      pen.box(0, 0, 32, 64, 0, { fill: { from: [0, 0], to: [0, 64], colors } });
    },
  },
  /** To the talents of a deck. */
  "cards/talents": icon((pen) => {
    solid(pen, round(50, 48, 44), palette.violet, [4, 92], 4);
    sign(pen, "star", 50, 46, palette.violet, 1.4);
  }, 72),
  /** Where a card can go. */
  "cards/empty": {
    width: 100,
    height: 100,
    source(pen) {
      pen.path("M50 26V74M26 50H74", { line: "#ffffff", lineWidth: 12, alpha: 0.35 });
    },
  },
};

export default pictures;
