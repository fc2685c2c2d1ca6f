/*
 * Turns a path into an animated round face. Each entry of the table gives a drawing of the
 * features, a track of head movements and the length of one round; the lookup at the end paints
 * the features onto a common yellow disc and builds two animations from the track. One plays the
 * track as it is, for endless repetition, and the other repeats it for roughly a second and a half
 * between popping up and shrinking away. Two nested bones keep the popping apart from the mood's
 * own movement. Features are placed on a sheet of 120 by 120 with the middle at 60, 60.
 */
import { type BoneFrame, type Movement, type Pen, Picture } from "@/engine";
import { rounded } from "../shade";
import type { SkeletonKind } from "../skeletons";
import { LINE, palette } from "../style";

const { ink } = palette;

/**
 * What sets one face apart from the others. The first and last of the moves have to show the same
 * pose, and the last has to fall on the duration, because rounds are joined end to end.
 */
interface Mood {
  /** Seconds after which it begins again. */
  readonly duration: number;
  /**
   * Draws the features only; the disc is already there and whatever is drawn here lies on top of
   * it.
   */
  readonly face: (pen: Pen) => void;
  readonly moves: readonly BoneFrame[];
}

/**
 * Both eyes stand 18 from the middle. The highlight is moved by +3 in both, not mirrored, so the
 * light seems to come from one side. For 7 by 10 it sits at 52 - 10 / 3, about 48.7, and measures
 * about 2.3 by 2.5.
 */
const eyes = (pen: Pen, width: number, height: number) => {
  for (const x of [42, 78]) {
    pen.ellipse(x, 52, width, height, { fill: ink });
    pen.ellipse(x + 3, 52 - height / 3, width / 3, height / 4, { fill: "#ffffff" });
  }
};

/**
 * Keyed by the full path, which has to match exactly.
 */
