/*
 * Supplies the looks of ids 20001 to 20008 as colours and painting callbacks, in the same form as
 * the hero tables. The large sheet in `back` comes from `cape` for six of them, while the phoenix
 * and the fox paint wings or tails there. Where `head` is given it replaces the ball, and the face
 * is placed to fit that shape. Paired parts are mirrored by multiplying x by a side of -1 or 1,
 * and later shapes cover earlier ones.
 */
import type { Color } from "@/engine";
import { shade } from "../shade";
import { cord, gleam, round, sign, solid } from "../shapes";
import { palette } from "../style";
import { type Draw, faces, type Looks, leaf } from "./look";
import { flame } from "./white";

const { ink, yellow } = palette;

/** Lords wear capes with a golden seam. */
const cape =
  (color: Color): Draw =>
  (pen) => {
    // `seam` is a full golden sheet, not a line. The cloth painted on it is smaller, 52 against 60
    // at the sides and 37 against 44 at the corners of the hem, which leaves a gold edge 7 to 8
    // wide.
    const seam = "M-24 -4Q-60 14 -60 44Q0 52 60 44Q60 14 24 -4Z";
    solid(pen, seam, yellow, [0, 50]);
    pen.path("M-20 -8Q-52 14 -52 37Q0 45 52 37Q52 14 20 -8Z", { fill: shade(color, -0.1) });
  };

/**
 * The lower edge bends up to y -27 in the middle, so that the crown seems to sit on a round head.
 */
const crown = "M-20 -24L-24 -48L-11 -39L0 -54L11 -39L24 -48L20 -24Q0 -30 -20 -24Z";

