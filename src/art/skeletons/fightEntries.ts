/*
 * Turns a path into the bones, pieces and animations of a picture that sits on a fight button. A
 * lookup in a table finds the builder and runs it anew on each call; an unknown path gives null.
 * Pieces name the bone they hang on, and animations name the bones they move, so a name has to be
 * the same in all three places. The smaller helpers make keyed groups for this, which the builders
 * spread into their own records.
 */
import { type BoneFrame, type Movement, Picture, type Piece, type SkeletonParts } from "@/engine";
import goods from "../pictures/goods";
import { person, sword } from "../pictures/lobby";
import { round, type Sign, sign, solid } from "../shapes";
import type { SkeletonKind } from "../skeletons";
import { palette } from "../style";
import { rays } from "./bursts";
import { drawn } from "./fight";

/* What lives on the buttons that lead into fights, and flies off them after one. */

// --- The ranked fight: two swords that strike sparks ---

const twinkle = drawn(40, 40, (pen) =>
  pen.path("M0 -19L5 -5L19 0L5 5L0 19L-5 5L-19 0L-5 -5Z", { fill: "#ffffff" }),
);

const SPARKS = 6;
/**
 * These indexes number the bones, pieces and frames of the sparks alike, so a change of SPARKS
 * reaches all three together.
 */
const sparks = Array.from({ length: SPARKS }, (_, i) => i);

/** The blades meet at `at`: light between them, and sparks that fly up. */
function strike(at: number): Movement["bones"] {
  // The light starts 0.05 before the blades meet, so that it is at full strength exactly at `at`.
  const flash = [
    { at: at - 0.05, scale: 0.2, opacity: 0 },
    { at, scale: 0.6, opacity: 1 },
    { at: at + 0.3, scale: 0.85, opacity: 0 },
  ];
  const flying = sparks.map((i): [string, readonly BoneFrame[]] => {
    // Spreads the sparks evenly around the middle: with six of them x is -70, -42, -14, 14, 42 and
    // 70.
    const x = 28 * (i - (SPARKS - 1) / 2);
    // The inner sparks rise higher, about 57 at x 14 against 39 at x 70, which makes an arch. The
    // last frame ends 0.55 after the strike, so an animation must run at least that much longer
    // than `at`.
    return [
      `spark${i}`,
      [
        { at, x: 0, y: 0, scale: 0.3, opacity: 0 },
        { at: at + 0.02, opacity: 1 },
        { at: at + 0.25, x, y: 62 - Math.abs(x) / 3, scale: 0.75 },
        { at: at + 0.55, x: 1.3 * x, y: 10, scale: 0.2, opacity: 0 },
      ],
    ];
  });
  return { flash, ...Object.fromEntries(flying) };
}

const ranked = (): SkeletonParts => {
  // Drawn once for both swords; only the angle of the pieces, -45 and 45, tells them apart.
  const blade = drawn(60, 140, sword);
  // `side` turns the sign of x and angle, so the two swords mirror each other. The blades are back
  // at x 0 at 0.4 in `fly` and at 1.34 in `swing`, the same times that go to `strike` below; move
  // one and the other has to follow. `fly` ends at x 0 and angle 0, where `swing` begins, so the
  // second can follow the first without a jump.
  const drawSide = (side: 1 | -1) => ({
    fly: [
      { at: 0, x: 190 * side, y: 30, angle: -200 * side, opacity: 0 },
      { at: 0.2, opacity: 1 },
      { at: 0.4, x: 0, y: 0, angle: 10 * side },
      { at: 0.55, angle: -8 * side },
      { at: 0.7, angle: 0 },
    ],
    swing: [
      { at: 0, x: 0, angle: 0 },
      { at: 0.8, x: 0, angle: -3 * side },
      { at: 1.2, x: 16 * side, angle: -26 * side },
      { at: 1.34, x: 0, angle: 9 * side },
      { at: 1.55, angle: -4 * side },
      { at: 1.8, angle: 0 },
    ],
  });
  const [right, left] = [drawSide(1), drawSide(-1)];
  const sparkPieces = sparks.map((i): [string, Piece] => [
    `spark${i}`,
    { bone: `spark${i}`, picture: twinkle },
  ]);
  // Light and sparks rest at opacity 0 and show only through the frames of `strike`.
  return {
    bones: {
      flash: { opacity: 0 },
      right: {},
      left: {},
      ...Object.fromEntries(sparks.map((i) => [`spark${i}`, { opacity: 0 }])),
    },
    pieces: {
      flash: { bone: "flash", picture: rays("#ffffff") },
      right: { bone: "right", picture: blade, angle: -45 },
      left: { bone: "left", picture: blade, angle: 45 },
      ...Object.fromEntries(sparkPieces),
    },
    animations: {
      duizhan_idle1: {
        duration: 1,
        bones: { right: right.fly, left: left.fly, ...strike(0.4) },
      },
      duizhan_idle2: {
        duration: 2.6,
        bones: { right: right.swing, left: left.swing, ...strike(1.34) },
      },
    },
  };
};

// --- The fight for two: friends, and what they need ---

const badge = (what: Sign) =>
  drawn(60, 60, (pen) => {
    solid(pen, round(0, 0, 22), palette.green, [-22, 22]);
    sign(pen, what, 0, 0, palette.green, 0.62);
  });

