/*
 * Paints the icons of energy, points, food, boosters and other goods, and exports them by path.
 * The shapes are layered from back to front, since later parts hide the joints of earlier ones,
 * and a gleam or a sign usually finishes the icon. `trophy` serves two icons, one of them with a
 * badge, while `flask` and `stopwatch` take the color, and for the flask the sign, from their
 * caller.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { shade } from "../shade";
import { block, gleam, icon, round, type Sign, sign, solid } from "../shapes";
import { palette } from "../style";

const { ink } = palette;
/**
 * Shared by the body of the flask alone; its contents are painted over it.
 */
const GLASS = "#dff3ff";

/** A round flask; what is in it tells what it is for. */
function flask(pen: Pen, color: Color, mark: Sign): void {
  solid(pen, "M40 14H60V34A31 31 0 1 1 40 34Z", GLASS, [14, 92]);
  // A wavy surface from 24 to 76, closed below by an arc of radius 27. The glass has 31, so a
  // margin of it stays visible around the liquid.
  pen.path("M24 52Q37 46 50 52T76 52A27 27 0 1 1 24 52Z", { fill: color });
  // The stopper runs from 8 to 18 and covers the open end of the neck at 14.
  solid(pen, block(35, 8, 30, 10, 4), "#c98a54", [8, 18]);
  sign(pen, mark, 50, 66, color, 0.72);
  gleam(pen, "M27 60Q28 46 38 41", 5);
}

function trophy(pen: Pen): void {
  const gold = palette.yellow;
  for (const x of [22, 78]) {
    // One ring is stroked twice: 15 wide in ink, then 7 wide in gold, which leaves 4 of outline on
    // either side.
    pen.path(round(x, 33, 12), { line: ink, lineWidth: 15 });
    pen.path(round(x, 33, 12), { line: shade(gold, -0.1), lineWidth: 7 });
  }
  solid(pen, "M43 60H57V76H43Z", shade(gold, -0.2), [60, 76]);
  solid(pen, block(28, 76, 44, 13, 5), palette.violet, [76, 89]);
  // The cup comes after handles and stem, because it hides the inner halves of the rings and the
  // top of the stem, which starts at 60 while the cup reaches 64.
  solid(pen, "M22 12H78V30Q78 64 50 64Q22 64 22 30Z", gold, [12, 64]);
  sign(pen, "star", 50, 35, gold, 0.72);
  gleam(pen, "M30 20V32Q31 42 36 48", 5);
}

function stopwatch(pen: Pen, color: Color): void {
  solid(pen, block(43, 6, 14, 14, 4), shade(color, -0.2), [6, 20]);
  // (80, 25) lies 30 right of and 30 above the center (50, 55), so a turn of 45 degrees points the
  // button straight away from it.
  pen.within(80, 25, 1, 45, () =>
    solid(pen, block(-6, -5, 12, 10, 3), shade(color, -0.2), [-5, 5]),
  );
  solid(pen, round(50, 55, 35), color, [20, 90]);
  // The face stays empty; whoever calls this adds the hands.
  pen.ellipse(50, 55, 26, 26, { fill: "#ffffff" });
}