const moods: Readonly<Record<string, Mood>> = {
  "spine/emote/hello": {
    duration: 0.6,
    face(pen) {
      eyes(pen, 7, 10);
      pen.path("M42 74Q60 92 78 74", { line: ink, lineWidth: 5 });
    },
    moves: [
      { at: 0, angle: -12 },
      { at: 0.3, angle: 12 },
      { at: 0.6, angle: -12 },
    ],
  },
  "spine/emote/cheer": {
    duration: 0.5,
    face(pen) {
      // Eyes squeezed into two peaks: each line climbs 12 to y = 44 and comes down again.
      for (const x of [42, 78]) pen.path(`M${x - 10} 56l10 -12l10 12`, { line: ink, lineWidth: 5 });
      pen.path("M38 68H82Q78 96 60 96Q42 96 38 68Z", { fill: "#a8323e", line: ink, lineWidth: 4 });
    },
    moves: [
      { at: 0, y: 0, scaleX: 1.12, scaleY: 0.86 },
      { at: 0.15, scaleX: 0.94, scaleY: 1.06 },
      { at: 0.25, y: 26 },
      { at: 0.35, scaleX: 0.94, scaleY: 1.06 },
      { at: 0.5, y: 0, scaleX: 1.12, scaleY: 0.86 },
    ],
  },
  "spine/emote/surprise": {
    duration: 1,
    face(pen) {
      eyes(pen, 10, 14);
      pen.ellipse(60, 86, 9, 12, { fill: "#a8323e", line: ink, lineWidth: 4 });
    },
    moves: [
      { at: 0, scale: 1 },
      { at: 0.1, scale: 1.25, x: 0 },
      { at: 0.15, x: -4 },
      { at: 0.2, x: 4 },
      { at: 0.25, x: -4 },
      { at: 0.3, scale: 1.15, x: 0 },
      { at: 1, scale: 1 },
    ],
  },
  "spine/emote/thanks": {
    duration: 1.6,
    face(pen) {
      for (const x of [42, 78]) pen.path(`M${x - 10} 54q10 -12 20 0`, { line: ink, lineWidth: 5 });
      // Half transparent, so the cheeks tint the yellow below instead of covering it.
      for (const x of [28, 92]) pen.ellipse(x, 68, 10, 6, { fill: palette.pink, alpha: 0.6 });
      pen.path("M44 72Q60 86 76 72", { line: ink, lineWidth: 5 });
      // One hand drawn twice, mirrored about x = 60 by the sign: the outer corner is at 77 for 1
      // and at 43 for -1. Both share the edge from 114 up to 82, where the palms meet.
      for (const side of [-1, 1]) {
        pen.path(`M60 114L${60 + 17 * side} 116L${60 + 13 * side} 96Q${60 + 9 * side} 86 60 82Z`, {
          fill: palette.orange,
          line: ink,
          lineWidth: 4,
        });
      }
    },
    moves: [
      { at: 0, y: 0, scaleY: 1 },
      { at: 0.4, y: -12, scaleY: 0.86 },
      { at: 0.8, y: -12, scaleY: 0.86 },
      { at: 1.1, y: 0, scaleY: 1 },
      { at: 1.6, y: 0, scaleY: 1 },
    ],
  },
  "spine/emote/laugh": {
    duration: 0.4,
    face(pen) {
      pen.path("M32 40L52 50L32 60M88 40L68 50L88 60", { line: ink, lineWidth: 5 });
      pen.path("M32 68H88Q86 102 60 102Q34 102 32 68Z", {
        fill: "#a8323e",
        line: ink,
        lineWidth: 4,
      });
      // The teeth have to follow the mouth, as they lie inside its red shape.
      pen.path("M37 70H83L80 78H40Z", { fill: "#ffffff" });
      for (const x of [20, 100])
        pen.ellipse(x, 62, 6, 9, { fill: "#7fd4ff", line: ink, lineWidth: 3 });
    },
    moves: [
      { at: 0, angle: -7, y: 0 },
      { at: 0.1, y: 7 },
      { at: 0.2, angle: 7, y: 0 },
      { at: 0.3, y: 7 },
      { at: 0.4, angle: -7, y: 0 },
    ],
  },
  "spine/emote/wink": {
    duration: 1.2,
    face(pen) {
      // Drawn by hand instead of with the helper for eyes, because only the left one is open.
      pen.ellipse(42, 50, 8, 12, { fill: ink });
      pen.ellipse(45, 46, 3, 3, { fill: "#ffffff" });
      pen.path("M68 46L90 54L70 60", { line: ink, lineWidth: 5 });
      // The tongue comes before the mouth, whose line then covers its upper edge.
      pen.path("M62 82Q66 102 78 96Q84 90 78 77Z", { fill: palette.red, line: ink, lineWidth: 4 });
      pen.path("M38 74Q60 92 84 74", { line: ink, lineWidth: 5 });
    },
    moves: [
      { at: 0, angle: 0, scale: 1 },
      { at: 0.2, angle: -14, scale: 1.08 },
      { at: 0.7, angle: -14, scale: 1.08 },
      { at: 1, angle: 0, scale: 1 },
      { at: 1.2, angle: 0, scale: 1 },
    ],
  },
  "spine/emote/dizzy": {
    duration: 1.6,
    face(pen) {
      // Uses relative steps throughout, so it can be set down at either eye. Both spirals wind the
      // same way.
      const spiral = "M0 0q5 -5 6 2q0 8 -8 7q-10 -3 -7 -13q5 -10 16 -6q10 6 6 17";
      for (const x of [40, 80]) {
        pen.within(x, 52, 1, 0, () => pen.path(spiral, { line: ink, lineWidth: 4 }));
      }
      // Each t mirrors the previous control point, which makes three half waves of 16 each, from
      // 36 to 84.
      pen.path("M36 88q8 -10 16 0t16 0t16 0", { line: ink, lineWidth: 5 });
    },
    moves: [
      { at: 0, angle: 0, x: 0, y: 5 },
      { at: 0.4, angle: -12, x: -6, y: 0 },
      { at: 0.8, angle: 0, x: 0, y: -5 },
      { at: 1.2, angle: 12, x: 6, y: 0 },
      { at: 1.6, angle: 0, x: 0, y: 5 },
    ],
  },
  /** For the top of the season ladder. */
  "spine/emote/proud": {
    duration: 1.6,
    face(pen) {
      for (const x of [42, 78]) pen.path(`M${x - 10} 62q10 -14 20 0`, { line: ink, lineWidth: 5 });
      pen.path("M42 78Q60 98 78 78", { line: ink, lineWidth: 5 });
      // The outer tips stand at y = 8, while the disc's edge at x = 24 is at 60 - 48 = 12, so they
      // stick out past the head.
      const crown = "M32 42L24 8L45 24L60 3L75 24L96 8L88 42Z";
      pen.path(crown, { fill: palette.red, line: ink, lineWidth: 5 });
      for (const x of [44, 60, 76]) pen.ellipse(x, 33, 4, 4, { fill: "#ffffff" });
    },
    moves: [
      { at: 0, angle: -6, y: 0 },
      { at: 0.4, y: 8 },
      { at: 0.8, angle: 6, y: 0 },
      { at: 1.2, y: 8 },
      { at: 1.6, angle: -6, y: 0 },
    ],
  },
  /** For who has the season pass. */
  "spine/emote/charged": {
    duration: 0.8,
    face(pen) {
      for (const x of [42, 78]) {
        // The scale applies to the outline too: the bolt is 42 * 0.8 = 33.6 high and its line
        // about 4.8 wide.
        pen.within(x, 50, 0.8, 0, () =>
          pen.path("M5 -21L-14 4H-2L-6 21L14 -5H2Z", { fill: "#ffffff", line: ink, lineWidth: 6 }),
        );
      }
      pen.path("M38 74H82Q78 98 60 98Q42 98 38 74Z", { fill: "#a8323e", line: ink, lineWidth: 4 });
    },
    moves: [
      { at: 0, scale: 1, x: 0 },
      { at: 0.35, scale: 0.88 },
      { at: 0.45, scale: 1.18, x: -3 },
      { at: 0.5, x: 3 },
      { at: 0.55, x: -3 },
      { at: 0.6, x: 3 },
      { at: 0.8, scale: 1, x: 0 },
    ],
  },
  "spine/emote/cool": {
    duration: 1.2,
    face(pen) {
      // Both lenses and the bridge are one closed shape, joined between 58 and 62 along the upper
      // edge. The shine has to be drawn after it to be seen.
      pen.path("M20 42H100V54Q98 72 80 72Q64 72 62 54H58Q56 72 40 72Q22 72 20 54Z", { fill: ink });
      pen.path("M30 50L42 62M72 50L84 62", { line: "#7f8bd8", lineWidth: 5 });
      pen.path("M44 86Q66 94 80 80", { line: ink, lineWidth: 5 });
    },
    moves: [
      { at: 0, angle: 0, x: 0 },
      { at: 0.3, angle: 8, x: 5 },
      { at: 0.6, angle: 0, x: 0 },
      { at: 0.9, angle: -8, x: -5 },
      { at: 1.2, angle: 0, x: 0 },
    ],
  },
  "spine/emote/shy": {
    duration: 1.6,
    face(pen) {
      // The lids sag by a positive control height, the opposite of the raised arches of thanks,
      // and so read as lowered eyes.
      for (const x of [42, 78]) pen.path(`M${x - 9} 54q9 8 18 0`, { line: ink, lineWidth: 5 });
      for (const x of [28, 92]) pen.ellipse(x, 70, 12, 8, { fill: palette.pink, alpha: 0.75 });
      pen.path("M50 80q5 6 10 0t10 0", { line: ink, lineWidth: 5 });
    },
    moves: [
      { at: 0, angle: -5, scaleY: 1 },
      { at: 0.4, scaleY: 0.94 },
      { at: 0.8, angle: 5, scaleY: 1 },
      { at: 1.2, scaleY: 0.94 },
      { at: 1.6, angle: -5, scaleY: 1 },
    ],
  },
  "spine/emote/angry": {
    duration: 0.4,
    face(pen) {
      // The flush goes first, so that eyes and brows stay dark on top of it.
      pen.ellipse(60, 40, 46, 26, { fill: palette.red, alpha: 0.45 });
      eyes(pen, 7, 9);
      pen.path("M28 34L52 46M92 34L68 46", { line: ink, lineWidth: 7 });
      pen.path("M42 90Q60 74 78 90", { line: ink, lineWidth: 5 });
    },
    moves: [
      { at: 0, x: -4, scale: 1.04 },
      { at: 0.1, x: 4 },
      { at: 0.2, x: -4, scale: 1 },
      { at: 0.3, x: 4 },
      { at: 0.4, x: -4, scale: 1.04 },
    ],
  },
  "spine/emote/sleepy": {
    duration: 2,
    face(pen) {
      // The features are centred on 58 rather than 60, with the two letters to their right.
      for (const x of [40, 76]) pen.path(`M${x - 10} 56h20`, { line: ink, lineWidth: 5 });
      pen.ellipse(58, 82, 8, 10, { fill: "#a8323e", line: ink, lineWidth: 4 });
      pen.text("Z", 92, 30, 26, { fill: "#ffffff", line: ink, lineWidth: 6 });
      pen.text("z", 104, 54, 18, { fill: "#ffffff", line: ink, lineWidth: 5 });
    },
    moves: [
      { at: 0, angle: 0, scale: 1 },
      { at: 1, angle: 9, scale: 1.05 },
      { at: 2, angle: 0, scale: 1 },
    ],
  },
  "spine/emote/love": {
    duration: 0.8,
    face(pen) {
      const heart = "M0 14Q-20 -2 -11 -12Q-3 -18 0 -7Q3 -18 11 -12Q20 -2 0 14Z";
      for (const x of [42, 78]) {
        // The heart is drawn around its own origin, so the same path serves both eyes and the
        // scale keeps each centred.
        pen.within(x, 52, 1.1, 0, () =>
          pen.path(heart, { fill: palette.red, line: ink, lineWidth: 4 }),
        );
      }
      pen.path("M42 78Q60 98 78 78", { line: ink, lineWidth: 5 });
    },
    moves: [
      { at: 0, scale: 1 },
      { at: 0.15, scale: 1.14 },
      { at: 0.3, scale: 1 },
      { at: 0.45, scale: 1.1 },
      { at: 0.8, scale: 1 },
    ],
  },
  "spine/emote/puzzled": {
    duration: 1.4,
    face(pen) {
      eyes(pen, 7, 10);
      // The brows are at different heights, 36 on the left and 30 on the right, which makes the
      // look uneven.
      pen.path("M32 36q10 -8 20 0M68 30q10 -10 20 -2", { line: ink, lineWidth: 5 });
      pen.path("M48 84H72", { line: ink, lineWidth: 5 });
      pen.text("?", 102, 22, 34, { fill: "#ffffff", line: ink, lineWidth: 7 });
    },
    moves: [
      { at: 0, angle: 0 },
      { at: 0.3, angle: 13 },
      { at: 0.7, angle: 13 },
      { at: 1, angle: -6 },
      { at: 1.4, angle: 0 },
    ],
  },
  "spine/emote/cry": {
    duration: 0.3,
    face(pen) {
      for (const x of [42, 78]) {
        pen.path(`M${x - 10} 50Q${x} 60 ${x + 10} 50`, { line: ink, lineWidth: 5 });
        // The tears start at 60, below the lids, and have no outline, so they read as running
        // water.
        pen.path(`M${x - 5} 60V92Q${x} 99 ${x + 5} 92V60Z`, { fill: "#7fd4ff" });
      }
      pen.path("M46 88Q60 70 74 88", { line: ink, lineWidth: 5 });
    },
    moves: [
      { at: 0, angle: -4, y: 0 },
      { at: 0.15, angle: 4, y: -4 },
      { at: 0.3, angle: -4, y: 0 },
    ],
  },
};

