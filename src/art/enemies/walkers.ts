/*
 * Draws the ordinary enemies, numbers 1 to 11, in the same form as the bosses. Each body is
 * painted back to front around its middle, and what stands in place of feet is drawn around a
 * lower point of its own, so the two don't share coordinates. Two of the enemies are the same doll
 * in different sizes and colors; the others have shapes of their own, with a face from the shared
 * helpers.
 */
import type { Pen } from "@/engine";
import { shade } from "../shade";
import { block, cord, gleam, round, solid } from "../shapes";
import { palette } from "../style";
import { type EnemyLooks, glare, grin, horns } from "./look";

const TIN = "#a3afd0";
const WOOD = "#b97f4c";

/**
 * Shared by the doll and the little one that comes out of it. It draws at full size; a caller who
 * wants another size wraps it in `within`, which also scales the face and the apron.
 */
function doll(pen: Pen, coat: string, apron: string): void {
  solid(
    pen,
    "M0 -46Q26 -46 26 -20Q26 -10 32 2Q44 42 0 42Q-44 42 -32 2Q-26 -10 -26 -20Q-26 -46 0 -46Z",
    coat,
    [-46, 42],
  );
  pen.ellipse(3, -18, 20, 19, { fill: "#ffe3c9" });
  glare(pen, 4, -18, 0.7);
  pen.path("M-3 -6Q4 -10 11 -6", { line: palette.ink, lineWidth: 3 });
  pen.ellipse(2, 20, 17, 14, { fill: apron });
  pen.path("M-34 6Q0 16 34 6", { line: shade(coat, -0.35), lineWidth: 4 });
}

