/*
 * Looks up a path in a table of functions and returns the figure it makes: a chest, the room
 * around it, turning rays in a given colour, or a burst. Chest and room are built once on loading
 * and shared, while rays and bursts are made for each request. The chest's animations fit together
 * by their poses: open ends exactly as loop begins and ends, so loop can follow it and repeat
 * without a jump. Pictures are drawn around their middle with y growing downwards, whereas bones
 * move upwards with growing y.
 */
import type { BoneFrame, Color, Pen, SkeletonParts } from "@/engine";
import { CYAN, gem } from "../gem";
import { rounded, shade } from "../shade";
import { block, gleam, round, solid } from "../shapes";
import type { SkeletonKind } from "../skeletons";
import { palette, qualityColors } from "../style";
import { burst, rays } from "./bursts";
import { drawn } from "./fight";

/* The room where cores are collected, with its chest, and the lights around cores. */

const { ink, yellow, violet } = palette;
const STEEL = "#7d86bd";

// --- The chest ---

/** Both halves meet at the height 0. */
const body = drawn(320, 200, (pen) => {
  // The body starts 6 above the height where the lid ends, so the two overlap and no gap shows
  // between them. The last pair repeats the top and bottom of the shape, -6 and -6 + 96 = 90, and
  // has to follow when the shape changes.
  solid(pen, block(-124, -6, 248, 96, 20), violet, [-6, 90], 8);
  for (const x of [-92, 92]) solid(pen, block(x - 15, -6, 30, 96, 6), yellow, [-6, 90], 8);
  gleam(pen, "M-62 24H-20", 7);
});

const lid = drawn(320, 220, (pen) => {
  solid(pen, "M-130 0V-34Q-130 -92 -66 -92H66Q130 -92 130 -34V0Z", violet, [-92, 0]);
  for (const x of [-92, 92]) solid(pen, `M${x - 15} 0V-84L${x + 15} ${-84}V0Z`, yellow, [-88, 0]);
  gleam(pen, "M-58 -74H30", 8);
});

const lock = drawn(110, 110, (pen) => {
  solid(pen, round(0, 0, 38), STEEL, [-38, 38], 4);
  // The shift centres the gem: its own point 50, 50 lands at 50 * 0.9 - 45 = 0. Another scale
  // needs another shift.
  pen.within(-45, -45, 0.9, 0, () => gem(pen, CYAN));
});

const inside = drawn(320, 60, (pen) => {
  pen.ellipse(0, 0, 118, 22, { fill: shade(CYAN, 0.7), line: ink, lineWidth: 6 });
});

/**
 * Seconds for a quarter turn. An animation that uses the turning track has to last just as long,
 * or it would restart in the middle of the turn.
 */
const ROUND = 4;

/** By two of its rays, so that they go round without a jolt. */
const turning = (scale: number): readonly BoneFrame[] => [
  { at: 0, angle: 0, scale, opacity: 1, toNext: "linear" },
  { at: ROUND, angle: 90 },
];

/**
 * The lid's pose at the end of open and at both ends of loop. It is shared so that the lid doesn't
 * jump when one follows the other.
 */
const OPEN = { y: 66, angle: -8 };

/**
 * Widens while it flattens by the same amount and ends as it began, so it can repeat. For 2.4
 * seconds and 0.015 the extreme comes at 1.2, with 1.015 across and 0.985 up.
 */
const breathing = (seconds: number, by: number): readonly BoneFrame[] => [
  { at: 0, scaleX: 1, scaleY: 1 },
  { at: seconds / 2, scaleX: 1 + by, scaleY: 1 - by },
  { at: seconds, scaleX: 1, scaleY: 1 },
];

/**
 * Body, lid and inside are children of the chest bone, so one squash or shake carries them all;
 * the lock hangs on the lid's bone and flies up with it. In idle2 the chest breathes until 2, then
 * rocks by 3 degrees either way from 2.2 to 2.6 while the lid lifts by 10. In open the inside
 * fades in from 0.3, the moment the lid starts to rise, since before that it must stay hidden.
 */
