/*
 * Answers a path with the bones, pieces and animations of a light effect, or with null if it has
 * none for that path. Pictures are drawn through a pen callback, hung on named bones, and moved by
 * keyframes. The lists of rings and chevrons tie these together: bones, pieces and keyframe tracks
 * are generated from the same names, so a new entry appears in each of them. The level-up figure
 * and the row light are built once when the module loads and shared between requests, while the
 * other two are put together for each request.
 */
import { type BoneFrame, type Color, type Movement, Picture, type SkeletonParts } from "@/engine";
import goods from "../pictures/goods";
import { shade } from "../shade";
import { solid } from "../shapes";
import type { SkeletonKind } from "../skeletons";
import { palette } from "../style";
import { burst, rays } from "./bursts";

/* The lights around a card that grows. */

const { green, yellow } = palette;

/** Stands on the ground and fades upwards. */
const pillar = new Picture({
  width: 320,
  height: 560,
  source(pen) {
    // A beam is symmetric about x = 160 and 14 wider on each side at the top: an inset of 24 spans
    // 10 to 310 above and 24 to 296 below.
    const beam = (inset: number, color: Color) => {
      // The two appended hex digits are the alpha, so the colour has to arrive as # and six
      // digits; a short or named colour would give an invalid string.
      const colors = [`${color}00`, `${color}40`, `${color}c0`];
      const fill = { from: [0, 0], to: [0, 560], colors } as const;
      pen.path(`M${inset - 14} 0H${334 - inset}L${320 - inset} 545H${inset}Z`, { fill });
    };
    // From the widest to the narrowest, because each beam is painted over the one before. In the
    // reverse order the white core would be tinted green.
    beam(24, green);
    beam(60, shade(green, 0.5));
    beam(104, "#ffffff");
  },
});

const ring = new Picture({
  width: 340,
  height: 100,
  source(pen) {
    // The same ellipse three times, from a broad faint line to a thin solid one, which gives a
    // glowing edge. The broadest line reaches 155 + 9 = 164 from the middle, just inside the half
    // width of 170.
    for (const [lineWidth, alpha] of [
      [18, 0.25],
      [10, 0.5],
      [4, 1],
    ] as const) {
      pen.ellipse(170, 50, 155, 36, { line: shade(green, 0.6), lineWidth, alpha });
    }
  },
});

/** Points upwards. */
const chevron = new Picture({
  width: 48,
  height: 48,
  source: (pen) => solid(pen, "M24 6L42 24V38L24 22L6 38V24Z", green, [6, 38]),
});

/** To the left and right of a figure. */
const columns = [-195, -150, 150, 195, -172, 172];
/**
 * The factor 2 modulo 5 scatters the starts, so that neighbours don't set off in order: 0, 0.22,
 * 0.44, 0.11, 0.33 and again 0 seconds. The longest delay matters for both movements: 0.44 + 0.75
 * = 1.19 has to stay below 1.3, and 4 * 0.44 + 2 = 3.76 below 4.
 */
const chevrons = columns.map((x, i) => ({ name: `chevron${i}`, x, delay: ((i * 2) % 5) * 0.11 }));
const rings = [0, 1, 2].map((i) => `ring${i}`);

/**
 * Makes one keyframe track per entry, keyed by its name. Names have to be unique, as a later entry
 * would replace an earlier one.
 */
const named = <T extends { name: string }>(list: readonly T[], frames: (one: T) => BoneFrame[]) =>
  Object.fromEntries(list.map((one) => [one.name, frames(one)]));

/** A light shoots up, rings rise in it, and everything points upwards. */
const rise: Movement = {
  duration: 1.3,
  bones: {
    rays: [
      { at: 0, scale: 0.3, angle: 0, opacity: 0 },
      { at: 0.2, scale: 2.2, opacity: 1 },
      { at: 1.3, scale: 1.7, angle: 30 },
    ],
    pillar: [
      { at: 0, scaleX: 0.1, scaleY: 0.5, opacity: 0 },
      { at: 0.14, scaleX: 1.25, scaleY: 1.1, opacity: 1 },
      { at: 0.3, scaleX: 1 },
      { at: 0.8, scaleX: 0.9, opacity: 0.9 },
      { at: 1.3, scaleX: 0.3, opacity: 0 },
    ],
    ...Object.fromEntries(
      rings.map((name, i) => [
        name,
        [
          { at: 0.1 + 0.17 * i, y: 0, scale: 0.6, opacity: 0 },
          { at: 0.2 + 0.17 * i, scale: 1.1, opacity: 1 },
          { at: 0.75 + 0.17 * i, y: 400, scale: 0.8, opacity: 0 },
        ],
      ]),
    ),
    ...named(chevrons, ({ delay }) => [
      { at: delay, y: 0, scale: 0.3, opacity: 0 },
      { at: delay + 0.15, scale: 1.1, opacity: 1 },
      { at: delay + 0.5, opacity: 1 },
      { at: delay + 0.75, y: 330, scale: 0.8, opacity: 0 },
    ]),
  },
};

