/*
 * Describes toys by id: a few colours plus callbacks that paint parts of the toy with the pen they
 * are handed. Nothing is painted on loading and no state is kept. Inside a callback later shapes
 * cover earlier ones, so the order of calls decides what overlaps. Hand drawings have a second
 * use, since `shotOf` turns `right` into the missile of an id that has no shot of its own.
 */
import type { Color } from "@/engine";
import { shade } from "../shade";
import { block, cord, gleam, round, sign, solid } from "../shapes";
import { palette } from "../style";
import { type Draw, faces, type Looks } from "./look";
import { flame } from "./white";

const { ink, yellow } = palette;
/**
 * The egg and the hatched dragon share this green, and both pass it through the same shade for the
 * ball, so they stay one animal when it changes.
 */
const SCALES = "#3fbf8f";
/**
 * The stripe on the soldier's shot in shots.ts repeats this value as a literal, so change both
 * together.
 */
const TIN = "#e4403f";

/** Rays all around a head. */
const rays =
  (color: Color, count: number, length: number): Draw =>
  (pen) => {
    // Even rays get the full length, odd ones 0.6 of it: 12 rays of length 20 have their tips 54
    // and 46 from the turning point, 30 degrees apart.
    for (let i = 0; i < count; i++) {
      // The foot stays 24 from the centre, inside the ball's half height of 31, so the ball in
      // front hides it and no gap opens.
      const ray = `M-8 -24L0 ${-34 - (i % 2 === 0 ? length : length * 0.6)}L8 -24Z`;
      pen.within(0, -2, 1, (360 * i) / count, () => solid(pen, ray, color, [-34 - length, -24]));
    }
  };

const horns: Draw = (pen) => {
  for (const side of [-1, 1]) {
    const horn = `M${10 * side} -22Q${14 * side} -46 ${32 * side} -50Q${26 * side} -38 ${26 * side} -14Z`;
    solid(pen, horn, "#ffe7a8", [-50, -14]);
  }
};

/**
 * `satisfies` checks the entries and types each `pen`, yet keeps the exact members, which
 * others.ts uses when it spreads golden[14170]. Ids must not repeat in another table, because
 * index.ts merges them and the later one wins.
 */