const chest: SkeletonParts = {
  bones: {
    rays: { y: 30, opacity: 0 },
    chest: { y: -40 },
    inside: { parent: "chest", opacity: 0 },
    body: { parent: "chest" },
    lid: { parent: "chest" },
  },
  pieces: {
    rays: { bone: "rays", picture: rays(CYAN) },
    inside: { bone: "inside", picture: inside },
    body: { bone: "body", picture: body },
    lid: { bone: "lid", picture: lid },
    lock: { bone: "lid", picture: lock, y: 2 },
  },
  animations: {
    idle: { duration: 2.4, bones: { chest: breathing(2.4, 0.015) } },
    /** It can hardly wait. */
    idle2: {
      duration: ROUND,
      bones: {
        rays: turning(1.2),
        chest: [
          ...breathing(2, 0.02),
          ...[2.2, 2.3, 2.4, 2.5, 2.6].map((at, i) => ({ at, angle: i % 2 === 0 ? 3 : -3 })),
          { at: 2.7, angle: 0 },
          { at: ROUND, scaleX: 1, scaleY: 1 },
        ],
        lid: [
          { at: 2.2, y: 0 },
          { at: 2.45, y: 10 },
          { at: 2.7, y: 0 },
        ],
      },
    },
    open: {
      duration: 0.7,
      bones: {
        rays: [
          { at: 0.35, scale: 0.3, opacity: 0, angle: -50 },
          { at: 0.55, scale: 2.3, opacity: 1 },
          { at: 0.7, scale: 1.9, angle: 0 },
        ],
        chest: [
          { at: 0, scaleX: 1, scaleY: 1 },
          { at: 0.3, scaleX: 1.14, scaleY: 0.8 },
          { at: 0.45, scaleX: 0.92, scaleY: 1.12 },
          { at: 0.7, scaleX: 1, scaleY: 1 },
        ],
        inside: [
          { at: 0.3, opacity: 0 },
          { at: 0.34, opacity: 1 },
        ],
        lid: [
          { at: 0.3, y: 0, angle: 0 },
          { at: 0.45, y: 130, angle: -22 },
          { at: 0.7, ...OPEN },
        ],
      },
    },
    /** Throws out one thing after the other. */
    loop: {
      duration: 0.4,
      bones: {
        rays: [{ at: 0, opacity: 1, scale: 1.9, angle: 0 }],
        chest: breathing(0.4, 0.05),
        inside: [{ at: 0, opacity: 1 }],
        lid: [
          { at: 0, ...OPEN },
          { at: 0.2, y: 88, angle: -14 },
          { at: 0.4, ...OPEN },
        ],
      },
    },
  },
};

// --- The room ---

/** Taller than any screen, and wider. */
const [WIDTH, HEIGHT] = [800, 1700];
/** Of the floor's edge. */
const FLOOR = 175;

/**
 * Board first, then halo, then gem, each over the last. The gem is centred on x, y because 50 *
 * 0.8 = 40.
 */
function shelf(pen: Pen, x: number, y: number, color: Color): void {
  pen.box(x - 70, y + 40, 140, 16, 8, { fill: shade(STEEL, -0.55) });
  pen.ellipse(x, y, 52, 52, { fill: color, alpha: 0.14 });
  pen.within(x - 40, y - 40, 0.8, 0, () => gem(pen, color));
}