/** The light stays, and the last sparks go on rising. */
const glow: Movement = {
  duration: 4,
  bones: {
    // By two of its rays, so that it goes round without a jolt.
    rays: [
      { at: 0, scale: 1.7, angle: 30, opacity: 1, toNext: "linear" },
      { at: 4, angle: 120 },
    ],
    ...named(chevrons, ({ delay }) => [
      { at: 4 * delay, y: 40, scale: 0.4, opacity: 0 },
      { at: 4 * delay + 0.6, scale: 0.65, opacity: 0.8 },
      { at: 4 * delay + 2, y: 300, scale: 0.4, opacity: 0 },
    ]),
  },
};

/**
 * The rays leave the first animation at scale 1.7 and angle 30, which is where the second takes
 * them up, so change both together. Everything rests at opacity 0 and shows only while a track
 * raises it; the second animation has no track for pillar or rings.
 */
const levelUp: SkeletonParts = {
  bones: {
    rays: { y: 200, opacity: 0 },
    pillar: { y: 0, opacity: 0 },
    ...Object.fromEntries(rings.map((name) => [name, { opacity: 0 }])),
    ...Object.fromEntries(chevrons.map(({ name, x }) => [name, { x, y: 30, opacity: 0 }])),
  },
  pieces: {
    rays: { bone: "rays", picture: rays(green) },
    pillar: { bone: "pillar", picture: pillar, y: 270 },
    ...Object.fromEntries(rings.map((bone) => [bone, { bone, picture: ring }])),
    ...Object.fromEntries(chevrons.map(({ name }) => [name, { bone: name, picture: chevron }])),
  },
  animations: { idle: rise, idle2: glow },
};

/** A gleam that runs over a row from left to right. */
const rowLight: SkeletonParts = {
  bones: { light: { opacity: 0 } },
  pieces: {
    light: {
      bone: "light",
      picture: new Picture({
        width: 240,
        height: 48,
        source(pen) {
          // Transparent at both ends, so the moving strip has no hard edge.
          const colors = [`${yellow}00`, `${yellow}90`, "#ffffffd0", `${yellow}90`, `${yellow}00`];
          pen.box(0, 0, 240, 48, 12, { fill: { from: [0, 0], to: [240, 0], colors } });
        },
      }),
    },
  },
  animations: {
    idle: {
      duration: 0.55,
      bones: {
        light: [
          { at: 0, x: -220, opacity: 0 },
          { at: 0.1, opacity: 1 },
          { at: 0.45, opacity: 1 },
          { at: 0.55, x: 220, opacity: 0 },
        ],
      },
    },
  },
};

/** What the player gets for it: it jumps out and waits to be carried off. */
function experience(): SkeletonParts | null {
  // Without this picture there is no figure at all, and the caller gets null just as for an
  // unknown path.
  const data = goods["ItemIcon/role_exp"];
  if (!data) return null;
  // Both pieces hang on the one bone, so a single track moves, shrinks and fades them together.
  const still = { bone: "all", scale: 0.8 };
  return {
    bones: { all: {} },
    pieces: {
      light: { bone: "all", picture: rays(yellow), scale: 0.5 },
      star: { ...still, picture: new Picture(data) },
    },
    animations: {
      idle: {
        duration: 1.1,
        bones: {
          all: [
            { at: 0, scale: 0.1, angle: -30 },
            { at: 0.2, scale: 1.3, angle: 6 },
            { at: 0.39, scale: 1.1, angle: 0 },
            { at: 1.05, scale: 0.5, opacity: 1 },
            { at: 1.1, opacity: 0 },
          ],
        },
      },
    },
  };
}

const cards: SkeletonKind = (path) => {
  switch (path) {
    case "spine/card/levelUp":
      return levelUp;
    case "spine/card/rowLight":
      return rowLight;
    case "spine/card/strength": {
      // The burst's only reused animation is offered as idle2, so this figure has no idle. The
      // exclamation mark relies on burst supplying an idle.
      const { animations, ...parts } = burst({ color: yellow });
      return { ...parts, animations: { idle2: animations.idle! } };
    }
    case "spine/reward/exp":
      return experience();
    default:
      return null;
  }
};

export default cards;
