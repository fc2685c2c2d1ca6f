import type { Color, Pen, PictureData } from "@/engine";
import { shade } from "../shade";
import { block, gleam, icon, round, sign, solid } from "../shapes";
import { palette } from "../style";

const CYAN = "#35d0d8";
const STEEL = "#8d98c4";

function gem(pen: Pen, color: Color): void {
  solid(pen, "M50 24L73 37V63L50 76L27 63V37Z", color, [24, 76]);
  pen.path("M50 24L73 37L50 50L27 37Z", { fill: shade(color, 0.55) });
  pen.path("M50 50L73 37V63L50 76Z", { fill: shade(color, -0.2) });
  gleam(pen, "M40 36L49 31", 4);
}

/** What drives a toy: a glowing gem in a cogwheel. */
function core(pen: Pen, color: Color): void {
  for (let angle = 0; angle < 360; angle += 45) {
    pen.within(50, 50, 1, angle, () => solid(pen, block(-8, -46, 16, 20, 4), STEEL, [-60, 0]));
  }
  solid(pen, round(50, 50, 36), STEEL, [14, 86]);
  pen.ellipse(50, 50, 30, 30, { fill: shade(STEEL, -0.45) });
  gem(pen, color);
}

const others: Readonly<Record<string, PictureData>> = {
  /** A ball that opens in the middle. */
  "ItemIcon/core_box": icon((pen) => {
    solid(pen, round(50, 50, 44), "#a9d9f5", [6, 94]);
    pen.within(2, -10, 0.96, 0, () => gem(pen, CYAN));
    solid(pen, "M6 54H94A44 40 0 0 1 6 54Z", palette.red, [54, 94]);
    solid(pen, round(50, 55, 10), "#ffffff", [45, 65]);
    gleam(pen, "M15 40Q22 20 40 13", 6);
  }),
  "ItemIcon/random_core": icon((pen) => {
    core(pen, palette.yellow);
    sign(pen, { letter: "?" }, 50, 50, palette.yellow, 1);
  }),
};

const colors = [CYAN, "#ff7c6b", "#8ee04e"];

/** "core/11010/2" is the second core of that card. */
export default function coreAt(path: string): PictureData | null {
  const [, slot] = /^core\/\d+\/([123])$/.exec(path) ?? [];
  const color = colors[Number(slot) - 1];
  return color ? icon((pen) => core(pen, color)) : (others[path] ?? null);
}
