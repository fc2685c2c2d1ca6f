import type { Color, Pen, PictureData } from "@/engine";
import { rounded, shade } from "../shade";
import { block, gleam, icon, round, sign, solid } from "../shapes";
import { LINE, palette, RADIUS } from "../style";

/** On a page's banner, and on its tab. */
type Emblem = (pen: Pen) => void;

const WIDTH = 580;
const HEIGHT = 168;

/** Behind the words at the top of a page: its emblem stands on the left. */
const banner = (color: Color, emblem: Emblem): PictureData => ({
  width: WIDTH,
  height: HEIGHT,
  source(pen) {
    pen.box(0, 0, WIDTH, HEIGHT, RADIUS, { fill: palette.ink });
    const room = [LINE, LINE, WIDTH - 2 * LINE, HEIGHT - 2 * LINE, RADIUS - 2] as const;
    pen.box(...room, { fill: rounded(color, 0, HEIGHT, 0.2) });
    for (const x of [230, 330, 430, 530])
      pen.ellipse(x, HEIGHT - 8, 60, 26, { fill: shade(color, 0.15), alpha: 0.5 });
    pen.within(20, 20, 1.28, 0, () => emblem(pen));
  },
});

/** A coin that grows out of a pot. */
const growFund: Emblem = (pen) => {
  pen.path("M50 62V34", { line: palette.ink, lineWidth: 12 });
  pen.path("M50 62V34", { line: palette.green, lineWidth: 6 });
  for (const side of [-1, 1])
    solid(
      pen,
      `M50 56Q${50 + 26 * side} 58 ${50 + 30 * side} 36Q${50 + 6 * side} 36 50 56Z`,
      palette.green,
      [36, 58],
    );
  solid(pen, round(50, 24, 19), palette.yellow, [5, 43]);
  sign(pen, "star", 50, 24, palette.yellow, 0.5);
  solid(pen, block(24, 62, 52, 12, 4), palette.red, [62, 74]);
  solid(pen, "M28 74H72L66 96H34Z", palette.red, [74, 96]);
  gleam(pen, "M36 80L38 90", 4);
};

/** A star that wears a crown. */
const starVip: Emblem = (pen) => {
  solid(
    pen,
    "M50 22L62 47L90 51L70 70L75 97L50 84L25 97L30 70L10 51L38 47Z",
    palette.yellow,
    [22, 97],
  );
  solid(pen, "M32 30L28 6L41 16L50 2L59 16L72 6L68 30Z", palette.violet, [2, 30]);
  gleam(pen, "M24 56L40 52", 5);
};

/** By the last piece of their paths. */
const emblems: Readonly<Record<string, readonly [Color, Emblem]>> = {
  growFund: ["#3f8f6b", growFund],
  starVip: ["#5a48b8", starVip],
};

export default Object.fromEntries(
  Object.entries(emblems).flatMap(([name, [color, emblem]]) => [
    [`Activity/${name}`, banner(color, emblem)],
    [`Activity/tab/${name}`, icon(emblem)],
  ]),
) satisfies Record<string, PictureData>;