export const walkers = {
  // 发条小怪
  1: {
    color: palette.red,
    gait: "waddle",
    body(pen) {
      horns(pen, 22, -30);
      solid(pen, round(0, 0, 42, 37), palette.red, [-37, 37]);
      grin(pen, 4, -3);
    },
  },
  // 快步小怪: leans into the wind
  2: {
    color: palette.orange,
    gait: "scurry",
    body(pen) {
      // The yellow tufts go behind the body, whose edge hides where they begin.
      solid(pen, "M-14 -24L-52 -36L-36 -18L-58 -14L-30 2Z", palette.yellow, [-36, 2]);
      solid(
        pen,
        "M-22 34Q-40 18 -28 -12Q-14 -40 16 -38Q42 -34 38 -4Q34 26 14 34Z",
        palette.teal,
        [-38, 34],
      );
      grin(pen, 10, -8, 0.9);
    },
    keyX: -30,
  },
  // 胖胖怪
  3: {
    color: "#8fbf3a",
    gait: "stomp",
    body(pen) {
      horns(pen, 14, -42);
      solid(pen, round(0, -4, 58, 46), "#8fcf4a", [-50, 42]);
      pen.ellipse(4, 18, 34, 20, { fill: "#e6f7b8" });
      grin(pen, 4, -16, 0.85);
    },
    keyX: -66,
  },
  // 弹簧怪
  4: {
    color: palette.violet,
    gait: "hop",
    body(pen) {
      solid(pen, "M-18 -36L4 -64L22 -36Z", palette.yellow, [-64, -36]);
      solid(pen, round(4, -64, 6), palette.red, [-70, -58]);
      // The head reaches up to -46 and so covers the hat's foot at -36.
      solid(pen, round(0, -17, 36, 29), palette.violet, [-46, 12]);
      grin(pen, 4, -21, 0.9);
    },
    below(pen) {
      // Three coils, 11 apart, from the lowest up. The control point is 9 below the ends, so each
      // sags by 4.5 in the middle.
      for (const y of [13, 2, -9]) cord(pen, `M-17 ${y}Q0 ${y + 9} 17 ${y}`, "#c3cdea", 5);
    },
    keyX: -44,
  },
  // 齿轮怪
  5: {
    color: "#f0a32e",
    gait: "roll",
    body(pen) {
      solid(pen, "M-36 6Q-38 -40 0 -40Q38 -40 36 6Q0 16 -36 6Z", "#3f8fe8", [-40, 12]);
      grin(pen, 4, -18, 0.85);
    },
    below(pen) {
      const tooth = block(-6, -29, 12, 16, 3);
      // Eight teeth, one every 45 degrees: the same upright tooth is turned around the hub each
      // time.
      for (let angle = 0; angle < 360; angle += 45) {
        pen.within(0, 0, 1, angle, () => solid(pen, tooth, "#f0a32e", [-40, 10]));
      }
      // The disk follows the teeth to hide their inner ends: they span 13 to 29 from the hub, so 8
      // of each stick out beyond 21.
      pen.ellipse(0, 0, 21, 21, { fill: "#f0a32e" });
      pen.ellipse(0, 0, 9, 9, { fill: palette.ink });
    },
    keyX: -42,
  },
  // 铁皮怪: a can
  6: {
    color: "#6d7aa8",
    gait: "waddle",
    body(pen) {
      solid(pen, block(-34, -40, 68, 76, 8), TIN, [-40, 36]);
      pen.box(-34, 14, 68, 14, 0, { fill: palette.red });
      // The lid comes after the can, and hides its upper edge and round corners.
      solid(pen, round(0, -40, 35, 10), "#dbe3f7", [-50, -30]);
      cord(pen, round(8, -42, 9, 4), TIN, 3);
      glare(pen, 4, -8);
      gleam(pen, "M-26 -18V4");
    },
    keyX: -44,
  },
  // 闪电怪
  7: {
    color: "#e08a12",
    gait: "scurry",
    body(pen) {
      solid(
        pen,
        "M-6 -62L10 -38L34 -50L32 -24L58 -14L38 4L48 28L20 26L4 40L-14 28L-42 32L-36 8L-56 -6L-34 -20L-38 -46L-14 -38Z",
        "#ffd52e",
        [-62, 40],
      );
      grin(pen, 3, -6, 0.9);
    },
    keyX: -54,
  },
  // 木头怪
  8: {
    color: "#7d5230",
    gait: "waddle",
    body(pen) {
      // The twig starts at 30, inside the trunk's edge at 32, and is drawn first so that the trunk
      // covers the joint.
      cord(pen, "M30 -4Q46 -8 50 -24", WOOD, 7);
      solid(pen, round(54, -28, 10, 7), palette.green, [-35, -21]);
      solid(pen, block(-32, -42, 64, 78, 12), WOOD, [-42, 36]);
      solid(pen, round(0, -42, 32, 11), "#ffe0a8", [-53, -31]);
      pen.ellipse(0, -42, 17, 5, { line: WOOD, lineWidth: 3 });
      pen.path("M-22 16V28M-12 22V30M22 18V28", { line: shade(WOOD, -0.3), lineWidth: 4 });
      grin(pen, 3, -11, 0.95);
    },
    keyX: -42,
  },
  // 橡皮怪: rubs things out
  9: {
    color: palette.pink,
    gait: "hop",
    body(pen) {
      solid(
        pen,
        "M-34 34L-24 -38Q-22 -44 -14 -44H40Q46 -44 44 -38L34 34Q32 42 24 42H-28Q-36 42 -34 34Z",
        "#ff8fc4",
        [-44, 42],
      );
      pen.path("M-33 28L-30 8H38L34 34Q32 42 24 42H-28Q-36 42 -33 28Z", { fill: "#5b93f5" });
      // The white stripe covers the seam where the blue part begins, at 8.
      pen.path("M-30 8H38", { line: "#ffffff", lineWidth: 6 });
      grin(pen, 6, -20, 0.95);
    },
    keyX: -42,
    below() {},
  },
  // 套娃怪: there are two more in it
  10: {
    color: "#c9334a",
    gait: "sway",
    body: (pen) => doll(pen, "#e0485a", "#ffd766"),
    below() {},
    keyX: -44,
  },
  // 小套娃
  11: {
    color: "#2f7fc9",
    gait: "sway",
    // Shrunk to 0.72 and lowered by 14, the doll ends at 44 instead of 42: it stands about as low
    // as the big one, but its head only reaches -19.
    body: (pen) => pen.within(0, 14, 0.72, 0, () => doll(pen, "#3f9dff", "#ffffff")),
    below() {},
    keyX: -34,
  },
} satisfies EnemyLooks;
