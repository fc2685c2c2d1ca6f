/*
 * Builds the figures of prize boxes that drop in, shake, burst open, throw out cards and then
 * stand open, and the flash behind a card that turns over. Movements are made per box name, since
 * one figure can hold many boxes whose bones carry that name as a prefix. `figure` supplies the
 * matching bones and pieces, while `all` and `choice` add what is special to them. Opening,
 * throwing and waiting share one open pose, so that each can follow the other without a jump.
 */
import {
  type BoneFrame,
  type Color,
  type Movement,
  Picture,
  type Piece,
  type SkeletonParts,
} from "@/engine";
import { halvesOf, LARGE } from "../pictures/boxes";
import { coreBox } from "../pictures/cores";
import type { SkeletonKind } from "../skeletons";
import { palette, qualityColors } from "../style";
import { burst, rays } from "./bursts";
import { summoning } from "./summon";

/** By the names that the table of the boxes has for them. */
const icons = {
  wood: "ItemIcon/box_wood",
  silver: "ItemIcon/box_silver",
  magic: "ItemIcon/box_magic",
  gold: "ItemIcon/box_gold",
  boss: "ItemIcon/xz10",
  choice: "ItemIcon/box_choice",
};

const names = Object.keys(icons);

/** Drops in, bounces and stays. */
const drop: readonly BoneFrame[] = [
  { at: 0, y: 90, scaleX: 0.8, scaleY: 1.1, opacity: 0 },
  { at: 0.1, opacity: 1 },
  { at: 0.2, y: 0, scaleX: 1.15, scaleY: 0.8 },
  { at: 0.35, y: 14, scaleX: 0.96, scaleY: 1.05 },
  { at: 0.48, y: 0, scaleX: 1.04, scaleY: 0.96 },
  { at: 0.6, scaleX: 1, scaleY: 1 },
];

/** When the lid flies up. Until then the box shakes, more and more. */
const BURSTS = 1;

/**
 * Tilt and shift grow together: 2, -3, 4 and so on up to 8, at 0.92. The frame at 0.97 in
 * `opening` sets both back to 0 before the box bursts. The first shake comes at 0.56, before
 * `drop` would end at 0.6, which is why `opening` leaves out the last frame of `drop` and settles
 * the box at 0.52 instead.
 */
const shaking: readonly BoneFrame[] = [0.56, 0.62, 0.68, 0.74, 0.8, 0.86, 0.92].map((at, i) => ({
  at,
  angle: (i % 2 === 0 ? 1 : -1) * (2 + i),
  x: (i % 2 === 0 ? 2 : -2) * (1 + i / 2),
}));

/** The lid floats over an open box. */
const OPEN = { y: 62, angle: -9 };

const openLight = { opacity: 1, scaleX: 1, scaleY: 1 };

/** What the parts of one box do, under their names in the figure. */
const parts = (name: string, frames: Readonly<Record<string, readonly BoneFrame[]>>) =>
  Object.fromEntries(
    Object.entries(frames).map(([part, list]) => [part === "box" ? name : `${name}_${part}`, list]),
  );

/** It comes, shakes, and bursts open. */
const opening = (name: string, duration: number): Movement => ({
  duration,
  bones: {
    rays: [
      { at: BURSTS, opacity: 0, scale: 0.3, angle: -50 },
      { at: BURSTS + 0.2, opacity: 1, scale: 2.1 },
      { at: duration, scale: 1.8, angle: 0 },
    ],
    beam: [
      { at: BURSTS, opacity: 0, scaleX: 0.4, scaleY: 0.3 },
      { at: BURSTS + 0.12, opacity: 1, scaleX: 1.3, scaleY: 1.25 },
      { at: BURSTS + 0.3, ...openLight },
    ],
    ...parts(name, {
      box: [
        ...drop.slice(0, -1),
        { at: 0.52, scaleX: 1, scaleY: 1, angle: 0, x: 0 },
        ...shaking,
        { at: 0.97, x: 0, angle: 0, scaleX: 1.12, scaleY: 0.82 },
        { at: BURSTS + 0.1, scaleX: 0.92, scaleY: 1.12 },
        { at: BURSTS + 0.3, scaleX: 1, scaleY: 1 },
      ],
      inside: [
        { at: BURSTS, opacity: 0 },
        { at: BURSTS + 0.03, opacity: 1 },
      ],
      lid: [
        { at: 0.97, y: 0, angle: 0 },
        { at: BURSTS + 0.1, y: 120, angle: -24 },
        { at: BURSTS + 0.3, ...OPEN },
      ],
    }),
  },
});

