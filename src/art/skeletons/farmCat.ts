/*
 * Answers a single path with a waving cat, and any other with null. Its parts are separate
 * pictures on a small tree of bones, so that arm, head, eyes, tail, bell and coin can each follow
 * a track of their own while the root's slight squashing carries them all. Drawings and bone
 * positions are both written in the larger units of the design and shrunk by the same factor, the
 * drawings in the sheet helper and the positions in a helper of the cat function. The pictures are
 * made once on loading, the tree anew for each request.
 */
import type { BoneFrame, Pen, SkeletonParts } from "@/engine";
import { shade } from "../shade";
import { block, both, cord, gleam, round, solid } from "../shapes";
import type { SkeletonKind } from "../skeletons";
import { palette } from "../style";
import { drawn } from "./fight";

const { ink, red, yellow } = palette;
const FUR = "#fffaf0";
/**
 * Seconds of the whole idle round. The wave, the bell and the blink have fixed times inside it, so
 * a change here means adjusting those as well.
 */
const ROUND = 3.2;

/** It is drawn 200 high, and stands 112 high on the farm's screen. */
const SIZE = 0.56;

/**
 * Shrinks the canvas and the drawing alike. The head's 170 by 140 becomes 95.2 by 78.4, while its
 * drawing still counts in the large units.
 */
const sheet = (width: number, height: number, draw: (pen: Pen) => void) =>
  drawn(width * SIZE, height * SIZE, (pen) => pen.within(0, 0, SIZE, 0, () => draw(pen)));

const tail = sheet(90, 110, (pen) => {
  cord(pen, "M26 40Q-34 36 -22 -6Q-16 -26 -4 -30", FUR, 17);
  // Paints the end of the tail over in the same width, so it has to follow the white cord.
  cord(pen, "M-15 -20Q-10 -28 -4 -30", palette.orange, 17);
});

/** Behind the glass in its belly there is room for sprites. */
const body = sheet(180, 130, (pen) => {
  // The feet come before the body, which covers their upper part.
  both((side) => solid(pen, round(44 * side, 44, 27, 14), FUR, [30, 58]));
  solid(pen, "M-52 52Q-80 50 -74 12Q-68 -36 -44 -48H44Q68 -36 74 12Q80 50 52 52Z", FUR, [-48, 52]);
  solid(pen, round(0, 10, 51, 37), yellow, [-27, 47]);
  // Smaller than the yellow oval by 8 across and 7 up, which leaves that as the rim of the window.
  solid(pen, round(0, 10, 43, 30), "#3b4bb8", [-20, 40]);
  pen.ellipse(0, 30, 30, 8, { fill: "#ffffff", alpha: 0.15 });
  gleam(pen, "M-33 4Q-28 -9 -15 -13", 5);
  // The same curve twice: the red line of 12 over the dark one of 20 leaves an outline of 4 on
  // either side.
  pen.path("M-47 -36Q0 -14 47 -36", { line: ink, lineWidth: 20 });
  pen.path("M-47 -36Q0 -14 47 -36", { line: red, lineWidth: 12 });
});

const bell = sheet(44, 44, (pen) => {
  solid(pen, round(0, 2, 14), yellow, [-12, 16]);
  pen.path("M-13 1H13M0 6V14", { line: ink, lineWidth: 3.5 });
});

const head = sheet(170, 140, (pen) => {
  both((side) => {
    // Ears first, since the face painted afterwards hides where they are attached.
    solid(
      pen,
      `M${18 * side} -34L${50 * side} -62Q${64 * side} -40 ${60 * side} -6Z`,
      FUR,
      [-62, -6],
    );
    pen.path(`M${34 * side} -35L${48 * side} -49Q${54 * side} -36 ${53 * side} -22Z`, {
      fill: "#ff9ab0",
    });
  });
  solid(pen, round(0, 6, 66, 48), FUR, [-42, 54]);
  pen.path("M-8 -41Q-34 -38 -48 -25Q-30 -8 -14 -22Q-4 -30 -8 -41Z", { fill: palette.orange });
  gleam(pen, "M30 -33Q46 -26 54 -12", 5);
  both((side) => {
    pen.ellipse(43 * side, 22, 11, 7, { fill: red, alpha: 0.4 });
    pen.path(`M${50 * side} 8L${72 * side} 3M${50 * side} 15L${73 * side} 17`, {
      line: ink,
      lineWidth: 3,
    });
  });
  pen.path("M-5 11H5L0 17Z", { fill: "#ff7d98", line: ink, lineWidth: 3 });
  pen.path("M-13 21Q-7 29 0 20Q7 29 13 21", { line: ink, lineWidth: 4 });
});

/**
 * A picture of its own, so that the eyes can blink by being flattened without the face changing.
 * The offsets of the highlights aren't multiplied by the side, so they sit alike in both eyes.
 */
