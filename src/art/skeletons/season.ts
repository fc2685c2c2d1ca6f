/*
 * Draws what the season screens play: an emblem's rise or fall, flashes that go off one after the
 * other, and the light behind an unlocked level. A path picks a builder from a table, and each
 * builder returns bones at rest, pieces and animations that are tied together by bone names. The
 * effects rest at opacity 0 until their own frames show them. In the grade figure each entry ends
 * in the pose from which its loop starts.
 */
import type { BoneFrame, Movement, SkeletonParts } from "@/engine";
import { burstOfConfetti, confetti, ROUND, rainOfConfetti } from "../confetti";
import type { SkeletonKind } from "../skeletons";
import { palette } from "../style";
import { rays } from "./bursts";
import { drawn, ring } from "./fight";

// --- Another grade: its emblem hangs on the bone "emblem" ---

/** When the emblem hits the ground. */
const LANDS = 0.4;

/** From above, and so heavy that it bounces. */
const drop = (from: number): readonly BoneFrame[] => [
  { at: 0, y: from, scaleX: 0.9, scaleY: 1.1, toNext: "linear" },
  { at: LANDS, y: 0, scaleX: 1.3, scaleY: 0.66 },
  { at: LANDS + 0.16, y: 46, scaleX: 0.94, scaleY: 1.08 },
  { at: LANDS + 0.32, y: 0, scaleX: 1.1, scaleY: 0.9 },
  { at: LANDS + 0.46, y: 0, scaleX: 1, scaleY: 1 },
];

/**
 * Hidden until 0.39 and full at 0.4, so the ring appears with the impact instead of fading in
 * during the fall. It then spreads to scale 4.6 and is gone at 0.9.
 */
const shockwave: readonly BoneFrame[] = [
  { at: LANDS - 0.01, opacity: 0, scale: 0.3 },
  { at: LANDS, opacity: 1 },
  { at: LANDS + 0.5, opacity: 0, scale: 4.6 },
];

/**
 * Everything but the emblem is timed from LANDS, while the end, 1.4, is written out. The rays come
 * to scale 2.6 and angle 0 there, which is where the celebration picks them up.
 */
const promotion: Movement = {
  duration: 1.4,
  bones: {
    emblem: drop(900),
    ring: shockwave,
    flash: [
      { at: LANDS - 0.01, opacity: 0, scale: 0.5 },
      { at: LANDS + 0.04, opacity: 1, scale: 2 },
      { at: LANDS + 0.4, opacity: 0, scale: 3 },
    ],
    rays: [
      { at: LANDS, opacity: 0, scale: 0.4, angle: -60 },
      { at: LANDS + 0.35, opacity: 1, scale: 2.9 },
      { at: 1.4, scale: 2.6, angle: 0 },
    ],
    ...burstOfConfetti(LANDS, 1.4),
  },
};

const celebration: Movement = {
  duration: ROUND,
  bones: {
    emblem: [
      { at: 0, y: 0 },
      { at: ROUND / 2, y: 10 },
      { at: ROUND, y: 0 },
    ],
    rays: [
      { at: 0, opacity: 1, scale: 2.6, angle: 0, toNext: "linear" },
      { at: ROUND, angle: 90 },
    ],
    ...rainOfConfetti,
  },
};

/** Sinks, and hangs askew. */
const fall: Movement = {
  duration: 1.2,
  bones: {
    emblem: [
      { at: 0, y: 700, angle: 0 },
      { at: 0.5, y: -14 },
      { at: 0.65, y: 0, angle: 0 },
      { at: 0.95, angle: -9 },
      { at: 1.2, angle: -6 },
    ],
  },
};

/**
 * Starts at the angle of -6 in which the fall ended, swings half way back to upright and returns.
 */
const rest: Movement = {
  duration: ROUND,
  bones: {
    emblem: [
      { at: 0, angle: -6 },
      { at: ROUND / 2, angle: -3 },
      { at: ROUND, angle: -6 },
    ],
  },
};

