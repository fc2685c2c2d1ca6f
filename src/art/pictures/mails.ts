/*
 * Draws a letter, closed or open, as two icons in shared paper colors.
 */
import type { Pen, PictureData } from "@/engine";
import { block, icon, round, solid } from "../shapes";
import { palette } from "../style";

const [paper, fold, flap] = ["#ffffff", "#b9c4e6", "#dfe7ff"];

/** The lower side of an envelope, whose folds meet in the middle. */
function pocket(pen: Pen): void {
  solid(pen, block(6, 34, 88, 56, 10), paper, [34, 90]);
  pen.path("M10 84L38 60M90 84L62 60", { line: fold, lineWidth: 5 });
}

export default {
  "mail/closed": icon((pen) => {
    pocket(pen);
    // Comes after the pocket to lie over it; the seal follows, since it covers the flap's tip at
    // 70.
    solid(pen, "M8 38Q10 34 16 34H84Q90 34 92 38L50 70Z", flap, [34, 70]);
    solid(pen, round(50, 64, 11), palette.red, [53, 75]);
  }, 72),
  "mail/open": icon((pen) => {
    solid(pen, "M8 38L50 6L92 38Z", flap, [6, 38]);
    solid(pen, block(18, 18, 64, 50, 6), "#fff3d6", [18, 68]);
    pen.path("M30 32H70M30 44H70", { line: "#d9c39a", lineWidth: 5 });
    // Must come last: its notch dips to 66 and the letter ends at 68, so the letter seems to stick
    // inside.
    solid(pen, "M6 38L50 66L94 38V82Q94 90 86 90H14Q6 90 6 82Z", paper, [38, 90]);
  }, 72),
} satisfies Record<string, PictureData>;