const eyes = sheet(100, 40, (pen) =>
  both((side) => {
    pen.ellipse(27 * side, 0, 8.5, 11.5, { fill: ink });
    pen.ellipse(27 * side + 3, -4.5, 3.4, 4.4, { fill: "#ffffff" });
    pen.ellipse(27 * side - 3, 5, 2, 2.2, { fill: "#ffffff", alpha: 0.8 });
  }),
);

/** Around the shoulder. */
const arm = sheet(90, 170, (pen) => {
  solid(
    pen,
    "M-14 10Q-8 -22 -4 -44Q-10 -72 14 -74Q38 -72 32 -46Q30 -14 14 14Q0 22 -14 10Z",
    FUR,
    [-74, 16],
  );
  for (const [x, y] of [
    [4, -62],
    [14, -66],
    [24, -62],
  ] as const)
    pen.ellipse(x, y, 4, 4.5, { fill: "#ff9ab0" });
  pen.ellipse(14, -49, 8, 7, { fill: "#ff9ab0" });
});

const coin = sheet(80, 100, (pen) => {
  // Only the coin is tilted. The paw is drawn outside this call, so it stays upright and lies over
  // the coin's edge.
  pen.within(0, 0, 1, -10, () => {
    // The corner radius of 23 is half the width of 46, which rounds both ends completely.
    solid(pen, block(-23, -37, 46, 74, 23), yellow, [-37, 37], 3);
    pen.box(-16, -30, 32, 60, 16, { line: shade(yellow, -0.3), lineWidth: 3 });
    pen.text("福", 0, 0, 26, { fill: "#b3541e" });
  });
  solid(pen, round(18, 14, 15, 12), FUR, [2, 26]);
});

/**
 * Four swings of 0.8 seconds, 6 degrees at 0, 0.8, 1.6 and 2.4 and -24 in between. The closing
 * frame at 3.2 is added where the track is used; without it the arm would not return to its start.
 */
const waving: readonly BoneFrame[] = [0, 0.8, 1.6, 2.4].flatMap((at) => [
  { at, angle: 6 },
  { at: at + 0.4, angle: -24 },
]);

/**
 * The heights add up to the design's 200: the feet reach -98 + 56 - 58 = -100 and the ears -98 +
 * 136 + 62 = 100. Each track ends in the pose it began with, so the round repeats smoothly; the
 * eyes blink twice between 1.3 and 1.68 and are open otherwise.
 */
const cat = (): SkeletonParts => {
  // For resting positions only. Keyframes don't pass through here, so the coin's rise of 2.5 is
  // already in final units.
  const at = (x: number, y: number) => ({ x: x * SIZE, y: y * SIZE });
  return {
    bones: {
      root: at(0, -98),
      tail: { parent: "root", ...at(-62, 46) },
      head: { parent: "root", ...at(0, 136) },
      eyes: { parent: "head", ...at(0, -4) },
      arm: { parent: "root", ...at(56, 88) },
      coin: { parent: "root", ...at(-64, 62) },
      bell: { parent: "root", ...at(0, 80) },
    },
    pieces: {
      tail: { bone: "tail", picture: tail },
      body: { bone: "root", picture: body, ...at(0, 56) },
      bell: { bone: "bell", picture: bell },
      coin: { bone: "coin", picture: coin },
      head: { bone: "head", picture: head },
      eyes: { bone: "eyes", picture: eyes },
      arm: { bone: "arm", picture: arm },
    },
    animations: {
      idle: {
        duration: ROUND,
        bones: {
          arm: [...waving, { at: ROUND, angle: 6 }],
          root: [
            { at: 0, scaleX: 1, scaleY: 1 },
            { at: ROUND / 4, scaleX: 1.015, scaleY: 0.98 },
            { at: ROUND / 2, scaleX: 1, scaleY: 1 },
            { at: (3 * ROUND) / 4, scaleX: 1.015, scaleY: 0.98 },
            { at: ROUND, scaleX: 1, scaleY: 1 },
          ],
          head: [
            { at: 0, angle: -3 },
            { at: ROUND / 2, angle: 4 },
            { at: ROUND, angle: -3 },
          ],
          eyes: [
            { at: 1.3, scaleY: 1 },
            { at: 1.37, scaleY: 0.08 },
            { at: 1.47, scaleY: 1 },
            { at: 1.57, scaleY: 0.08 },
            { at: 1.68, scaleY: 1 },
          ],
          tail: [
            { at: 0, angle: -8 },
            { at: ROUND / 2, angle: 10 },
            { at: ROUND, angle: -8 },
          ],
          bell: [
            { at: 0, angle: -10 },
            { at: 0.8, angle: 10 },
            { at: 1.6, angle: -10 },
            { at: 2.4, angle: 10 },
            { at: ROUND, angle: -10 },
          ],
          coin: [
            { at: 0, y: 0 },
            { at: ROUND / 2, y: 2.5 },
            { at: ROUND, y: 0 },
          ],
        },
      },
    },
  };
};

/** It brings luck, and keeps sprites for the player. */
const farmCat: SkeletonKind = (path) =>
  path === "spine/farm/zhaocaimao/zhaocaimao" ? cat() : null;

export default farmCat;
