/*
 * Builds the skeleton shown when a fight ends, with or without two ribbons, and answers null for
 * other paths. Victory and defeat share one skeleton whose word and ray bones rest at opacity 0,
 * so each animation has to reveal what it uses. An entry of 0.9 seconds brings the word in, and
 * its loop then starts from the pose in which that entry ended.
 */
import type { BoneFrame, Movement, SkeletonParts } from "@/engine";
import { burstOfConfetti, confetti, ROUND, rainOfConfetti } from "../confetti";
import type { SkeletonKind } from "../skeletons";
import { palette } from "../style";
import { rays } from "./bursts";
import { ribbon, word } from "./fight";

/* How a fight ended: the word, and around it the joy or none. */

const turn: readonly BoneFrame[] = [
  { at: 0, angle: 0, scale: 2.2, opacity: 1, toNext: "linear" },
  { at: ROUND, angle: 90, scale: 2.2 },
];

/**
 * Two swells in each ROUND, ending on the scale it began with, so that a repeat shows no jump.
 */
const beat: readonly BoneFrame[] = [
  { at: 0, scale: 1 },
  { at: ROUND / 4, scale: 1.05 },
  { at: ROUND / 2, scale: 1 },
  { at: (3 * ROUND) / 4, scale: 1.05 },
  { at: ROUND, scale: 1 },
];

/** The word falls on the screen, and everything else out of it. */
const win: Movement = {
  duration: 0.9,
  bones: {
    win: [
      { at: 0, scale: 3.2, opacity: 0, angle: -14 },
      { at: 0.22, scale: 0.86, opacity: 1, angle: 3 },
      { at: 0.34, scale: 1.14 },
      { at: 0.46, scale: 1, angle: 0 },
    ],
    rays: [
      { at: 0.2, scale: 0.2, opacity: 0, angle: -40 },
      { at: 0.5, scale: 2.5, opacity: 1 },
      { at: 0.9, scale: 2.2, angle: 0 },
    ],
    ...burstOfConfetti(0.2, 0.9),
  },
};

/**
 * The bone "win" rests at opacity 0, so each frame of the beat is given opacity 1. The rays take
 * up scale 2.2 and angle 0, just where the entry left them.
 */
const winloop: Movement = {
  duration: ROUND,
  bones: {
    win: beat.map((frame) => ({ opacity: 1, ...frame })),
    rays: turn,
    ...rainOfConfetti,
  },
};

const lose: Movement = {
  duration: 0.9,
  bones: {
    lose: [
      { at: 0, y: 120, opacity: 0, angle: 0 },
      { at: 0.35, y: 0, opacity: 1 },
      { at: 0.6, angle: -7 },
      { at: 0.9, y: -6, angle: -4 },
    ],
  },
};

/**
 * Begins and ends at y -6 and angle -4, the last pose of the entry. A change to one of the two
 * needs the same change in the other, or the word jumps between them.
 */
const loseloop: Movement = {
  duration: ROUND,
  bones: {
    lose: [
      { at: 0, y: -6, angle: -4, opacity: 1 },
      { at: ROUND / 2, y: -12, angle: -5.5 },
      { at: ROUND, y: -6, angle: -4 },
    ],
  },
};

/** Slides in after the word, and stays. */
const slide = (from: number): readonly BoneFrame[] => [
  { at: 0.5, x: from },
  { at: 0.8, x: 0 },
];

/** Ribbons for the names of both sides. */
const names: Pick<SkeletonParts, "bones" | "pieces"> = {
  bones: { text1: { y: -150 }, text2: { y: -276 } },
  pieces: {
    text1: { bone: "text1", picture: ribbon(palette.red) },
    text2: { bone: "text2", picture: ribbon(palette.blue) },
  },
};

function outcome({ bones, pieces }: Partial<typeof names> = {}): SkeletonParts {
  // The ribbons come from opposite sides, 700 and -700. Without names this is null, and spreading
  // null adds no bones.
  const slides = bones ? { text1: slide(700), text2: slide(-700) } : null;
  // Copies the movement instead of changing it, since the entries are shared by both skeletons.
  // The loops are not wrapped: the slide has already ended at x 0.
  const enter = (movement: Movement): Movement => ({
    ...movement,
    bones: { ...movement.bones, ...slides },
  });
  const scraps = confetti();
  return {
    bones: {
      rays: { opacity: 0 },
      ...scraps.bones,
      win: { opacity: 0 },
      lose: { opacity: 0 },
      ...bones,
    },
    pieces: {
      rays: { bone: "rays", picture: rays(palette.yellow) },
      ...scraps.pieces,
      ...pieces,
      win: { bone: "win", picture: word("胜利", palette.yellow, 150) },
      lose: { bone: "lose", picture: word("失败", "#aab6dd", 130) },
    },
    animations: { win: enter(win), lose: enter(lose), winloop, loseloop },
  };
}

/** "spine/result/outcome", and the same with places for the names of both sides. */
const results: SkeletonKind = (path) => {
  if (path === "spine/result/outcome") return outcome();
  return path === "spine/result/names" ? outcome(names) : null;
};

export default results;
