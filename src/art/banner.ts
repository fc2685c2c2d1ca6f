import type { Color, Pen, PictureData } from "@/engine";
import { rounded } from "./shade";
import { LINE, palette, RADIUS } from "./style";

interface Banner {
  readonly width: number;
  readonly height: number;
  readonly sky: Color;
  /** From the back to the front: where each begins, how high it bends, and its color. */
  readonly hills?: readonly (readonly [y: number, bend: number, color: Color])[];
  /** What stands there. */
  readonly scene: (pen: Pen) => void;
}

/** A view in a frame with round corners, for words to stand on. */
export const banner = ({ width, height, sky, hills = [], scene }: Banner): PictureData => ({
  width,
  height,
  source(pen) {
    const [right, floor] = [width - LINE, height - LINE];
    pen.box(0, 0, width, height, RADIUS + LINE, { fill: palette.ink });
    const inside = [LINE, LINE, width - 2 * LINE, height - 2 * LINE, RADIUS] as const;
    pen.box(...inside, { fill: rounded(sky, 0, height, 0.25) });
    for (const [y, bend, color] of hills) {
      const crest = `M${LINE} ${y}Q${width / 4} ${y - bend} ${width / 2} ${y}T${right} ${y}`;
      const corners =
        `V${floor - RADIUS}Q${right} ${floor} ${right - RADIUS} ${floor}H${LINE + RADIUS}` +
        `Q${LINE} ${floor} ${LINE} ${floor - RADIUS}Z`;
      pen.path(crest + corners, { fill: rounded(color, 70, height, 0.12) });
    }
    scene(pen);
  },
});
