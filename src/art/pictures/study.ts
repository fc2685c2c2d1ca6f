import type { Pen, PictureData } from "@/engine";
import { shade } from "../shade";
import { block, gleam, icon, sign, solid } from "../shapes";
import { palette } from "../style";

const PAPER = "#fff3d6";

function lines(pen: Pen, x: number, y: number, lengths: readonly number[]): void {
  for (const [i, length] of lengths.entries()) {
    pen.path(`M${x} ${y + 12 * i}h${length}`, { line: shade(PAPER, -0.45), lineWidth: 5 });
  }
}

/** What alliances study with. */
const study: Readonly<Record<string, PictureData>> = {
  "ItemIcon/study_notes": icon((pen) =>
    pen.within(50, 50, 1, -8, () => {
      pen.within(4, 4, 1, 8, () =>
        solid(pen, block(-32, -40, 64, 80, 6), shade(PAPER, -0.2), [-40, 40]),
      );
      solid(pen, block(-34, -42, 64, 80, 6), PAPER, [-42, 60]);
      lines(pen, -22, -24, [40, 40, 28, 36]);
    }),
  ),
  "ItemIcon/study_scroll": icon((pen) => {
    solid(pen, "M20 18H80V82H20Z", PAPER, [18, 100]);
    lines(pen, 30, 38, [40, 40, 26]);
    for (const y of [8, 78]) {
      solid(pen, block(6, y + 3, 88, 9, 4), palette.red, [y + 3, y + 12]);
      solid(pen, block(14, y, 72, 15, 7), palette.blue, [y, y + 15]);
    }
  }),
  "ItemIcon/study_book": icon((pen) => {
    solid(pen, block(16, 6, 68, 88, 9), shade(palette.violet, -0.2), [6, 94]);
    solid(pen, block(22, 72, 60, 16, 5), PAPER, [66, 90]);
    solid(pen, block(16, 6, 68, 72, 9), palette.violet, [6, 78]);
    pen.path("M29 9V75", { line: shade(palette.violet, -0.35), lineWidth: 5 });
    sign(pen, "star", 56, 41, palette.violet, 1.05);
    gleam(pen, "M38 14H58", 5);
  }),
};

export default study;