const goods: Readonly<Record<string, PictureData>> = {
  "ItemIcon/energy": icon((pen) => {
    solid(pen, "M58 6L18 56H43L34 94L82 40H55L68 6Z", "#ffd21f", [6, 94]);
    gleam(pen, "M54 16L32 46", 5);
  }),
  "ItemIcon/role_exp": icon((pen) => {
    solid(pen, "M50 8L88 28V64L50 88L12 64V28Z", palette.green, [8, 88], 5);
    pen.path("M50 18L79 33V60L50 78L21 60V33Z", { fill: shade(palette.green, -0.15) });
    sign(pen, { letter: "EXP" }, 50, 47, palette.green, 0.72);
    gleam(pen, "M22 30L40 21", 5);
  }),
  "ItemIcon/season_score": icon(trophy),
  "ItemIcon/double_score": icon((pen) => {
    // Moved and shrunk to leave the lower right corner to the badge, which must come second to lie
    // on top.
    pen.within(-4, -2, 0.92, 0, () => trophy(pen));
    solid(pen, round(72, 70, 20), palette.red, [50, 90]);
    sign(pen, { letter: "×2" }, 72, 70, palette.red, 0.58);
  }, 125),
  "ItemIcon/alliance_medal": icon((pen) => {
    // The ribbons cross, red over blue, and end at 48, under the medal that starts at 36.
    solid(pen, "M26 8H46L58 48H40Z", palette.blue, [8, 48]);
    solid(pen, "M74 8H54L42 48H60Z", palette.red, [8, 48]);
    solid(pen, round(50, 62, 26), palette.yellow, [36, 88], 4);
    sign(pen, "tower", 50, 62, palette.yellow, 0.72);
    gleam(pen, "M30 54Q34 43 44 41", 4);
  }),
  /** What donations bring, and the alliance's shop takes. */
  "ItemIcon/alliance_point": icon((pen) => {
    solid(pen, round(50, 50, 42), palette.violet, [8, 92]);
    solid(pen, round(50, 50, 32), shade(palette.violet, 0.25), [18, 82], 4);
    sign(pen, "heart", 50, 50, palette.violet, 0.8);
    gleam(pen, "M22 38Q27 26 38 21", 5);
  }),
  "ItemIcon/stamina": icon((pen) => {
    // The pale piece goes first, so the brown one covers its upper end.
    solid(pen, "M52 64L70 80A9 9 0 1 0 84 86A9 9 0 1 0 82 71L64 52Z", "#fff3dc", [54, 90]);
    solid(
      pen,
      "M14 42C12 20 34 6 52 14C72 22 76 44 66 60C58 70 46 68 36 66C22 64 15 56 14 42Z",
      "#e0803a",
      [10, 68],
    );
    gleam(pen, "M23 40Q24 24 40 20", 6);
  }),
  "ItemIcon/fertilizer": icon((pen) => {
    solid(pen, "M28 26Q16 50 16 74Q16 90 32 90H68Q84 90 84 74Q84 50 72 26Z", "#d9a066", [26, 90]);
    solid(pen, "M26 10L38 16L50 10L62 16L74 10L70 28H30Z", "#e8b57c", [10, 28]);
    // The band hides the seam where the neck, ending at 28, overlaps the sack, starting at 26.
    pen.path("M29 28H71", { line: palette.red, lineWidth: 7 });
    sign(pen, "leaf", 50, 62, "#5fa83f", 1);
  }),
  "ItemIcon/pet_food": icon((pen) => {
    // The lighter ball comes last and lies in front. The outer two reach down to 51, and the bowl,
    // whose rim is at 46, covers their lower edges.
    for (const [x, y, color] of [
      [32, 38, "#c77b3f"],
      [68, 38, "#c77b3f"],
      [50, 30, "#e09a55"],
    ] as const) {
      solid(pen, round(x, y, 15, 13), color, [y - 13, y + 13]);
    }
    solid(pen, "M10 46H90L80 82Q78 90 70 90H30Q22 90 20 82Z", palette.red, [46, 90]);
    // Drawn around (0, 0), so that `within` can put its middle on the bowl.
    const bone = "M-14 -5A7 7 0 1 0 -22 0A7 7 0 1 0 -14 5H14A7 7 0 1 0 22 0A7 7 0 1 0 14 -5Z";
    pen.within(50, 68, 0.95, 0, () => pen.path(bone, { fill: "#ffffff" }));
  }),
  "ItemIcon/biochemical_flask": icon((pen) => flask(pen, "#58c93f", "bolt")),
  "ItemIcon/energy_crystal": icon((pen) => {
    // The side crystals go first, and the large one overlaps them. Thin layers of white and ink
    // then light its top and darken its right half.
    solid(pen, "M22 40L36 58L30 90L14 78L10 54Z", "#b14fe0", [40, 90]);
    solid(pen, "M80 34L92 52L86 80L70 90L64 56Z", "#b14fe0", [34, 90]);
    solid(pen, "M50 6L72 32L66 80L50 94L34 80L28 32Z", "#e05cc4", [6, 94]);
    pen.path("M50 8L70 32L50 40L30 32Z", { fill: "#ffffff", alpha: 0.4 });
    pen.path("M50 40L70 32L64 79L50 92Z", { fill: palette.ink, alpha: 0.15 });
    gleam(pen, "M37 42L40 68", 5);
  }),
  "ItemIcon/box_speed_up": icon((pen) => {
    stopwatch(pen, palette.blue);
    // The hands meet at (50, 55), the center of the dial in `stopwatch`.
    pen.path("M50 39V55L61 61", { line: ink, lineWidth: 7 });
  }),
};

export default goods;
