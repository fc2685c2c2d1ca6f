/*
 * Draws two kinds of figures for technologies: a coloured stand with a turning ring, and a tank in
 * which a crystal floats among bubbles. The path decides between them, and for a stand its ending
 * also decides the colour. The parts of the tank are drawn once when the module loads, while those
 * of a stand are drawn for its colour at each call. Both idle animations last ROUND and end in a
 * pose that looks like their start.
 */
import type { BoneFrame, Color, SkeletonParts } from "@/engine";
import { CYAN, gem } from "../gem";
import { frameColors } from "../pictures/quality";
import { shade } from "../shade";
import { block, cord, gleam, round, solid } from "../shapes";
import type { SkeletonKind } from "../skeletons";
import { palette } from "../style";
import { rays } from "./bursts";
import { drawn } from "./fight";

/* Where technologies are shown and summoned. */

const STEEL = "#7d86bd";
const ROUND = 4;

/** By two of its rays, so that they go round without a jolt. */
const turning = (scale: number): readonly BoneFrame[] => [
  { at: 0, angle: 0, scale, toNext: "linear" },
  { at: ROUND, angle: 90 },
];

// --- The stand on which one technology hovers ---

const stand = (color: Color) =>
  drawn(280, 110, (pen) => {
    // An ellipse around y 14 with a half height of 30, hence the span from -16 to 44. The coloured
    // plate and the bright spot lie higher and are smaller, which makes steps.
    solid(pen, round(0, 14, 122, 30), STEEL, [-16, 44], 8);
    solid(pen, round(0, 2, 96, 22), shade(color, -0.2), [-20, 24]);
    pen.ellipse(0, 0, 74, 15, { fill: shade(color, 0.6) });
  });

/** A ring with gaps, which shows that it turns. */
const orbit = (color: Color) =>
  drawn(280, 280, (pen) => {
    // One arc covers about 58 degrees and is repeated at each quarter turn, so gaps of about 32
    // degrees remain.
    for (const angle of [0, 90, 180, 270])
      pen.within(0, 0, 1, angle, () => {
        // The same arc is drawn twice, first broad in ink and then narrower in colour, which
        // leaves an outline of 3.5 on either side.
        pen.path("M34 -118A123 123 0 0 1 118 -34", { line: palette.ink, lineWidth: 13 });
        pen.path("M34 -118A123 123 0 0 1 118 -34", { line: color, lineWidth: 6 });
      });
  });

/**
 * The ring turns against the rays. A quarter turn is enough, because it brings each of the four
 * arcs to the place of the next, and the loop closes unseen.
 */
const display = (color: Color): SkeletonParts => ({
  bones: { rays: {}, orbit: {}, stand: { y: -128 } },
  pieces: {
    rays: { bone: "rays", picture: rays(color) },
    orbit: { bone: "orbit", picture: orbit(color) },
    stand: { bone: "stand", picture: stand(color) },
  },
  animations: {
    idle: {
      duration: ROUND,
      bones: {
        rays: turning(1.05),
        orbit: [
          { at: 0, angle: 0, toNext: "linear" },
          { at: ROUND, angle: -90 },
        ],
      },
    },
  },
});

// --- The tank in which they are summoned ---

const LIQUID = "#e05cc4";

const base = drawn(360, 130, (pen) => {
  solid(
    pen,
    "M-116 -34H116Q148 -30 156 16Q158 46 128 46H-128Q-158 46 -156 16Q-148 -30 -116 -34Z",
    STEEL,
    [-34, 46],
    6,
  );
  solid(pen, block(-62, -14, 124, 40, 12), shade(STEEL, -0.5), [-14, 26]);
  // The index puts the three lights at x -36, 0 and 36, in the order of the colours.
  for (const [i, color] of [palette.green, palette.yellow, palette.red].entries())
    solid(pen, round(36 * (i - 1), 6, 9), color, [-3, 15]);
});

const cap = drawn(280, 100, (pen) => {
  solid(pen, "M-106 34Q-106 -34 -34 -38H34Q106 -34 106 34Z", STEEL, [-34, 34]);
  gleam(pen, "M-80 14Q-74 -10 -48 -18", 8);
});

