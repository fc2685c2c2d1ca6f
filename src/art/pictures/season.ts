import type { Color, Pen, PictureData } from "@/engine";
import { rounded, shade } from "../shade";
import { gleam, round, type Sign, sign, solid } from "../shapes";
import { LINE, palette } from "../style";

const { ink } = palette;

interface Emblem {
  readonly color: Color;
  readonly sign: Sign;
  /** Feathers at either side. */
  readonly wings: number;
  readonly crowned?: boolean;
}

/** By grade: each one grander than the one before. */
const emblems: readonly Emblem[] = [
  { color: "#9aa5cf", sign: "sword", wings: 0 },
  { color: "#cf8a52", sign: "sword", wings: 0 },
  { color: "#b9c7e6", sign: "tower", wings: 1 },
  { color: palette.yellow, sign: "tower", wings: 1 },
  { color: palette.teal, sign: "star", wings: 2 },
  { color: palette.blue, sign: "star", wings: 2 },
  { color: palette.violet, sign: "bolt", wings: 3 },
  { color: palette.red, sign: "bolt", wings: 3, crowned: true },
  { color: palette.orange, sign: "crown", wings: 3, crowned: true },
];

const WIDTH = 200;
const HEIGHT = 160;

/** Bent upwards, the uppermost the longest. */
function wing(pen: Pen, side: number, feathers: number, color: Color): void {
  for (let i = feathers - 1; i >= 0; i--) {
    const reach = 62 + (feathers - i) * 9;
    const [x, y] = [100 + side * 30, 62 + i * 19];
    const tip = `${x + side * reach * 0.72} ${y - 30 + i * 6}`;
    const path = `M${x} ${y - 10}Q${x + side * reach * 0.3} ${y - 12} ${tip}Q${x + side * reach * 0.62} ${y + 10} ${x} ${y + 16}Z`;
    solid(pen, path, shade(color, 0.55 - 0.15 * i), [y - 30, y + 16]);
  }
}

function emblem(pen: Pen, { color, sign: what, wings, crowned = false }: Emblem): void {
  for (const side of [-1, 1]) wing(pen, side, wings, color);
  const shield = "M100 18L148 32V80Q146 122 100 146Q54 122 52 80V32Z";
  solid(pen, shield, shade(color, 0.25), [18, 146]);
  pen.path("M100 31L136 42V80Q134 112 100 131Q66 112 64 80V42Z", {
    fill: rounded(shade(color, -0.25), 31, 131, 0.2),
  });
  sign(pen, what, 100, 76, color, 1.35);
  gleam(pen, "M62 40L84 33", 6);
  if (!crowned) return;
  solid(pen, "M72 30L64 4L84 15L100 0L116 15L136 4L128 30Z", palette.yellow, [0, 30]);
  for (const x of [82, 100, 118]) pen.ellipse(x, 22, 3.5, 3.5, { fill: palette.red });
}

const metals: readonly Color[] = [palette.yellow, "#c3cde8", "#d9935c"];

/** For the first three of a ranking, whose place goes on it. */
function rosette(color: Color): PictureData {
  return {
    width: 72,
    height: 72,
    source(pen) {
      solid(pen, "M20 38L12 68L24 63L31 70L36 46Z", palette.red, [38, 70]);
      solid(pen, "M52 38L60 68L48 63L41 70L36 46Z", palette.red, [38, 70]);
      solid(pen, round(36, 32, 27), color, [5, 59]);
      pen.ellipse(36, 32, 19, 19, { fill: shade(color, -0.2) });
      gleam(pen, "M15 26Q18 14 30 11", 4);
    },
  };
}

const STAR = "M20 3L25.5 14L38 16L29 24.5L31 37L20 31L9 37L11 24.5L2 16L14.5 14Z";

const star = (draw: (pen: Pen) => void): PictureData => ({ width: 40, height: 40, source: draw });

const others: Readonly<Record<string, PictureData>> = {
  "season/star": star((pen) => {
    pen.path(STAR, { line: ink, lineWidth: LINE });
    pen.path(STAR, { fill: rounded(palette.yellow, 3, 37, 0.3) });
  }),
  "season/sparkle": star((pen) => {
    pen.path("M20 0Q22 18 40 20Q22 22 20 40Q18 22 0 20Q18 18 20 0Z", { fill: "#ffffff" });
  }),
  /** Where a star may go. */
  "season/star_place": star((pen) => {
    pen.path(STAR, { line: ink, lineWidth: LINE });
    pen.path(STAR, { fill: "#6b74b8" });
  }),
};

/** The number of a grade, on a plate. */
function plate(grade: number, color: Color): PictureData {
  return {
    width: 56,
    height: 40,
    source(pen) {
      solid(pen, "M12 4H44L52 20L44 36H12L4 20Z", color, [4, 36]);
      sign(pen, { letter: String(grade) }, 28, 20, color, 0.6);
    },
  };
}

/** "season/grade/3", "ranking/1" and so on. */
export default function season(path: string): PictureData | null {
  const [folder, kind = "", id = ""] = path.split("/");
  const metal = folder === "ranking" ? metals[Number(kind) - 1] : undefined;
  if (metal) return rosette(metal);
  const grade = folder === "season" && id !== "" ? emblems[Number(id)] : undefined;
  if (grade && kind === "number") return plate(Number(id), grade.color);
  if (grade && (kind === "grade" || kind === "badge")) {
    return { width: WIDTH, height: HEIGHT, source: (pen) => emblem(pen, grade) };
  }
  return others[path] ?? null;
}
