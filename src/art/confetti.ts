import type { BoneFrame, Color, Movement, Piece, SkeletonParts } from "@/engine";
import { solid } from "./shapes";
import { drawn } from "./skeletons/fight";
import { palette, toyColors } from "./style";

/** Seconds in which every scrap falls across the whole screen once. */
export const ROUND = 4;

/** Half of the tallest screen. */
const EDGE = 800;

const SCRAPS = 26;
const scraps = Array.from({ length: SCRAPS }, (_, i) => i);

const scrap = (color: Color) =>
  drawn(34, 34, (pen) => solid(pen, "M-11 -7L9 -11L11 7L-9 11Z", color, [-11, 11]));

const named = <T>(make: (i: number) => T): Record<string, T> =>
  Object.fromEntries(scraps.map((i) => [`scrap${i}`, make(i)]));

/** Each begins at another height. */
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

/** Scraps of paper for a figure that has something to celebrate; hidden until they burst. */
export const confetti = (): Pick<SkeletonParts, "bones" | "pieces"> => ({
  bones: named(() => ({ opacity: 0 })),
  pieces: named((i): Piece => {
    const color = toyColors[i % toyColors.length] ?? palette.yellow;
    return { bone: `scrap${i}`, picture: scrap(color) };
  }),
});

/** Out of the middle to where the rain begins. */
export const burstOfConfetti = (from: number, to: number): Movement["bones"] =>
  named((i) => [
    { at: from, x: 0, y: 0, scale: 0.2, opacity: 0 },
    { ...fall(i)[0], at: to, scale: 1, opacity: 1 },
  ]);

/** Goes on round after round. */
export const rainOfConfetti: Movement["bones"] = named((i) =>
  fall(i).map((frame) => ({ opacity: 1, ...frame })),
);
