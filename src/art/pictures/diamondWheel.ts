/*
 * Draws the wheel from the outside in: the rim, twelve slices turned around the middle, and the
 * hub, which hides the points of the slices.
 */
import type { PictureData } from "@/engine";
import { shade } from "../shade";
import { LINE, palette } from "../style";
import { slice } from "../wheel";

const SIZE = 560;
const MIDDLE = SIZE / 2;
const PLACES = 12;

/** A slice for each reward around the hub that the draw stands on. */
const wheel: PictureData = {
  width: SIZE,
  height: SIZE,
  source(pen) {
    const line = { line: palette.ink, lineWidth: LINE };
    const disc = (radius: number, fill: string) =>
      pen.ellipse(MIDDLE, MIDDLE, radius, radius, { fill, ...line });
    disc(276, shade(palette.blue, -0.35));
    disc(268, palette.blue);
    for (let i = 0; i < PLACES; i++)
      pen.within(MIDDLE, MIDDLE, 1, (360 / PLACES) * i, () => {
        // Two colors alternate, which needs an even number of places: with an odd one, the last
        // and the first slice would look alike.
        const fill = i % 2 ? palette.panel : shade(palette.violet, -0.15);
        pen.path(slice(256, PLACES), { fill, ...line });
      });
    disc(152, palette.blue);
    disc(144, palette.inset);
  },
};

export default { "Activity/DiamondLottery/wheel": wheel };
