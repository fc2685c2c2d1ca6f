/*
 * Draws the shadow and the glow that figures share.
 */
import { Picture } from "@/engine";
import { palette, SHADOW } from "./style";

/* What all figures on the board have around them. */

export const shadow = new Picture({
  width: 90,
  height: 20,
  source: (pen) => pen.ellipse(45, 10, 45, 10, { fill: palette.ink, alpha: SHADOW.alpha }),
});

export const light = new Picture({
  width: 150,
  height: 150,
  // The discs overlap, so the glow builds up in steps, from 0.22 at the rim to about 0.53 in the
  // middle.
  source(pen) {
    for (const radius of [75, 62, 50]) {
      pen.ellipse(75, 75, radius, radius, { fill: palette.highlight, alpha: 0.22 });
    }
  },
});
