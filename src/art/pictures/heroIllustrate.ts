import type { Color, Pen, PictureData } from "@/engine";
import { rounded, shade } from "../shade";
import { block, gleam, icon, round, sign, solid } from "../shapes";
import { LINE, palette, RADIUS } from "../style";
import { standing } from "./portraits";

/* The hero collection and the hero gifts. */

const { ink } = palette;

// --- Banners: heroes side by side, each group on a ground of its own ---

const [WIDTH, HEIGHT] = [550, 200];

/** Float in the sky, around the point (0, 0). */
const toys = {
  star: "M0 -20L6 -7L20 -5L10 5L13 19L0 12L-13 19L-10 5L-20 -5L-6 -7Z",
  cloud: "M-22 10a11 11 0 0 1 2 -21a15 15 0 0 1 28 -1a11 11 0 0 1 12 22Z",
  flake: "M0 -18L5 -5L18 0L5 5L0 18L-5 5L-18 0L-5 -5Z",
  drop: "M0 -21Q14 -3 14 6A14 14 0 0 1 -14 6Q-14 -3 0 -21Z",
  note: "M-4 13a7 6 0 1 1 -4 -6V-18L16 -14V-5L-4 -9Z",
  brick: "M-16 -8H-12V-14H-4V-8H4V-14H12V-8H16V13H-16Z",
} as const;

interface Scene {
  readonly sky: Color;
  readonly ground: Color;
  readonly toy: keyof typeof toys;
}

const night: Scene = { sky: "#4453b8", ground: "#7f8ff0", toy: "star" };

/** By entry, from 1 on. */
const scenes: readonly Scene[] = [
  night,
  night,
  { sky: "#6cc6f2", ground: "#e8c452", toy: "cloud" },
  { sky: "#f0a45c", ground: "#b9814c", toy: "cloud" },
  { sky: "#7fa8e6", ground: "#eaf4ff", toy: "flake" },
  { sky: "#ee8fc0", ground: "#a274e0", toy: "drop" },
  { sky: "#4fb08c", ground: "#3b8f5c", toy: "note" },
  { sky: "#6a4fb5", ground: "#c9824a", toy: "brick" },
  { sky: "#26306e", ground: "#5d4bb0", toy: "flake" },
];

/** A box with round corners and an outline, light at its top. */
function card(pen: Pen, width: number, height: number, color: Color): void {
  pen.box(0, 0, width, height, RADIUS + LINE, { fill: ink });
  pen.box(LINE, LINE, width - 2 * LINE, height - 2 * LINE, RADIUS, {
    fill: rounded(color, 0, height, 0.25),
  });
}

function hill(pen: Pen, y: number, bend: number, color: Color): void {
  const [right, floor] = [WIDTH - LINE, HEIGHT - LINE];
  pen.path(
    `M${LINE} ${y}Q${WIDTH / 4} ${y - bend} ${WIDTH / 2} ${y}T${right} ${y}V${floor - RADIUS}` +
      `Q${right} ${floor} ${right - RADIUS} ${floor}` +
      `H${LINE + RADIUS}Q${LINE} ${floor} ${LINE} ${floor - RADIUS}Z`,
    { fill: rounded(color, y, HEIGHT, 0.15) },
  );
}

function banner({ sky, ground, toy }: Scene, heroes: readonly string[]): PictureData {
  return {
    width: WIDTH,
    height: HEIGHT,
    source(pen) {
      card(pen, WIDTH, HEIGHT, sky);
      for (let i = 0; i < 9; i++) {
        const [x, y] = [38 + i * 59, 34 + ((i * 47) % 84)];
        pen.within(x, y, 0.6 + (i % 3) / 4, 12 * (i % 3) - 12, () =>
          pen.path(toys[toy], { fill: "#ffffff", alpha: 0.22 }),
        );
      }
      hill(pen, 118, 26, shade(ground, -0.15));
      hill(pen, 138, -18, ground);
      for (const [i, id] of heroes.entries()) {
        const x = WIDTH - 72 - (heroes.length - 1 - i) * 104;
        pen.within(x, 160 - 8 * (i % 2), 1, 0, () => standing(`spine/hero/${id}`)?.(pen));
      }
    },
  };
}

/** "HeroIllustrate/banner2/1_11010_11020": the entry and its heroes. */
function bannerAt(path: string): PictureData | null {
  const [, names] = /^HeroIllustrate\/banner2\/([\d_]+)$/.exec(path) ?? [];
  const [entry, ...heroes] = names?.split("_") ?? [];
  return entry ? banner(scenes[Number(entry)] ?? night, heroes) : null;
}

// --- The rest ---

function gift(pen: Pen, color: Color): void {
  solid(pen, block(14, 44, 72, 44, 8), color, [44, 88], 4);
  solid(pen, block(8, 28, 84, 22, 7), shade(color, 0.15), [28, 50]);
  pen.path("M50 28V88", { line: palette.yellow, lineWidth: 13 });
  solid(pen, "M50 27Q22 30 24 14Q28 0 50 27Q72 0 76 14Q78 30 50 27Z", palette.yellow, [4, 30]);
  gleam(pen, "M18 36H34", 4);
}

const pictures: Readonly<Record<string, PictureData>> = {
  /** An open album. */
  "HeroIllustrate/yxtj_biaoti": icon((pen) => {
    const page = (side: number) =>
      `M50 24Q${50 + side * 20} 10 ${50 + side * 44} 18V80Q${50 + side * 20} 72 50 86Z`;
    solid(pen, block(2, 20, 96, 68, 10), palette.red, [20, 88], 4);
    for (const side of [-1, 1]) solid(pen, page(side), "#fff6df", [14, 86]);
    sign(pen, "star", 28, 46, palette.yellow, 0.6);
    sign(pen, "crown", 72, 46, palette.violet, 0.6);
  }, 104),

  /** What the days of the sign-in gift bring. */
  "HeroIllustrate/pop/yxtj_qd_tupian": {
    width: WIDTH,
    height: 190,
    source(pen) {
      card(pen, WIDTH, 190, "#7a4fd0");
      for (let angle = 0; angle < 360; angle += 24) {
        pen.within(430, 104, 1, angle, () =>
          pen.path("M0 0L-11 -84H11Z", { fill: "#ffe27a", alpha: 0.3 }),
        );
      }
      pen.ellipse(430, 164, 112, 13, { fill: ink, alpha: 0.35 });
      for (const [id, x, y, scale] of [
        ["14130", 362, 158, 0.95],
        ["14090", 500, 158, 0.95],
        ["14040", 431, 168, 1.2],
      ] as const) {
        pen.within(x, y, scale, 0, () => standing(`spine/hero/${id}`)?.(pen));
      }
    },
  },

  /** By gift: its offer in the shop. */
  "HeroIllustrate/giftButtpns/1": icon((pen) => {
    solid(pen, round(50, 50, 47), "#7a4fd0", [3, 97]);
    pen.within(14, 12, 0.72, 0, () => gift(pen, palette.red));
    solid(pen, round(76, 74, 19), palette.green, [55, 93]);
    sign(pen, "check", 76, 74, palette.green, 0.62);
  }, 156),

  /** Carries what is left of a price. */
  "HeroIllustrate/discount": {
    width: 88,
    height: 56,
    source(pen) {
      solid(pen, "M4 4H84V44L72 36L60 44L48 36L36 44L24 36L12 44L4 38Z", palette.red, [4, 44]);
    },
  },
};

export default [pictures, bannerAt];