export const golden = {
  // 星渊: a planet of the night that swallows
  14010: {
    color: "#5a3fd0",
    ring: palette.pink,
    ball: "#3a2a94",
    behind(pen) {
      // The whole ring goes behind the ball, and `hat` paints its near half again in front, so the
      // planet sits inside it. Both must keep the same shift, tilt, radii and width, or the halves
      // come apart.
      pen.within(0, 4, 1, -12, () => cord(pen, round(0, 0, 54, 17), palette.pink, 7));
    },
    face(pen) {
      for (const [x, y, r] of [
        [-20, -12, 2],
        [-4, -19, 1.5],
        [9, -15, 2.5],
        [24, -9, 1.5],
      ] as const) {
        pen.ellipse(x, y, r, r, { fill: "#ffffff" });
      }
      faces.glowing(pen);
    },
    hat(pen) {
      // Sweep flag 0 takes the arc from left to right through the bottom, the half nearer the
      // viewer; 1 would lead it over the top.
      pen.within(0, 4, 1, -12, () => cord(pen, "M-54 0A54 17 0 0 0 54 0", palette.pink, 7));
      solid(pen, "M0 -66L6 -49L22 -44L6 -39L0 -22L-6 -39L-22 -44L-6 -49Z", yellow, [-66, -22]);
    },
    right(pen) {
      solid(pen, round(2, -22, 17), "#2a1f6e", [-39, -5]);
      pen.path("M2 -22Q8 -28 12 -20Q12 -10 0 -11Q-11 -14 -9 -26Q-4 -36 6 -34", {
        line: "#7fe3ff",
        lineWidth: 4,
      });
    },
  },
  // 曜: a child of the sun, before and after he wakes
  14040: {
    color: "#ff8f2e",
    ring: "#fff0a8",
    ball: "#ffdcae",
    behind: rays("#ffb03a", 9, 7),
    face: faces.calm,
    hat(pen) {
      solid(pen, "M-33 -6Q-32 -34 0 -34Q32 -34 33 -6Q0 -26 -33 -6Z", "#ffd95a", [-34, -6]);
      solid(pen, "M-15 -22A15 15 0 0 1 15 -22Z", "#fff6c4", [-38, -20]);
    },
  },
  14041: {
    color: "#f5462d",
    ring: yellow,
    ball: "#ffe14d",
    behind: rays("#ffa01f", 12, 20),
    face: faces.bold,
    left: flame,
    right: flame,
  },
  // 无影: a ninja
  14070: {
    color: "#3d4480",
    ring: palette.red,
    ball: "#f5c59b",
    face: faces.bold,
    behind(pen) {
      solid(pen, "M-28 -16L-58 -30L-52 -16L-60 -4L-28 -6Z", palette.red, [-30, -4]);
    },
    hat(pen) {
      // The two cloths leave a slot for the eyes. Near x 0 the lower one begins at about y 11 and
      // the hood ends at -10, so the eyes of `bold`, from -5.5 to 9.5, fit between.
      solid(pen, "M-32 8Q0 16 33 6Q28 27 0 27Q-26 27 -32 8Z", "#3d4480", [0, 27]);
      solid(pen, "M-34 -6Q-34 -36 0 -36Q34 -36 34 -6Q0 -14 -34 -6Z", "#3d4480", [-36, -6]);
      solid(
        pen,
        "M-35 -6Q-34 -14 -33 -17Q0 -26 33 -17L35 -6Q0 -16 -35 -6Z",
        palette.red,
        [-24, -4],
      );
      solid(pen, block(-9, -23, 22, 12, 3), "#c3cdea", [-23, -11]);
    },
    right(pen) {
      // This id has no entry in the shot tables, so `shotOf` reuses this drawing: `held` moves it
      // down by 18, which brings the star's middle from y -16 to 2.
      pen.within(8, -16, 0.9, 18, () => {
        solid(pen, "M0 -26L7 -7L26 0L7 7L0 26L-7 7L-26 0L-7 -7Z", "#c3cdea", [-26, 26]);
        pen.ellipse(0, 0, 4, 4, { fill: ink });
      });
    },
  },
  // 小龙: a dragon, in the egg and out of it
  14090: {
    color: "#fff0cf",
    ring: SCALES,
    ball: shade(SCALES, 0.15),
    face: faces.calm,
    hat(pen) {
      const shell = "#fff3d9";
      // Cap and lower shell leave the face free: the cap's teeth end at y -6 and the lower ones
      // start at 14, with the closed eyes of `calm` at 2 to 5 in the gap.
      solid(
        pen,
        "M-37 -8Q-32 -58 0 -58Q32 -58 37 -8L25 -16L14 -6L2 -16L-10 -6L-24 -16Z",
        shell,
        [-58, -6],
      );
      solid(
        pen,
        "M-36 14L-24 22L-12 14L2 23L14 14L26 22L36 14Q34 38 0 38Q-34 38 -36 14Z",
        shell,
        [14, 38],
      );
      for (const [x, y, r] of [
        [-12, -36, 7],
        [14, -30, 5],
        [7, -47, 4],
      ] as const) {
        pen.ellipse(x, y, r, r * 1.2, { fill: palette.violet });
      }
    },
  },
  14091: {
    color: SCALES,
    ring: "#ffe7a8",
    ball: shade(SCALES, 0.15),
    back(pen) {
      for (const side of [-1, 1]) {
        const wing = `M${20 * side} 14Q${30 * side} -40 ${70 * side} -52Q${62 * side} -30 ${70 * side} -8Q${56 * side} -10 ${52 * side} 6Q${38 * side} 2 ${20 * side} 24Z`;
        solid(pen, wing, palette.violet, [-52, 24]);
        pen.path(`M${28 * side} 0L${62 * side} -42M${30 * side} 6L${52 * side} 0`, {
          line: shade(palette.violet, -0.3),
          lineWidth: 4,
        });
      }
    },
    behind: horns,
    face(pen) {
      // The muzzle comes first because its top, at y 1, runs under the eyes, which reach down to
      // 9.5; painted later it would cut into them.
      pen.ellipse(4, 12, 19, 11, { fill: "#fff0cf" });
      for (const x of [-2, 10]) pen.ellipse(x, 8, 2.2, 2.8, { fill: ink });
      pen.path("M-6 15Q4 21 14 15", { line: ink, lineWidth: 3 });
      faces.open(pen);
    },
    hat(pen) {
      solid(pen, "M-7 -24L2 -42L11 -24Z", palette.violet, [-42, -24]);
    },
    right: flame,
  },
  // 滴答: an alarm clock, whose hands are a moustache
  14092: {
    color: "#e2574c",
    ring: yellow,
    head(pen) {
      for (const side of [-1, 1]) {
        pen.within(26 * side, -34, 1, 36 * side, () => {
          solid(pen, "M-16 6A16 16 0 0 1 16 6Z", yellow, [-10, 6]);
        });
      }
      cord(pen, "M0 -38V-48", "#c3cdea", 5);
      solid(pen, round(0, -52, 6), palette.red, [-58, -46]);
      solid(pen, round(0, -2, 39, 36), yellow, [-38, 34]);
      solid(pen, round(0, -2, 30, 27), "#fffaf0", [-60, 60]);
      pen.path("M0 -25V-21M0 17V21M-26 -2H-22M26 -2H22", { line: ink, lineWidth: 4 });
    },
    face(pen) {
      // Raised by 5, the eyes end at y 4.5, above the joint of the hands at 8. The red pin comes
      // last to cover that joint.
      pen.within(0, -5, 1, 0, () => faces.open(pen));
      pen.path("M3 8L-15 13M3 8L18 15", { line: ink, lineWidth: 5 });
      pen.ellipse(3, 8, 4, 4, { fill: palette.red });
    },
    right(pen) {
      pen.within(0, 0, 1, 14, () => {
        cord(pen, "M0 8V-22", yellow, 5);
        cord(pen, `${round(-8, -30, 7)}${round(8, -30, 7)}`, yellow);
      });
    },
  },
  // 锡兵: a tin soldier
  14130: {
    color: TIN,
    ring: "#ffffff",
    ball: "#ffdcc0",
    face: faces.bold,
    hat(pen) {
      solid(pen, "M26 -44Q22 -64 40 -66Q48 -52 34 -38Z", TIN, [-66, -38]);
      solid(pen, "M-33 -10Q-44 -66 0 -66Q44 -66 33 -10Q0 -22 -33 -10Z", "#343a5e", [-66, -10]);
      gleam(pen, "M-25 -34Q-23 -50 -10 -55", 5);
      sign(pen, "star", 2, -37, "#c98a1a", 0.6);
      pen.path("M-32 -8Q-28 26 2 27Q30 26 33 -8", { line: yellow, lineWidth: 4 });
    },
    right(pen) {
      pen.within(2, 0, 1, 10, () => {
        solid(pen, "M-3 -38L0 -60L3 -38Z", "#dfe7ff", [-60, -38]);
        cord(pen, "M0 -6V-38", "#98a3c9", 5);
        solid(pen, "M-5 -18H5L8 14H-8Z", "#b9794a", [-18, 14]);
      });
    },
  },
  // 阿尔法: a robot of the newest kind
  14170: {
    color: "#e9efff",
    ring: "#27cfe0",
    head(pen) {
      // Antenna and ears precede the head, which covers where they join it: an ear spans x 27 to
      // 45 and the head ends at 36, so half of it shows.
      cord(pen, "M0 -28V-46", "#c3cdea", 5);
      solid(pen, round(0, -50, 8), "#27cfe0", [-58, -42]);
      for (const side of [-1, 1]) solid(pen, round(36 * side, 0, 9, 14), "#27cfe0", [-14, 14]);
      solid(pen, block(-36, -32, 72, 60, 28), "#f4f7ff", [-32, 28]);
      gleam(pen, "M-24 -16Q-18 -25 -6 -26");
    },
    face(pen) {
      pen.box(-25, -14, 56, 30, 15, { fill: ink });
      pen.path("M-16 4Q-9 -8 -2 4M10 4Q17 -8 24 4", { line: "#5ff3ff", lineWidth: 5 });
    },
    right(pen) {
      // Skin 30006 spreads this entry and replaces head and face but not this hand, so a change
      // here shows on both.
      pen.within(4, -8, 1, -24, () => {
        solid(pen, block(-14, -11, 34, 20, 8), "#f4f7ff", [-11, 9]);
        solid(pen, block(16, -8, 12, 14, 4), "#27cfe0", [-8, 6]);
      });
    },
  },
  // 阿酣: a swordsman who likes his wine
  14020: {
    color: "#5b7fd0",
    ring: "#e9dcc0",
    ball: "#ffd9bd",
    face(pen) {
      pen.path("M-17 0Q-10 7 -3 0", { line: ink, lineWidth: 3.5 });
      // A wink, with only this eye open. It repeats the numbers of `open` in look.ts, where 3 + 13
      // gives x 16, so a change to the shared eye has to be made here too.
      pen.ellipse(16, 2, 5.5, 7.5, { fill: ink });
      pen.ellipse(18, -1, 2.2, 2.8, { fill: "#ffffff" });
      for (const x of [-19, 25]) pen.ellipse(x, 11, 8, 5, { fill: palette.red, alpha: 0.6 });
      pen.path("M-4 13Q4 21 12 12", { line: ink, lineWidth: 3.5 });
    },
    hat(pen) {
      solid(pen, "M-54 -12L0 -52L54 -12Q0 -26 -54 -12Z", "#e0b66a", [-52, -12]);
      pen.path("M0 -50L-26 -19M0 -50L-4 -23M0 -50L22 -20", { line: "#b98a3f", lineWidth: 3 });
    },
    left(pen) {
      solid(pen, round(0, -8, 13), "#d98a3f", [-21, 5]);
      solid(pen, round(0, -26, 9), "#d98a3f", [-35, -17]);
      pen.path("M-8 -18H8", { line: palette.red, lineWidth: 5 });
    },
    right(pen) {
      pen.within(2, 0, 1, 20, () => {
        solid(pen, "M-5 -14V-50L0 -60L5 -50V-14Z", "#dfe7ff", [-60, -14]);
        // The guard goes over the blade's end at y -14, and the grip painted next starts at -10,
        // still within the guard.
        solid(pen, block(-12, -16, 24, 7, 3), yellow, [-16, -9]);
        solid(pen, block(-4, -10, 8, 20, 3), "#8a4b2a", [-10, 10]);
      });
    },
  },
  // 焰焰: a candle that sets everything on fire
  14050: {
    color: "#c9334a",
    ring: yellow,
    ball: "#ffb45a",
    behind(pen) {
      const fire =
        "M-40 24Q-56 -8 -38 -34Q-34 -20 -26 -22Q-28 -52 0 -74Q4 -54 16 -46Q22 -52 22 -62Q48 -36 40 -14Q46 -16 48 -24Q58 2 40 24Z";
      solid(pen, fire, "#f5462d", [-74, 24]);
      pen.path("M-30 18Q-38 -8 -26 -20Q-20 -12 -16 -18Q-14 -40 2 -54Q10 -34 24 -28Q36 -6 30 18Z", {
        fill: "#ffb01f",
      });
    },
    face: faces.smile,
    left: flame,
    right: flame,
  },
  // 星官: an official of the stars
  14100: {
    color: "#3a3f94",
    ring: yellow,
    ball: "#ffe1c9",
    face: faces.calm,
    hat(pen) {
      solid(pen, "M-34 -8Q-34 -42 0 -44Q34 -42 34 -8Q0 -22 -34 -8Z", "#2a2f74", [-44, -8]);
      for (const side of [-1, 1]) {
        // `block` starts from its left edge, so multiplying by side would not mirror it. Both
        // starts are written out: -64 to -30 on the left, 30 to 64 on the right.
        solid(pen, block(side < 0 ? -64 : 30, -30, 34, 10, 5), "#2a2f74", [-30, -20]);
      }
      sign(pen, "star", 0, -30, "#c98a1a", 0.7);
    },
    right(pen) {
      pen.within(4, 0, 1, 12, () => {
        cord(pen, "M0 12V-26", "#c3cdea", 5);
        solid(
          pen,
          "M0 -62L7 -46L24 -44L11 -32L15 -15L0 -24L-15 -15L-11 -32L-24 -44L-7 -46Z",
          yellow,
          [-62, -15],
        );
      });
    },
  },
  // 幻幻: a mask that is never the same
  14110: {
    color: "#8a3fc9",
    ring: "#4fe0d0",
    head(pen) {
      // The full white mask lies beneath, and the violet covers only the part from x 2 on. The eye
      // slits mirror each other around that same line, -24 to -4 and 8 to 28.
      solid(pen, "M-36 -30Q0 -42 38 -30Q42 8 2 34Q-40 8 -36 -30Z", "#fff6ff", [-38, 34]);
      pen.path("M2 -36Q38 -34 36 -26Q40 8 2 32Z", { fill: "#c9a0ff" });
    },
    face(pen) {
      pen.path("M-24 -6Q-12 -18 -4 -4Q-14 2 -24 -6Z", { fill: ink });
      pen.path("M28 -6Q16 -18 8 -4Q18 2 28 -6Z", { fill: ink });
      pen.path("M-10 12Q2 22 14 10", { line: ink, lineWidth: 4 });
      pen.ellipse(-16, 8, 4, 5, { fill: "#4fe0d0" });
    },
    hat(pen) {
      for (const [angle, color] of [
        [-40, "#4fe0d0"],
        [40, palette.pink],
        [0, yellow],
      ] as const) {
        pen.within(0, -22, 1, angle, () => {
          solid(pen, "M-6 0Q-13 -24 0 -40Q13 -24 6 0Z", color, [-40, 0]);
        });
      }
    },
    right(pen) {
      solid(pen, round(2, -20, 16), "#4fe0d0", [-36, -4]);
      gleam(pen, "M-6 -22Q-4 -30 4 -31");
      pen.path("M2 -28L6 -20L14 -18L6 -14L2 -8L-1 -14L-8 -18L-1 -20Z", { fill: "#ffffff" });
    },
  },
} satisfies Looks;
