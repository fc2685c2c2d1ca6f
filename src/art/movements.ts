import type { Movement } from "@/engine";

/*
 * How toys move. They stand on the bone `root`, which squashes them against the `ground`,
 * and have a `body`, a `head`, a `left` and a `right` hand; `flash` is a light around them.
 * What a figure lacks of these just doesn't move.
 */

const rest: Movement = {
  duration: 1.6,
  bones: {
    root: [
      { at: 0, scaleX: 1, scaleY: 1 },
      { at: 0.8, scaleX: 1.03, scaleY: 0.96 },
      { at: 1.6, scaleX: 1, scaleY: 1 },
    ],
    head: [
      { at: 0, angle: -2 },
      { at: 0.8, angle: 2 },
      { at: 1.6, angle: -2 },
    ],
    left: [
      { at: 0, y: 0 },
      { at: 0.8, y: 3 },
      { at: 1.6, y: 0 },
    ],
    right: [
      { at: 0, y: 3 },
      { at: 0.8, y: 0 },
      { at: 1.6, y: 3 },
    ],
  },
};

/** Waddles: a hop on either foot. */
const walk: Movement = {
  duration: 0.6,
  bones: {
    root: [
      { at: 0, y: 0, scaleY: 0.92, angle: 0 },
      { at: 0.15, y: 7, scaleY: 1.04, angle: 5 },
      { at: 0.3, y: 0, scaleY: 0.92, angle: 0 },
      { at: 0.45, y: 7, scaleY: 1.04, angle: -5 },
      { at: 0.6, y: 0, scaleY: 0.92, angle: 0 },
    ],
    leftFoot: [
      { at: 0, angle: 0 },
      { at: 0.15, angle: 25 },
      { at: 0.3, angle: 0 },
    ],
    rightFoot: [
      { at: 0.3, angle: 0 },
      { at: 0.45, angle: -25 },
      { at: 0.6, angle: 0 },
    ],
  },
};

/** Draws back and lunges. */
const hit: Movement = {
  duration: 0.5,
  bones: {
    root: [
      { at: 0, x: 0, scaleX: 1, scaleY: 1 },
      { at: 0.15, x: -6, scaleX: 0.92, scaleY: 1.06 },
      { at: 0.25, x: 10, scaleX: 1.1, scaleY: 0.92 },
      { at: 0.5, x: 0, scaleX: 1, scaleY: 1 },
    ],
    body: [
      { at: 0, angle: 0 },
      { at: 0.15, angle: 10 },
      { at: 0.25, angle: -14 },
      { at: 0.5, angle: 0 },
    ],
    right: [
      { at: 0, x: 0, y: 0 },
      { at: 0.15, x: -10, y: 8 },
      { at: 0.25, x: 22 },
      { at: 0.5, x: 0, y: 0 },
    ],
  },
};

/** Crouches, leaps and shines. */
const leap: Movement = {
  duration: 0.9,
  bones: {
    root: [
      { at: 0, scaleX: 1, scaleY: 1 },
      { at: 0.2, y: 0, scaleX: 1.15, scaleY: 0.8 },
      { at: 0.45, y: 34, scaleX: 0.9, scaleY: 1.12 },
      { at: 0.65, y: 0, scaleX: 1.12, scaleY: 0.86 },
      { at: 0.9, scaleX: 1, scaleY: 1 },
    ],
    left: [
      { at: 0.2, y: 0 },
      { at: 0.45, y: 18 },
      { at: 0.65, y: 0 },
    ],
    right: [
      { at: 0.2, y: 0 },
      { at: 0.45, y: 18 },
      { at: 0.65, y: 0 },
    ],
    flash: [
      { at: 0.2, opacity: 0, scale: 0.5 },
      { at: 0.45, opacity: 1 },
      { at: 0.9, opacity: 0, scale: 1.3 },
    ],
  },
};

/** Trembles, then shouts. */
const shout: Movement = {
  duration: 1,
  bones: {
    root: [
      { at: 0, x: 0 },
      { at: 0.06, x: -4 },
      { at: 0.12, x: 4 },
      { at: 0.18, x: -4 },
      { at: 0.24, x: 4 },
      { at: 0.3, x: -4 },
      { at: 0.36, x: 0, scale: 0.94 },
      { at: 0.5, scale: 1.15 },
      { at: 0.8, scale: 1.1 },
      { at: 1, scale: 1 },
    ],
    flash: [
      { at: 0.36, opacity: 0, scale: 0.4 },
      { at: 0.5, opacity: 0.9 },
      { at: 1, opacity: 0, scale: 1.5 },
    ],
  },
};

/** Drops in and bounces. */
const appear: Movement = {
  duration: 0.5,
  bones: {
    ground: [
      { at: 0, scale: 0.3 },
      { at: 0.2, scale: 1 },
    ],
    root: [
      { at: 0, y: 60, scaleX: 0.7, scaleY: 1.2, opacity: 0 },
      { at: 0.1, opacity: 1 },
      { at: 0.2, y: 0, scaleX: 1.2, scaleY: 0.7 },
      { at: 0.35, scaleX: 0.95, scaleY: 1.08 },
      { at: 0.5, scaleX: 1, scaleY: 1 },
    ],
  },
};

/** Whirls around, as coins do, and is somebody else. */
const whirl: Movement = {
  duration: 0.8,
  bones: {
    root: [
      { at: 0, scaleX: 1 },
      { at: 0.2, scaleX: -1 },
      { at: 0.4, scaleX: 1 },
      { at: 0.6, scaleX: -1 },
      { at: 0.8, scaleX: 1 },
    ],
    flash: [
      { at: 0, opacity: 0, scale: 0.5 },
      { at: 0.4, opacity: 1 },
      { at: 0.8, opacity: 0, scale: 1.3 },
    ],
  },
};

/** Tips over and is gone. */
const fall: Movement = {
  duration: 0.7,
  bones: {
    ground: [
      { at: 0.4, opacity: 1 },
      { at: 0.7, opacity: 0 },
    ],
    root: [
      { at: 0, angle: 0 },
      { at: 0.1, angle: -8 },
      { at: 0.4, angle: 85, scaleY: 1, opacity: 1 },
      { at: 0.7, scaleY: 0.6, opacity: 0 },
    ],
  },
};

/** All that a figure on the board does, by the names that the battle plays. */
export const boardMovements: Readonly<Record<string, Movement>> = {
  idle: rest,
  idle_0: rest,
  walk_0: walk,
  attack: hit,
  attack_0: hit,
  attackB: hit,
  attackB_0: hit,
  skill: leap,
  skill_0: leap,
  skill_call_0: shout,
  appear_0: appear,
  transform: whirl,
  transform_0: whirl,
  transformation: whirl,
  die_0: fall,
};