export const lords = {
  // 虎王: the king of tigers
  20001: {
    color: "#f58a24",
    ring: yellow,
    ball: "#ffa53a",
    back: cape("#d8344c"),
    behind(pen) {
      for (const side of [-1, 1]) {
        solid(pen, round(27 * side, -21, 12), "#f58a24", [-33, -9]);
        pen.ellipse(27 * side, -21, 6, 6, { fill: "#ffe3c4" });
      }
    },
    face(pen) {
      for (const side of [-1, 1]) {
        pen.path(`M${30 * side} 2L${22 * side} 4M${28 * side} 11L${20 * side} 11`, {
          line: "#5a2d1a",
          lineWidth: 5,
        });
      }
      // The muzzle reaches up to y 5 and the eyes down to 9.5, so it goes before `stern`, and nose
      // and mouth go after.
      for (const x of [-5, 10]) pen.ellipse(x, 13, 11, 8, { fill: "#ffffff" });
      faces.stern(pen);
      pen.path("M-3 6H9L3 12Z", { fill: ink, line: ink, lineWidth: 2 });
      pen.path("M-5 16Q0 20 3 13Q6 20 11 16", { line: ink, lineWidth: 3 });
    },
    hat(pen) {
      solid(pen, crown, yellow, [-54, -24]);
      solid(pen, round(0, -35, 4), palette.red, [-39, -31]);
    },
    hands(pen) {
      // One paw, around the hand's own middle. `shotOf` falls back on `right` alone, so for this
      // id it yields a plain ball in `color`, not the paw.
      solid(pen, round(0, -2, 14, 13), "#ffa53a", [-15, 11]);
      pen.path("M-6 4V8M0 5V9M6 4V8", { line: "#5a2d1a", lineWidth: 3 });
    },
  },
  // 堡垒: a castle
  20002: {
    color: "#7f8cc9",
    ring: yellow,
    back: cape(palette.blue),
    head(pen) {
      // The pole starts at y -40, just under the top of the middle battlement at -42, so the walls
      // painted later hide its foot.
      cord(pen, "M0 -40V-66", "#c98a54");
      solid(pen, "M2 -66Q16 -72 30 -62Q22 -56 30 -48Q16 -56 2 -48Z", palette.red, [-70, -48]);
      const walls = "M-38 28V-42H-22V-30H-8V-42H8V-30H22V-42H38V28Q0 34 -38 28Z";
      solid(pen, walls, "#b4bfe6", [-42, 30]);
      const stones = "M-32 -18H-22M20 -20H30M-31 20H-22M24 20H31";
      pen.path(stones, { line: "#7f8cc9", lineWidth: 6 });
    },
    face(pen) {
      pen.path("M-22 10V-4Q-22 -14 -13 -14Q-4 -14 -4 -4V10Z", { fill: ink });
      pen.path("M10 10V-4Q10 -14 19 -14Q28 -14 28 -4V10Z", { fill: ink });
      // Each light sits 2 to the right of its window's middle, -11 against -13 and 21 against 19,
      // which turns the look to the right.
      for (const x of [-11, 21]) pen.ellipse(x, 0, 4.5, 6, { fill: "#ffe98a" });
      pen.path("M-3 18H9", { line: ink, lineWidth: 4 });
    },
    right(pen) {
      const shield = "M-18 -34Q0 -42 18 -34V-12Q16 6 0 14Q-16 6 -18 -12Z";
      pen.within(6, 0, 0.85, 8, () => {
        solid(pen, shield, palette.blue, [-38, 14]);
        sign(pen, "crown", 0, -16, palette.blue, 0.55);
      });
    },
  },
  // 鹿灵: the spirit of the woods
  20003: {
    color: "#58a85c",
    ring: yellow,
    ball: "#d99a5c",
    back: cape("#2f8f6b"),
    behind(pen) {
      for (const side of [-1, 1]) {
        // One path with three strokes: the beam and two tines that start on it. `hat` sets green
        // rounds at or near the tips (6, -56) and (36, -62), so move both together.
        const antler = `M${12 * side} -22Q${16 * side} -44 ${36 * side} -62M${15 * side} -36L${6 * side} -56M${24 * side} -50L${44 * side} -44`;
        cord(pen, antler, "#f3dcae", 6);
        solid(pen, round(38 * side, -8, 13, 7), "#d99a5c", [-15, -1]);
      }
    },
    face(pen) {
      pen.ellipse(3, 14, 15, 10, { fill: "#fff0dc" });
      faces.open(pen);
      pen.ellipse(3, 9, 5.5, 4, { fill: ink });
      pen.path("M-3 16Q3 20 9 16", { line: ink, lineWidth: 3 });
      for (const x of [-11, 0, 11]) pen.ellipse(x, -17, 2.5, 3, { fill: "#fff0dc" });
    },
    hat: (pen) => {
      for (const side of [-1, 1]) {
        solid(pen, round(40 * side, -60, 8), "#7bdc6a", [-68, -52]);
        solid(pen, round(6 * side, -56, 6), "#7bdc6a", [-62, -50]);
      }
    },
    right(pen) {
      cord(pen, "M0 14V-24", "#b9794a", 5);
      leaf(4, -36)(pen);
    },
  },
  // 鲸歌: a whale that sings
  20004: {
    color: "#3f6fe0",
    ring: yellow,
    ball: "#5b93f5",
    back: cape("#7a4fd8"),
    behind(pen) {
      for (const side of [-1, 1]) {
        const fin = `M${24 * side} 4Q${48 * side} -12 ${56 * side} 10Q${44 * side} 20 ${26 * side} 18Z`;
        solid(pen, fin, "#3f6fe0", [-12, 20]);
      }
    },
    head(pen) {
      solid(pen, "M-40 4Q-40 -34 0 -34Q40 -34 40 4Q38 28 0 28Q-38 28 -40 4Z", "#5b93f5", [-34, 28]);
      pen.path("M-36 10Q0 4 36 10Q32 24 0 24Q-32 24 -36 10Z", { fill: "#e8f4ff" });
      pen.path("M-18 13V21M-6 13V23M8 13V23M20 13V21", { line: "#a9c9f2", lineWidth: 3 });
      gleam(pen, "M-30 -6Q-27 -20 -14 -25");
    },
    face(pen) {
      // Raised by 8, the eyes end at y 1.5 instead of 9.5 and stay clear of the pale belly, whose
      // upper edge is at about 7.
      pen.within(0, -8, 1, 0, () => faces.open(pen));
    },
    hat(pen) {
      // The foot at y -32 lies 2 below the top of the head at -34, so no gap shows between them.
      const spout =
        "M-5 -32Q-4 -46 -14 -48Q-26 -48 -24 -38Q-38 -46 -26 -58Q-12 -68 0 -54Q12 -68 26 -58Q38 -46 24 -38Q26 -48 14 -48Q4 -46 5 -32Z";
      solid(pen, spout, "#9fe8ff", [-64, -32]);
    },
    right(pen) {
      // Three strokes in one path: the shaft, the fork with side prongs up to y -44, and the
      // middle prong, which goes 6 higher.
      cord(pen, "M0 14V-30M-12 -44V-32Q-12 -24 0 -24Q12 -24 12 -32V-44M0 -30V-50", yellow, 5);
    },
  },
  // 凤鸣: a phoenix
  20005: {
    color: "#f0442e",
    ring: yellow,
    ball: "#ff7a3a",
    back(pen) {
      for (const side of [-1, 1]) {
        const wing = `M${14 * side} 30Q${20 * side} -30 ${72 * side} -54Q${74 * side} -34 ${62 * side} -24Q${74 * side} -18 ${60 * side} -2Q${66 * side} 8 ${50 * side} 14Q${46 * side} 34 ${14 * side} 40Z`;
        solid(pen, wing, palette.orange, [-54, 40]);
        pen.path(
          `M${24 * side} 18Q${34 * side} -16 ${62 * side} -40Q${54 * side} 4 ${24 * side} 18Z`,
          {
            fill: yellow,
          },
        );
      }
    },
    face(pen) {
      faces.stern(pen);
      solid(pen, "M-8 7Q4 1 16 7L5 23Z", yellow, [4, 23]);
    },
    hat(pen) {
      for (const [angle, color] of [
        [-34, palette.pink],
        [34, palette.orange],
        [0, yellow],
      ] as const) {
        // The upright plume is last in the list and so lies over the two leaning ones; all three
        // turn about the same foot.
        pen.within(0, -20, 1, angle, () => {
          solid(pen, "M-7 0Q-16 -28 0 -46Q16 -28 7 0Z", color, [-46, 0]);
          pen.ellipse(0, -25, 3.5, 8, { fill: palette.red });
        });
      }
    },
    right: flame,
  },
  // 雷鼓: thunder on a drum
  20006: {
    color: "#4a5fd0",
    ring: yellow,
    ball: "#8fa8ff",
    back: cape("#2f3f9c"),
    behind(pen) {
      for (const [x, y, r] of [
        [-28, -22, 15],
        [0, -34, 18],
        [28, -22, 15],
      ] as const) {
        // Each puff passes its own top and bottom as the range: radius 18 at y -34 gives -52 to
        // -16.
        solid(pen, round(x, y, r), "#e8efff", [y - r, y + r]);
      }
    },
    face: faces.bold,
    hat(pen) {
      solid(pen, "M6 -58L-14 -32H-2L-8 -12L16 -40H4Z", yellow, [-58, -12]);
    },
    hands(pen) {
      solid(pen, round(0, -4, 16, 14), "#e8453c", [-18, 10]);
      pen.ellipse(0, -8, 13, 8, { fill: "#fff3d9" });
    },
  },
  // 狐仙: a fox who is never what it seems
  20007: {
    color: "#f0803a",
    ring: "#ffffff",
    ball: "#ff9c55",
    back(pen) {
      for (const angle of [-64, -32, 0, 32, 64]) {
        // Five tails share one root and fan out in steps of 32 degrees. They run from left to
        // right, so each overlaps the one before it.
        pen.within(0, 24, 1, angle, () => {
          solid(pen, "M-9 0Q-24 -40 0 -74Q24 -40 9 0Z", "#ff9c55", [-74, 0]);
          pen.path("M-8 -52Q-4 -66 0 -71Q4 -66 8 -52Q0 -46 -8 -52Z", { fill: "#ffffff" });
        });
      }
    },
    behind(pen) {
      for (const side of [-1, 1]) {
        solid(pen, `M${6 * side} -20L${34 * side} -54L${36 * side} -6Z`, "#f0803a", [-54, -6]);
        pen.path(`M${16 * side} -22L${30 * side} -42L${30 * side} -14Z`, { fill: "#ffe3c4" });
      }
    },
    face(pen) {
      pen.path("M-30 4Q-14 2 3 12Q20 2 33 4Q28 27 3 27Q-24 27 -30 4Z", { fill: "#ffffff" });
      pen.path("M-18 -2Q-10 -10 -3 0M9 0Q16 -10 24 -2", { line: ink, lineWidth: 4 });
      pen.ellipse(3, 12, 4.5, 3.5, { fill: ink });
      solid(pen, round(3, -16, 4), palette.red, [-20, -12]);
    },
    right(pen) {
      pen.within(2, -4, 1, 14, () => {
        // Ribs at -50, 0 and 50 leave no remainder by 50 and are pink, those at -25 and 25 pale.
        // For -50 the remainder is -0, which still equals 0 under ===.
        for (const angle of [-50, -25, 0, 25, 50]) {
          // Nested turns add up: a rib at 25 inside the tilt of 14 stands at 39 degrees.
          pen.within(0, 0, 1, angle, () =>
            solid(
              pen,
              "M-6 -8L-9 -38H9L6 -8Z",
              angle % 50 === 0 ? palette.pink : "#ffd1ec",
              [-38, -8],
            ),
          );
        }
      });
    },
  },
  // 瓜爷: the oldest pumpkin
  20008: {
    color: "#5a8f3f",
    ring: yellow,
    back: cape("#7a4fd8"),
    head(pen) {
      // Listed from the outside in, so the narrow middle rib lies on top and the pumpkin seems to
      // bulge. Together the ribs span x -41 to 41.
      for (const [x, rx] of [
        [-24, 17],
        [24, 17],
        [-10, 17],
        [12, 17],
        [0, 15],
      ] as const) {
        solid(pen, round(x, 0, rx, 30), "#ff9a2e", [-30, 30]);
      }
    },
    face(pen) {
      for (const side of [-1, 1]) {
        const x = 3 + 14 * side;
        pen.path(`M${x - 8} 0L${x} -13L${x + 8} 0Z`, { fill: "#5a2210" });
        pen.ellipse(x, -4, 2.5, 3, { fill: "#ffe14d" });
      }
      pen.path("M-18 9L-9 13L-3 9L3 14L9 9L15 13L24 9Q18 25 3 25Q-12 25 -18 9Z", {
        fill: "#5a2210",
      });
    },
    hat(pen) {
      solid(pen, "M-5 -26Q-8 -42 6 -50L13 -43Q5 -38 7 -26Z", "#5a8f3f", [-50, -26]);
      leaf(24, -38, 0.8)(pen);
    },
    right(pen) {
      cord(pen, "M2 16V-36", "#b9794a", 5);
      solid(pen, round(2, -42, 11), "#ff9a2e", [-53, -31]);
    },
  },
} satisfies Looks;
