/*
 * Snowfall without any land, made of two layers from `falling` that `snow` merges into one
 * skeleton. Their names, `far` and `near`, begin the bone names and keep the layers from
 * overwriting each other.
 */
import type { SkeletonParts } from "@/engine";
import { drawn } from "../../skeletons/fight";
import { falling } from "../falling";

const SECONDS = 8;

const flake = drawn(30, 30, (pen) => {
  const line = { line: "#ffffff", lineWidth: 2.6 };
  // Three strokes through the centre give six arms.
  for (const angle of [0, 60, 120])
    pen.within(0, 0, 1, angle, () => pen.path("M0 -12V12M-4 -10L0 -6L4 -10M-4 10L0 6L4 10", line));
});

const ball = drawn(20, 20, (pen) => {
  pen.ellipse(0, 0, 9, 9, { fill: "#ffffff", alpha: 0.35 });
  pen.ellipse(0, 0, 6, 6, { fill: "#ffffff" });
});

/** The farther away, the smaller and the slower. */
const far = falling("far", {
  pictures: [ball],
  seconds: SECONDS,
  columns: 7,
  rows: 4,
  sway: 14,
  sizes: [0.5, 0.65],
});

/**
 * Two rows instead of four double the distance fallen in the same eight seconds.
 */
const near = falling("near", {
  pictures: [ball, flake],
  seconds: SECONDS,
  columns: 7,
  rows: 2,
  sway: 40,
  sizes: [1, 0.9, 1.2],
});

/** Falls before whatever picture the player has chosen. */
export const snow = (): SkeletonParts => ({
  bones: { ...far.bones, ...near.bones },
  pieces: { ...far.pieces, ...near.pieces },
  animations: {
    idle: { duration: SECONDS, bones: { ...far.movement, ...near.movement } },
  },
});
