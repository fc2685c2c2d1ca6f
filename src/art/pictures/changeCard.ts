/*
 * Draws a machine that swaps cards in each of the frame colors, and a question mark that stands
 * for any card. The machines are added to the table by a loop, so a new quality in frameColors
 * gets its own without a change here.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { block, gleam, icon, round, sign, solid } from "../shapes";
import { palette } from "../style";
import { frameColors } from "./quality";

const STEEL = "#8d98c4";

/** A card goes in at the top; nobody knows which one falls out. */
function machine(pen: Pen, color: Color): void {
  // Reaches down to 32, but the funnel drawn next covers it from 18 on, so the card seems to slide
  // in.
  solid(pen, block(38, 2, 24, 30, 4), palette.panel, [2, 32]);
  solid(pen, "M18 18H82L72 34H28Z", STEEL, [18, 34]);
  solid(pen, block(8, 32, 84, 60, 12), color, [32, 92], 6);
  solid(pen, block(22, 40, 44, 38, 7), palette.panel, [40, 78]);
  sign(pen, { letter: "?" }, 44, 59, palette.panel, 0.66);
  for (const [y, lamp] of [
    [47, palette.red],
    [63, palette.green],
  ] as const)
    solid(pen, round(79, y, 6), lamp, [y - 6, y + 6]);
  gleam(pen, "M16 46V60", 4);
}

const pictures: Record<string, PictureData> = {
  /** Any card. */
  "changeCard/any": icon((pen) => sign(pen, { letter: "?" }, 50, 50, palette.yellow, 1.9), 110),
};
for (const [quality, color] of Object.entries(frameColors))
  pictures[`changeCard/${quality}`] = icon((pen) => machine(pen, color), 124);

export default pictures;
