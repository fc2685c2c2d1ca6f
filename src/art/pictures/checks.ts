/*
 * Draws the check box and its mark as two separate pictures, the mark 4 wider than the box.
 */
import type { PictureData } from "@/engine";
import { LINE, palette } from "../style";

const checks: Readonly<Record<string, PictureData>> = {
  "UI/check_box": {
    width: 44,
    height: 44,
    source(pen) {
      pen.box(0, 0, 44, 44, 12, { fill: palette.ink });
      pen.box(LINE, LINE + 2, 36, 34, 9, { fill: palette.inset });
    },
  },
  "UI/check_mark": {
    width: 48,
    height: 44,
    source(pen) {
      const stroke = "M9 23L20 34L39 10";
      // The wider ink line below leaves a rim of 3.5 around the colored stroke.
      pen.path(stroke, { line: palette.ink, lineWidth: 15 });
      pen.path(stroke, { line: palette.good, lineWidth: 8 });
    },
  },
};

export default checks;
