import type { BoneFrame, Color, Movement, Picture, SkeletonParts, Vec2 } from "@/engine";
import attributeAt from "../pictures/attributes";
import { block, gleam, round } from "../shapes";
import type { SkeletonKind } from "../skeletons";
import { palette } from "../style";
import { drawn } from "./fight";

/*
 * What lies on towers and their ground. Each sign has a place of its own at the edge of the cell,
 * so that several show at once, and neither the face nor the level is covered.
 */

/** Across; a cell is 80 wide. */
const BADGE = 23;

/**
 * Good ones stand at the left, bad ones at the right, above the level. Lower down, the heads of
 * the next row would hide them.
 */
const places: Readonly<Record<string, Vec2>> = {
  boost: { x: -33, y: -11 },
  speed: { x: -33, y: 7 },
  critical: { x: -33, y: 25 },
  luck: { x: -29, y: 39 },
  shield: { x: -6, y: 47 },
  weak: { x: 32, y: 3 },
  drag: { x: 32, y: 24 },
  sleep: { x: 24, y: 42 },
};

/** Of the effects that stand for several buffs, as `TowerBuffs` calls their animations. */
const keys: Readonly<Record<string, string>> = {
  boost: "1_",
  speed: "2_",
  critical: "3_",
};
const MOST = 9;

/** The same as beside its value in the card panels. */
const badge = (name: string, size = BADGE): Picture =>
  drawn(size + 4, size + 4, (pen) => {
    const scale = size / 100;
    const source = attributeAt(`attribute/${name}`)?.source;
    if (typeof source !== "function") throw new Error(`There is no sign ${name}`);
    pen.within(-size / 2, -size / 2, scale, 0, () => source(pen));
  });

/** Pops up, to stay at a size. */
const popUp = (scale: number): Movement => ({
  duration: 0.25,
  bones: {
    badge: [
      { at: 0, scale: 0.4 },
      { at: 0.15, scale: 1.25 * scale },
      { at: 0.25, scale },
    ],
  },
});

function mark(name: string, place: Vec2): SkeletonParts {
  const key = keys[name];
  const numbers = key ? Array.from({ length: MOST }, (_, i) => i + 1) : [];
  return {
    bones: { badge: place },
    pieces: { badge: { bone: "badge", picture: badge(name) } },
    animations: {
      idle: popUp(1),
      ...Object.fromEntries(
        numbers.map((count) => [`${key}${count}`, popUp(Math.min(1.3, 0.9 + 0.1 * count))]),
      ),
    },
  };
}

const bubble = drawn(96, 104, (pen) => {
  pen.ellipse(0, 0, 42, 46, { line: palette.blue, lineWidth: 5 });
  pen.ellipse(0, 0, 42, 46, { line: "#d5ecff", lineWidth: 2 });
  gleam(pen, "M18 -34Q32 -26 35 -10", 4);
});

const breathing: readonly BoneFrame[] = [
  { at: 0, scale: 1 },
  { at: 0.8, scale: 1.04 },
  { at: 1.6, scale: 1 },
];

/** A tower that can't be harmed stands in a bubble. */
const shield = (): SkeletonParts => ({
  bones: { bubble: { y: 2 }, badge: places.shield ?? {} },
  pieces: {
    bubble: { bone: "bubble", picture: bubble },
    badge: { bone: "badge", picture: badge("shield") },
  },
  animations: { idle: { duration: 1.6, bones: { bubble: breathing } } },
});

/** Ice up to the chin. */
const frozen = (): SkeletonParts => ({
  bones: { ice: { y: -18 }, badge: { x: -26, y: 8 } },
  pieces: {
    ice: {
      bone: "ice",
      picture: drawn(92, 60, (pen) => {
        const block = "M-38 24L-42 -6L-30 -20L-16 -10L-2 -22L14 -10L28 -21L42 -4L38 24Z";
        pen.path(block, { fill: "#7fdcff", alpha: 0.6 });
        pen.path(block, { line: "#e9fbff", lineWidth: 4 });
        gleam(pen, "M-32 -4L-28 14M-20 0L-18 8", 4);
      }),
    },
    badge: { bone: "badge", picture: badge("slow") },
  },
  animations: {
    idle: {
      duration: 0.25,
      bones: {
        ice: [
          { at: 0, scaleY: 0.2 },
          { at: 0.25, scaleY: 1 },
        ],
      },
    },
  },
});

const hidden: readonly BoneFrame[] = [{ at: 0, scale: 0 }];

/** A cell that is good for whoever stands on it: its sign, an animation of its own, shows above them. */
const ground = (name: string, color: Color): SkeletonParts => ({
  bones: { ground: {}, badge: places[name] ?? {} },
  pieces: {
    ground: {
      bone: "ground",
      picture: drawn(80, 80, (pen) => {
        const field = block(-36, -36, 72, 72, 12);
        pen.path(field, { fill: color, alpha: 0.45 });
        pen.path(field, { line: color, lineWidth: 5 });
        for (const x of [-24, 0, 24]) pen.path(round(x, 27, 4), { fill: "#ffffff", alpha: 0.7 });
      }),
    },
    badge: { bone: "badge", picture: badge(name) },
  },
  animations: {
    idle: { duration: 0.1, bones: { badge: hidden } },
    sign: { duration: 0.1, bones: { ground: hidden } },
  },
});

/** "spine/buff/boost" */
const buffs: SkeletonKind = (path) => {
  const [, name = ""] = /^spine\/buff\/(\w+)$/.exec(path) ?? [];
  if (name === "shield") return shield();
  if (name === "frozen") return frozen();
  if (name === "ground_speed") return ground("speed", palette.green);
  if (name === "ground_luck") return ground("luck", palette.pink);
  const place = places[name];
  return place ? mark(name, place) : null;
};

export default buffs;
