import { cord, gleam, round, solid } from "../shapes";
import { palette } from "../style";
import { type Draw, type Looks, leaf } from "./look";
import { violet } from "./violet";
import { ace, crescent, heart, white } from "./white";

const { ink } = palette;

const blossom =
  (x: number, y: number, size: number): Draw =>
  (pen) =>
    pen.within(x, y, size, 0, () => {
      const petals = [0, 72, 144, 216, 288].map((angle) => {
        const turn = (angle * Math.PI) / 180;
        return round(9 * Math.sin(turn), -9 * Math.cos(turn), 7);
      });
      solid(pen, petals.join(""), "#ff9ccb", [-20, 20]);
      pen.ellipse(0, 0, 5, 5, { fill: palette.yellow });
    });

/** Skins vary the look of their hero. */
export const others = {
  // 月兔露娜: as the rabbit in the moon
  30001: {
    ...white[11010],
    color: "#f59ac6",
    ring: "#ffffff",
    behind(pen) {
      for (const side of [-1, 1]) {
        pen.within(17 * side, -24, 1, 12 * side, () => {
          solid(pen, round(0, -18, 11, 25), "#ffffff", [-43, 7]);
          pen.ellipse(0, -17, 5, 16, { fill: "#ffb3d6" });
        });
      }
    },
    hat(pen) {
      solid(
        pen,
        "M-36 4Q-38 -34 0 -36Q38 -34 36 4Q24 -16 4 -18Q-20 -17 -36 4Z",
        "#ffffff",
        [-36, 30],
      );
      pen.within(-30, -4, 0.5, 0, () => solid(pen, crescent, palette.highlight, [-68, -24]));
    },
  },
  // 春日伊芙: in flowers
  30002: {
    ...violet[13040],
    color: "#8ed862",
    ring: "#ffd1ec",
    hat(pen) {
      solid(
        pen,
        "M-36 0Q-40 -38 0 -38Q40 -38 36 0Q20 -20 0 -19Q-20 -20 -36 0Z",
        "#f2a23a",
        [-38, 0],
      );
      cord(pen, "M-36 -14Q0 -42 36 -14", "#48b957", 6);
      for (const [x, y, size] of [
        [-30, -18, 0.8],
        [30, -18, 0.8],
        [0, -32, 1.1],
      ] as const) {
        blossom(x, y, size)(pen);
      }
    },
    right(pen) {
      cord(pen, "M0 12V-14", "#48b957");
      blossom(2, -28, 1.1)(pen);
    },
  },
  // 红心黑桃: of another suit
  30003: ace("#e8334a", heart),
  // 树桩: what is left of a hero under a spell
  15001: {
    color: "#a06a3f",
    ring: "#7fc257",
    head(pen) {
      solid(pen, "M-34 -22V16L-42 28H42L34 16V-22Z", "#b57a48", [-22, 28]);
      solid(pen, round(0, -22, 34, 12), "#ffe0a8", [-60, 20]);
      for (const size of [1, 0.5]) {
        pen.ellipse(0, -22, 22 * size, 7 * size, { line: "#c98f5c", lineWidth: 3 });
      }
    },
    face(pen) {
      for (const x of [-11, 17]) {
        pen.path(`M${x - 5} -3L${x + 5} 7M${x + 5} -3L${x - 5} 7`, { line: ink, lineWidth: 4 });
      }
      pen.path("M-3 17Q3 12 9 17", { line: ink, lineWidth: 3.5 });
      gleam(pen, "M-27 -2V8", 4);
    },
    hat(pen) {
      cord(pen, "M14 -24Q14 -36 20 -42", "#48b957");
      leaf(30, -49, 0.7)(pen);
    },
    hands() {},
  },
} satisfies Looks;
