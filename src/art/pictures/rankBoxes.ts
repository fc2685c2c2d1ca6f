/*
 * Draws the plates under boxes won in fights, the tags that hang over them and the advert sign.
 * The state of a box shows only in the color handed to plate, and the tags share one outline that
 * differs in its lower edge.
 */
import type { Color, PictureData } from "@/engine";
import { rounded, shade } from "../shade";
import { block, icon, sign, solid } from "../shapes";
import { LINE, palette, RADIUS, SHADOW } from "../style";

/** What a box won in a fight stands on. */
function plate(color: Color): PictureData {
  const high = 80 - SHADOW.height;
  return {
    width: 80,
    height: 80,
    borders: [32, 32, 32, 36],
    source(pen) {
      pen.box(0, SHADOW.height, 80, high, RADIUS, { fill: palette.ink, alpha: SHADOW.alpha });
      pen.box(0, 0, 80, high, RADIUS, { fill: palette.ink });
      pen.box(LINE, LINE, 80 - 2 * LINE, high - 2 * LINE, RADIUS - LINE, {
        fill: shade(color, 0.45),
      });
      const rim = LINE + 3;
      // The radius shrinks by the same rim as the box, which keeps the corners concentric with the
      // outer ones.
      pen.box(rim, rim, 80 - 2 * rim, high - 2 * rim, RADIUS - rim, {
        fill: rounded(color, rim, high),
      });
    },
  };
}

/** Hangs over a box and names what the player can do with it. */
const tag = (color: Color, tail: string): PictureData => ({
  width: 112,
  height: 42,
  // The tail is spliced into the lower edge, drawn from right to left. "64L56 39L48 32" adds a tip
  // that hangs to y 39, while "56" is merely a stop on a straight edge.
  source: (pen) =>
    solid(pen, `M20 4H92a14 14 0 0 1 0 28H${tail}H20a14 14 0 0 1 0 -28Z`, color, [4, 32]),
});

const rankBoxes: Readonly<Record<string, PictureData>> = {
  "rankBoxes/waiting": plate("#5a68d8"),
  "rankBoxes/unlocking": plate(palette.teal),
  "rankBoxes/ready": plate(palette.yellow),
  "rankBoxes/call": tag(palette.green, "64L56 39L48 32"),
  "rankBoxes/next": tag(palette.blue, "56"),
  /** Something can be had for watching an advert. */
  "UI/advert": icon((pen) => {
    solid(pen, block(6, 16, 88, 66, 16), palette.violet, [16, 82], 6);
    sign(pen, "play", 52, 49, palette.violet, 1.15);
  }, 48),
};

export default rankBoxes;
