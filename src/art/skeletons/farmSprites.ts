/*
 * Builds the skeleton of one sprite or of a group of five, from the kind and count in the path.
 * `pictures` draws one set of sheets for the kind, and `figure` gives every being its own numbered
 * bones and pieces that share those sheets. Two movements result: `idle`, in which they breathe,
 * hop, sway and blink, and `idle2`, a jump for joy with other eyes and glitter. Timings in the
 * lists of beings have to fit into ROUND and JUMP.
 */
import type { BoneFrame, Pen, Piece, SkeletonParts, Vec2 } from "@/engine";
import { type SpriteKind, type SpriteLook, spriteLooks } from "../farm/sprites";
import type { SkeletonKind } from "../skeletons";
import { shadow } from "../stand";
import { drawn } from "./fight";

/** How large sprites are on the farm: some 55 across. */
const SIZE = 0.72;
/** From the ground to the middle of the body. */
const MIDDLE = 38;
/** Seconds until all begins anew. */
const ROUND = 4.4;
/**
 * Seconds of the jump for joy. The glitter ends 0.88 after a being's delay, so delays have to stay
 * below 0.22; the longest here is 0.2.
 */
const JUMP = 1.1;

/**
 * `x` and `y` are the point on the ground where it stands, and `size` scales both its pictures and
 * the height of its middle.
 */
interface Being extends Vec2 {
  readonly size: number;
  /** When it hops and when it blinks, so that no two do the same. */
  readonly hops: number;
  /**
   * A blink takes 0.16 seconds, so starts must lie further apart than that and before 4.24. The
   * pair 3.1 and 3.35 makes a quick double blink.
   */
  readonly blinks: readonly number[];
  /** Of the jump for joy. */
  readonly delay?: number;
}

/**
 * It has no delay, so `figure` takes 0.
 */
const alone: readonly Being[] = [{ x: 0, y: 0, size: 1, hops: 2.9, blinks: [0.9, 2.2, 4] }];

/** From the back to the front. */
const together: readonly Being[] = [
  { x: -32, y: 20, size: 0.86, hops: 0.6, blinks: [1.9, 3.6], delay: 0.16 },
  { x: 30, y: 22, size: 0.86, hops: 2.5, blinks: [0.5, 1.4, 3.9], delay: 0.08 },
  { x: -56, y: 2, size: 0.94, hops: 3.4, blinks: [1.1, 2.7], delay: 0.04 },
  { x: 56, y: 3, size: 0.94, hops: 1.2, blinks: [0.3, 2.4, 3.3], delay: 0.2 },
  { x: 0, y: -4, size: 1, hops: 1.9, blinks: [0.8, 3.1, 3.35] },
];

const blinking = (blinks: readonly number[]): readonly BoneFrame[] =>
  blinks.flatMap((at) => [
    { at, scaleY: 1 },
    { at: at + 0.07, scaleY: 0.08 },
    { at: at + 0.16, scaleY: 1 },
  ]);

/** Breathes, and hops once a round. */
function living(hop: number): readonly BoneFrame[] {
  const still = { scaleX: 1, scaleY: 1 };
  const breath = { scaleX: 1.03, scaleY: 0.96 };
  // Breaths too close to the hop are left out, which keeps the frames in order and the hop
  // undisturbed. For a hop at 2.9 those before 2.7 remain, 0.5 to 2.5, and of the later ones just
  // 4.
  const before = [0.5, 1, 1.5, 2, 2.5, 3].filter((at) => at < hop - 0.2);
  const after = [1.5, 2, 2.5, 3, 3.5, 4].filter((at) => at > hop + 0.9);
  // Counts from the start of each list, so both begin with a breath, whatever times were left out.
  const breathing = (times: readonly number[]) =>
    times.map((at, i) => ({ at, ...(i % 2 === 0 ? breath : still) }));
  // First and last frame are alike, so that a new round starts without a jerk. The hop itself
  // squashes, rises by 20, squashes on landing and is over after 0.68 seconds.
  return [
    { at: 0, y: 0, ...still },
    ...breathing(before),
    { at: hop, y: 0, ...still },
    { at: hop + 0.12, y: 0, scaleX: 1.14, scaleY: 0.82 },
    { at: hop + 0.32, y: 20, scaleX: 0.93, scaleY: 1.1 },
    { at: hop + 0.5, y: 0, scaleX: 1.14, scaleY: 0.84 },
    { at: hop + 0.68, y: 0, ...still },
    ...breathing(after),
    { at: ROUND, y: 0, ...still },
  ];
}

/**
 * The crown's bone hangs from the root, so this comes on top of the hop. The frames between are
 * halfway points: for a hop at 2.9 they fall at 1.45 and 3.95.
 */
const swaying = (hop: number): readonly BoneFrame[] => [
  { at: 0, angle: -5 },
  { at: hop / 2, angle: 6 },
  { at: hop, angle: -4 },
  { at: hop + 0.35, angle: 14 },
  { at: hop + 0.6, angle: -10 },
  { at: (hop + 0.6 + ROUND) / 2, angle: 5 },
  { at: ROUND, angle: -5 },
];

/** Twice, the second time higher and all around. */
const jumping = (delay: number): readonly BoneFrame[] => [
  { at: delay, y: 0, scaleX: 1, scaleY: 1, angle: 0 },
  { at: delay + 0.1, scaleX: 1.18, scaleY: 0.78 },
  { at: delay + 0.25, y: 22, scaleX: 0.92, scaleY: 1.12, angle: -8 },
  { at: delay + 0.4, y: 0, scaleX: 1.18, scaleY: 0.78, angle: 0 },
  { at: delay + 0.6, y: 44, scaleX: 0.9, scaleY: 1.15, angle: 8 },
  { at: delay + 0.8, y: 0, scaleX: 1.15, scaleY: 0.82, angle: 0 },
  { at: JUMP, scaleX: 1, scaleY: 1 },
];

