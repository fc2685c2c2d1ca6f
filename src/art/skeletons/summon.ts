/*
 * Draws the summoning place, two treasures on pillars, a success banner and the burst of a
 * summoned orb. The first four are chosen by path, while the orb is exported as loose bones,
 * pieces and a movement for another figure to take in. The pictures are made once when the module
 * loads and shared, the ball by both the place and the orb. The idle loops of the place and the
 * pillars last ROUND, and their turning and floating parts end so that they can start again
 * unseen.
 */
import type { BoneFrame, Color, Movement, Picture, SkeletonParts } from "@/engine";
import { gleam, round, sign, solid } from "../shapes";
import type { SkeletonKind } from "../skeletons";
import { palette } from "../style";
import { rays } from "./bursts";
import { drawn, ribbon, word } from "./fight";

/* Where heroes are summoned: a crystal ball between two crystals, and what comes of it. */

const ball = drawn(230, 230, (pen) => {
  // The last pair gives the top and bottom of the shape, here -100 and 100 for a radius of 100;
  // the other solid shapes follow the same habit.
  solid(pen, round(0, 0, 100), palette.violet, [-100, 100]);
  pen.ellipse(0, 26, 72, 56, { fill: "#ffffff", alpha: 0.16 });
  sign(pen, "star", 0, 4, palette.violet, 2.8);
  gleam(pen, "M-72 -30Q-58 -64 -24 -78", 13);
});

/**
 * The upper edge dips from -34 to -15 in the middle, a hollow for the ball above it.
 */
const stand = drawn(240, 110, (pen) => {
  solid(pen, "M-66 -34Q0 4 66 -34L98 36Q0 60 -98 36Z", palette.yellow, [-34, 50]);
  gleam(pen, "M-62 -14L-76 18", 7);
});

/**
 * The slab on top reaches down to -34 and the shaft up to -44, so they overlap by 10 and no gap
 * shows between them.
 */
const pillar = drawn(130, 130, (pen) => {
  solid(pen, "M-34 -44H34L46 44H-46Z", "#8b93dd", [-44, 44]);
  solid(pen, "M-44 -54H44V-34H-44Z", "#aab0ee", [-54, -34]);
});

const crystal = drawn(110, 150, (pen) => {
  solid(pen, "M0 -64L36 -22L24 46L0 64L-24 46L-36 -22Z", palette.teal, [-64, 64]);
  pen.path("M0 -60L34 -22L0 -10Z", { fill: "#ffffff", alpha: 0.35 });
  pen.path("M0 -10L-33 -22L-22 45L0 60Z", { fill: "#ffffff", alpha: 0.18 });
});

const star = drawn(130, 130, (pen) => {
  const points = "M0 -56L17 -20L56 -15L28 12L35 52L0 33L-35 52L-28 12L-56 -15L-17 -20Z";
  solid(pen, points, palette.yellow, [-56, 52]);
  gleam(pen, "M-30 -8L-14 -11L-8 -24", 7);
});

const spark = drawn(40, 40, (pen) => {
  pen.path("M0 -18Q2 -2 18 0Q2 2 0 18Q-2 2 -18 0Q-2 -2 0 -18Z", { fill: "#ffffff" });
});

/**
 * Gives the sparks their names and, by its length, their spacing in time. Another entry makes them
 * follow each other more closely.
 */
const SPARKS = [0, 1, 2, 3, 4, 5];
const ROUND = 4;

const named = <T>(make: (i: number) => T): Record<string, T> =>
  Object.fromEntries(SPARKS.map((i) => [`spark${i}`, make(i)]));

/** Rises beside the ball, each in its time. */
function rise(i: number): readonly BoneFrame[] {
  // Starts are about 0.44 apart. The last spark begins at 2.22 and is gone at 3.52, so all have
  // vanished before the loop of 4 seconds starts over.
  const at = (i * ROUND) / SPARKS.length / 1.5;
  // Even sparks go left and odd ones right, each further out than the one before: -70, 92, -114,
  // 136, -158, 180.
  const x = (i % 2 === 0 ? -1 : 1) * (70 + 22 * i);
  return [
    { at, x, y: -110, scale: 0.4, opacity: 0 },
    { at: at + 0.5, opacity: 1, scale: 1 },
    { at: at + 1.3, x, y: 130, scale: 0.3, opacity: 0 },
  ];
}

/** By two of its rays, so that they go round without a jolt. */
const turning = (scale: number): readonly BoneFrame[] => [
  { at: 0, angle: 0, scale, toNext: "linear" },
  { at: ROUND, angle: 90 },
];

/**
 * Goes from one height to another and back within a ROUND: with 6 and 14 the ball moves between 6
 * and 20.
 */
