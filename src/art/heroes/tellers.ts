/*
 * Holds the drawing recipes for four storytellers, keyed by numeric id: flat colours beside
 * functions that paint one part of the figure onto a pen. Within a function, later calls paint
 * over earlier ones, so statement order is layer order. Coordinates are local to the figure, and
 * up is negative y. The pair that ends a `solid` call gives roughly the top and bottom of the
 * shape, so it has to follow when a path moves. `satisfies Looks` checks the table yet keeps its
 * exact ids in the type.
 */
import { shade } from "../shade";
import { block, cord, gleam, round, solid } from "../shapes";
import { palette } from "../style";
import { faces, type Looks } from "./look";

const { ink, yellow } = palette;

/** Who tells the stories of the chapters, and newcomers what to do. */
export const tellers = {
  // 木偶爷爷: a wooden grandpa
  40001: {
    color: "#b5743c",
    ring: "#4f9e4a",
    ball: "#f0c088",
    behind(pen) {
      // Multiplying x by -1 and 1 mirrors a single shape, here to centres at x -31 and 31; y stays
      // unsigned so both sides sit level.
      for (const side of [-1, 1]) solid(pen, round(31 * side, 0, 9, 11), "#ffffff", [-11, 11]);
    },
    face(pen) {
      faces.calm(pen);
      solid(pen, block(-4, 2, 30, 9, 4.5), "#e0a163", [2, 11]);
      // The rims are centred at x -10 and 16, around a face whose middle is x 3, not 0. With
      // radius 11 their inner edges fall at 1 and 5, which is where the bridge below starts and
      // ends.
      for (const x of [-10, 16]) pen.ellipse(x, 0, 11, 10, { line: yellow, lineWidth: 3.5 });
      pen.path("M1 0H5", { line: yellow, lineWidth: 3.5 });
      const beard =
        "M-24 12Q-12 18 3 13Q18 18 28 12Q30 36 16 38Q10 48 3 42Q-4 48 -10 38Q-24 36 -24 12Z";
      solid(pen, beard, "#ffffff", [12, 44]);
    },
    hat(pen) {
      solid(pen, "M-33 -12Q-30 -42 2 -42Q34 -42 33 -12Q0 -24 -33 -12Z", "#4f9e4a", [-42, -12]);
      solid(pen, round(-8, -43, 7), palette.red, [-50, -36]);
    },
    right(pen) {
      cord(pen, "M0 26V-30Q0 -42 12 -40", "#8a5530", 6);
    },
  },
  // 矿灯小妹: a girl with a lamp on her helmet
  40002: {
    color: "#3f7fd0",
    ring: yellow,
    ball: "#ffd9b8",
    behind(pen) {
      for (const side of [-1, 1]) {
        solid(pen, round(38 * side, 8, 10, 15), "#8f4a2c", [-7, 23]);
        solid(pen, round(34 * side, -6, 5), palette.red, [-11, -1]);
      }
    },
    face: faces.smile,
    hat(pen) {
      pen.path("M-30 -6Q-18 -20 3 -19Q24 -20 32 -6", { line: "#8f4a2c", lineWidth: 9 });
      solid(pen, "M-33 -12Q-33 -44 1 -44Q35 -44 35 -12Q1 -26 -33 -12Z", yellow, [-44, -12]);
      // The faint halo goes under the lamp. Halo, casing and bulb share the centre 4, -32, so they
      // must move together.
      pen.ellipse(4, -32, 24, 22, { fill: "#fff6c0", alpha: 0.35 });
      solid(pen, round(4, -32, 12), "#9aa3c4", [-44, -20]);
      pen.ellipse(4, -32, 7.5, 7.5, { fill: "#fffbe0" });
    },
    right(pen) {
      cord(pen, "M0 22L12 -26", "#a5693a", 5);
      solid(pen, "M-6 -34Q20 -40 36 -14Q16 -28 -6 -24Z", "#b9c2dd", [-40, -18]);
    },
  },
  // 贝壳船长: a captain from the sea
  40003: {
    color: "#2f56b8",
    ring: "#ffffff",
    ball: "#ffb7a0",
    face(pen) {
      faces.bold(pen);
      // The patch goes over the eye painted by `faces.bold`, so it has to come second. The strap
      // passes x 16 at about y -6, inside the patch.
      solid(pen, round(16, 1, 9, 10), ink, [-9, 11]);
      pen.path("M-28 -18L32 -2", { line: ink, lineWidth: 4 });
      solid(pen, "M3 12Q-10 4 -24 16Q-10 24 3 15Q16 24 30 16Q16 4 3 12Z", "#f08a3c", [8, 22]);
    },
    hat(pen) {
      const scallop =
        "M0 -16L-40 -26Q-42 -42 -28 -44Q-24 -58 -10 -56Q0 -66 12 -56Q28 -58 30 -44Q44 -42 42 -26Z";
      solid(pen, scallop, "#ff8fb0", [-62, -16]);
      // The four ribs start from one point at 0, -20; the round piece painted afterwards hides
      // where they meet.
      const ribs = "M0 -20L-28 -42M0 -20L-10 -54M0 -20L12 -54M0 -20L30 -42";
      pen.path(ribs, { line: shade("#ff8fb0", -0.3), lineWidth: 3 });
      solid(pen, round(1, -20, 8), "#ffffff", [-28, -12]);
      gleam(pen, "M-2 -23L0 -24", 3);
    },
    right(pen) {
      pen.within(4, 0, 1, 24, () => {
        solid(pen, block(-7, -24, 14, 30, 4), yellow, [-24, 6]);
        solid(pen, block(-10, -44, 20, 24, 4), "#8a5530", [-44, -20]);
      });
    },
  },
  // 格古特: an owl with a list of tasks
  40010: {
    color: "#7a5236",
    ring: palette.teal,
    ball: "#a9764c",
    behind(pen) {
      for (const side of [-1, 1]) {
        const tuft = `M${12 * side} -20Q${30 * side} -30 ${36 * side} -46Q${42 * side} -22 ${30 * side} -4Z`;
        solid(pen, tuft, "#7a5236", [-46, -4]);
      }
    },
    face(pen) {
      for (const x of [-13, 19]) solid(pen, round(x, 0, 17), "#ffe9c4", [-17, 17]);
      for (const x of [-11, 17]) {
        pen.ellipse(x, 0, 8.5, 9.5, { fill: ink });
        pen.ellipse(x + 3, -4, 3, 3.5, { fill: "#ffffff" });
      }
      solid(pen, "M-4 8Q3 3 10 8L3 21Z", yellow, [5, 21]);
    },
    hat(pen) {
      solid(pen, "M-24 -16V-28H26V-16Q1 -26 -24 -16Z", "#2f3f9e", [-28, -16]);
      solid(pen, "M1 -50L44 -34L1 -20L-42 -34Z", "#3f55c8", [-50, -20]);
      cord(pen, "M1 -35Q28 -34 34 -30V-16", yellow, 4);
      solid(pen, round(34, -12, 5, 7), yellow, [-19, -5]);
    },
    right(pen) {
      pen.within(6, -12, 1, 8, () => {
        solid(pen, block(-16, -26, 36, 44, 4), "#fff3d6", [-26, 18]);
        // Rows are 12 apart on a sheet reaching from -26 to 18, so a fourth at y 20 would fall off
        // it.
        for (const y of [-16, -4, 8]) {
          pen.path(`M2 ${y}H14`, { line: "#b9a27a", lineWidth: 4 });
          pen.path(`M-11 ${y}L-8 ${y + 3}L-3 ${y - 4}`, { line: palette.green, lineWidth: 4 });
        }
      });
    },
  },
} satisfies Looks;
