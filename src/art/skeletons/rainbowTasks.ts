/*
 * Builds two scenes for the rainbow tasks: light and sparks along an opening level, and a rainbow
 * on which a star lands. A table maps the path to the builder, and other paths give null. Bones
 * that must stay unseen until their turn rest at opacity 0, and the frames of a movement bring
 * them out.
 */
import type { BoneFrame, Movement, SkeletonParts } from "@/engine";
import { burstOfConfetti, confetti } from "../confetti";
import { rainbow } from "../pictures/rainbowTasks";
import { gleam, solid } from "../shapes";
import type { SkeletonKind } from "../skeletons";
import { LINE, palette } from "../style";
import { rays } from "./bursts";
import { drawn } from "./fight";

const SPARKS = 8;
const sparks = Array.from({ length: SPARKS }, (_, i) => i);

const spark = (i: number) =>
  drawn(40, 40, (pen) => {
    // Starts the colors again when there are more sparks than colors.
    const color = rainbow[i % rainbow.length] ?? palette.yellow;
    pen.path("M0 -18L5 -5L18 0L5 5L0 18L-5 5L-18 0L-5 -5Z", {
      fill: "#ffffff",
      line: color,
      lineWidth: 4,
    });
  });

/**
 * Gives bones, pieces and frames the same keys, which is what ties them together.
 */
const each = <T>(make: (i: number) => T): Record<string, T> =>
  Object.fromEntries(sparks.map((i) => [`spark${i}`, make(i)]));

/** Light runs along the rung of a level that opens, and sparks fly off. */
function opening(): SkeletonParts {
  const light = drawn(120, 150, (pen) =>
    pen.path("M-30 75L10 -75H40L0 75Z", { fill: "#ffffff", alpha: 0.6 }),
  );
  const fly = (i: number): readonly BoneFrame[] => {
    // The sparks lie evenly from -150 to 150 and start 0.06 apart, from left to right like the
    // light. The last one starts at 0.42 and is gone at 1.02, within the duration of 1.1.
    const [x, at] = [-150 + (300 * i) / (SPARKS - 1), 0.06 * i];
    return [
      { at, x, y: 0, scale: 0.2, opacity: 0 },
      { at: at + 0.15, scale: 1.1, opacity: 1 },
      { at: at + 0.6, x: 1.3 * x, y: i % 2 ? 86 : -86, scale: 0.3, angle: 180, opacity: 0 },
    ];
  };
  const idle: Movement = {
    duration: 1.1,
    bones: {
      light: [
        { at: 0, x: -180, opacity: 0 },
        { at: 0.1, opacity: 1 },
        { at: 0.5, x: 180, opacity: 1 },
        { at: 0.55, opacity: 0 },
      ],
      ...each(fly),
    },
  };
  return {
    bones: { light: { opacity: 0 }, ...each(() => ({ opacity: 0 })) },
    pieces: {
      light: { bone: "light", picture: light },
      ...each((i) => ({ bone: `spark${i}`, picture: spark(i) })),
    },
    animations: { idle },
  };
}

/** Of a cloud, from its middle. */
const puffs = [
  [-52, 4, 34],
  [52, 4, 34],
  [-12, -12, 44],
  [26, -4, 38],
] as const;

/** A rainbow unfolds, and the star of the level lands on it. The level stands on the bone "star". */
function finish(): SkeletonParts {
  const scraps = confetti();
  const bow = drawn(640, 360, (pen) => {
    for (const [i, color] of rainbow.entries()) {
      // Bands are 20 wide and their radii 20 apart, so they touch without gaps.
      const radius = 262 - 20 * i;
      const arc = `M${-radius} 140A${radius} ${radius} 0 0 1 ${radius} 140`;
      // One broad arc of ink under all the bands, drawn before the first. It reaches from radius
      // 148 to 276, and the outermost band ends at 272, which leaves a rim of 4.
      if (i === 0)
        pen.path(`M-212 140A212 212 0 0 1 212 140`, { line: palette.ink, lineWidth: 128 });
      pen.path(arc, { line: color, lineWidth: 20 });
    }
    // All puffs are drawn in ink first and then again in their own color. In a single pass the ink
    // of one puff would cut through its neighbour; this way only the outline of the whole cloud
    // remains.
    for (const [rim, fill] of [
      [LINE, palette.ink],
      [0, "#e9e4ff"],
    ] as const) {
      // 212 is the middle radius of the bow, so the clouds cover both its feet.
      for (const x of [-212, 212])
        for (const [dx, dy, r] of puffs)
          pen.ellipse(x + dx, 146 + dy, r + rim, 0.75 * r + rim, { fill });
    }
  });
  // The star is drawn on a field of 100; scaled by 2.2 and moved by -110 it lies around the
  // origin.
  const star = drawn(240, 240, (pen) =>
    pen.within(-110, -110, 2.2, 0, () => {
      solid(
        pen,
        "M50 4L63 33L94 37L71 58L78 90L50 74L22 90L29 58L6 37L37 33Z",
        palette.yellow,
        [4, 90],
        5,
      );
      gleam(pen, "M40 32L47 16", 5);
    }),
  );
  // The bow is settled at 0.35, before the star strikes it at 0.5. At that moment the star is
  // squashed, and the confetti is given the same time; these have to move together.
  const idle1: Movement = {
    duration: 1.5,
    bones: {
      bow: [
        { at: 0, scale: 0.2, opacity: 0 },
        { at: 0.2, scale: 1.08, opacity: 1 },
        { at: 0.35, scale: 1 },
      ],
      rays: [
        { at: 0.4, opacity: 0, scale: 0.6, angle: -40 },
        { at: 0.6, opacity: 1, scale: 2 },
        { at: 1.5, angle: 20 },
      ],
      star: [
        { at: 0.15, y: 700, angle: -200, opacity: 1, toNext: "linear" },
        { at: 0.5, y: 0, angle: 0, scaleX: 1.25, scaleY: 0.75 },
        { at: 0.65, y: 26, scaleX: 0.95, scaleY: 1.06 },
        { at: 0.8, y: 0, scaleX: 1, scaleY: 1 },
      ],
      ...burstOfConfetti(0.5, 1.5),
    },
  };
  // The still picture afterwards: bow and star rest at opacity 0, so they have to be shown again
  // here, while the rays stay hidden.
  const idle1_2: Movement = {
    duration: 0.5,
    bones: {
      bow: [{ at: 0, opacity: 1, scale: 1 }],
      star: [{ at: 0, opacity: 1 }],
    },
  };
  return {
    bones: {
      rays: { opacity: 0 },
      bow: { opacity: 0, y: 30 },
      ...scraps.bones,
      star: { opacity: 0 },
    },
    pieces: {
      rays: { bone: "rays", picture: rays(palette.yellow) },
      bow: { bone: "bow", picture: bow },
      ...scraps.pieces,
      star: { bone: "star", picture: star },
    },
    animations: { idle1, idle1_2 },
  };
}

const figures: Readonly<Record<string, () => SkeletonParts>> = {
  "spine/rainbow/open": opening,
  "spine/rainbow/finish": finish,
};

const rainbowTasks: SkeletonKind = (path) => figures[path]?.() ?? null;

export default rainbowTasks;
