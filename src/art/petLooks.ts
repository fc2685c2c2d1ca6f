/*
 * Describes six pets by their colors and by functions that draw their parts, and dresses them as
 * they grow. Parts share the coordinates of the body, with y growing downwards, and those with a
 * left and a right half multiply x by a side of -1 or 1. Growth is passed in before a pen is:
 * `tail` and `finery` take it and return a drawing for that stage. Within a part later shapes
 * cover earlier ones, so the order of calls matters.
 */
import type { Color } from "@/engine";
import { type Draw, faces } from "./heroes/look";
import { shade } from "./shade";
import { both, cord, gleam, round, solid } from "./shapes";
import { palette } from "./style";

const { ink } = palette;

/** A pet's body is a ball of 84 by 72 around the origin, with the feet 38 below. */
export interface PetLook {
  /**
   * Ears in the same fur repeat this value as a literal, as those of 1001, 1002 and 1006 do, so
   * change both together.
   */
  readonly color: Color;
  /** Muzzle and belly. */
  readonly light: Color;
  /** Of what it wears once it has grown. */
  readonly cloth: Color;
  /**
   * The faces drawn here are centered on x = 3 rather than 0, which turns them slightly to one
   * side.
   */
  readonly face: Draw;
  /** Moves by itself behind the body: a tail, wings. It grows with the pet, from 0 to 3. */
  readonly tail: (growth: number) => Draw;
  /** On the body, behind the face. */
  readonly ears: Draw;
  /** In place of the paws. */
  readonly feet?: Draw;
}

/** A muzzle with a nose, for those that have no beak. */
const muzzle =
  (light: Color, nose: Color = ink): Draw =>
  (pen) => {
    // The light patch comes first, since the eyes, cheeks, nose and mouth lie on it. The cheeks
    // end up at -23 and 29, which is 26 to either side of x = 3.
    pen.ellipse(3, 15, 19, 13, { fill: light });
    faces.open(pen);
    both((side) => pen.ellipse(3 + 26 * side, 13, 6, 4, { fill: palette.red, alpha: 0.45 }));
    pen.ellipse(3, 10, 5, 3.5, { fill: nose });
    pen.path("M-4 17Q0 21 3 16Q6 21 10 17", { line: ink, lineWidth: 3 });
  };

/**
 * A flame whose root is at the origin and whose tip is at -62, so that scaling or turning it
 * leaves the root in place.
 */
const tuft = "M0 0C-26 -8 -34 -40 -10 -62C-12 -44 -2 -40 4 -52C22 -34 22 -10 0 0Z";

/**
 * By the pet's id. An id that isn't listed gives undefined.
 */
