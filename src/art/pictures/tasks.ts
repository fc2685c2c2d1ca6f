/*
 * Draws the pictures around tasks: sheets, a flag, the goal score, a swap sign and the ground for
 * the goal box. They are kept by path. The two sheets share one function and differ in color and
 * seal, and the ground hands its sky, hills and scene to banner.
 */
import type { Color, PictureData } from "@/engine";
import { banner } from "../banner";
import { shade } from "../shade";
import { block, cord, icon, round, type Sign, sign, solid } from "../shapes";
import { palette } from "../style";

/** A sheet with lines, and a seal of its kind. */
const sheet = (color: Color, seal: Sign): PictureData =>
  icon((pen) => {
    solid(pen, block(14, 8, 66, 82, 10), "#fff3d6", [8, 90], 5);
    // The last line is short to leave room: it ends at 26 + 24 = 50, and the seal's edge at that
    // height is near 52.
    for (const [y, width] of [
      [28, 42],
      [43, 42],
      [58, 24],
    ] as const)
      pen.path(`M26 ${y}h${width}`, { line: "#d9b98a", lineWidth: 6 });
    solid(pen, round(70, 70, 22), color, [48, 92]);
    sign(pen, seal, 70, 70, color, 0.7);
  }, 92);

const rainbow = [palette.red, palette.yellow, palette.green, palette.blue] as const;

const tasks: Readonly<Record<string, PictureData>> = {
  "task/daily": sheet(palette.green, "check"),
  /** One leads to the next. */
  "task/chained": sheet(palette.orange, "forward"),
  "task/rainbow": icon((pen) => {
    cord(pen, "M18 8V94", "#c98a4b", 8);
    const cloth = "M22 12H88L76 35L88 58H22Z";
    solid(pen, cloth, palette.violet, [12, 58], 5);
    // Stripes lie at 20, 30, 40 and 50. The notch in the cloth is deepest at 35, so the two middle
    // ones stop at 72 instead of 76.
    for (const [i, color] of rainbow.entries())
      pen.path(`M24 ${20 + i * 10}H${76 - (i === 1 || i === 2 ? 4 : 0)}`, {
        line: color,
        lineWidth: 8,
      });
  }, 92),

  /** What tasks and gifts bring for the goal box. */
  "task/score": icon((pen) => {
    solid(pen, round(50, 48, 38), palette.green, [10, 86], 6);
    sign(pen, "star", 50, 47, palette.green, 1.3);
  }),

  /** Another task in place of this one. */
  "task/replace": icon((pen) => {
    solid(pen, block(6, 6, 88, 80, 20), palette.blue, [6, 86], 6);
    // One arrow drawn twice, half a turn apart, around 50, 46, the middle of the tile that reaches
    // from 6 to 86.
    for (const angle of [0, 180])
      pen.within(50, 46, 1, angle, () => {
        cord(pen, "M-23 4A23 23 0 0 1 13 -19", "#ffffff", 8);
        solid(pen, "M8 -33L26 -13L4 -6Z", "#ffffff", [-33, -6]);
      });
  }),

  /** The place where the goal box stands. */
  "task/ground": banner({
    width: 580,
    height: 250,
    sky: "#7b6cf0",
    hills: [
      [150, 30, "#5b4bc9"],
      [196, -18, "#46389f"],
    ],
    scene(pen) {
      for (const [x, y, size] of [
        [40, 50, 3],
        [98, 26, 2],
        [178, 40, 3],
        [262, 22, 2],
        [470, 30, 3],
        [540, 66, 2],
      ] as const)
        pen.ellipse(x, y, size, size, { fill: "#ffffff", alpha: 0.7 });
      const podium = shade(palette.orange, -0.15);
      // The upper step, painted second, covers the top 10 of this one; both are centered on 153.
      solid(pen, block(48, 186, 210, 40, 12), podium, [186, 226], 4);
      solid(pen, block(72, 164, 162, 32, 10), palette.orange, [164, 196], 4);
    },
  }),
};

export default tasks;
