import type { BoneFrame, Movement } from "@/engine";

/*
 * How toys move. They stand on the bone `root`, which squashes them against the `ground`,
 * and have a `body`, a `head`, a `left` and a `right` hand; `flash` is a light around them.
 * Enemies have feet or a `wheel` in place of hands, and a `key` on their back.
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

/** The key on the back of what is wound up turns while it walks. */
const turning = (duration: number): readonly BoneFrame[] => [
  { at: 0, scaleY: 1 },
  { at: duration / 2, scaleY: 0.2 },
  { at: duration, scaleY: 1 },
];

/** A hop on either foot: so high, leaning over so far, and coming down so heavily. */
function waddle(duration: number, height: number, lean: number, squash: number): Movement {
  const down = { y: 0, scaleX: 1 + squash, scaleY: 1 - squash, angle: 0 };
  const up = { y: height, scaleX: 1, scaleY: 1 + squash / 2 };
  const [first, half, second] = [duration / 4, duration / 2, (3 * duration) / 4];
  return {
    duration,
    bones: {
      root: [
        { at: 0, ...down },
        { at: first, ...up, angle: lean },
        { at: half, ...down },
        { at: second, ...up, angle: -lean },
        { at: duration, ...down },
      ],
      leftFoot: [
        { at: 0, y: 0, angle: 0 },
        { at: first, y: height / 2, angle: 25 },
        { at: half, y: 0, angle: 0 },
      ],
      rightFoot: [
        { at: half, y: 0, angle: 0 },
        { at: second, y: height / 2, angle: -25 },
        { at: duration, y: 0, angle: 0 },
      ],
      key: turning(duration),
    },
  };
}

/** The ways in which enemies walk. */
export const gaits = {
  waddle: waddle(0.6, 7, 5, 0.06),
  scurry: waddle(0.28, 5, 3, 0.04),
  stomp: waddle(1.1, 9, 9, 0.1),
  /** Of whom the others come to. */
  stand: rest,
  /** As on a spring. */
  hop: {
    duration: 0.7,
    bones: {
      root: [
        { at: 0, y: 0, scaleX: 1.08, scaleY: 0.88 },
        { at: 0.12, y: 0, scaleX: 1.18, scaleY: 0.74 },
        { at: 0.35, y: 24, scaleX: 0.94, scaleY: 1.1 },
        { at: 0.6, y: 0, scaleX: 1, scaleY: 1 },
        { at: 0.7, y: 0, scaleX: 1.08, scaleY: 0.88 },
      ],
      key: turning(0.7),
    },
  },
  /** As what has a weight at its bottom, and so never falls. */
  sway: {
    duration: 1.2,
    bones: {
      root: [
        { at: 0, angle: 13 },
        { at: 0.6, angle: -13 },
        { at: 1.2, angle: 13 },
      ],
      key: turning(1.2),
    },
  },
  /** On a cogwheel. */
  roll: {
    duration: 1.2,
    bones: {
      wheel: [
        { at: 0, angle: 0, toNext: "linear" },
        { at: 1.2, angle: -180 },
      ],
      body: [
        { at: 0, y: 0 },
        { at: 0.3, y: 3 },
        { at: 0.6, y: 0 },
        { at: 0.9, y: 3 },
        { at: 1.2, y: 0 },
      ],
      key: turning(1.2),
    },
  },
} satisfies Record<string, Movement>;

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

/** The same in a glow. */
const charged = ({ duration, bones }: Movement): Movement => ({
  duration,
  bones: {
    ...bones,
    flash: [
      { at: 0, opacity: 0.6, scale: 0.9 },
      { at: duration / 2, opacity: 1, scale: 1.1 },
      { at: duration, opacity: 0.6, scale: 0.9 },
    ],
  },
});

/** All that a figure on the board does, by the names that the battle plays. */
export const boardMovements: Readonly<Record<string, Movement>> = {
  idle: rest,
  idle_0: rest,
  /** Tapped where it is presented. */
  idle2: leap,
  walk_0: gaits.waddle,
  attack: hit,
  attack_0: hit,
  attackB: hit,
  attackB_0: hit,
  trans_idle_0: charged(rest),
  trans_attack_0: charged(hit),
  trans_attackB_0: charged(hit),
  skill: leap,
  skill_0: leap,
  skill_call_0: shout,
  appear_0: appear,
  transform: whirl,
  transform_0: whirl,
  transformation: whirl,
  die_0: fall,
};