const floating = (from: number, by: number): readonly BoneFrame[] => [
  { at: 0, y: from },
  { at: ROUND / 2, y: from + by },
  { at: ROUND, y: from },
];

/**
 * The sparks rest at opacity 0 because most of them have no frame until some time into the loop.
 */
const place = (): SkeletonParts => ({
  bones: { rays: {}, stand: { y: -112 }, ball: {}, ...named(() => ({ opacity: 0 })) },
  pieces: {
    rays: { bone: "rays", picture: rays(palette.pink) },
    stand: { bone: "stand", picture: stand },
    ball: { bone: "ball", picture: ball },
    ...named((i) => ({ bone: `spark${i}`, picture: spark })),
  },
  animations: {
    idle1: {
      duration: ROUND,
      bones: { rays: turning(1.9), ball: floating(6, 14), ...named(rise) },
    },
  },
});

/** Something precious that floats over a pillar. */
const guard = (treasure: Picture, light: Color): SkeletonParts => ({
  bones: { rays: { y: 76 }, pillar: { y: -50 }, treasure: {} },
  pieces: {
    rays: { bone: "rays", picture: rays(light) },
    pillar: { bone: "pillar", picture: pillar },
    treasure: { bone: "treasure", picture: treasure },
  },
  animations: {
    idle: { duration: ROUND, bones: { rays: turning(0.75), treasure: floating(70, 12) } },
  },
});

/**
 * The ribbon unrolls from no width in 0.2 seconds. The word starts at 0.1, while that is still
 * going on, and shrinks a little below its size before it settles at 0.5.
 */
const banner = (): SkeletonParts => ({
  bones: { ribbon: {}, word: {} },
  pieces: {
    ribbon: { bone: "ribbon", picture: ribbon(palette.violet) },
    word: { bone: "word", picture: word("召唤成功", palette.yellow, 74) },
  },
  animations: {
    idle: {
      duration: 0.5,
      bones: {
        ribbon: [
          { at: 0, scaleX: 0, scaleY: 0.6 },
          { at: 0.2, scaleX: 1, scaleY: 1 },
        ],
        word: [
          { at: 0.1, scale: 2.6, opacity: 0 },
          { at: 0.3, scale: 0.9, opacity: 1 },
          { at: 0.5, scale: 1 },
        ],
      },
    },
  },
});

/** When the ball bursts. Until then it shakes, more and more. */
const BURSTS = 1;

/**
 * The side changes with each step and the distance grows by 3: 3, -6, 9, -12, 15, -18.
 */
const shaking: readonly BoneFrame[] = [0.4, 0.5, 0.6, 0.7, 0.8, 0.9].map((at, i) => ({
  at,
  x: (i % 2 === 0 ? 3 : -3) * (1 + i),
}));

/**
 * The shaking frames fit between 0.35 and BURSTS, which keeps the times rising; a BURSTS of 0.9 or
 * less would break that order. Both neighbours set x to 0, so the orb is centred before it shakes
 * and when it bursts. The rays outlive it, growing and fading until 1.4.
 */
const bursting: Movement = {
  duration: 1.4,
  bones: {
    orb: [
      { at: 0, scale: 0.2, opacity: 0, x: 0 },
      { at: 0.25, scale: 1.2, opacity: 1 },
      { at: 0.35, scale: 1.1, x: 0 },
      ...shaking,
      { at: BURSTS, scale: 1.5, opacity: 1, x: 0 },
      { at: BURSTS + 0.08, scale: 2.2, opacity: 0 },
    ],
    orbRays: [
      { at: 0.3, scale: 0.5, opacity: 0, angle: 0 },
      { at: BURSTS, scale: 2.4, opacity: 1 },
      { at: 1.4, scale: 5, opacity: 0, angle: 70 },
    ],
  },
};

/** A summon that succeeds, to be added to the figure in which boxes open. */
export const summoning = {
  bones: { orbRays: { opacity: 0 }, orb: { opacity: 0 } },
  pieces: {
    orbRays: { bone: "orbRays", picture: rays(palette.yellow) },
    orb: { bone: "orb", picture: ball },
  },
  movement: bursting,
};

/**
 * Holds functions, so a figure is put together only when its path is asked for.
 */
const figures: Readonly<Record<string, () => SkeletonParts>> = {
  "spine/summon/ball": place,
  "spine/summon/crystal": () => guard(crystal, palette.teal),
  "spine/summon/star": () => guard(star, palette.yellow),
  "spine/summon/banner": banner,
};

const summon: SkeletonKind = (path) => figures[path]?.() ?? null;

export default summon;
