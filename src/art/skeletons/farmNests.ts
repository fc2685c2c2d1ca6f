/*
 * Builds three small skeletons for a nest, chosen by path: a lock that springs open and drops, a
 * cloud of dust with flying straw, and a bubble. The first two have a single `idle` movement that
 * ends with their parts faded or gone. The bubble has two, one in which it swells up and one in
 * which it wobbles, made to follow each other. An unknown path gives null.
 */
import type { BoneFrame, SkeletonParts } from "@/engine";
import { type Flying, flying, thrown } from "../farm/scraps";
import { lockBody, shackle } from "../pictures/farmNests";
import { solid } from "../shapes";
import type { SkeletonKind } from "../skeletons";
import { palette } from "../style";
import { rays } from "./bursts";
import { drawn } from "./fight";

/* What happens at a nest. Each takes the place of the lock's picture, or of the nest. */

// --- The lock falls off ---

const OPENS = 0.45;

/**
 * The shackle's bone hangs from the lock's, so it shakes and falls along with it, and its own two
 * frames add just the opening between 0.34 and OPENS.
 */
function unlock(): SkeletonParts {
  // Six frames 0.06 apart shake the lock with shrinking strength: the angles are 0, 8, 0, 6, 0, 4.
  // It then rests until OPENS, hops up by 14 and drops out of sight by 0.95.
  const whole: readonly BoneFrame[] = [
    ...[0, 1, 2, 3, 4, 5].map((i) => ({ at: 0.06 * i, angle: i % 2 === 0 ? 0 : 9 - i })),
    { at: OPENS, angle: 0, y: 0, scaleY: 1 },
    { at: OPENS + 0.12, y: 14, angle: -8, opacity: 1 },
    { at: OPENS + 0.32, y: -10, angle: 24 },
    { at: 0.95, y: -84, angle: 70, opacity: 0 },
  ];
  return {
    bones: { light: { opacity: 0 }, lock: {}, shackle: { parent: "lock" } },
    pieces: {
      light: { bone: "light", picture: rays(palette.yellow) },
      shackle: { bone: "shackle", picture: drawn(80, 80, shackle), y: 22 },
      lock: { bone: "lock", picture: drawn(100, 130, lockBody) },
    },
    animations: {
      idle: {
        duration: 1,
        bones: {
          lock: whole,
          shackle: [
            { at: 0.34, x: 0, y: 0, angle: 0 },
            { at: OPENS, x: 5, y: 14, angle: -16 },
          ],
          light: [
            { at: 0.34, opacity: 0, scale: 0.2 },
            { at: OPENS + 0.1, opacity: 1, scale: 0.8 },
            { at: 1, opacity: 0, scale: 1.1, angle: 45 },
          ],
        },
      },
    },
  };
}

// --- An egg is cleared away ---

const cloud = drawn(100, 80, (pen) =>
  solid(
    pen,
    "M-30 20a17 17 0 0 1 2 -33a22 22 0 0 1 38 -8a19 19 0 0 1 24 22a15 15 0 0 1 -6 19Z",
    "#fff8ea",
    [-30, 20],
  ),
);

const straw = drawn(44, 14, (pen) => solid(pen, "M-17 -2L17 -1L17 2L-17 3Z", "#f0bf55", [-2, 3]));

/**
 * Five puffs spread from the middle while straw is thrown up among them.
 */
function clear(): SkeletonParts {
  const puffs = [-2, -1, 0, 1, 2].map((place): Flying => {
    // The outer puffs start later and stay lower. For place -2 the delay is 0.1, x runs from -28
    // over -72 to -92, and y from -8 over 6 to 34. All end at 0.8, so the delay must stay below
    // 0.4 to keep the frames in order.
    const delay = 0.05 * Math.abs(place);
    return {
      picture: cloud,
      frames: [
        { at: delay, x: 14 * place, y: -8, scale: 0.3, opacity: 0 },
        { at: delay + 0.08, opacity: 1 },
        { at: delay + 0.26, x: 36 * place, y: 22 - 8 * Math.abs(place), scale: 1.15 },
        { at: delay + 0.4, opacity: 1 },
        { at: 0.8, x: 46 * place, y: 50 - 8 * Math.abs(place), scale: 0.7, opacity: 0 },
      ],
    };
  });
  const clouds = flying("cloud", puffs);
  const stalks = flying(
    "straw",
    [0, 1, 2, 3, 4].map((i) => ({ picture: straw, frames: thrown(i, 5, 0.06, 105) })),
  );
  // The prefixes "cloud" and "straw" keep the names apart; with equal names one spread would
  // overwrite the other.
  return {
    bones: { ...stalks.bones, ...clouds.bones },
    pieces: { ...stalks.pieces, ...clouds.pieces },
    animations: { idle: { duration: 0.85, bones: { ...stalks.movement, ...clouds.movement } } },
  };
}

