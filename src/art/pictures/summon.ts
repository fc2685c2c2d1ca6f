/*
 * Draws the stage for a summoning as seen at a slant, so its circles become ellipses: a shadow,
 * two steps, then lines of light on the upper step.
 */
import type { PictureData } from "@/engine";
import { rounded, shade } from "../shade";
import { palette } from "../style";

const stone = "#8b93dd";

/** A round stage with a star laid into it, on which heroes are summoned. */
const place: PictureData = {
  width: 620,
  height: 250,
  source(pen) {
    pen.ellipse(310, 150, 306, 94, { fill: palette.ink, alpha: 0.3 });
    // Each step is two discs, a darker side and a lighter top 18 or 14 higher, painted from the
    // ground up.
    for (const [y, rx, ry, color] of [
      [140, 290, 86, shade(stone, -0.3)],
      [122, 290, 86, stone],
      [112, 232, 66, shade(stone, -0.2)],
      [98, 232, 66, shade(stone, 0.25)],
    ] as const) {
      pen.ellipse(310, y, rx + 4, ry + 4, { fill: palette.ink });
      pen.ellipse(310, y, rx, ry, { fill: rounded(color, y - ry, y + ry, 0.15) });
    }
    const light = { line: palette.highlight, lineWidth: 5, alpha: 0.9 } as const;
    pen.ellipse(310, 98, 196, 52, light);
    pen.ellipse(310, 98, 132, 35, light);
    // Six points, flat on the ground.
    const corner = (i: number, r: number): string => {
      const angle = (i * Math.PI) / 3 + Math.PI / 6;
      // 0.265 is about 52 / 196, so the corners lie on the outer ring: corner 0, at 30 degrees, is
      // near 480, 124.
      return `${310 + r * Math.cos(angle)} ${98 + 0.265 * r * Math.sin(angle)}`;
    };
    for (const first of [0, 1]) {
      // Corners 0, 2, 4 and then 1, 3, 5 give two triangles that cross to make the star.
      const [a, b, c] = [0, 2, 4].map((i) => corner(i + first, 196));
      pen.path(`M${a}L${b}L${c}Z`, light);
    }
  },
};

export default { "summon/place": place };
