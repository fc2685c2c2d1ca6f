/*
 * Draws the bosses, under numbers from 101 on, as entries that the index merges with the walkers
 * into one record. Each entry pairs a body with the color of the feet, a gait and the place of the
 * key. Bodies are painted from the back to the front around their own middle, y growing downwards,
 * so moving a call changes what hides what. Faces mostly come from the shared glare, whose place
 * and size the glasses and mouths around it are fitted to.
 */
import { shade } from "../shade";
import { block, cord, gleam, round, sign, solid } from "../shapes";
import { palette } from "../style";
import { type EnemyLooks, glare, horns } from "./look";

const { ink, yellow } = palette;
const IRON = "#5a6288";

/**
 * The index spreads these after the walkers, so a number used in both would silently show the
 * boss. `satisfies` checks the entries and gives `pen` its type.
 */
export const bosses = {
  // 巨齿大王: a mouth with a crown
  101: {
    color: "#a3232f",
    gait: "stomp",
    body(pen) {
      // Horns come before the head, which hides their roots: these begin 35 from the middle, well
      // inside a head that reaches 54 to each side.
      horns(pen, 44, -22);
      solid(pen, round(0, -2, 54, 42), "#d8384a", [-44, 40]);
      solid(
        pen,
        "M-24 -36L-30 -60L-13 -50L0 -64L13 -50L30 -60L24 -36Q0 -44 -24 -36Z",
        yellow,
        [-64, -36],
      );
      glare(pen, 2, -18, 0.9);
      pen.path("M-42 2Q0 -10 44 2Q40 34 2 34Q-38 34 -42 2Z", {
        fill: "#4a1030",
        line: ink,
        lineWidth: 4,
      });
      // The upper teeth point down at -30, -11, 11 and 31 across; the lower ones, drawn next,
      // point up at -20, 2 and 23, between them. Shift both rows together, or the bite no longer
      // closes.
      pen.path("M-38 0L-30 15L-21 -2L-11 16L0 -4L11 16L22 -2L31 15L40 0Q0 -10 -38 0Z", {
        fill: "#ffffff",
      });
      pen.path("M-30 27L-20 16L-9 33L2 18L13 33L23 16L32 27Q20 34 2 34Q-18 34 -30 27Z", {
        fill: "#ffffff",
      });
    },
    keyX: -64,
  },
  // 钢铁上校
  102: {
    color: "#3f4668",
    gait: "waddle",
    body(pen) {
      solid(pen, block(-46, -36, 92, 74, 22), "#8d9ac4", [-36, 38]);
      // Four rivets, one for each pair of an x and a y.
      for (const x of [-36, 36]) {
        for (const y of [-10, 24]) pen.ellipse(x, y, 3.5, 3.5, { fill: IRON });
      }
      glare(pen, 2, -10);
      solid(
        pen,
        "M2 8Q16 0 30 12Q40 14 42 6Q40 26 22 24Q8 24 2 16Q-4 24 -18 24Q-36 26 -38 6Q-36 14 -26 12Q-12 0 2 8Z",
        "#ffffff",
        [2, 26],
      );
      solid(pen, "M-48 -26Q-56 -58 0 -60Q56 -58 48 -26Q0 -40 -48 -26Z", "#4f7a4a", [-60, -26]);
      // The peak goes over the lower edge of the cap, so it must follow it.
      solid(pen, "M-40 -24Q0 -44 52 -22Q44 -12 30 -18Q0 -28 -40 -24Z", IRON, [-36, -14]);
      sign(pen, "star", 2, -46, "#c98a1a", 0.55);
      gleam(pen, "M-38 4V14");
    },
    keyX: -56,
  },
  // 摇摆公爵: never falls over
  103: {
    color: palette.violet,
    gait: "sway",
    body(pen) {
      solid(
        pen,
        "M-26 -34Q0 -46 26 -34Q32 -14 44 4Q56 42 0 42Q-56 42 -44 4Q-32 -14 -26 -34Z",
        "#8a4fd0",
        [-40, 42],
      );
      // Not quite opaque, so that some of the shading of the body beneath still shows.
      pen.path("M-46 14Q0 30 46 14Q48 40 0 40Q-48 40 -46 14Z", { fill: "#ffffff", alpha: 0.9 });
      solid(pen, "M2 15L-13 7V23ZM2 15L17 7V23Z", palette.red, [7, 23]);
      glare(pen, 2, -20, 0.8);
      // The monocle is fitted to the right eye of the glare: 14 times 0.8 from its middle at 2 is
      // 13.2, at the same height of -20, and the eye is 7.2 wide to each side, within the ring of
      // 11.
      cord(pen, round(14, -20, 11), yellow, 3);
      pen.path("M-13 -6Q-6 -1 2 -4Q10 -1 17 -6", { line: ink, lineWidth: 5 });
      solid(pen, block(-21, -66, 42, 32, 4), "#343a5e", [-66, -34]);
      pen.box(-21, -44, 42, 8, 0, { fill: palette.red });
      // The brim ends the hat: it covers the red band from -38 down, and the foot of the hat with
      // it.
      solid(pen, block(-34, -38, 68, 9, 4), "#343a5e", [-38, -29]);
    },
    // Empty rather than left out: `below` takes the place of the feet, so this one has nothing
    // under its body.
    below() {},
    keyX: -48,
  },
  // 火炉元帅
  104: {
    color: "#343a5e",
    gait: "stomp",
    body(pen) {
      // The chimney comes before the stove, whose top at -40 hides the pipe's last 10.
      solid(pen, block(18, -64, 18, 34, 3), IRON, [-64, -30]);
      solid(pen, block(13, -68, 28, 10, 4), IRON, [-68, -58]);
      solid(pen, block(-46, -40, 92, 78, 16), IRON, [-40, 38]);
      for (const side of [-1, 1]) solid(pen, round(46 * side, -22, 11, 8), yellow, [-30, -14]);
      solid(pen, "M-30 34V14Q-28 -2 2 -2Q32 -2 34 14V34Z", "#ff8a2a", [-2, 34]);
      pen.path("M-20 34Q-22 20 -12 12Q-8 20 -4 20Q-4 8 4 2Q14 12 14 22Q20 18 20 12Q28 24 22 34Z", {
        fill: "#ffe14d",
      });
      // The bars follow the flames, to have the fire burn behind them.
      pen.path("M-14 2V34M2 0V34M18 2V34", { line: ink, lineWidth: 5 });
      glare(pen, 2, -19, 0.95);
      solid(
        pen,
        "M-40 -36Q-26 -42 -22 -58Q-8 -66 4 -56Q8 -42 14 -36Q-14 -44 -40 -36Z",
        palette.red,
        [-62, -36],
      );
      pen.path("M-36 -38Q-14 -46 10 -38", { line: shade(yellow, 0.1), lineWidth: 4 });
    },
    keyX: -60,
  },
  // 树藤守卫: an old tree
  105: {
    color: "#6b4527",
    gait: "stomp",
    body(pen) {
      for (const [x, y, r] of [
        [-32, -38, 21],
        [32, -38, 21],
        [0, -48, 25],
      ] as const) {
        // The pair is the top and bottom of each ball of leaves: the middle one, at -48 with a
        // radius of 25, spans -73 to -23. The trunk, drawn afterwards, covers their lower parts.
        solid(pen, round(x, y, r), "#3f9c4a", [y - r, y + r]);
      }
      const trunk = "M-34 40Q-44 10 -36 -28Q0 -42 36 -28Q46 10 36 40Q0 30 -34 40Z";
      solid(pen, trunk, "#9a683c", [-36, 40]);
      pen.path("M-26 22V34M-14 26V34M28 10V30", { line: "#6b4527", lineWidth: 5 });
      cord(pen, "M-40 6Q-10 22 40 -4", "#58c84a", 6);
      glare(pen, 2, -12, 0.95);
      pen.path("M-14 12Q2 4 18 12L12 20Q2 14 -8 20Z", { fill: "#3a2210" });
    },
    keyX: -58,
  },
  // 极寒冰龙
  106: {
    color: "#3f8fd0",
    gait: "waddle",
    body(pen) {
      for (const side of [-1, 1]) {
        // Multiplying by `side` mirrors the wing: the tip is at 66 on the right and at -66 on the
        // left. The roots at 30 disappear behind the body, which is 46 wide to each side.
        const wing = `M${30 * side} 4L${66 * side} -44L${62 * side} -10L${68 * side} 12Z`;
        solid(pen, wing, "#a9e4ff", [-44, 12]);
      }
      horns(pen, 22, -36);
      solid(pen, round(0, -2, 46, 42), "#63b8f0", [-44, 40]);
      pen.ellipse(4, 16, 30, 20, { fill: "#e3f7ff" });
      for (const x of [-12, 2, 16]) {
        // The spikes are 14 wide and 14 apart, so their feet join into one ridge from -19 to 23.
        solid(pen, `M${x - 7} -38L${x} -62L${x + 7} -38Z`, "#d8f4ff", [-62, -38]);
      }
      glare(pen, 3, -14);
      pen.path("M-16 8H22", { line: ink, lineWidth: 4 });
      pen.path("M-10 8L-6 18L-2 8ZM10 8L14 18L18 8Z", { fill: "#ffffff", line: ink, lineWidth: 2 });
    },
    keyX: -62,
  },
  // 收割者: with a scythe
  107: {
    color: "#2a2748",
    gait: "sway",
    body(pen) {
      cord(pen, "M46 42L34 -58", "#b9794a", 6);
      solid(pen, "M36 -62Q-14 -74 -34 -44Q-8 -58 38 -46Z", "#dfe7ff", [-68, -44]);
      const cloak = "M-40 42Q-48 -48 0 -50Q46 -48 38 42L26 34L14 42L0 34L-14 42L-26 34Z";
      solid(pen, cloak, "#4a4280", [-50, 42]);
      pen.ellipse(3, -14, 27, 24, { fill: "#191632" });
      for (const x of [-8, 15]) {
        // A faint red glow lies under each bright eye; no shared glare here, as the face is only a
        // dark hood.
        pen.ellipse(x, -14, 7, 8, { fill: palette.red, alpha: 0.4 });
        pen.ellipse(x, -14, 4, 5, { fill: "#ffb3a8" });
      }
      pen.path("M-4 0H12M0 -3V3M8 -3V3", { line: "#8d86c9", lineWidth: 2.5 });
    },
    below() {},
    keyX: -50,
  },
  // 黏黏博士: what is in the flask gets out
  108: {
    color: "#4f8f2a",
    gait: "waddle",
    body(pen) {
      solid(pen, block(-14, -66, 28, 34, 5), "#cfe9f5", [-66, -32]);
      solid(pen, block(-19, -70, 38, 10, 4), "#c98a54", [-70, -60]);
      solid(
        pen,
        "M-14 -34Q-52 -12 -50 14Q-48 42 0 42Q48 42 50 14Q52 -12 14 -34Z",
        "#cfe9f5",
        [-34, 42],
      );
      // The liquid is painted on the glass, and the bubbles on the liquid.
      pen.path("M-46 4Q-20 -8 0 4Q20 14 46 2Q50 38 0 38Q-50 38 -46 4Z", { fill: "#9be04a" });
      for (const [x, y, r] of [
        [-28, 22, 6],
        [30, 18, 4],
        [22, 30, 5],
      ] as const) {
        pen.ellipse(x, y, r, r, { fill: "#d4ff8a" });
      }
      glare(pen, 2, -4);
      // Both lenses are one path. Their middles, at -12 and 16, are those of the glare's eyes: 14
      // to each side of 2. Move the two calls together.
      cord(pen, `${round(-12, -4, 13)}${round(16, -4, 13)}`, yellow, 3);
      pen.path("M-8 20Q4 28 16 18", { line: ink, lineWidth: 4 });
      gleam(pen, "M-34 0Q-30 -14 -20 -20");
    },
    keyX: -62,
  },
  // 双头魔王: a head for each of the two whom it fights
  109: {
    color: "#33285f",
    gait: "stand",
    body(pen) {
      solid(pen, round(0, 12, 62, 32), "#6a48c4", [-20, 44]);
      pen.path("M-38 26Q0 44 38 26Q32 42 0 42Q-32 42 -38 26Z", { fill: "#4a2f94" });
      for (const [side, color] of [
        [-1, "#e04458"],
        [1, "#3f8fe0"],
      ] as const) {
        // Each head is drawn around its own origin, with horns, face and teeth, then shrunk to
        // 0.78 and tilted away from the other's angle. It is 38 wide to each side, some 30 once
        // shrunk, so at 31 from the middle the two heads nearly touch.
        pen.within(31 * side, -22, 0.78, 6 * side, () => {
          horns(pen, 24, -24);
          solid(pen, round(0, 0, 38, 34), color, [-34, 34]);
          glare(pen, 0, -8, 0.95);
          pen.path("M-22 10Q0 4 22 10Q18 28 0 28Q-18 28 -22 10Z", {
            fill: "#3a1030",
            line: ink,
            lineWidth: 4,
          });
          pen.path("M-18 10L-11 19L-5 8L1 19L7 8L13 19L19 10Q0 4 -18 10Z", { fill: "#ffffff" });
        });
      }
      // One crown for both heads. It comes after them because it hides the tips of their inner
      // horns.
      solid(
        pen,
        "M-20 -46L-25 -72L-10 -60L0 -78L10 -60L25 -72L20 -46Q0 -52 -20 -46Z",
        yellow,
        [-78, -46],
      );
      pen.ellipse(0, -56, 5, 5, { fill: palette.red, line: ink, lineWidth: 2 });
      sign(pen, "star", 0, 22, yellow, 0.6);
    },
    keyX: -66,
  },
} satisfies EnemyLooks;
