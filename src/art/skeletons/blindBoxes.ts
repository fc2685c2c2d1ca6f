/*
 * Builds a closed carton that shakes, bursts open, and shuts again without showing what was
 * inside. A path selects a color by its last digit, and that color goes into the pictures of
 * carton and lid; the movements are shared by all colors. The lid hangs on the box, so it follows
 * each shake and squash and needs frames only for its own flight.
 */
import type { BoneFrame, Color, Movement, SkeletonParts } from "@/engine";
import { shade } from "../shade";
import { block, gleam, round, sign, solid } from "../shapes";
import type { SkeletonKind } from "../skeletons";
import { palette } from "../style";
import { rays } from "./bursts";
import { drawn } from "./fight";

/* Cartons that don't tell who sits in them. */

/** By the number of the box. */
const colors: readonly Color[] = [palette.violet, palette.blue, palette.green, palette.red];

const carton = (color: Color) =>
  drawn(150, 130, (pen) => {
    solid(pen, block(-50, -40, 100, 84, 10), color, [-40, 44], 5);
    pen.path("M-12 -38H12V42H-12Z", { fill: palette.yellow, alpha: 0.9 });
    solid(pen, round(0, 6, 24), shade(color, 0.35), [-18, 30]);
    sign(pen, { letter: "?" }, 0, 7, color, 0.85);
  });

const lid = (color: Color) =>
  drawn(160, 90, (pen) => {
    for (const side of [-1, 1])
      solid(
        pen,
        `M0 -12Q${8 * side} -38 ${30 * side} -36Q${42 * side} -24 ${22 * side} -14Z`,
        palette.yellow,
        [-38, -12],
      );
    solid(pen, block(-58, -14, 116, 28, 9), shade(color, 0.12), [-14, 14]);
    pen.path("M-12 -12H12V12H-12Z", { fill: palette.yellow });
    gleam(pen, "M-46 -5H-26", 5);
  });

/**
 * The carton's upper edge is 40 above its middle and the lid is 28 high, so here the lid spans 22
 * to 50 and overlaps the edge.
 */
const LID = 36;

/** Seconds until somebody jumps out, and until the box closes again. */
const BURSTS = 1;
const CLOSES = 2.6;

/**
 * Tilts to alternate sides, one degree further each time: 2, -3, 4 and so on to -9.
 */
const shaking: readonly BoneFrame[] = [0.1, 0.2, 0.3, 0.4, 0.5, 0.6, 0.7, 0.8].map((at, i) => ({
  at,
  angle: (i % 2 === 0 ? 1 : -1) * (2 + i),
}));

/**
 * The lid fades out as it flies off, is straightened while unseen, and drops the last 60 as it
 * fades in. The times 0.92 and 2.8 and those of `shaking` are written out, so they don't move
 * along with `BURSTS` or `CLOSES`.
 */
const opening: Movement = {
  duration: 2.8,
  bones: {
    box: [
      { at: 0, angle: 0, scaleX: 1, scaleY: 1 },
      ...shaking,
      { at: 0.92, angle: 0, scaleX: 1.14, scaleY: 0.8 },
      { at: BURSTS + 0.08, scaleX: 0.92, scaleY: 1.12 },
      { at: BURSTS + 0.25, scaleX: 1, scaleY: 1 },
    ],
    lid: [
      { at: 0.92, y: LID, angle: 0, opacity: 1 },
      { at: BURSTS + 0.25, y: LID + 150, angle: -50, opacity: 0 },
      { at: CLOSES, y: LID + 60, angle: 0, opacity: 0 },
      { at: 2.8, y: LID, opacity: 1 },
    ],
    rays: [
      { at: BURSTS - 0.1, scale: 0.2, opacity: 0, angle: 0 },
      { at: BURSTS + 0.2, scale: 1, opacity: 1 },
      { at: CLOSES, scale: 0.9, opacity: 1 },
      { at: 2.8, scale: 0.3, opacity: 0, angle: 60 },
    ],
  },
};

/** The player has picked it. */
const hop: Movement = {
  duration: 0.45,
  bones: {
    box: [
      { at: 0, y: 0, scaleX: 1.1, scaleY: 0.86 },
      { at: 0.16, y: 22, scaleX: 0.95, scaleY: 1.08 },
      { at: 0.32, y: 0, scaleX: 1.08, scaleY: 0.9 },
      { at: 0.45, scaleX: 1, scaleY: 1 },
    ],
  },
};

const blindBox = (color: Color): SkeletonParts => ({
  bones: { rays: { y: 30, opacity: 0 }, box: {}, lid: { parent: "box", y: LID } },
  pieces: {
    rays: { bone: "rays", picture: rays(palette.yellow) },
    box: { bone: "box", picture: carton(color) },
    lid: { bone: "lid", picture: lid(color) },
  },
  animations: { idle: opening, idle2: hop, idle3: { duration: 0.1, bones: {} } },
});

const blindBoxes: SkeletonKind = (path) => {
  // "blindBox3" gives index 2, green. A path that doesn't match counts as 0 and so gives index -1,
  // which finds no color, just as a digit above 4 does.
  const [, number = 0] = /^spine\/summon\/blindBox(\d)$/.exec(path) ?? [];
  const color = colors[Number(number) - 1];
  return color ? blindBox(color) : null;
};

export default blindBoxes;