const cooperation = (): SkeletonParts => {
  const friend = (hair: string, coat: string) =>
    drawn(64, 84, (pen) => person(pen, 0, -10, hair, coat));
  // The friends dip in turn, the right one at 0.4 and the left one at 1.2, but lean at the same
  // moments in opposite directions. First and last frame agree, so the loop has no seam.
  const nod = (side: 1 | -1): readonly BoneFrame[] => [
    { at: 0, y: 0, angle: 0 },
    { at: 0.4, y: side > 0 ? 5 : 0, angle: 4 * side },
    { at: 0.8, y: 0, angle: 0 },
    { at: 1.2, y: side > 0 ? 0 : 5, angle: 4 * side },
    { at: 1.6, y: 0, angle: 0 },
  ];
  const friends = { right: nod(1), left: nod(-1) };
  // Sets opacity to 1 because both badges rest at 0. Whichever animation carries this beat is the
  // one that shows its badge.
  const beat = [
    { at: 0, scale: 1, opacity: 1 },
    { at: 0.4, scale: 1.18 },
    { at: 0.8, scale: 1 },
    { at: 1.2, scale: 1.18 },
    { at: 1.6, scale: 1, opacity: 1 },
  ];
  // 1.6 is also the last time in `nod` and `beat`; the three belong together.
  const movement = (bones: Movement["bones"]): Movement => ({ duration: 1.6, bones });
  // Both badges share one place, which works because no animation shows more than one of them.
  return {
    bones: {
      right: { x: 25 },
      left: { x: -25 },
      advert: { x: 90, y: -22, opacity: 0 },
      help: { x: 90, y: -22, opacity: 0 },
    },
    pieces: {
      right: { bone: "right", picture: friend("#7a4a2b", palette.teal) },
      left: { bone: "left", picture: friend("#ff9d2e", palette.red) },
      advert: { bone: "advert", picture: badge("play") },
      help: { bone: "help", picture: badge("heart") },
    },
    animations: {
      hezuo_idle1: movement(friends),
      /** An advert brings another fight. */
      hezuocishu1_idle1: movement({ ...friends, advert: beat }),
      /** Only others can still be helped. */
      hezuozuzan_idle1: movement({ ...friends, help: beat }),
    },
  };
};

// --- The last one standing ---

const lastStanding = (): SkeletonParts => ({
  bones: { light: {} },
  pieces: { light: { bone: "light", picture: rays(palette.yellow), scale: 0.55 } },
  animations: {
    idle1: {
      duration: 4,
      bones: {
        light: [
          { at: 0, angle: 0, toNext: "linear" },
          { at: 4, angle: 90 },
        ],
      },
    },
  },
});

// --- After a fight ---

interface Swarm {
  readonly path: string;
  readonly count: number;
  /** How far up they fly, in how many seconds. */
  readonly height: number;
  /**
   * For a single piece; the whole animation is longer, since the pieces start one after the other.
   */
  readonly seconds: number;
}

/** What was won leaps out of the button and flies up, one after the other. */
function swarm({ path, count, height, seconds }: Swarm): SkeletonParts {
  // A path without a picture fails here, while the skeleton is built, and not later while it is
  // drawn.
  const data = goods[path];
  if (!data) throw new Error(`There is no ${path}`);
  const picture = new Picture(data);
  const numbers = Array.from({ length: count }, (_, i) => i);
  const named = <T>(make: (i: number) => T) =>
    Object.fromEntries(numbers.map((i) => [`piece${i}`, make(i)]));
  const frames = (i: number): readonly BoneFrame[] => {
    const at = 0.06 * i;
    // Steps of three scatter neighbours: with five pieces the slots are 0, 3, 1, 4, 2 and x is
    // -92, 46, -46, 92, 0. A count divisible by three would send several pieces to the same slot.
    const x = 46 * (((i * 3) % count) - (count - 1) / 2);
    // The times rise only if `seconds` is more than 0.5: with 0.7 the last three lie 0.4, 0.6 and
    // 0.7 after the start.
    return [
      { at, x: 0, y: 0, scale: 0.2, opacity: 0, angle: 0 },
      { at: at + 0.05, opacity: 1 },
      { at: at + 0.25, x, y: 50 + 12 * (i % 3), scale: 0.75, angle: x / 6 },
      { at: at + 0.4, x, y: 62 + 12 * (i % 3) },
      { at: at + seconds - 0.1, opacity: 1 },
      { at: at + seconds, x: x / 5, y: height, scale: 0.4, opacity: 0, angle: 0 },
    ];
  };
  // The last piece starts at 0.06 * (count - 1), so the duration leaves 0.06 to spare: five pieces
  // of 0.7 seconds are done at 0.94 of 1.
  return {
    bones: named(() => ({ opacity: 0 })),
    pieces: named((i) => ({ bone: `piece${i}`, picture })),
    animations: { idle: { duration: seconds + 0.06 * count, bones: named(frames) } },
  };
}

/**
 * Holds functions, so pictures are made only for the path that is asked for.
 */
const kinds: Readonly<Record<string, () => SkeletonParts>> = {
  "spine/fights/ranked": ranked,
  "spine/fights/cooperation": cooperation,
  "spine/fights/lastStanding": lastStanding,
  "spine/fights/energy": () =>
    swarm({ path: "ItemIcon/energy", count: 5, height: 190, seconds: 0.7 }),
  "spine/fights/cups": () =>
    swarm({ path: "ItemIcon/season_score", count: 7, height: 540, seconds: 1 }),
};

const fightEntries: SkeletonKind = (path) => kinds[path]?.() ?? null;

export default fightEntries;
