/*
 * Defines the looks of a dozen heroes by id, as colours plus painting functions for the parts of
 * the body and for what is held. Plain faces come ready-made from `faces`; others start from one
 * and paint over it, or draw the whole face themselves. Groups that tilt or shift as one are drawn
 * inside `pen.within`, which takes an offset, a scale, an angle in degrees and a callback drawing
 * in local coordinates. Nothing is kept between calls, so the result depends on paint order alone:
 * whatever must hide a seam comes last.
 */
import { block, cord, gleam, round, sign, solid } from "../shapes";
import { palette } from "../style";
import { type Draw, faces, type Looks } from "./look";

const { ink } = palette;
const LEAF = "#48b957";

/** The three bells of a lily. */
const bells: Draw = (pen) => {
  // The stem goes first so that the bells, whose tops start 13 above their own origins, lap over
  // it.
  cord(pen, "M-34 -20Q-20 -56 12 -52Q36 -48 40 -24", LEAF, 5);
  // Rows are x, y and tilt. `as const` keeps each row a fixed triple of numbers instead of a loose
  // array.
  for (const [x, y, angle] of [
    [-14, -34, 8],
    [14, -34, -6],
    [38, -14, -18],
  ] as const) {
    pen.within(x, y, 1, angle, () => {
      const bell = "M-4 -13H4Q12 -8 13 6L8 3L4 9L0 4L-4 9L-8 3L-13 6Q-12 -8 -4 -13Z";
      solid(pen, bell, "#ffffff", [-13, 30]);
    });
  }
};

