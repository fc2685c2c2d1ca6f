import type { Color, PictureData } from "@/engine";
import { block, cord, icon, round, type Sign, sign, solid } from "../shapes";
import { palette } from "../style";

/** A sheet with lines, and a seal of its kind. */
const sheet = (color: Color, seal: Sign): PictureData =>
  icon((pen) => {
    solid(pen, block(14, 8, 66, 82, 10), "#fff3d6", [8, 90], 5);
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
    for (const [i, color] of rainbow.entries())
      pen.path(`M24 ${20 + i * 10}H${76 - (i === 1 || i === 2 ? 4 : 0)}`, {
        line: color,
        lineWidth: 8,
      });
  }, 92),
};

export default tasks;