const room = drawn(WIDTH, HEIGHT, (pen) => {
  const wall = ["#1d1f5c", "#33379a", "#4a51c4"];
  pen.box(-WIDTH / 2, -HEIGHT / 2, WIDTH, HEIGHT, 0, {
    fill: { from: [0, -HEIGHT / 2], to: [0, FLOOR], colors: wall },
  });
  for (let x = -360; x <= 360; x += 120)
    pen.path(`M${x} ${-HEIGHT / 2}V${FLOOR}`, { line: "#ffffff", lineWidth: 3, alpha: 0.07 });
  const colors = [CYAN, "#ff7c6b", "#8ee04e"];
  // Even numbers go left and odd ones right, two to a row, with rows at 150, 0 and -150. Three
  // colours over two columns never put the same one twice in a row: cyan and red, green and cyan,
  // red and green. The fallback only satisfies the type, as i % 3 stays within the list.
  for (let i = 0; i < 6; i++)
    shelf(pen, i % 2 === 0 ? -250 : 250, 150 - 150 * Math.floor(i / 2), colors[i % 3] ?? CYAN);
  const ground = "#4b3f9e";
  // Painted over the wall, which covers the whole sheet, and so has to come after it.
  pen.box(-WIDTH / 2, FLOOR, WIDTH, HEIGHT / 2 - FLOOR, 0, {
    fill: rounded(ground, FLOOR, HEIGHT / 2, 0.35),
  });
  pen.box(-WIDTH / 2, FLOOR, WIDTH, 10, 0, { fill: ink });
  // The darker ellipse lies 10 lower and is a little larger, so it shows below the lighter one as
  // the edge of a platform.
  pen.ellipse(0, FLOOR + 70, 250, 56, { fill: shade(ground, -0.4) });
  pen.ellipse(0, FLOOR + 60, 240, 50, { fill: shade(ground, 0.25), line: ink, lineWidth: 6 });
});

const spark = drawn(40, 40, (pen) => {
  pen.path("M0 -18Q2 -2 18 0Q2 2 0 18Q-2 2 -18 0Q-2 -2 0 -18Z", { fill: shade(CYAN, 0.5) });
});

/**
 * Starts are 0.6 apart. The last spark begins at 3 and is gone at 3 + 2.6 = 5.6, within the 6
 * seconds of the animation; a further spark would end at 6.2 and be cut off.
 */
const sparks = [-290, -170, 160, 300, -60, 90].map((x, i) => ({
  name: `spark${i}`,
  x,
  at: 0.6 * i,
}));

const background: SkeletonParts = {
  bones: {
    room: {},
    ...Object.fromEntries(sparks.map(({ name, x }) => [name, { x, y: -260, opacity: 0 }])),
  },
  pieces: {
    room: { bone: "room", picture: room },
    ...Object.fromEntries(sparks.map(({ name }) => [name, { bone: name, picture: spark }])),
  },
  animations: {
    animation: {
      duration: 6,
      bones: Object.fromEntries(
        sparks.map(({ name, at }) => [
          name,
          [
            { at, y: 0, scale: 0.3, opacity: 0 },
            { at: at + 1, scale: 0.8, opacity: 0.8 },
            { at: at + 2.6, y: 420, scale: 0.3, opacity: 0 },
          ],
        ]),
      ),
    },
  },
};

// --- Around single cores ---

/** Turns behind a core for as long as it shows. */
const glow = (color: Color): SkeletonParts => ({
  bones: { rays: {} },
  pieces: { rays: { bone: "rays", picture: rays(color), scale: 0.62 } },
  animations: { idle: { duration: ROUND, bones: { rays: turning(1) } } },
});

/**
 * Functions rather than finished figures, so that rays and bursts are drawn up only when their
 * path is asked for.
 */
const figures: Readonly<Record<string, () => SkeletonParts>> = {
  "spine/cardCore/collect/collectCoreBg/hexinbeijing": () => background,
  "spine/cardCore/collect/collectcoreBox/yuanli_baoxiang": () => chest,
  "spine/cardCore/collect/zise/zise": () => glow(qualityColors.violet),
  "spine/cardCore/collect/cheng/cheng": () => glow(qualityColors.golden),
  /** Once, as a core is activated or gets a level. */
  "spine/cardCore/shengji/shengji": () => burst({ color: CYAN }),
};

const cores: SkeletonKind = (path) => figures[path]?.() ?? null;

export default cores;