export const violet = {
  // 墨白: an ink painter
  13000: {
    color: "#4a4f68",
    ball: "#f6f2e8",
    face(pen) {
      faces.calm(pen);
      solid(pen, "M-4 19Q3 16 10 19L4 36Z", "#2c2f46", [19, 36]);
    },
    hat(pen) {
      solid(
        pen,
        "M-34 -8Q-30 -36 0 -36Q30 -36 34 -8Q14 -28 0 -18Q-14 -28 -34 -8Z",
        "#2c2f46",
        [-36, -8],
      );
      // The topknot ends at y -36, just where the cap begins. The red band spans -41 to -33 and is
      // painted last to cover that join.
      solid(pen, "M-9 -36Q-14 -52 2 -68Q16 -52 10 -36Z", "#2c2f46", [-68, -36]);
      solid(pen, block(-11, -41, 22, 8, 3), palette.red, [-41, -33]);
    },
    right(pen) {
      pen.within(2, 0, 1, 16, () => {
        solid(pen, block(-4, -24, 8, 44, 3), "#c98a54", [-24, 20]);
        solid(pen, "M-9 -24Q-14 -40 0 -56Q14 -40 9 -24Z", "#ffffff", [-56, -24]);
        // The ink tip is filled over the white bristles, so it must follow them and stay within
        // their outline.
        pen.path("M-6 -40Q-4 -50 0 -55Q5 -50 7 -40Q0 -34 -6 -40Z", { fill: "#2c2f46" });
      });
    },
  },
  // 七彩: a unicorn
  13001: {
    color: "#ffffff",
    ring: "#ff9ad1",
    ball: "#ffffff",
    behind(pen) {
      for (const side of [-1, 1]) {
        solid(pen, `M${14 * side} -24L${30 * side} -46L${34 * side} -16Z`, "#ffffff", [-46, -16]);
      }
      const mane = ["#ff6b6b", "#ffb443", "#ffe14d", "#5fd068", "#4cb7f4", "#a678f0"];
      // Strand i is the same curve moved inward by 6 per step: strand 0 ends at x -56 and strand 5
      // at x -26. Coloured lines are 7 wide, so neighbours overlap by 1 and leave no gap.
      const strand = (i: number) => `M2 ${i * 6 - 52}Q${i * 6 - 58} ${i * 6 - 52} ${i * 6 - 56} 26`;
      for (const i of mane.keys()) pen.path(strand(i), { line: ink, lineWidth: 15 });
      for (const [i, line] of mane.entries()) pen.path(strand(i), { line, lineWidth: 7 });
    },
    face: faces.smile,
    hat(pen) {
      solid(pen, "M-7 -24L6 -66L17 -23Q5 -30 -7 -24Z", palette.yellow, [-66, -23]);
      pen.path("M-3 -36L12 -40M1 -48L9 -52", { line: "#ffffff", lineWidth: 3.5, alpha: 0.8 });
    },
    right: (pen) => sign(pen, "star", 6, -20, "#ff7fb6", 0.85),
  },
  // 胶胶: a bottle of glue
  13010: {
    color: "#58c93f",
    ring: "#c9f7a8",
    // Body and drips are one closed outline, so they share a single fill and edge. The right-hand
    // drip, for example, leaves the body at 34, 24, runs down to y 38, rounds over to x 26 and
    // climbs back to y 30.
    head(pen) {
      const drop =
        "M0 -34Q34 -30 38 2Q40 18 34 24V38Q30 46 26 38V30Q16 34 10 32V44Q4 52 -2 44V33Q-12 34 -18 30V36Q-24 42 -28 34V24Q-40 16 -38 2Q-34 -30 0 -34Z";
      solid(pen, drop, "#8fe36a", [-34, 40]);
      gleam(pen, "M-27 -4Q-24 -18 -12 -23", 6);
    },
    face: faces.smile,
    hat(pen) {
      solid(pen, "M-18 -28L-8 -46V-60H10V-46L20 -28Q0 -36 -18 -28Z", palette.orange, [-60, -28]);
      gleam(pen, "M-3 -54V-46", 4);
    },
  },
  // 铃兰: lily of the valley
  13020: {
    color: "#6fcf7d",
    ball: "#eaffdf",
    behind(pen) {
      for (const side of [-1, 1]) {
        solid(
          pen,
          `M${20 * side} 24Q${60 * side} 10 ${50 * side} -42Q${22 * side} -30 ${16 * side} 0Z`,
          LEAF,
          [-42, 24],
        );
      }
    },
    face: faces.smile,
    hat: bells,
  },
  // 双双: a jester of two halves
  13030: {
    color: "#f0589a",
    ring: "#3f9dff",
    ball: "#ffe3cf",
    face: faces.smile,
    hat(pen) {
      // The two halves are mirror images written out separately because their colours differ. They
      // share the edge from 0, -22 to 0, -38, so a change to one needs the same change with x
      // negated in the other.
      solid(
        pen,
        "M0 -22V-38Q-22 -66 -54 -40Q-36 -40 -35 -10Q-18 -24 0 -22Z",
        "#f0589a",
        [-56, -10],
      );
      solid(pen, "M0 -22V-38Q22 -66 54 -40Q36 -40 35 -10Q18 -24 0 -22Z", "#3f9dff", [-56, -10]);
      for (const side of [-1, 1]) solid(pen, round(53 * side, -36, 7), palette.yellow, [-43, -29]);
      // Retraces the lower edges of both halves through the same points, so the trim covers the
      // seam at the bottom and must be edited along with them.
      pen.path("M-35 -10Q-18 -24 0 -22Q18 -24 35 -10", { line: "#ffffff", lineWidth: 6 });
    },
    hands(pen) {
      solid(pen, round(0, -4, 13), palette.yellow, [-17, 9]);
      pen.path("M-10 0H10M0 0V8", { line: ink, lineWidth: 3.5 });
    },
  },
  // 伊芙: an apple
  13040: {
    color: "#e3414b",
    ring: LEAF,
    ball: "#ffdcc0",
    behind(pen) {
      solid(
        pen,
        "M-36 -16Q-50 26 -34 42Q-16 44 -14 28H14Q16 44 34 42Q50 26 36 -16Z",
        "#f2a23a",
        [-16, 44],
      );
    },
    face: faces.smile,
    hat(pen) {
      pen.path("M2 -44Q2 -56 10 -62", { line: ink, lineWidth: 9 });
      solid(
        pen,
        "M-36 -2Q-42 -42 -12 -46Q0 -48 2 -42Q6 -48 18 -46Q44 -40 36 -2Q20 -22 0 -20Q-20 -22 -36 -2Z",
        "#ee4652",
        [-46, -2],
      );
      solid(pen, "M8 -52Q18 -70 38 -62Q32 -46 8 -52Z", LEAF, [-68, -48]);
      gleam(pen, "M-27 -22Q-25 -34 -14 -38", 5);
    },
    right(pen) {
      pen.path("M5 -32Q6 -40 12 -42", { line: ink, lineWidth: 5 });
      solid(pen, "M5 -30Q-14 -36 -14 -16Q-12 4 5 0Q22 4 24 -16Q24 -36 5 -30Z", "#ffd23f", [-34, 2]);
      gleam(pen, "M-7 -18Q-6 -25 -1 -26", 4);
    },
  },
  // 独眼船长: a pirate
  13050: {
    color: "#2f4d8f",
    ring: "#e8453c",
    ball: "#f2bd8f",
    face(pen) {
      // No shared face is used here: strap, patch, open eye and glint are all painted by hand. The
      // strap crosses x -10 at about y -4, which puts it behind the patch centred there.
      pen.path("M-34 -12L34 10", { line: ink, lineWidth: 4 });
      pen.ellipse(-10, 2, 10, 10, { fill: ink });
      pen.ellipse(17, 1, 5.5, 7.5, { fill: ink });
      pen.ellipse(19, -2, 2.2, 2.8, { fill: "#ffffff" });
      solid(pen, "M-16 14Q4 8 24 14Q22 34 4 36Q-14 34 -16 14Z", "#8a4b2a", [10, 36]);
      // The mouth lies at y 18 to 23, inside the beard that starts at 14, so painting it any
      // earlier would hide it.
      pen.path("M-3 19Q4 23 12 18", { line: "#ffffff", lineWidth: 4 });
    },
    hat(pen) {
      solid(
        pen,
        "M-52 -16Q-40 -32 -32 -36Q-20 -62 0 -62Q22 -62 32 -36Q42 -32 52 -16Q0 -34 -52 -16Z",
        "#343a5e",
        [-62, -16],
      );
      // Follows the brim a little higher up: at the middle the brim curve is at y -25 and this
      // line at -27.5.
      pen.path("M-50 -18Q0 -37 50 -18", { line: palette.yellow, lineWidth: 4 });
      sign(pen, "skull", 0, -44, "#343a5e", 0.62);
    },
    right(pen) {
      pen.within(4, -10, 1, -18, () => {
        // The three pieces overlap along x, covering -18 to 8, 6 to 30 and 26 to 34, so no gap
        // opens between them when the group is tilted.
        solid(pen, block(-18, -7, 26, 14, 3), palette.yellow, [-7, 7]);
        solid(pen, block(6, -10, 24, 20, 4), "#8a4b2a", [-10, 10]);
        solid(pen, block(26, -12, 8, 24, 3), palette.yellow, [-12, 12]);
      });
    },
  },
  // 菇菇: a mushroom
  13110: {
    color: "#8a5fd0",
    ring: "#c9f27a",
    ball: "#fff0dc",
    face: faces.calm,
    hat(pen) {
      solid(
        pen,
        "M-54 -10Q-56 -58 0 -60Q56 -58 54 -10Q52 -2 40 -6Q0 -22 -40 -6Q-52 -2 -54 -10Z",
        "#9a5fe0",
        [-60, -4],
      );
      for (const [x, y, r] of [
        [-30, -28, 8],
        [2, -42, 10],
        [32, -26, 8],
        [-8, -24, 4],
      ] as const) {
        // Spots are flattened to 85% of their width, so the one with r 10 is 8.5 high from its
        // centre.
        pen.ellipse(x, y, r, r * 0.85, { fill: "#d4ff8a" });
      }
    },
    right(pen) {
      pen.within(0, 0, 1, 12, () => {
        solid(
          pen,
          "M-5 -34H5V-24Q17 -18 15 -6Q12 6 0 6Q-12 6 -15 -6Q-17 -18 -5 -24Z",
          "#dff3ff",
          [-34, 6],
        );
        // The liquid is a plain fill inside the glass. The stopper comes afterwards because it
        // spans -39 to -32 and covers the rim of the neck at -34.
        pen.path("M-13 -12Q0 -6 13 -12Q15 4 0 4Q-15 4 -13 -12Z", { fill: "#7bd93f" });
        solid(pen, block(-7, -39, 14, 7, 3), "#c98a54", [-39, -32]);
      });
    },
  },
  // 龟龟: a turtle with a shield
  13060: {
    color: "#3f9c6a",
    ring: "#f4c95a",
    ball: "#8fdc7a",
    back(pen) {
      solid(pen, round(0, 24, 56, 42), "#2f7d55", [-18, 66]);
      for (const x of [-34, 0, 34]) {
        // A hexagon 20 wide around x. The centres are 34 apart, which leaves 14 of bare shell
        // between neighbours.
        pen.path(`M${x - 10} 2L${x} -8L${x + 10} 2V16L${x} 26L${x - 10} 16Z`, { fill: "#58b87c" });
      }
    },
    face: faces.smile,
    right(pen) {
      pen.within(6, -10, 0.95, 8, () => {
        solid(pen, "M-19 -26Q0 -34 19 -26V-4Q16 16 0 24Q-16 16 -19 -4Z", "#f4c95a", [-32, 24]);
        pen.path("M-9 -14H9L12 0L0 12L-12 0Z", { fill: "#58b87c" });
      });
    },
  },
  // 蜗蜗: a snail
  13070: {
    color: "#c9a0f0",
    ring: "#b6f04a",
    ball: "#f3e2b8",
    behind(pen) {
      solid(pen, round(-26, -6, 28, 30), "#9a5fe0", [-36, 24]);
      // The spiral begins at the centre of the shell, -26, -6, so the two need to be moved
      // together.
      pen.path("M-26 -6Q-18 -14 -14 -4Q-14 10 -30 8Q-46 2 -42 -16Q-34 -30 -18 -26", {
        line: "#e5c9ff",
        lineWidth: 5,
      });
    },
    face: faces.calm,
    hat(pen) {
      for (const [x, y] of [
        [-4, -50],
        [22, -48],
      ] as const) {
        // Halving x brings the roots closer than the tips: tips at -4 and 22 grow from 0 and 13.
        // The knob is painted after its stalk to cover the end.
        cord(pen, `M${x / 2 + 2} -22L${x} ${y}`, "#f3e2b8", 5);
        solid(pen, round(x, y, 6), "#f3e2b8", [y - 6, y + 6]);
      }
    },
    right(pen) {
      solid(
        pen,
        "M-14 -14Q-16 -32 2 -32Q20 -32 18 -14Q20 -2 12 0Q8 8 4 0Q-2 4 -6 -2Q-14 -2 -14 -14Z",
        "#b6f04a",
        [-32, 6],
      );
      gleam(pen, "M-7 -18Q-6 -25 2 -26", 4);
    },
  },
  // 小葵: a sunflower who gardens
  13080: {
    color: LEAF,
    ring: "#ffe9a8",
    ball: "#c98a4a",
    behind(pen) {
      // Steps of 30 degrees give twelve petals, 0 to 330; stopping short of 360 avoids painting
      // the first one twice. They reach from 26 to 54 units from the centre.
      for (let angle = 0; angle < 360; angle += 30) {
        pen.within(0, 0, 1, angle, () => {
          solid(pen, "M-11 -26Q-13 -46 0 -54Q13 -46 11 -26Z", palette.yellow, [-54, -26]);
        });
      }
    },
    face: faces.smile,
    right(pen) {
      pen.within(2, -6, 1, -14, () => {
        // The spout goes first, so the can body covers its lower end and the oval piece its upper
        // one.
        cord(pen, "M14 -20L30 -30", "#7fb8e8", 6);
        solid(pen, block(-16, -20, 32, 26, 6), "#7fb8e8", [-20, 6]);
        solid(pen, round(32, -32, 7, 5), "#7fb8e8", [-37, -27]);
      });
    },
  },
  // 咕咕: a hen on her eggs
  13090: {
    color: "#e8a05a",
    ring: "#fff3d9",
    ball: "#fff3d9",
    behind(pen) {
      for (const angle of [-62, -40, -18]) {
        // The feathers fan out from one pivot at -16, 0. Each lies 18 to 50 units away from it, so
        // changing the angle swings a feather without pulling it loose from the fan.
        pen.within(-16, 0, 1, angle, () => solid(pen, round(0, -34, 9, 16), "#e8a05a", [-50, -18]));
      }
    },
    face(pen) {
      faces.open(pen);
      solid(pen, "M-4 8L4 4L14 8L4 15Z", palette.orange, [4, 15]);
      // Starts at y 15, exactly where the beak ends, so the two touch.
      solid(pen, round(4, 21, 5, 6), palette.red, [15, 27]);
    },
    hat(pen) {
      for (const [x, y] of [
        [-9, -30],
        [3, -35],
        [14, -30],
      ] as const) {
        solid(pen, round(x, y, 8), palette.red, [y - 8, y + 8]);
      }
    },
    right(pen) {
      solid(pen, "M2 -38Q20 -26 18 -10Q16 4 2 4Q-12 4 -14 -10Q-16 -26 2 -38Z", "#ffffff", [-38, 4]);
      for (const [x, y] of [
        [-4, -14],
        [8, -22],
        [8, -6],
      ] as const) {
        pen.ellipse(x, y, 3, 3.5, { fill: "#f0b27a" });
      }
    },
  },
  // 企企: a penguin in line
  13100: {
    color: "#3a4470",
    ring: "#ffffff",
    ball: "#3a4470",
    face(pen) {
      // The white patches sit over the eye area and must precede `faces.open`, or they would cover
      // the eyes it paints.
      for (const x of [-8, 14]) pen.ellipse(x, 4, 15, 18, { fill: "#ffffff" });
      faces.open(pen);
      solid(pen, "M-5 9Q4 5 13 9L4 18Z", palette.orange, [5, 18]);
    },
    hat(pen) {
      solid(pen, "M-30 -12Q-28 -44 4 -44Q30 -42 30 -12Q0 -24 -30 -12Z", palette.red, [-44, -12]);
      pen.path("M-32 -12Q0 -26 32 -12", { line: "#ffffff", lineWidth: 8 });
      solid(pen, round(2, -47, 8), "#ffffff", [-55, -39]);
    },
    right(pen) {
      cord(pen, "M0 14V-40", "#c98a54", 4);
      solid(pen, "M2 -42L30 -32L2 -20Z", palette.yellow, [-42, -20]);
    },
  },
} satisfies Looks;
