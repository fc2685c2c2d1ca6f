import type { Color, Pen, PictureData } from "@/engine";
import { shade } from "../shade";
import { gleam, icon, round, sign, solid } from "../shapes";
import { palette } from "../style";

function egg(pen: Pen, color: Color): void {
  solid(pen, "M50 8C72 8 84 42 84 60A34 32 0 0 1 16 60C16 42 28 8 50 8Z", "#fff6e2", [8, 92]);
  for (const [x, y, size] of [
    [34, 36, 8],
    [62, 28, 6],
    [30, 64, 7],
    [58, 52, 10],
  ] as const) {
    pen.ellipse(x, y, size, size, { fill: color });
  }
  gleam(pen, "M28 46Q32 28 42 20", 5);
}

/** Hatches eggs sooner. */
const speedUp = (color: Color): PictureData =>
  icon((pen) => {
    pen.within(-4, -4, 0.95, 0, () => egg(pen, color));
    solid(pen, round(70, 70, 22), color, [48, 92]);
    sign(pen, "forward", 70, 70, color, 0.72);
  });

/** How the ground that the farm stands on looks. */
const island = (soil: Color, grass: Color, tree: Color): PictureData =>
  icon((pen) => {
    solid(pen, "M6 58Q6 92 50 94Q94 92 94 58Z", soil, [58, 94]);
    solid(pen, round(50, 58, 44, 20), grass, [38, 78]);
    solid(pen, "M58 34H68V58H58Z", "#a56a3c", [34, 58]);
    solid(pen, round(63, 24, 21, 20), tree, [4, 44]);
    for (const x of [16, 30]) solid(pen, `M${x} 42l4 -5 4 5V64h-8Z`, "#fff3dc", [37, 64]);
    pen.path("M14 53H42", { line: palette.ink, lineWidth: 10 });
    pen.path("M15 53H41", { line: "#fff3dc", lineWidth: 4 });
    gleam(pen, "M50 20Q52 13 58 11", 5);
  });

const farm: Readonly<Record<string, PictureData>> = {
  "ItemIcon/hatch_10": speedUp(palette.green),
  "ItemIcon/hatch_20": speedUp(palette.blue),
  "ItemIcon/hatch_30": speedUp(palette.violet),
  "ItemIcon/farm_meadow": island("#b9773f", "#7fd94f", "#3fae4a"),
  "ItemIcon/farm_beach": island("#d9a25c", "#ffe08a", "#39c9a8"),
  "ItemIcon/farm_snow": island("#7c93c9", "#f2f8ff", "#a9d4f5"),
  "ItemIcon/farm_blossom": island("#b06a8c", "#b8ec7a", "#ff9ccb"),
  "ItemIcon/farm_autumn": island("#8a5638", "#e9c04f", "#ff8038"),
  "ItemIcon/nest": icon((pen) => {
    pen.within(24, 6, 0.52, 0, () => egg(pen, palette.green));
    solid(pen, "M8 46Q50 66 92 46Q92 88 50 90Q8 88 8 46Z", "#c98449", [46, 90]);
    for (const line of ["M20 64L40 74", "M80 64L58 76", "M40 82L62 66", "M30 60L46 66"]) {
      pen.path(line, { line: shade("#c98449", -0.35), lineWidth: 4 });
    }
  }),
  "ItemIcon/nest_pond": icon((pen) => {
    solid(pen, round(50, 60, 44, 30), "#c2b59b", [30, 90]);
    pen.path(round(50, 61, 35, 22), { fill: palette.ink });
    pen.path(round(50, 63, 32, 19), { fill: "#4cc8ff" });
    solid(pen, "M34 62L46 52A17 11 0 1 1 20 56Z", palette.green, [50, 74]);
    solid(
      pen,
      "M62 60Q50 44 58 34Q64 38 67 44Q70 30 74 26Q80 34 80 44Q84 38 90 36Q94 50 80 60Z",
      "#ff9ccb",
      [26, 60],
    );
  }),
  "ItemIcon/nest_eye": icon((pen) => {
    solid(pen, "M4 52Q28 18 50 18T96 52Q72 86 50 86T4 52Z", "#6b4bb8", [18, 86]);
    pen.path("M16 52Q34 30 50 30T84 52Q66 74 50 74T16 52Z", { fill: "#fff3dc" });
    solid(pen, round(50, 52, 19), palette.red, [33, 71]);
    pen.path("M50 38Q57 52 50 66Q43 52 50 38Z", { fill: palette.ink });
    gleam(pen, "M40 46Q42 41 46 39", 4);
  }),
};

export default farm;
