import type { BoneFrame, Color, Movement, Piece, SkeletonParts } from "@/engine";
import { solid } from "../shapes";
import type { SkeletonKind } from "../skeletons";
import { palette, toyColors } from "../style";
import { rays } from "./bursts";
import { drawn, ribbon, word } from "./fight";

/* How a fight ended: the word, and around it the joy or none. */

const ROUND = 4;

/** Half of the tallest screen. */
const EDGE = 800;

const SCRAPS = 26;
const scraps = Array.from({ length: SCRAPS }, (_, i) => i);

const scrap = (color: Color) =>
  drawn(34, 34, (pen) => solid(pen, "M-11 -7L9 -11L11 7L-9 11Z", color, [-11, 11]));

/** Falls across the whole screen once a round; each begins at another height. */
function fall(i: number): readonly BoneFrame[] {
  const phase = (((i * 7) % SCRAPS) + 0.5) / SCRAPS;
  const x = -300 + ((i * 113) % 600);
  const sway = i % 2 === 0 ? 40 : -40;
  const reaches = ROUND * (1 - phase);
  const at = (share: number) => EDGE - 2 * EDGE * share;
  const linear = { toNext: "linear" } as const;
  return [
    { at: 0, x, y: at(phase), angle: 360 * phase, ...linear },
    { at: reaches, x: x + sway, y: -EDGE, angle: 360, ...linear },
    { at: reaches + 0.001, x: x - sway, y: EDGE, angle: 0, ...linear },
    { at: ROUND, x, y: at(phase), angle: 360 * phase },
  ];
}

const turn: readonly BoneFrame[] = [
  { at: 0, angle: 0, scale: 2.2, opacity: 1, toNext: "linear" },
  { at: ROUND, angle: 90, scale: 2.2 },
];

const beat: readonly BoneFrame[] = [
  { at: 0, scale: 1 },
  { at: ROUND / 4, scale: 1.05 },
  { at: ROUND / 2, scale: 1 },
  { at: (3 * ROUND) / 4, scale: 1.05 },
  { at: ROUND, scale: 1 },
];

/** The word falls on the screen, and everything else out of it. */
const win: Movement = {
  duration: 0.9,
  bones: {
    win: [
      { at: 0, scale: 3.2, opacity: 0, angle: -14 },
      { at: 0.22, scale: 0.86, opacity: 1, angle: 3 },
      { at: 0.34, scale: 1.14 },
      { at: 0.46, scale: 1, angle: 0 },
    ],
    rays: [
      { at: 0.2, scale: 0.2, opacity: 0, angle: -40 },
      { at: 0.5, scale: 2.5, opacity: 1 },
      { at: 0.9, scale: 2.2, angle: 0 },
    ],
    ...Object.fromEntries(
      scraps.map((i) => {
        const [start] = fall(i);
        const from = { at: 0.2, x: 0, y: 0, scale: 0.2, opacity: 0 };
        return [`scrap${i}`, [from, { ...start, at: 0.9, scale: 1, opacity: 1 }]];
      }),
    ),
  },
};

const winloop: Movement = {
  duration: ROUND,
  bones: {
    win: beat.map((frame) => ({ opacity: 1, ...frame })),
    rays: turn,
    ...Object.fromEntries(
      scraps.map((i) => [`scrap${i}`, fall(i).map((frame) => ({ opacity: 1, ...frame }))]),
    ),
  },
};

const lose: Movement = {
  duration: 0.9,
  bones: {
    lose: [
      { at: 0, y: 120, opacity: 0, angle: 0 },
      { at: 0.35, y: 0, opacity: 1 },
      { at: 0.6, angle: -7 },
      { at: 0.9, y: -6, angle: -4 },
    ],
  },
};

const loseloop: Movement = {
  duration: ROUND,
  bones: {
    lose: [
      { at: 0, y: -6, angle: -4, opacity: 1 },
      { at: ROUND / 2, y: -12, angle: -5.5 },
      { at: ROUND, y: -6, angle: -4 },
    ],
  },
};

/** Slides in after the word, and stays. */
const slide = (from: number): readonly BoneFrame[] => [
  { at: 0.5, x: from },
  { at: 0.8, x: 0 },
];

/** Ribbons for the names of both sides. */
const names: Pick<SkeletonParts, "bones" | "pieces"> = {
  bones: { text1: { y: -150 }, text2: { y: -276 } },
  pieces: {
    text1: { bone: "text1", picture: ribbon(palette.red) },
    text2: { bone: "text2", picture: ribbon(palette.blue) },
  },
};

function outcome({ bones, pieces }: Partial<typeof names> = {}): SkeletonParts {
  const slides = bones ? { text1: slide(700), text2: slide(-700) } : null;
  const enter = (movement: Movement): Movement => ({
    ...movement,
    bones: { ...movement.bones, ...slides },
  });
  const scrapPieces = scraps.map((i): [string, Piece] => {
    const picture = scrap(toyColors[i % toyColors.length] ?? palette.yellow);
    return [`scrap${i}`, { bone: `scrap${i}`, picture }];
  });
  return {
    bones: {
      rays: { opacity: 0 },
      ...Object.fromEntries(scraps.map((i) => [`scrap${i}`, { opacity: 0 }])),
      win: { opacity: 0 },
      lose: { opacity: 0 },
      ...bones,
    },
    pieces: {
      rays: { bone: "rays", picture: rays(palette.yellow) },
      ...Object.fromEntries(scrapPieces),
      ...pieces,
      win: { bone: "win", picture: word("胜利", palette.yellow, 150) },
      lose: { bone: "lose", picture: word("失败", "#aab6dd", 130) },
    },
    animations: { win: enter(win), lose: enter(lose), winloop, loseloop },
  };
}

/** "spine/result/outcome", and the same with places for the names of both sides. */
const results: SkeletonKind = (path) => {
  if (path === "spine/result/outcome") return outcome();
  return path === "spine/result/names" ? outcome(names) : null;
};

export default results;