export const petLooks: Readonly<Record<number, PetLook>> = {
  // 团团: a shy hamster
  1001: {
    color: "#f5b56a",
    light: "#fff3dc",
    cloth: palette.red,
    face(pen) {
      // The cheeks go under the muzzle and the tooth over it: the tooth is 6 wide from x = 0, so
      // it is centered on 3 like the mouth that it hangs from.
      both((side) => pen.ellipse(3 + 24 * side, 14, 13, 11, { fill: "#fff3dc" }));
      muzzle("#fff3dc", "#e8728f")(pen);
      pen.box(0, 17, 6, 7, 2, { fill: "#ffffff", line: ink, lineWidth: 2 });
    },
    // This tail stays the same at every growth. The pair at the end is the top and bottom of the
    // shape, here 18 - 8 and 18 + 8, and has to follow when the shape is moved or resized, as in
    // the other calls of `solid`.
    tail: () => (pen) => solid(pen, round(-42, 18, 10, 8), "#fff3dc", [10, 26]),
    ears(pen) {
      both((side) => {
        solid(pen, round(28 * side, -30, 13), "#f5b56a", [-43, -17]);
        pen.ellipse(28 * side, -29, 7, 7, { fill: "#ffb3c8" });
      });
    },
  },
  // 火火: a fox whose tail is on fire
  1002: {
    color: "#ff7d3c",
    light: "#fff0dc",
    cloth: palette.teal,
    face: muzzle("#fff0dc"),
    // The scale goes from 0.85 at growth 0 to 1.33 at growth 3.
    tail: (growth) => (pen) =>
      pen.within(-34, 20, 0.85 + 0.16 * growth, -42, () => {
        // Flames from large to small, each painted over the one before. The yellow one reaches
        // from -6 to about -44, inside the outer one's 0 to -62; the palest joins from growth 2
        // on.
        solid(pen, tuft, "#ff5d3a", [-62, 0]);
        pen.within(-1, -6, 0.62, 0, () => pen.path(tuft, { fill: palette.yellow }));
        if (growth > 1) pen.within(0, -8, 0.32, 0, () => pen.path(tuft, { fill: "#fff8c9" }));
      }),
    ears(pen) {
      both((side) => {
        pen.within(25 * side, -24, 1, 14 * side, () => {
          solid(pen, "M-15 8Q-13 -22 0 -34Q13 -22 15 8Z", "#ff7d3c", [-34, 8]);
          pen.path("M-7 2Q-6 -13 0 -21Q6 -13 7 2Z", { fill: "#5a2b45" });
        });
      });
    },
  },
  // 卷卷: an octopus that fights with ink
  1003: {
    color: "#9b6bf2",
    light: "#d9c4ff",
    cloth: palette.yellow,
    face: faces.bold,
    tail: (growth) => (pen) =>
      both((side) => {
        // One arm on each side up to growth 1, two from growth 2 on. The second starts 22 higher:
        // y is 24 for the first and 2 for the other.
        for (const reach of [0, 1].slice(0, growth > 1 ? 2 : 1)) {
          const y = 24 - 22 * reach;
          const path = `M${24 * side} ${y}Q${52 * side} ${y + 10} ${50 * side} ${y - 12}Q${48 * side} ${y - 20} ${56 * side} ${y - 22}`;
          cord(pen, path, "#8a58e0", 11);
        }
      }),
    // It has no ears, so this holds spots instead. They are placed one by one, without a mirror
    // image, and flattened to 0.8 of their width.
    ears(pen) {
      for (const [x, y, size] of [
        [-24, -18, 6],
        [-13, -26, 4],
        [26, -16, 5],
      ] as const) {
        pen.ellipse(x, y, size, size * 0.8, { fill: "#c9a8ff" });
      }
    },
    // Feet are drawn around y = 0, not 38, so the pen has to be at the height of the feet already.
    // These four are 24 wide and 20 apart, so neighbors overlap by 4.
    feet(pen) {
      for (const x of [-30, -10, 10, 30]) solid(pen, round(x, 0, 12, 10), "#8a58e0", [-10, 10]);
    },
  },
  // 呼呼: an owl that never hurries
  1004: {
    color: "#5aa7e8",
    light: "#eaf7ff",
    cloth: palette.pink,
    face(pen) {
      both((side) => {
        // Discs of radius 16 at -13 and 19 touch at x = 3. The glints are moved 3 to the right of
        // both pupils instead of being mirrored, so both eyes catch light from the same side.
        solid(pen, round(3 + 16 * side, 0, 16), "#eaf7ff", [-16, 16]);
        pen.ellipse(4 + 15 * side, 1, 8, 9, { fill: ink });
        pen.ellipse(7 + 15 * side, -3, 3, 3.5, { fill: "#ffffff" });
      });
      // Comes after the eyes, to cover the spot where they meet.
      solid(pen, "M-4 8L3 5L10 8L3 18Z", palette.orange, [5, 18]);
    },
    tail: (growth) => (pen) =>
      both((side) => {
        // Wings grow from 0.9 to 1.29 of their size around the point where they join the body, 36
        // from the middle.
        pen.within(36 * side, 4, 0.9 + 0.13 * growth, 0, () => {
          solid(
            pen,
            `M0 -16Q${34 * side} -22 ${34 * side} 4Q${26 * side} 2 ${27 * side} 13Q${18 * side} 10 ${15 * side} 20Q${4 * side} 18 0 14Z`,
            "#3d86cf",
            [-20, 20],
          );
        });
      }),
    ears(pen) {
      both((side) =>
        solid(pen, `M${16 * side} -30L${38 * side} -46L${36 * side} -16Z`, "#3d86cf", [-46, -16]),
      );
      // The belly is drawn here because ears lie on the body but behind the face.
      pen.ellipse(0, 24, 20, 9, { fill: "#eaf7ff" });
    },
    feet(pen) {
      both((side) => solid(pen, round(16 * side, 0, 11, 6), palette.orange, [-6, 6]));
    },
  },
  // 滚滚: a panda in front of its bamboo
  1005: {
    color: "#f6f4ff",
    light: "#ffffff",
    cloth: palette.green,
    face(pen) {
      // Dark patches first, each leaning 24 degrees outwards, then the eyes on them. `muzzle`
      // isn't used, so there is no light patch below the nose.
      both((side) =>
        pen.within(3 + 17 * side, 0, 1, 24 * side, () =>
          pen.ellipse(0, 0, 12, 15, { fill: "#4a4568" }),
        ),
      );
      both((side) => {
        pen.ellipse(3 + 15 * side, 0, 6, 7, { fill: "#ffffff" });
        pen.ellipse(4 + 15 * side, 1, 4, 5, { fill: ink });
      });
      both((side) => pen.ellipse(3 + 28 * side, 15, 6, 4, { fill: palette.red, alpha: 0.45 }));
      pen.ellipse(3, 12, 5, 3.5, { fill: ink });
      pen.path("M-4 18Q0 22 3 17Q6 22 10 18", { line: ink, lineWidth: 3 });
    },
    tail: (growth) => (pen) => {
      // One stalk at growth 0, two at 1, and three from 2 on. The cast is there because the
      // compiler takes the rows for lists of any length, not for pairs.
      for (const [x, lean] of [
        [-34, -16],
        [36, 14],
        [-20, -4],
      ].slice(0, growth > 1 ? 3 : growth + 1) as [number, number][])
        pen.within(x, 24, 0.86 + 0.08 * growth, lean, () => {
          cord(pen, "M0 0V-66", palette.green, 8);
          // Joints at one and two thirds of the stalk's height of 66.
          for (const y of [-22, -44])
            pen.path(`M-6 ${y}H6`, { line: shade(palette.green, -0.35), lineWidth: 4 });
          both((side) =>
            solid(
              pen,
              `M0 -62Q${10 * side} -82 ${26 * side} -78Q${20 * side} -60 0 -62Z`,
              "#7fe06a",
              [-82, -60],
            ),
          );
        });
    },
    ears(pen) {
      both((side) => solid(pen, round(29 * side, -29, 13), "#4a4568", [-42, -16]));
    },
    feet(pen) {
      both((side) => solid(pen, round(19 * side, 0, 14, 8), "#4a4568", [-8, 8]));
    },
  },
  // 轰隆: a lion cub with the voice of a storm
  1006: {
    color: "#ffcb3d",
    light: "#fff6d6",
    cloth: palette.blue,
    face(pen) {
      muzzle("#fff6d6", "#8a4a2b")(pen);
      both((side) =>
        pen.path(`M${3 + 7 * side} -10L${3 + 20 * side} -15`, { line: ink, lineWidth: 4.5 }),
      );
    },
    tail: (growth) => (pen) => {
      const petals = 11;
      // The mane is a ring of petals, one every 360 / 11, or about 33 degrees. Each is 32 wide at
      // a radius of 30, where neighbors are only about 17 apart, so they overlap into a closed
      // ring.
      for (let i = 0; i < petals; i++) {
        pen.within(0, -2, 0.92 + 0.09 * growth, (360 / petals) * i, () =>
          solid(pen, "M-16 -30Q-16 -56 0 -58Q16 -56 16 -30Z", "#d9662b", [-58, -30]),
        );
      }
    },
    ears(pen) {
      both((side) => {
        solid(pen, round(30 * side, -30, 11), "#ffcb3d", [-41, -19]);
        pen.ellipse(30 * side, -29, 5.5, 5.5, { fill: "#d9662b" });
      });
    },
  },
};