/** Throws out another card. */
const throwing = (name: string): Movement => ({
  duration: 0.4,
  bones: {
    rays: [{ at: 0, opacity: 1, scale: 1.8, angle: 0 }],
    beam: [
      { at: 0, ...openLight },
      { at: 0.14, scaleX: 1.3, scaleY: 1.25 },
      { at: 0.4, ...openLight },
    ],
    ...parts(name, {
      box: [
        { at: 0, opacity: 1, scaleX: 1, scaleY: 1 },
        { at: 0.08, scaleX: 1.12, scaleY: 0.84 },
        { at: 0.2, scaleX: 0.94, scaleY: 1.1 },
        { at: 0.4, scaleX: 1, scaleY: 1 },
      ],
      inside: [{ at: 0, opacity: 1 }],
      lid: [
        { at: 0, ...OPEN },
        { at: 0.18, y: 104, angle: -22 },
        { at: 0.4, ...OPEN },
      ],
    }),
  },
});

/** Stands open. */
const waiting = (name: string): Movement => ({
  duration: 4,
  bones: {
    // By two of its rays, so that it goes round without a jolt.
    rays: [
      { at: 0, opacity: 1, scale: 1.8, angle: 0, toNext: "linear" },
      { at: 4, angle: 90 },
    ],
    beam: [
      { at: 0, ...openLight },
      { at: 2, opacity: 0.75 },
      { at: 4, opacity: 1 },
    ],
    ...parts(name, {
      box: [{ at: 0, opacity: 1 }],
      inside: [{ at: 0, opacity: 1 }],
      lid: [
        { at: 0, ...OPEN },
        { at: 2, y: OPEN.y + 12, angle: OPEN.angle + 5 },
        { at: 4, ...OPEN },
      ],
    }),
  },
});

/** Light that streams out of an open box, upwards and to all sides. */
const beam = new Picture({
  width: 360,
  height: 300,
  source(pen) {
    // Three shapes lie over each other, each narrower and stronger than the one before, so the
    // light is brightest along its middle. The widest runs from 360 across at the top to 180 at
    // the bottom, the narrowest from 220 to 145.
    for (const [inset, alpha] of [
      [0, 0.35],
      [34, 0.5],
      [70, 0.7],
    ] as const) {
      // The last two digits are the alpha: clear at the top, nearly full at the bottom, where the
      // light leaves the box.
      const colors = ["#fff3b000", "#fff3b0e0"];
      const fill = { from: [0, 0], to: [0, 300], colors } as const;
      pen.path(`M${inset} 0H${360 - inset}L${270 - inset / 4} 300H${90 + inset / 4}Z`, {
        fill,
        alpha,
      });
    }
  },
});

const inside = new Picture({
  width: 240,
  height: 60,
  // Each ellipse is smaller and 3 lower than the one before. This leaves 9 of the dark edge at the
  // back and only 3 at the front, so that one seems to look down into the box.
  source(pen) {
    pen.ellipse(120, 30, 112, 24, { fill: palette.ink });
    pen.ellipse(120, 33, 98, 18, { fill: palette.yellow });
    pen.ellipse(120, 36, 70, 11, { fill: "#ffffff", alpha: 0.8 });
  },
});

/** One figure for any number of boxes: each shows in the animations of its own name. */
function figure(
  boxes: readonly string[],
  light: Picture,
  animations: Readonly<Record<string, Movement>>,
): SkeletonParts {
  // Everything starts out hidden, and an animation brings up just the bones it names. No animation
  // sets the opacity of a lid: it relies on that of its box, its parent.
  const bones: Record<string, { parent?: string; opacity?: number }> = {
    rays: { opacity: 0 },
    beam: { opacity: 0 },
  };
  const bodies: Record<string, Piece> = {};
  const lids: Record<string, Piece> = {};
  for (const name of boxes) {
    // `boxes` must hold keys of `icons`, as the cast keeps the compiler from checking it. A name
    // without halves gets neither bones nor pieces.
    const halves = halvesOf(icons[name as keyof typeof icons]);
    if (!halves) continue;
    const [hole, lid] = [`${name}_inside`, `${name}_lid`];
    bones[name] = { opacity: 0 };
    bones[hole] = { parent: name, opacity: 0 };
    bones[lid] = { parent: name };
    bodies[name] = { bone: name, picture: new Picture(halves.body) };
    bodies[hole] = { bone: hole, picture: inside };
    lids[lid] = { bone: lid, picture: new Picture(halves.lid) };
  }
  return {
    bones,
    pieces: {
      rays: { bone: "rays", picture: light },
      ...bodies,
      beam: { bone: "beam", picture: beam, y: 140 },
      ...lids,
    },
    animations,
  };
}

