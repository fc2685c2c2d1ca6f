/*
 * Draws a cup, a wreathed shield, two layers for the heads of winner and loser, and a green arrow,
 * keyed by picture path. Each source paints from back to front, so reordering its calls changes
 * what is hidden.
 */
import type { Pen, PictureData } from "@/engine";
import { rounded, shade } from "../shade";
import { block, gleam, icon, round, sign, solid } from "../shapes";
import { LINE, palette } from "../style";

const { ink, yellow, violet } = palette;

/** What the last one left gets. */
function cup(pen: Pen): void {
  // Multiplying x by side mirrors one handle around x 50: it starts at 72 on the right and at 28
  // on the left. Both come before the bowl, which covers their inner ends.
  for (const side of [1, -1])
    pen.within(50, 0, 1, 0, () => {
      const path = `M${22 * side} 18H${40 * side}Q${42 * side} 42 ${14 * side} 48`;
      // The same path twice: the wider dark stroke leaves a rim of LINE on either side of the
      // yellow one.
      pen.path(path, { line: ink, lineWidth: 8 + 2 * LINE });
      pen.path(path, { line: shade(yellow, -0.15), lineWidth: 8 });
    });
  solid(pen, "M44 56H56V76H44Z", shade(yellow, -0.2), [56, 76]);
  solid(pen, block(26, 74, 48, 18, 5), violet, [74, 92]);
  solid(pen, "M24 8H76Q78 56 50 62Q22 56 24 8Z", yellow, [8, 62]);
  sign(pen, "crown", 50, 32, yellow, 0.75);
  gleam(pen, "M31 16Q31 34 37 44");
}

/** Leaves of gold around a shield, for the champion's head. */
const champion: PictureData = {
  width: 400,
  height: 340,
  source(pen) {
    for (const side of [1, -1])
      for (let i = 0; i < 8; i++) {
        // Eight leaves a side run from -62 to 71 degrees along an ellipse, leaving gaps at top and
        // bottom. For i = 0 on the right, the leaf sits near (270, 36) and turns by 332; its
        // mirror image sits near (130, 36) and turns by 28.
        const degrees = 19 * i - 62;
        const angle = (degrees * Math.PI) / 180;
        const x = 200 + side * 150 * Math.cos(angle);
        const y = 160 + 140 * Math.sin(angle);
        const turn = 180 + side * (90 - degrees);
        pen.within(x, y, 1, turn, () =>
          solid(
            pen,
            "M0 -34Q20 -6 0 30Q-20 -6 0 -34Z",
            shade(yellow, i % 2 ? 0 : -0.15),
            [-34, 30],
          ),
        );
      }
    solid(pen, round(200, 168, 112), violet, [56, 280], 8);
    pen.path(round(200, 168, 100), { line: shade(violet, 0.45), lineWidth: 5 });
  },
};

export default {
  "PeakMatch/cup": icon(cup),
  "PeakMatch/champion": champion,
  /** Behind the head of who has won a round. */
  "PeakMatch/won": {
    width: 100,
    height: 100,
    source(pen) {
      pen.box(0, 0, 100, 100, 24, { fill: ink });
      // Inset and radius both change by 3, so the dark edge stays even around the corners.
      pen.box(3, 3, 94, 94, 21, { fill: rounded(yellow, 3, 97) });
    },
  },
  /** Over the head of who has lost it. */
  "PeakMatch/out": {
    width: 100,
    height: 100,
    source(pen) {
      pen.box(6, 6, 88, 88, 18, { fill: ink, alpha: 0.55 });
      const cross = "M34 34L66 66M66 34L34 66";
      pen.path(cross, { line: ink, lineWidth: 12 + 2 * LINE });
      pen.path(cross, { line: palette.red, lineWidth: 12 });
    },
  },
  /** Beside the larger of two numbers. */
  "PeakMatch/lead": {
    width: 32,
    height: 32,
    source: (pen) => solid(pen, "M16 4L28 17H21V28H11V17H4Z", palette.green, [4, 28]),
  },
} satisfies Readonly<Record<string, PictureData>>;
