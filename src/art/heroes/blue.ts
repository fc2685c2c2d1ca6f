import { shade } from "../shade";
import { block, cord, gleam, round, solid } from "../shapes";
import { palette } from "../style";
import { type Draw, faces, type Looks } from "./look";

const { ink } = palette;

export const blue = {
  // 雷克: lightning
  12000: {
    color: "#2f7df0",
    ring: palette.yellow,
    ball: "#8fd0ff",
    face: faces.bold,
    hat(pen) {
      solid(
        pen,
        "M-33 -10L-46 -34L-26 -30L-24 -54L-6 -36L8 -64L14 -38L34 -52L30 -30L48 -28L33 -8Q0 -26 -33 -10Z",
        palette.yellow,
        [-60, -8],
      );
      gleam(pen, "M-18 -32L-12 -26", 4);
    },
    right(pen) {
      pen.within(4, -18, 1, 12, () =>
        solid(pen, "M8 -28L-14 2H-2L-8 26L15 -6H3Z", palette.yellow, [-28, 26]),
      );
    },
  },
  // 红菱: an archer
  12010: {
    color: "#d8344c",
    ring: "#3f8f4e",
    ball: "#ffdcc0",
    face: faces.smile,
    behind(pen) {
      solid(
        pen,
        "M-8 -62Q44 -44 44 2Q44 30 24 36H-24Q-44 30 -44 2Q-42 -30 -8 -62Z",
        "#d8344c",
        [-62, 36],
      );
    },
    hat(pen) {
      solid(
        pen,
        "M-34 -4Q-32 -34 0 -34Q32 -34 34 -4Q20 -24 2 -22Q-20 -24 -34 -4Z",
        "#5a3325",
        [-34, -4],
      );
      pen.path("M-38 -6Q-34 -40 0 -40Q34 -40 38 -6", { line: palette.yellow, lineWidth: 4 });
    },
    right(pen) {
      pen.within(2, 0, 1, 8, () => {
        pen.path("M-6 -38V34", { line: "#ffffff", lineWidth: 3 });
        cord(pen, "M-8 -40Q28 -2 -8 36", "#b9794a", 6);
      });
    },
  },
  // 阿雪: a snowman
  12020: {
    color: "#e6f3ff",
    ring: "#ffffff",
    ball: "#ffffff",
    face(pen) {
      for (const x of [-10, 16]) pen.ellipse(x, -2, 4.5, 5.5, { fill: ink });
      solid(pen, "M2 2L34 9L2 13Z", palette.orange, [2, 13]);
      pen.path("M-8 14Q-2 20 6 18", { line: ink, lineWidth: 3.5 });
    },
    hat(pen) {
      solid(pen, block(-24, -60, 48, 38, 6), "#39406e", [-60, -22]);
      pen.path("M-24 -30H24", { line: palette.red, lineWidth: 9 });
      solid(pen, block(-38, -25, 76, 9, 4), "#39406e", [-25, -16]);
      solid(pen, "M-32 20Q0 34 32 20L34 31Q0 44 -34 31Z", palette.blue, [20, 42]);
      solid(pen, "M-24 32L-12 35L-14 54L-28 51Z", palette.blue, [32, 54]);
    },
    right(pen) {
      cord(pen, "M2 -42V-2M-15 -32L19 -12M-15 -12L19 -32", "#8fdcff", 5);
    },
  },
  // 轰轰: a cannon looks over its edge
  12030: {
    color: palette.red,
    face: faces.smile,
    hat(pen) {
      pen.within(-2, -34, 1, -22, () => {
        solid(pen, block(-22, -14, 58, 28, 10), "#6d7296", [-14, 14]);
        solid(pen, block(28, -18, 14, 36, 5), "#8b90b5", [-18, 18]);
        gleam(pen, "M-10 -6H14", 5);
      });
    },
    right(pen) {
      pen.path("M4 -26Q10 -38 18 -34", { line: "#e8b27c", lineWidth: 4 });
      solid(pen, round(2, -12, 14), "#3b3f73", [-26, 2]);
      pen.ellipse(19, -35, 5, 5, { fill: palette.highlight });
      gleam(pen, "M-6 -16Q-4 -21 1 -21", 4);
    },
  },
  // 拉斯特: a rusty robot with a magnet
  12041: {
    color: "#c7682f",
    ring: "#8d98c4",
    head(pen) {
      solid(pen, block(-34, -26, 68, 53, 14), "#e08a48", [-26, 27]);
      for (const x of [-28, 28]) pen.ellipse(x, 20, 2.5, 2.5, { fill: shade("#e08a48", -0.4) });
    },
    face(pen) {
      pen.box(-24, -12, 54, 26, 12, { fill: ink });
      for (const x of [-8, 14]) pen.ellipse(x, 1, 7, 8, { fill: "#7ff3e4" });
      for (const x of [-6, 16]) pen.ellipse(x, -2, 2.5, 3, { fill: "#ffffff" });
    },
    hat(pen) {
      const magnet =
        "M-22 -58V-42Q-22 -26 0 -26Q22 -26 22 -42V-58H8V-44Q8 -38 0 -38Q-8 -38 -8 -44V-58Z";
      solid(pen, magnet, palette.red, [-58, -26]);
      for (const x of [-22, 8]) pen.box(x, -58, 14, 9, 0, { fill: "#ffffff" });
    },
    right(pen) {
      pen.within(0, 0, 1, 16, () => {
        solid(
          pen,
          "M-5 10V-26Q-14 -32 -12 -44L-4 -38H4L12 -44Q14 -32 5 -26V10Z",
          "#a9b3d6",
          [-44, 10],
        );
      });
    },
  },
  // 镜儿: a mirror
  12050: {
    color: "#b9a3f5",
    ring: palette.yellow,
    ball: "#d9f4ff",
    behind(pen) {
      solid(pen, round(0, -4, 45, 42), palette.yellow, [-46, 38]);
      for (const angle of [-60, -30, 0, 30, 60]) {
        pen.within(0, -4, 1, angle, () => solid(pen, round(0, -44, 7), palette.yellow, [-51, -37]));
      }
      solid(pen, round(0, -49, 8), palette.pink, [-57, -41]);
    },
    face(pen) {
      pen.path("M-24 14L-2 -26H12L-14 24Z", { fill: "#ffffff", alpha: 0.7 });
      faces.smile(pen);
    },
    right(pen) {
      pen.within(0, 0, 1, 14, () => {
        solid(pen, block(-4, -12, 8, 26, 3), palette.yellow, [-12, 14]);
        solid(pen, round(0, -28, 15, 18), palette.yellow, [-46, -10]);
        pen.ellipse(0, -28, 9, 12, { fill: "#d9f4ff" });
        gleam(pen, "M-4 -26L3 -35", 4);
      });
    },
  },
  // 糖糖: a sweet
  12060: {
    color: "#ff7fb6",
    ball: "#ff9ccb",
    behind(pen) {
      for (const side of [-1, 1]) {
        solid(
          pen,
          `M${26 * side} -4L${56 * side} -24L${52 * side} -4L${58 * side} 18Z`,
          "#fff0a8",
          [-24, 18],
        );
      }
    },
    face(pen) {
      pen.path("M-31 -6Q-10 -26 12 -26", { line: "#ffffff", lineWidth: 9, alpha: 0.85 });
      pen.path("M-20 21Q4 24 30 6", { line: "#ffffff", lineWidth: 8, alpha: 0.85 });
      faces.smile(pen);
    },
    hat(pen) {
      solid(pen, "M-2 -30L-20 -46Q-6 -52 2 -36Q10 -52 24 -44L8 -29Z", "#4cc9e8", [-50, -29]);
    },
    right(pen) {
      pen.within(0, 0, 1, 10, () => {
        cord(pen, "M0 14V-16", "#ffffff");
        solid(pen, round(0, -32, 17), "#ff5d8f", [-49, -15]);
        pen.path("M0 -32Q6 -38 10 -30Q10 -20 -2 -21Q-13 -24 -11 -36Q-6 -45 4 -44", {
          line: "#ffffff",
          lineWidth: 4,
        });
      });
    },
  },
  // 咚咚: a bear with a drum
  12070: {
    color: "#b06c3c",
    ring: "#e8453c",
    ball: "#cd8a55",
    behind(pen) {
      for (const side of [-1, 1]) {
        solid(pen, round(26 * side, -24, 13), "#b06c3c", [-37, -11]);
        pen.ellipse(26 * side, -24, 7, 7, { fill: "#f2b98a" });
      }
    },
    face(pen) {
      pen.ellipse(3, 10, 16, 12, { fill: "#f7d9b6" });
      pen.within(0, -5, 1, 0, () => faces.open(pen));
      pen.ellipse(3, 5, 5, 3.5, { fill: ink });
      pen.path("M-3 12Q3 18 9 12", { line: ink, lineWidth: 3 });
    },
    left: stick(-1),
    right: stick(1),
  },
  // 小蝎: a scorpion with its sting up
  12080: {
    color: "#7a4fc0",
    ring: "#b6f04a",
    ball: "#9a6be0",
    behind(pen) {
      const tail = "M20 14Q58 4 48 -30Q40 -56 10 -52";
      cord(pen, tail, "#7a4fc0", 11);
      solid(pen, "M14 -62L-12 -50L14 -40Z", "#b6f04a", [-62, -40]);
    },
    face: faces.bold,
    hat(pen) {
      for (const x of [-14, 0, 14]) pen.ellipse(x, -18, 3.5, 3, { fill: "#b6f04a" });
    },
    left: claw(-1),
    right: claw(1),
  },
  // 噗噗: a blowfish
  12090: {
    color: "#2fa8c9",
    ring: "#ffffff",
    ball: "#ffd766",
    behind(pen) {
      for (let angle = -150; angle <= 150; angle += 30) {
        pen.within(0, -2, 1, angle, () =>
          solid(pen, "M-7 -25L0 -43L7 -25Z", "#f2a93a", [-43, -25]),
        );
      }
    },
    face(pen) {
      pen.ellipse(3, 15, 21, 10, { fill: "#fff6dc" });
      pen.within(0, -6, 1, 0, () => faces.open(pen));
      solid(pen, round(4, 10, 7, 6), "#ff8f7a", [4, 16]);
      pen.ellipse(4, 10, 3, 2.5, { fill: ink });
    },
    right(pen) {
      for (const [x, y, r] of [
        [2, -16, 12],
        [18, -34, 7],
        [4, -42, 5],
      ] as const) {
        solid(pen, round(x, y, r), "#7fd9ff", [y - r, y + r]);
        pen.ellipse(x - r / 3, y - r / 3, r / 4, r / 4, { fill: "#ffffff" });
      }
    },
  },
  // 元宝: a merchant cat
  12100: {
    color: "#d8344c",
    ring: palette.yellow,
    ball: "#fff6ea",
    behind(pen) {
      for (const side of [-1, 1]) {
        solid(
          pen,
          `M${8 * side} -22L${30 * side} -46L${34 * side} -8Z`,
          side < 0 ? "#f2a23a" : "#fff6ea",
          [-46, -8],
        );
      }
    },
    face(pen) {
      faces.calm(pen);
      for (const side of [-1, 1]) {
        pen.path(`M${3 + 20 * side} 9L${3 + 34 * side} 6M${3 + 20 * side} 14L${3 + 33 * side} 16`, {
          line: ink,
          lineWidth: 2.5,
        });
      }
    },
    hat(pen) {
      solid(pen, "M-24 24Q2 36 28 24L26 34Q2 44 -22 34Z", "#d8344c", [24, 42]);
      solid(pen, round(3, 36, 7), palette.yellow, [29, 43]);
    },
    right(pen) {
      solid(
        pen,
        "M-22 -22Q-14 -26 -10 -20Q0 -34 12 -20Q16 -26 26 -22Q22 -4 2 -4Q-18 -4 -22 -22Z",
        palette.yellow,
        [-30, -4],
      );
      gleam(pen, "M-6 -20Q0 -26 6 -23", 4);
    },
  },
  // 多多: a cock who conducts
  12110: {
    color: "#343a5e",
    ring: "#ffffff",
    ball: "#ffffff",
    face(pen) {
      faces.stern(pen);
      solid(pen, "M-6 6L18 11L-4 18Z", palette.orange, [6, 18]);
      solid(pen, round(0, 24, 6, 8), palette.red, [16, 32]);
    },
    hat(pen) {
      const comb =
        "M-20 -22Q-26 -42 -12 -42Q-10 -56 2 -50Q14 -58 16 -42Q28 -42 22 -22Q0 -32 -20 -22Z";
      solid(pen, comb, palette.red, [-54, -22]);
    },
    left(pen) {
      solid(pen, "M-14 -6L0 0L-14 8ZM14 -6L0 0L14 8Z", palette.red, [-6, 8]);
    },
    right(pen) {
      pen.within(2, 0, 1, 24, () => {
        cord(pen, "M0 4V-44", "#fff6dc", 4);
        solid(pen, round(0, 6, 6), "#8a4b2a", [0, 12]);
      });
    },
  },
  // 方方: a die
  12120: {
    color: "#3f7df0",
    ring: palette.red,
    head(pen) {
      solid(pen, "M-32 -22L-12 -42H46L32 -22Z", "#ffffff", [-42, 10]);
      solid(pen, "M32 -22L46 -42V12L32 30Z", "#c9d4f5", [-42, 30]);
      solid(pen, block(-36, -24, 70, 56, 9), "#ffffff", [-24, 32]);
      pen.ellipse(6, -32, 9, 4, { fill: palette.red });
      for (const y of [-14, 12]) pen.ellipse(39, y - 4, 3, 5, { fill: "#3f7df0" });
    },
    face(pen) {
      pen.within(-3, 2, 1, 0, () => faces.bold(pen));
    },
    right(pen) {
      pen.within(6, -14, 0.8, 18, () => {
        solid(pen, block(-16, -16, 32, 32, 7), palette.red, [-16, 16]);
        for (const at of [-7, 0, 7]) pen.ellipse(at, at, 3.5, 3.5, { fill: "#ffffff" });
      });
    },
  },
  // 哨哨: a referee
  12130: {
    color: "#ff9f2e",
    ring: ink,
    ball: "#ffe3c4",
    face: faces.bold,
    hat(pen) {
      solid(pen, "M-34 -10Q-34 -42 2 -42Q34 -42 36 -12Q0 -26 -34 -10Z", "#ff9f2e", [-42, -10]);
      solid(pen, "M8 -22Q40 -24 56 -8Q32 -10 10 -12Z", ink, [-22, -8]);
    },
    left(pen) {
      cord(pen, "M0 -4Q16 20 34 10", palette.red, 4);
    },
    right(pen) {
      pen.within(4, -10, 1, -12, () => {
        solid(pen, block(-2, -16, 30, 13, 4), "#d9e2ef", [-16, -3]);
        solid(pen, round(-4, -2, 15), "#eef3fa", [-17, 13]);
        pen.ellipse(-4, -2, 6, 6, { fill: ink });
      });
    },
  },
} satisfies Looks;

function stick(side: 1 | -1): Draw {
  return (pen) =>
    pen.within(0, 0, 1, 24 * side, () => {
      solid(pen, block(-3, -34, 6, 42, 3), "#ffe2a8", [-34, 8]);
      solid(pen, round(0, -36, 9), palette.red, [-45, -27]);
    });
}

function claw(side: 1 | -1): Draw {
  return (pen) =>
    pen.within(0, -8, side, 0, () => {
      solid(pen, "M-10 4Q-18 -22 2 -30Q-2 -16 6 -12Q8 -22 18 -26Q24 -4 6 6Z", "#9a6be0", [-30, 6]);
    });
}