const falling = (name: string): Movement => ({ duration: 0.6, bones: { [name]: drop } });

function all(): SkeletonParts {
  // Each name gets four animations: "wood" falls in, "wood_2" opens, "wood_3" throws and "wood_4"
  // waits. The suffixes belong to the animations only; bones end in "_inside" or "_lid".
  const { bones, pieces, animations } = figure(
    names,
    rays(palette.yellow),
    Object.fromEntries(
      names.flatMap((name) => [
        [name, falling(name)],
        [`${name}_2`, opening(name, 1.4)],
        [`${name}_3`, throwing(name)],
        [`${name}_4`, waiting(name)],
      ]),
    ),
  );
  // This one is looked at, but never opened on the screen.
  return {
    bones: { ...bones, core: { opacity: 0 } },
    pieces: { ...pieces, core: { bone: "core", picture: new Picture(coreBox(LARGE)) } },
    animations: { ...animations, core: falling("core") },
  };
}

/** The box from which the player chooses: its light tells whether there is something golden. */
function choice(): SkeletonParts {
  const { duration, bones } = opening("choice", 1.8);
  // Takes the frames of the rays out of the movement, so that "idle2" can give them to the golden
  // bone instead. The blue rays then have no frames there and stay hidden, while box, beam and lid
  // move just as in "idle1".
  const { rays: light = [], ...others } = bones;
  const parts = figure(["choice"], rays(qualityColors.blue), {
    idle1: { duration, bones },
    idle2: { duration, bones: { ...others, golden: light } },
    idle: summoning.movement,
  });
  return {
    ...parts,
    bones: { ...parts.bones, golden: { opacity: 0 }, ...summoning.bones },
    pieces: {
      golden: { bone: "golden", picture: rays(qualityColors.golden) },
      ...parts.pieces,
      ...summoning.pieces,
    },
  };
}

/** Bursts out behind a card that turns over, in the color of its quality. */
function flash(color: Color): SkeletonParts {
  const { animations, ...parts } = burst({ color });
  // `burst` always makes "idle" and "idle1_2", so the assertions hold. Halving each time brings
  // the last frame from 0.8 to 0.4, the duration given below.
  const { bones } = animations.idle!;
  const twiceAsFast = Object.entries(bones).map(([name, frames]) => [
    name,
    frames.map((frame) => ({ ...frame, at: frame.at / 2 })),
  ]);
  // Replaces the halved frames of the rays, which would fade out at the end; it must therefore
  // come after the spread. These end turned to 0 and fully visible, just as the rays start in the
  // shining that "idle11_2" plays.
  const light = [
    { at: 0, scale: 0.2, angle: -40 },
    { at: 0.2, scale: 1.2, opacity: 1 },
    { at: 0.4, scale: 1, angle: 0 },
  ];
  return {
    ...parts,
    animations: {
      idle11_1: { duration: 0.4, bones: { ...Object.fromEntries(twiceAsFast), rays: light } },
      idle11_2: animations.idle1_2!,
    },
  };
}

/**
 * The number in a card's path is the position of its color in `qualityColors`, so a new order
 * there changes what each path shows.
 */
const colors = Object.values(qualityColors);

/**
 * Holds functions, so a figure is built only when its path is asked for, and anew each time.
 */
const figures: Readonly<Record<string, () => SkeletonParts>> = {
  "spine/box/all": all,
  "spine/box/choice": choice,
  ...Object.fromEntries(colors.map((color, i) => [`spine/box/card/${i}`, () => flash(color)])),
};

const boxes: SkeletonKind = (path) => figures[path]?.() ?? null;

export default boxes;
