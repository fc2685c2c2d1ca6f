/*
 * Holds a single fixed badge, 72 by 92, that reads 16+ over a line of Chinese; each shape covers
 * part of the one before, so their order counts.
 */
import type { PictureData } from "@/engine";
import { LINE, palette } from "../style";

/** The notice of the age that the game is for. */
const ages: Readonly<Record<string, PictureData>> = {
  "UI/age_16": {
    width: 72,
    height: 92,
    source(pen) {
      pen.box(0, 0, 72, 92, 14, { fill: palette.ink });
      pen.box(LINE, LINE, 64, 84, 10, { fill: palette.blue });
      pen.text("16+", 36, 34, 32, { fill: "#ffffff", line: palette.ink, lineWidth: 5 });
      pen.text("适龄提示", 36, 70, 14, { fill: "#ffffff" });
    },
  },
};

export default ages;