// --- A bubble over what has just hatched ---

const bubble = drawn(250, 190, (pen) => {
  // The last two digits of each color are its opacity, lowest in the middle, so that what sits
  // inside the bubble stays visible. `as const` keeps `from` and `to` as pairs instead of lists of
  // any length.
  const ring = {
    from: [0, -90],
    to: [0, 90],
    colors: ["#e6fbff66", "#7fd4ff22", "#4fb6ff77"],
  } as const;
  pen.ellipse(0, 0, 118, 88, { fill: ring });
  pen.ellipse(0, 0, 117, 87, { line: "#ffffff", lineWidth: 4, alpha: 0.8 });
  pen.ellipse(0, 0, 110, 80, { line: "#8fe0ff", lineWidth: 5, alpha: 0.45 });
  pen.path("M-94 -26Q-80 -62 -40 -74", { line: "#ffffff", lineWidth: 9, alpha: 0.85 });
  pen.path("M-24 -79L-16 -80", { line: "#ffffff", lineWidth: 8, alpha: 0.85 });
  pen.path("M60 66Q86 52 98 24", { line: "#ffffff", lineWidth: 5, alpha: 0.5 });
});

const twinkle = drawn(40, 40, (pen) =>
  pen.path("M0 -17Q2 -2 17 0Q2 2 0 17Q-2 2 -17 0Q-2 -2 0 -17Z", { fill: "#ffffff" }),
);

/**
 * A twinkle lasts 0.6 seconds. Starting at 0.5 and 1.9, the two end at 1.1 and 2.5, within the 3
 * seconds of `idel_2` and never at the same time.
 */
const twinkling = (at: number, x: number, y: number): readonly BoneFrame[] => [
  { at, x, y, scale: 0.2, opacity: 0 },
  { at: at + 0.3, scale: 1, opacity: 1, angle: 0 },
  { at: at + 0.6, scale: 0.2, opacity: 0, angle: 60 },
];

/**
 * `idel_1` ends at the scale and height with which `idel_2` begins, so the bubble doesn't jump
 * between them. `idel_2` also ends as it began and can be repeated. The twinkles rest at opacity
 * 0, and `idel_1` has no frames for them.
 */
const shield = (): SkeletonParts => ({
  bones: { bubble: {}, one: { opacity: 0 }, other: { opacity: 0 } },
  pieces: {
    bubble: { bone: "bubble", picture: bubble },
    one: { bone: "one", picture: twinkle },
    other: { bone: "other", picture: twinkle },
  },
  animations: {
    idel_1: {
      duration: 0.7,
      bones: {
        bubble: [
          { at: 0, y: -60, scaleX: 0.15, scaleY: 0.1, opacity: 0 },
          { at: 0.1, opacity: 1 },
          { at: 0.3, y: 0, scaleX: 1.12, scaleY: 1.1 },
          { at: 0.45, scaleX: 0.95, scaleY: 0.97 },
          { at: 0.7, scaleX: 1, scaleY: 1 },
        ],
      },
    },
    idel_2: {
      duration: 3,
      bones: {
        bubble: [
          { at: 0, scaleX: 1, scaleY: 1, y: 0 },
          { at: 0.75, scaleX: 1.025, scaleY: 0.98, y: 2 },
          { at: 1.5, scaleX: 1, scaleY: 1, y: 0 },
          { at: 2.25, scaleX: 0.98, scaleY: 1.025, y: 2 },
          { at: 3, scaleX: 1, scaleY: 1, y: 0 },
        ],
        one: twinkling(0.5, 78, 50),
        other: twinkling(1.9, -96, -10),
      },
    },
  },
});

const figures: Readonly<Record<string, () => SkeletonParts>> = {
  "spine/farm/slot/unlock": unlock,
  "spine/farm/slot/clear": clear,
  "spine/farm/slot/shield": shield,
};

const farmNests: SkeletonKind = (path) => figures[path]?.() ?? null;

export default farmNests;