/**
 * Called with 1 for the eyes and 0 for the joyful ones, so one set goes exactly when the other
 * comes, and both are back as they were at JUMP.
 */
const during = (delay: number, before: number): readonly BoneFrame[] => [
  { at: delay + 0.04, opacity: before, toNext: "jump" },
  { at: delay + 0.06, opacity: 1 - before, toNext: "jump" },
  { at: JUMP, opacity: before },
];

/**
 * Sheet and pen shrink by the same factor, so the looks can draw in their own full-size
 * coordinates: a crown of 136 by 156 gets a sheet of about 98 by 112.
 */
function pictures({ body, eyes, joy, crown, glitter }: SpriteLook) {
  const sheet = (width: number, height: number, draw: (pen: Pen) => void) =>
    drawn(width * SIZE, height * SIZE, (pen) => pen.within(0, 0, SIZE, 0, () => draw(pen)));
  return {
    crown: sheet(136, 156, crown),
    body: sheet(92, 90, body),
    eyes: sheet(56, 44, eyes),
    joy: sheet(56, 56, joy),
    glitter: sheet(150, 110, (pen) => {
      for (const [x, y, size] of [
        [-60, 12, 0.8],
        [-42, -30, 1.1],
        [0, -44, 0.8],
        [42, -32, 1.2],
        [62, 10, 0.7],
      ] as const) {
        pen.within(x, y, size, 0, () =>
          pen.path("M0 -12Q1 -1 12 0Q1 1 0 12Q-1 1 -12 0Q-1 -1 0 -12Z", {
            fill: glitter,
            line: glitter,
            lineWidth: 2,
          }),
        );
      }
    }),
  };
}

type Sheets = ReturnType<typeof pictures>;

/**
 * Each being's pieces are added together, so the order of `beings` decides which one stands before
 * another.
 */
function figure(sheets: Sheets, beings: readonly Being[]): SkeletonParts {
  const bones: Record<string, SkeletonParts["bones"][string]> = {};
  const pieces: Record<string, Piece> = {};
  const idle: Record<string, readonly BoneFrame[]> = {};
  const idle2: Record<string, readonly BoneFrame[]> = {};
  for (const [i, { x, y, size, hops, blinks, delay = 0 }] of beings.entries()) {
    // The root stays at the feet, so squashing presses a being to the ground. For size 1 the
    // middle lies 27.36 above it, for 0.86 about 23.5.
    const up = MIDDLE * SIZE * size;
    // Apart from the root, so that the shadow stays on the ground during a hop.
    bones[`ground${i}`] = { x, y };
    bones[`root${i}`] = { x, y };
    bones[`crown${i}`] = { parent: `root${i}`, y: up };
    bones[`eyes${i}`] = { parent: `root${i}`, y: up };
    bones[`joy${i}`] = { parent: `root${i}`, y: up, opacity: 0 };
    bones[`glitter${i}`] = { x, y: y + up, opacity: 0 };
    pieces[`shadow${i}`] = { bone: `ground${i}`, picture: shadow, scale: 0.62 * size };
    pieces[`glitter${i}`] = { bone: `glitter${i}`, picture: sheets.glitter, scale: size };
    pieces[`crown${i}`] = { bone: `crown${i}`, picture: sheets.crown, scale: size };
    pieces[`body${i}`] = { bone: `root${i}`, picture: sheets.body, scale: size, y: up };
    pieces[`eyes${i}`] = { bone: `eyes${i}`, picture: sheets.eyes, scale: size };
    pieces[`joy${i}`] = { bone: `joy${i}`, picture: sheets.joy, scale: size };
    idle[`root${i}`] = living(hops);
    idle[`crown${i}`] = swaying(hops);
    idle[`eyes${i}`] = blinking(blinks);
    idle2[`root${i}`] = jumping(delay);
    idle2[`eyes${i}`] = during(delay, 1);
    idle2[`joy${i}`] = during(delay, 0);
    // Brightest at `delay + 0.6` and 44 up, which is the top of the second jump. Its bone doesn't
    // hang from the root, so it needs that height itself and isn't squashed.
    idle2[`glitter${i}`] = [
      { at: delay + 0.4, opacity: 0, scale: 0.4, y: 0 },
      { at: delay + 0.6, opacity: 1, scale: 1, y: 44 },
      { at: delay + 0.88, opacity: 0, scale: 1.25, y: 50 },
    ];
  }
  return {
    bones,
    pieces,
    animations: { idle: { duration: ROUND, bones: idle }, idle2: { duration: JUMP, bones: idle2 } },
  };
}

const isKind = (name: string): name is SpriteKind => name in spriteLooks;

/** "spine/farm/sprite/pond_one" is a single one, "…_many" a nest full of them. */
const farmSprites: SkeletonKind = (path) => {
  // The kind may hold underscores itself, since only the last part is taken as the count:
  // "pond_one" gives "pond" and "one".
  const [, kind = "", count] = /^spine\/farm\/sprite\/(\w+)_(one|many)$/.exec(path) ?? [];
  if (!isKind(kind)) return null;
  return figure(pictures(spriteLooks[kind]), count === "one" ? alone : together);
};

export default farmSprites;