/** What a pet wears: the more, the further it has grown. */
export const finery =
  (cloth: Color, growth: number): Draw =>
  (pen) => {
    // The collar stays from growth 1 on; at 0 nothing is drawn.
    if (growth >= 1) {
      // The same curve twice: 17 wide in ink, then 9 in cloth, which leaves an edge of 4 on either
      // side.
      pen.path("M-33 25Q0 44 33 25", { line: ink, lineWidth: 17 });
      pen.path("M-33 25Q0 44 33 25", { line: cloth, lineWidth: 9 });
      solid(pen, round(3, 36, 7), palette.yellow, [29, 43]);
      pen.path("M3 36V41", { line: ink, lineWidth: 2.5 });
    }
    // An exact match, since the crown takes the place of the hat at 3. A growth above 3 would
    // leave just the collar.
    if (growth === 2) {
      pen.within(-4, -38, 0.9, -8, () => {
        solid(pen, "M-22 4Q-20 -22 2 -24Q24 -22 24 4Q0 -5 -22 4Z", cloth, [-24, 4]);
        solid(pen, round(2, -26, 6), shade(cloth, 0.6), [-32, -20]);
      });
    }
    if (growth === 3) {
      solid(
        pen,
        "M-22 -30L-27 -54L-12 -44L0 -60L12 -44L27 -54L22 -30Q0 -38 -22 -30Z",
        palette.yellow,
        [-60, -30],
      );
      solid(pen, round(0, -42, 5), cloth, [-47, -37]);
      gleam(pen, "M-19 -42L-17 -36", 3);
    }
  };