/** Comes, goes through its mood for a moment, and is gone. */
function performance({ duration, moves }: Mood): Movement {
  // As many whole rounds as come closest to 1.6 seconds, so that the movement is never broken off.
  // For 0.6 this is 2.67, so 3 rounds and 1.8 seconds; for 2 it is 0.8, so 1 round. The lower
  // bound of 1 guards against a duration above 3.2, which would round to none.
  const rounds = Math.max(1, Math.round(1.6 / duration));
  const end = rounds * duration;
  // Copies the frames with their times moved on by whole rounds and leaves the table untouched.
  // Where two rounds meet, the last frame of one and the first of the next fall together, which
  // does no harm as they hold the same pose.
  const head = Array.from({ length: rounds }, (_, round) =>
    moves.map((frame) => ({ ...frame, at: frame.at + round * duration })),
  );
  // Needs an end later than 0.35, or the frames would no longer be in order. The shortest that the
  // table yields is 1.2.
  const stage = [
    { at: 0, scale: 0 },
    { at: 0.12, scale: 1.2 },
    { at: 0.2, scale: 1 },
    { at: end - 0.15, scale: 1 },
    { at: end, scale: 0 },
  ];
  // The stage is the head's parent, so its scale multiplies with a scale in the mood's own track
  // instead of replacing it.
  return { duration: end, bones: { stage, head: head.flat() } };
}

/** Round faces that say what a player feels. */
const emotes: SkeletonKind = (path) => {
  const mood = moods[path];
  if (!mood) return null;
  const { duration, face, moves } = mood;
  const picture = new Picture({
    width: 120,
    height: 120,
    source(pen) {
      pen.ellipse(60, 60, 60, 60, { fill: ink });
      // The ink disc of radius 60 is left uncovered for the width of LINE, which forms the
      // outline.
      const fill = rounded(palette.yellow, LINE, 116, 0.2);
      pen.ellipse(60, 60, 60 - LINE, 60 - LINE, { fill });
      face(pen);
    },
  });
  return {
    bones: { stage: {}, head: { parent: "stage" } },
    pieces: { head: { bone: "head", picture } },
    animations: { idle: { duration, bones: { head: moves } }, idle2: performance(mood) },
  };
};

export default emotes;
