/*
 * Draws the technologies, a laurel, an arrow and the grounds behind the names of qualities. Ten
 * functions paint one technology each on a field of 100, and their order in a list ties them to
 * ids. technologyAt turns a path into a place in that list and wraps the function as an icon of
 * normal or double size. Paths that are no technology are tried as a quality. Within a picture,
 * later parts cover earlier ones.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { shade } from "../shade";
import { block, cord, gleam, icon, round, sign, solid } from "../shapes";
import { palette } from "../style";
import { frameColors } from "./quality";

const { ink, red, blue, green, yellow, violet, orange, teal, pink } = palette;
const STEEL = "#8d98c4";
const GLASS = "#dff3ff";

type Draw = (pen: Pen) => void;

/** What most of them stand on. */
function foot(pen: Pen, color: Color, width = 60): void {
  solid(pen, block(50 - width / 2, 78, width, 14, 6), color, [78, 92]);
}

function syringe(pen: Pen): void {
  // Drawn upright around 0, 0 and turned by 45 degrees as a whole; the sign stays outside the turn
  // and so stands straight.
  pen.within(50, 50, 1, 45, () => {
    cord(pen, "M0 34V50", STEEL, 4);
    solid(pen, block(-15, -26, 30, 56, 8), GLASS, [-26, 30]);
    solid(pen, "M-10 -6H10V24H-10Z", red, [-6, 24]);
    cord(pen, "M0 -30V-42", STEEL, 7);
    solid(pen, block(-18, -50, 36, 9, 4), STEEL, [-50, -41]);
    solid(pen, block(-22, -30, 44, 9, 4), STEEL, [-30, -21]);
  });
  sign(pen, "sword", 50, 51, red, 0.55);
}

function coil(pen: Pen): void {
  foot(pen, STEEL);
  solid(pen, "M43 30H57V80H43Z", "#c98a54", [30, 80]);
  // The windings narrow toward the top: 27, 23 and 19 to each side, at 70, 58 and 46.
  for (const [i, y] of [70, 58, 46].entries())
    solid(pen, round(50, y, 27 - 4 * i, 7), yellow, [y - 7, y + 7]);
  solid(pen, round(50, 22, 15), teal, [7, 37]);
  for (const side of [-1, 1]) {
    cord(
      pen,
      `M${50 + 26 * side} 12L${50 + 34 * side} 21L${50 + 27 * side} 26L${50 + 37 * side} 36`,
      yellow,
      4,
    );
  }
  gleam(pen, "M43 19Q45 14 50 13", 4);
}

function slime(pen: Pen): void {
  const jelly = "M10 84Q6 68 18 62Q16 26 50 24Q84 26 82 62Q94 68 90 84Q90 92 78 92H22Q10 92 10 84Z";
  solid(pen, jelly, green, [24, 92]);
  for (const x of [37, 63]) {
    pen.ellipse(x, 56, 8, 10, { fill: "#ffffff" });
    pen.ellipse(x, 59, 4.5, 6, { fill: ink });
  }
  pen.path("M42 74Q50 80 58 74", { line: ink, lineWidth: 4 });
  solid(pen, round(72, 15, 7), green, [8, 22]);
  gleam(pen, "M26 50Q28 36 40 32", 6);
}

function chip(pen: Pen): void {
  // Each strip runs right across; the body from 18 to 82 then hides the middle and leaves a pin of
  // 10 at both ends, twelve in all.
  for (const at of [30, 50, 70]) {
    cord(pen, `M${at} 8V92`, yellow, 6);
    cord(pen, `M8 ${at}H92`, yellow, 6);
  }
  solid(pen, block(18, 18, 64, 64, 12), blue, [18, 82]);
  solid(pen, block(30, 30, 40, 40, 8), shade(blue, -0.5), [30, 70]);
  sign(pen, "burst", 50, 50, blue, 0.8);
}

function mushroom(pen: Pen): void {
  solid(pen, "M38 52Q42 74 34 92H66Q58 74 62 52Z", "#fff0d6", [52, 92]);
  solid(pen, "M8 54Q10 12 50 12Q90 12 92 54Q92 62 80 62H20Q8 62 8 54Z", violet, [12, 62]);
  for (const [x, y, r] of [
    [32, 38, 9],
    [58, 28, 7],
    [72, 46, 8],
  ] as const)
    pen.ellipse(x, y, r, r, { fill: shade(violet, 0.65) });
  for (const [x, y] of [
    [18, 78],
    [82, 74],
    [80, 90],
  ] as const)
    solid(pen, round(x, y, 5), "#c9a8ff", [y - 5, y + 5]);
}

function radar(pen: Pen): void {
  foot(pen, STEEL, 44);
  cord(pen, "M50 66V80", STEEL, 9);
  solid(pen, round(50, 40, 35), STEEL, [5, 75]);
  pen.ellipse(50, 40, 27, 27, { fill: "#123c46" });
  for (const r of [26, 17])
    pen.ellipse(50, 40, r, r, { line: "#3bd98a", lineWidth: 2.5, alpha: 0.7 });
  pen.path("M50 40L50 13A27 27 0 0 1 73 26Z", { fill: "#3bd98a", alpha: 0.55 });
  sign(pen, "skull", 47, 43, red, 0.62);
}

