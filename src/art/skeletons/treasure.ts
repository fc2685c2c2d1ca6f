/*
 * Builds a toy machine whose body carries the glass, base and hatch, with a lamp and a knob
 * attached. It has three animations: a breathing lamp, a draw in which the knob turns and a ball
 * comes out, and a short bump of the body. The draw is one timeline spread over several bones, so
 * the times of shaking, knob, ball and light have to agree.
 */
import type { BoneFrame, SkeletonParts } from "@/engine";
import { shade } from "../shade";
import { block, gleam, round, sign, solid } from "../shapes";
import type { SkeletonKind } from "../skeletons";
import { palette } from "../style";
import { rays } from "./bursts";
import { drawn } from "./fight";

/* A machine with toys behind glass, a knob and a hatch. */

const { ink, red, yellow, violet, pink } = palette;

const glass = drawn(500, 370, (pen) => {
  const dome = "M-232 168V10Q-232 -168 0 -168T232 10V168Z";
  solid(pen, dome, "#7fb8ff", [-168, 168]);
  // The same outline again, smaller and 6 lower, so the blue beneath remains as a rim: about 16
  // thick at the top and 4 at the bottom.
  pen.within(0, 6, 0.94, 0, () => pen.path(dome, { fill: "#313a9c" }));
  gleam(pen, "M-196 20Q-194 -96 -92 -130", 10);
});

const base = drawn(520, 130, (pen) => {
  solid(pen, block(-246, -50, 492, 94, 24), violet, [-50, 44], 8);
  solid(pen, block(-250, -56, 500, 24, 12), yellow, [-56, -32]);
});

const hatch = drawn(130, 80, (pen) => {
  solid(pen, block(-54, -30, 108, 56, 16), shade(violet, -0.3), [-30, 26]);
  pen.box(-42, -20, 84, 38, 10, { fill: ink });
});

/**
 * The bar across the round knob is what lets its turning be seen.
 */
const knob = drawn(84, 84, (pen) => {
  solid(pen, round(0, 0, 32), yellow, [-32, 32]);
  solid(pen, block(-26, -8, 52, 16, 7), red, [-8, 8]);
});

const lamp = drawn(90, 90, (pen) => {
  solid(pen, round(0, 0, 32), pink, [-32, 32]);
  sign(pen, "star", 0, 0, pink, 0.9);
});

/**
 * The arc closes over the upper half only, which leaves the lower half white.
 */
const ball = drawn(110, 110, (pen) => {
  solid(pen, round(0, 0, 44), "#ffffff", [-44, 44]);
  pen.path("M-44 0a44 44 0 0 1 88 0Z", { fill: violet });
  sign(pen, "star", 0, 0, yellow, 0.9);
  gleam(pen, "M-28 -14Q-24 -28 -8 -32", 6);
});

const ROUND = 2;
/**
 * Length of a draw. The ball and the light both reach opacity 0 at this moment, so neither is cut
 * off while visible.
 */
const DRAW = 2.2;

const breathing: readonly BoneFrame[] = [
  { at: 0, scale: 1 },
  { at: ROUND / 2, scale: 1.12 },
  { at: ROUND, scale: 1 },
];

/** From side to side, while the knob turns. */
const shaking: readonly BoneFrame[] = [
  ...Array.from({ length: 12 }, (_, i) => ({ at: 0.1 * i, x: i % 2 ? 5 : -5 })),
  { at: 1.2, x: 0 },
];

/** Falls out of the hatch and comes up to the player. */
const falling: readonly BoneFrame[] = [
  { at: 1.1, scale: 0.3, y: 0, opacity: 0 },
  { at: 1.2, opacity: 1 },
  { at: 1.4, scale: 0.7, y: -30 },
  { at: 1.9, scale: 1.7, y: 190 },
  { at: DRAW, scale: 2.1, y: 200, opacity: 0 },
];

/**
 * Lamp and knob have the body as parent and shake along with it; ball and light stand on their own
 * and do not. The ball appears from 1.1, when the knob has finished its full turn. The light rests
 * at y 36, which is the ball's resting height of -164 plus the 200 where its movement ends.
 */
const machine = (): SkeletonParts => ({
  bones: {
    body: {},
    lamp: { parent: "body", y: 232 },
    knob: { parent: "body", x: 92, y: -158 },
    light: { y: 36, opacity: 0 },
    ball: { y: -164, opacity: 0 },
  },
  pieces: {
    lamp: { bone: "lamp", picture: lamp },
    glass: { bone: "body", picture: glass, y: 42 },
    base: { bone: "body", picture: base, y: -156 },
    hatch: { bone: "body", picture: hatch, y: -160 },
    knob: { bone: "knob", picture: knob },
    light: { bone: "light", picture: rays(yellow) },
    ball: { bone: "ball", picture: ball },
  },
  animations: {
    idle1: { duration: ROUND, bones: { lamp: breathing } },
    idle2: {
      duration: DRAW,
      bones: {
        body: shaking,
        knob: [
          { at: 0, angle: 0 },
          { at: 1.1, angle: 360 },
        ],
        ball: falling,
        light: [
          { at: 1.6, scale: 0.4, opacity: 0 },
          { at: 1.9, scale: 1.6, opacity: 1 },
          { at: DRAW, scale: 2.2, opacity: 0 },
        ],
      },
    },
    idle4: {
      duration: 0.4,
      bones: {
        body: [
          { at: 0, y: 0 },
          { at: 0.15, y: 10 },
          { at: 0.4, y: 0 },
        ],
      },
    },
  },
});

/**
 * The machine is built anew at each call, from pictures that are shared.
 */
const treasure: SkeletonKind = (path) => (path === "spine/treasure/machine" ? machine() : null);

export default treasure;
