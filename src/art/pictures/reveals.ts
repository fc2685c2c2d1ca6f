/*
 * Draws pictures for moments when something is revealed: a medal, a stage, the back of a card and
 * a speech bubble. They are exported as one record keyed by picture path, and each drawing paints
 * its rearmost layer first.
 */
import type { Pen, PictureData } from "@/engine";
import { shade } from "../shade";
import { block, gleam, icon, round, sign, solid } from "../shapes";
import { LINE, palette, SHADOW } from "../style";

const { ink } = palette;

/** The edge of a cookie: a star with many blunt points. */
function cookie(x: number, y: number, radius: number, points: number): string {
  // Even corners reach the full radius and odd ones 88 percent of it. With 14 points there are 28
  // corners; corner 0 lies at the top and corner 14 at the bottom, which gives the medal its span
  // of 8 to 216.
  const corners = Array.from({ length: 2 * points }, (_, i) => {
    const angle = (i / points) * Math.PI;
    const reach = i % 2 === 0 ? radius : radius * 0.88;
    return `${x + reach * Math.sin(angle)} ${y - reach * Math.cos(angle)}`;
  });
  return `M${corners.join("L")}Z`;
}

/** A medal with two ribbons; the level goes into its middle. */
function medal(pen: Pen): void {
  // The ribbons lean 16 degrees in opposite directions and come first, so the medal covers their
  // upper ends.
  for (const side of [-1, 1]) {
    pen.within(120, 130, 1, 16 * -side, () => {
      const x = 34 * side;
      solid(pen, `M${x - 24} 20H${x + 24}V112L${x} 92L${x - 24} 112Z`, palette.red, [20, 112]);
    });
  }
  solid(pen, cookie(120, 112, 104, 14), palette.yellow, [8, 216]);
  solid(pen, round(120, 112, 74), palette.panel, [38, 186]);
  pen.path(round(120, 112, 84), { line: shade(palette.yellow, 0.5), lineWidth: 5 });
  gleam(pen, "M66 84Q80 52 112 46", 7);
}

const reveals: Readonly<Record<string, PictureData>> = {
  "UI/medal": { width: 240, height: 260, source: medal },
  /** What a new hero stands on. */
  "UI/stage": {
    width: 360,
    height: 130,
    source(pen) {
      // The shadow shares the stage's top at y 16 but reaches down to 128 instead of 104, and
      // therefore shows below it.
      pen.ellipse(180, 72, 178, 56, { fill: ink, alpha: SHADOW.alpha });
      solid(pen, round(180, 60, 164, 44), palette.blue, [16, 104], 18);
      pen.ellipse(180, 58, 128, 30, { fill: "#ffffff", alpha: 0.25 });
      pen.ellipse(180, 58, 84, 18, { fill: "#ffffff", alpha: 0.35 });
    },
  },
  /** Nobody knows yet what is on the other side. */
  "UI/card_back": icon((pen) => {
    solid(pen, block(4, 4, 92, 92, 14), palette.panel, [4, 96]);
    pen.path(block(13, 13, 74, 74, 8), { line: palette.rim, lineWidth: 4 });
    sign(pen, "star", 50, 50, palette.panel, 1.3);
  }, 240),
  /** Somebody says something. */
  "UI/speech": {
    width: 80,
    height: 70,
    borders: [42, 26, 26, 36],
    source(pen) {
      // The tail lies between x 22 and 38 and below y 48, within the left border of 42 and the
      // lower one of 36, so stretching leaves it in shape.
      const shape = "M22 4H58Q76 4 76 22V30Q76 48 58 48H38L22 64V48Q4 48 4 30V22Q4 4 22 4Z";
      pen.path(shape, { fill: "#ffffff", line: ink, lineWidth: LINE });
    },
  },
};

export default reveals;