function hourglass(pen: Pen): void {
  solid(pen, "M26 18H74Q74 40 56 50Q74 60 74 82H26Q26 60 44 50Q26 40 26 18Z", GLASS, [18, 82]);
  pen.path("M34 30H66Q62 40 50 47Q38 40 34 30Z", { fill: violet });
  pen.path("M32 80Q34 66 50 62Q66 66 68 80Z", { fill: violet });
  pen.path("M50 46V64", { line: violet, lineWidth: 4 });
  // Painted after the glass, since the plates have to hide its upper and lower edges at 18 and 82.
  for (const y of [8, 80]) solid(pen, block(18, y, 64, 12, 6), yellow, [y, y + 12]);
  gleam(pen, "M34 24V32", 5);
}

function antenna(pen: Pen): void {
  foot(pen, STEEL, 52);
  cord(pen, "M50 54L34 80M50 54L66 80", STEEL, 6);
  pen.within(48, 42, 1, -35, () => {
    cord(pen, "M0 0V-24", STEEL, 5);
    solid(pen, "M-34 -8Q0 6 34 -8Q26 26 0 26Q-26 26 -34 -8Z", orange, [-8, 26]);
    solid(pen, round(0, -27, 6), red, [-33, -21]);
  });
  // The waves stay outside the tilt of the dish. A larger r moves both ends outward: 16 runs from
  // 30.8, 12 to 16.4, 28, and 28 runs from 28.4, 6 to 6.2, 31.
  for (const r of [16, 28])
    cord(
      pen,
      `M${34 - r * 0.2} ${16 - r * 0.5 + 4}A${r} ${r} 0 0 0 ${30 - r * 0.85} ${24 + r * 0.25}`,
      pink,
      4,
    );
}

function incubator(pen: Pen): void {
  solid(pen, "M20 82V42Q20 8 50 8Q80 8 80 42V82Z", GLASS, [8, 82]);
  pen.path("M26 80V52H74V80Z", { fill: "#8ff0c8", alpha: 0.8 });
  solid(pen, "M50 26Q68 44 68 56A18 18 0 0 1 32 56Q32 44 50 26Z", yellow, [26, 74]);
  sign(pen, "heart", 50, 55, orange, 0.55);
  solid(pen, block(12, 76, 76, 16, 7), STEEL, [76, 92]);
  for (const x of [28, 50, 72]) pen.ellipse(x, 84, 3.5, 3.5, { fill: "#7dff9a" });
  gleam(pen, "M28 42Q29 24 40 17", 5);
}

function shield(pen: Pen): void {
  solid(pen, "M50 6L88 18V48Q86 78 50 94Q14 78 12 48V18Z", yellow, [6, 94]);
  pen.path("M50 19L76 27V48Q74 69 50 81Q26 69 24 48V27Z", { fill: shade(blue, -0.2) });
  solid(pen, "M50 30L66 40V58L50 68L34 58V40Z", teal, [30, 68]);
  gleam(pen, "M42 42L50 37", 5);
  gleam(pen, "M20 26L40 19", 5);
}

/** In the order of their ids, which begin after 50000. */
const technologies: readonly Draw[] = [
  syringe,
  coil,
  slime,
  chip,
  mushroom,
  radar,
  hourglass,
  antenna,
  incubator,
  shield,
];

/** Two twigs that meet below. */
function laurel(pen: Pen): void {
  for (const side of [-1, 1]) {
    // Seven leaves on each side, from 65 down to -49 degrees, on a circle of 140. The first on the
    // right lies near 229, 33 and is turned by -35; side mirrors both place and turn for the left.
    // y grows downward, hence 160 - up.
    for (let angle = 65; angle >= -55; angle -= 19) {
      const [across, up] = [Math.cos, Math.sin].map((of) => 140 * of((angle * Math.PI) / 180));
      pen.within(170 + side * across!, 160 - up!, 1, side * (30 - angle), () =>
        solid(pen, "M0 -27Q17 0 0 22Q-17 0 0 -27Z", yellow, [-27, 22]),
      );
    }
  }
}

const others: Readonly<Record<string, PictureData>> = {
  /** Grows around a technology with its first star. */
  "technology/laurel": { width: 340, height: 320, source: laurel },
  "technology/arrow": {
    width: 44,
    height: 40,
    source: (pen) => solid(pen, "M6 13H21V5L38 20L21 35V27H6Z", palette.good, [5, 35]),
  },
};

/**
 * The digit in a path picks a color by its place, so the order of frameColors matters here.
 */
const qualities = Object.values(frameColors);

/** Behind the name of a quality. */
const badge = (color: Color): PictureData => ({
  width: 120,
  height: 56,
  source: (pen) => solid(pen, "M20 6H100L114 28L100 50H20L6 28Z", shade(color, -0.25), [6, 50]),
});

/** "technology/50001" and, large, "technology/50001_da" */
function technologyAt(path: string): PictureData | null {
  const [, id, large] = /^technology\/(\d+)(_da)?$/.exec(path) ?? [];
  // 50001 gives place 0, the syringe, and 50010 place 9, the shield. A path that does not match
  // leaves id undefined, the place becomes NaN and the lookup finds nothing, so the path goes on
  // to the qualities.
  const draw = technologies[Number(id) - 50_001];
  if (draw) return icon(draw, large ? 200 : 100);
  // Without a match the index is NaN again; like a digit past the last color, it finds nothing and
  // ends in null.
  const color = qualities[Number(/^UI\/shkj_pz(\d)$/.exec(path)?.[1])];
  return color ? badge(color) : null;
}

export default [others, technologyAt];