const glow = drawn(240, 240, (pen) => {
  // The discs overlap, so the light grows towards the middle: alpha 0.4 at the rim, 0.64 where two
  // lie on each other and about 0.78 where all three do.
  for (const radius of [116, 92, 68]) {
    pen.ellipse(0, 0, radius, radius, { fill: "#ffffff", alpha: 0.4 });
  }
});

/**
 * The bone "emblem" gets no piece here, only movement.
 */
function grade(): SkeletonParts {
  const scraps = confetti();
  return {
    bones: {
      rays: { opacity: 0 },
      ring: { opacity: 0, y: -70 },
      ...scraps.bones,
      flash: { opacity: 0 },
      emblem: {},
    },
    pieces: {
      rays: { bone: "rays", picture: rays(palette.yellow) },
      ring: { bone: "ring", picture: ring(palette.yellow) },
      ...scraps.pieces,
      flash: { bone: "flash", picture: glow },
    },
    animations: { idle1: promotion, idle1_2: celebration, idle2: fall, idle2_2: rest },
  };
}

// --- What comes back from a fight, one after the other ---

const cups = [1, 1.12, 1.24, 1.36];
const energy = [0.6, 0.68, 0.76, 0.84, 0.92];

/**
 * Makes one flash for each time in the list, all in a single animation of 1.7 seconds. A flash
 * lasts 0.3, so the last cup, at 1.36, is over at 1.66; a time later than 1.4 would be cut off.
 */
function arrival(arrivals: readonly number[]): SkeletonParts {
  const picture = rays(palette.yellow);
  // Bones and frames get their keys from the same index, flash0 onwards, which must match the keys
  // of the pieces below.
  const named = <T>(make: (at: number) => T) =>
    Object.fromEntries(arrivals.map((at, i) => [`flash${i}`, make(at)]));
  // Peaks 0.06 after its time and fades over the next 0.24. Cups are 0.12 apart, so one flash is
  // still fading when the next begins.
  const frames = (at: number): readonly BoneFrame[] => [
    { at, opacity: 0, scale: 0.15, angle: 0 },
    { at: at + 0.06, opacity: 1, scale: 0.5 },
    { at: at + 0.3, opacity: 0, scale: 0.75, angle: 40 },
  ];
  return {
    bones: named(() => ({ opacity: 0 })),
    pieces: Object.fromEntries(
      arrivals.map((_, i) => [`flash${i}`, { bone: `flash${i}`, picture }]),
    ),
    animations: { idle: { duration: 1.7, bones: named(frames) } },
  };
}

/** Behind a level of the season pass that was bought. */
function unlock(): SkeletonParts {
  const scraps = confetti();
  // Fades out again by 2, the full duration, so nothing is left shining when the animation ends.
  const light: readonly BoneFrame[] = [
    { at: 0, opacity: 0, scale: 0.4, angle: -60 },
    { at: 0.35, opacity: 1, scale: 2.9 },
    { at: 1.8, opacity: 1, scale: 2.6, angle: 0 },
    { at: 2, opacity: 0 },
  ];
  return {
    bones: { rays: { opacity: 0 }, ...scraps.bones },
    pieces: { rays: { bone: "rays", picture: rays(palette.yellow) }, ...scraps.pieces },
    animations: { idle1: { duration: 2, bones: { rays: light, ...burstOfConfetti(0.1, 2) } } },
  };
}

const figures: Readonly<Record<string, () => SkeletonParts>> = {
  "spine/season/grade": grade,
  "spine/season/cups": () => arrival(cups),
  "spine/season/unlock": unlock,
  "spine/season/energy": () => arrival(energy),
};

/**
 * An unknown path finds no builder, and the optional call turns that into null.
 */
const season: SkeletonKind = (path) => figures[path]?.() ?? null;

export default season;