const back = drawn(320, 360, (pen) => {
  // Draws the same pipe twice, mirrored by the sign of side. The pipes begin at 80 from the
  // middle, inside the tank's half width of 98, so the tank drawn after them covers those ends.
  for (const side of [-1, 1])
    cord(
      pen,
      `M${side * 80} -160H${side * 112}Q${side * 132} -160 ${side * 132} -140V170`,
      palette.yellow,
      15,
    );
  solid(pen, block(-98, -156, 196, 312, 30), "#4a3f9e", [-156, 156]);
  // T mirrors the control point of the curve before it, so the surface bulges up on the left and
  // sinks on the right, like a wave.
  pen.path("M-94 -92Q-48 -112 0 -92T94 -92V150H-94Z", { fill: LIQUID, alpha: 0.85 });
});

/**
 * Lies 4 inside the tank's outline on each side, so that its edge stays visible around the glass.
 */
const front = drawn(230, 340, (pen) => {
  pen.box(-94, -152, 188, 304, 28, { fill: "#ffffff", alpha: 0.1 });
  gleam(pen, "M-72 -124V40", 13);
  gleam(pen, "M-72 66V84", 13);
});

/**
 * Scaling by 1.4 from -70 brings the point 50, 50 of the gem's own drawing to the middle of the
 * picture.
 */
const crystal = drawn(150, 150, (pen) => pen.within(-70, -70, 1.4, 0, () => gem(pen, CYAN)));

const bubble = drawn(40, 40, (pen) => {
  pen.ellipse(0, 0, 14, 14, { fill: "#ffffff", alpha: 0.35, line: "#ffffff", lineWidth: 3 });
});

const BUBBLES = [0, 1, 2, 3, 4, 5];
const named = <T>(make: (i: number) => T): Record<string, T> =>
  Object.fromEntries(BUBBLES.map((i) => [`bubble${i}`, make(i)]));

function rise(i: number): readonly BoneFrame[] {
  // Spreads the starts evenly so that the last bubble ends with the round: they are 0.48 apart,
  // the sixth starts at 2.4 and is gone at 4. The division needs at least two bubbles.
  const at = (i * (ROUND - 1.6)) / (BUBBLES.length - 1);
  // One place for each of the six bubbles, mixed so that neighbours in time rise apart. A bubble
  // beyond the list would rise in the middle.
  const x = [-58, 40, -20, 64, 8, -44][i] ?? 0;
  return [
    { at, x, y: -130, scale: 0.4, opacity: 0 },
    { at: at + 0.3, opacity: 1 },
    { at: at + 1.3, opacity: 1 },
    { at: at + 1.6, x, y: 84, scale: 1, opacity: 0 },
  ];
}

const reactor = (): SkeletonParts => ({
  bones: {
    rays: {},
    back: {},
    ...named(() => ({ opacity: 0 })),
    crystal: { y: -20 },
    front: {},
    cap: { y: 170 },
    base: { y: -170 },
  },
  pieces: {
    rays: { bone: "rays", picture: rays(palette.pink) },
    back: { bone: "back", picture: back },
    crystal: { bone: "crystal", picture: crystal },
    ...named((i) => ({ bone: `bubble${i}`, picture: bubble })),
    front: { bone: "front", picture: front },
    cap: { bone: "cap", picture: cap },
    base: { bone: "base", picture: base },
  },
  animations: {
    idle: {
      duration: ROUND,
      bones: {
        rays: turning(2),
        ...named(rise),
        crystal: [
          { at: 0, y: -26, angle: -6 },
          { at: ROUND / 2, y: -4, angle: 6 },
          { at: ROUND, y: -26, angle: -6 },
        ],
      },
    },
  },
});

/** By quality. */
const displays = ["bai", "lan", "zi", "huang"];

const technology: SkeletonKind = (path) => {
  if (path === "spine/summon/reactor") return reactor();
  // When the path does not match, end keeps its default, which is not among the displays. The
  // index is then -1, the colour undefined and the answer null.
  const [, end = ""] = /^spine\/effect\/pic_shkj_tbzanshidi_(\w+)$/.exec(path) ?? [];
  // Pairs the two lists by position alone: the ending "lan" is second, so it takes the second
  // colour of frameColors. Reordering either one changes the colours.
  const color = Object.values(frameColors)[displays.indexOf(end)];
  return color ? display(color) : null;
};

export default technology;
