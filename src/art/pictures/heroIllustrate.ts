/*
 * Paints the banners of the hero collection and its album icon. Banners aren't listed: `bannerAt`
 * reads the entry and the hero ids out of a requested path, picks a scene and lets `banner`
 * compose it. The default export therefore holds a record of fixed pictures and a function that
 * answers a path with a picture or null.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { rounded, shade } from "../shade";
import { block, icon, sign, solid } from "../shapes";
import { LINE, palette, RADIUS } from "../style";
import { standing } from "./portraits";

/* The hero collection. */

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

/**
 * What tells one banner from another, besides its heroes.
 */
interface Scene {
  readonly sky: Color;
  readonly ground: Color;
  readonly toy: keyof typeof toys;
}

/**
 * Also fills index 0 of the scenes, so that entries can count from 1, and stands in for entries
 * beyond the list.
 */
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
export function card(pen: Pen, width: number, height: number, color: Color): void {
  // The outer radius is larger by exactly LINE, so both corners share a center and the outline
  // keeps its width around them.
  pen.box(0, 0, width, height, RADIUS + LINE, { fill: ink });
  pen.box(LINE, LINE, width - 2 * LINE, height - 2 * LINE, RADIUS, {
    fill: rounded(color, 0, height, 0.25),
  });
}

function hill(pen: Pen, y: number, bend: number, color: Color): void {
  // The lower corners follow the inner radius of `card`; square ones would cover its outline. The
  // top edge swings up by `bend` on the left and mirrors that on the right, and a negative bend
  // reverses it.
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
        // The remainder spreads the heights without chance: the first three are 34, 81 and 44.
        // None exceeds 117, so the toys start out above the hills.
        const [x, y] = [38 + i * 59, 34 + ((i * 47) % 84)];
        pen.within(x, y, 0.6 + (i % 3) / 4, 12 * (i % 3) - 12, () =>
          pen.path(toys[toy], { fill: "#ffffff", alpha: 0.22 }),
        );
      }
      // The darker hill lies behind, and the opposite bend of the nearer one lets parts of it
      // show.
      hill(pen, 118, 26, shade(ground, -0.15));
      hill(pen, 138, -18, ground);
      for (const [i, id] of heroes.entries()) {
        // Counted from the right: the last hero stands at 478 and those before it 104 apart, so
        // two stand at 374 and 478. Every second one is 8 higher.
        const x = WIDTH - 72 - (heroes.length - 1 - i) * 104;
        pen.within(x, 160 - 8 * (i % 2), 1, 0, () => standing(`spine/hero/${id}`)?.(pen));
      }
    },
  };
}

/** "HeroIllustrate/banner2/1_11010_11020": the entry and its heroes. */
function bannerAt(path: string): PictureData | null {
  // A path that doesn't match leaves `names` undefined, and the answer is null. "1_11010_11020"
  // gives entry "1" and two heroes; an entry without heroes still gets its landscape.
  const [, names] = /^HeroIllustrate\/banner2\/([\d_]+)$/.exec(path) ?? [];
  const [entry, ...heroes] = names?.split("_") ?? [];
  return entry ? banner(scenes[Number(entry)] ?? night, heroes) : null;
}

// --- The rest ---

const pictures: Readonly<Record<string, PictureData>> = {
  /** An open album. */
  "HeroIllustrate/yxtj_biaoti": icon((pen) => {
    // `side` is -1 for the left page and 1 for the right, which mirrors the curve at the fold x =
    // 50.
    const page = (side: number) =>
      `M50 24Q${50 + side * 20} 10 ${50 + side * 44} 18V80Q${50 + side * 20} 72 50 86Z`;
    solid(pen, block(2, 20, 96, 68, 10), palette.red, [20, 88], 4);
    for (const side of [-1, 1]) solid(pen, page(side), "#fff6df", [14, 86]);
    sign(pen, "star", 28, 46, palette.yellow, 0.6);
    sign(pen, "crown", 72, 46, palette.violet, 0.6);
  }, 104),
};

export default [pictures, bannerAt];
