/*
 * Paints four item icons of crystals and stars, from back to front: an outlined body first, then
 * flat patches that give it facets or a glow, and in three of them a gleam on top. `facets` tints
 * patches from one base color, and `crystal` uses it to build an upright stone of any size.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { shade } from "../shade";
import { gleam, icon, solid } from "../shapes";
import { palette } from "../style";

/** Facets catch more or less of the light. */
function facets(
  pen: Pen,
  color: Color,
  shares: readonly (readonly [path: string, light: number])[],
) {
  // Positive light brightens the base color, negative light darkens it. The paths carry no
  // outline, so they have to stay inside the body painted before.
  for (const [path, light] of shares) pen.path(path, { fill: shade(color, light) });
}

/** A standing crystal: its left side is lit, its right side isn't. */
function crystal(pen: Pen, x: number, top: number, bottom: number, half: number, color: Color) {
  // The height at which the slanted top meets the sides. With top 10 and half 17 it is 10 + 18.7 =
  // 28.7.
  const tip = top + half * 1.1;
  solid(pen, `M${x} ${top}l${half} ${half * 1.1}V${bottom}H${x - half}V${tip}Z`, color, [
    top,
    bottom,
  ]);
  facets(pen, color, [
    [`M${x} ${top}L${x - half} ${tip}V${bottom}H${x - half * 0.35}V${tip + 3}Z`, 0.35],
    [`M${x} ${top}L${x + half} ${tip}V${bottom}H${x + half * 0.45}V${tip + 3}Z`, -0.25],
  ]);
}

const gems: Readonly<Record<string, PictureData>> = {
  "ItemIcon/diamond": icon((pen) => {
    const color = "#4cc8ff";
    solid(pen, "M28 16H72L92 42L50 88L8 42Z", color, [16, 88]);
    // The six facets tile the body exactly and share its corners, so moving a corner of the
    // outline means moving it here too.
    facets(pen, color, [
      ["M28 16L8 42H32Z", 0.25],
      ["M28 16H72L68 42H32Z", 0.6],
      ["M72 16L92 42H68Z", 0.1],
      ["M8 42H32L50 88Z", 0],
      ["M32 42H68L50 88Z", 0.3],
      ["M68 42H92L50 88Z", -0.25],
    ]);
    gleam(pen, "M37 24H50", 6);
  }),
  "ItemIcon/summon_stone": icon((pen) => {
    const color = palette.violet;
    solid(pen, "M50 8L62 36L92 50L62 64L50 92L38 64L8 50L38 36Z", color, [8, 92]);
    // Four of the eight halves of the star's arms are tinted, light at the upper left and dark at
    // the lower right; the rest show the plain body.
    facets(pen, color, [
      ["M50 8L50 50L38 36Z", 0.5],
      ["M8 50L38 36L50 50Z", 0.3],
      ["M50 50L62 64L92 50Z", -0.2],
      ["M50 50L50 92L62 64Z", -0.3],
    ]);
    gleam(pen, "M45 28L43 36L36 40", 4);
  }),
  /** A falling star. */
  "ItemIcon/summon_star": icon((pen) => {
    // The tail goes first, so that the star covers its lower end.
    solid(pen, "M90 10L34 34L66 66Z", "#ff9a4d", [10, 66]);
    pen.path("M82 18L42 40L60 58Z", { fill: "#ffd36b" });
    const star = "M40 26L49 47L72 50L55 65L60 88L40 76L20 88L25 65L8 50L31 47Z";
    solid(pen, star, palette.yellow, [26, 88]);
    gleam(pen, "M38 41L33 53L23 55", 5);
  }),
  "ItemIcon/origin_stone": icon((pen) => {
    // The middle crystal overlaps the two at its sides, and the rock painted last hides their flat
    // feet at 80.
    crystal(pen, 28, 34, 80, 13, "#2fc79a");
    crystal(pen, 73, 28, 80, 13, "#2fc79a");
    crystal(pen, 50, 10, 80, 17, "#46dfae");
    solid(
      pen,
      "M10 84Q12 68 28 72Q40 62 54 72Q72 64 80 73Q92 74 91 84Q90 90 82 90H18Q10 90 10 84Z",
      "#8b7f9e",
      [66, 90],
    );
  }),
};

export default gems;
