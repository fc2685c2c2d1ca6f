/*
 * Provides the looks of the skins and of two ids that stand alone, 15001 and 15002. Most skins
 * spread the entry of their hero and then name what differs, so a change to any other member of
 * that entry reaches the skin as well. The spread has to come first, because later keys win. One
 * skin is built by calling `ace` instead.
 */
import { block, cord, gleam, round, solid } from "../shapes";
import { palette } from "../style";
import { golden } from "./golden";
import { type Draw, type Looks, leaf } from "./look";
import { violet } from "./violet";
import { ace, crescent, heart, white } from "./white";

const { ink } = palette;

const STAR = "M0 -20L6 -7L20 -5L10 5L13 19L0 12L-13 19L-10 5L-20 -5L-6 -7Z";

const blossom =
  (x: number, y: number, size: number): Draw =>
  (pen) =>
    pen.within(x, y, size, 0, () => {
      // Petals are placed by arithmetic instead of turning the pen, because all five go into one
      // path string. The angle counts clockwise from the top: 0 gives (0, -9), 72 about (8.6,
      // -2.8).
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
        // The ear reaches 7 below the point it turns about, so its foot stays behind the ball.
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
      // `crescent` lies far above its own origin, at y -68 to -24. Halved and moved by -4 it ends
      // up at -38 to -16.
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
  // 星夜露娜: a witch of the night sky
  30004: {
    ...white[11010],
    color: "#2c3f9e",
    ring: palette.yellow,
    ball: "#ffe3ee",
    behind(pen) {
      solid(pen, "M-34 -20Q-56 16 -42 36L-20 26H20L42 36Q56 16 34 -20Z", "#f59ac6", [-20, 36]);
    },
    hat(pen) {
      solid(pen, "M-24 -20Q-14 -48 14 -70Q30 -68 34 -56Q20 -54 26 -20Z", "#2c3f9e", [-70, -20]);
      // The brim hides the cone's foot at y -20. The yellow band has to follow, since it crosses
      // the brim.
      solid(pen, round(0, -20, 48, 10), "#2c3f9e", [-30, -10]);
      pen.path("M-23 -26Q2 -18 26 -26", { line: palette.yellow, lineWidth: 6 });
      for (const [x, y, size] of [
        [-2, -40, 0.22],
        [14, -52, 0.16],
        [34, -56, 0.4],
      ] as const) {
        // The star of size 0.4 hangs from the tip of the hat, as (34, -56) is also a corner of the
        // cone.
        pen.within(x, y, size, 12, () => solid(pen, STAR, palette.highlight, [-20, 20]));
      }
    },
  },
  // 海滩企企: on holiday
  30005: {
    ...violet[13100],
    color: "#2ec4b6",
    ring: "#ffe98a",
    face(pen) {
      for (const x of [-8, 14]) pen.ellipse(x, 4, 15, 18, { fill: "#ffffff" });
      for (const x of [-11, 17]) solid(pen, round(x, -1, 12, 10), "#5a3b8c", [-11, 9]);
      // The lenses span x -23 to 1 and 5 to 29, so a bridge from 0 to 6 closes the gap and
      // overlaps both.
      pen.path("M0 -3H6", { line: ink, lineWidth: 5 });
      gleam(pen, "M-17 -3L-12 -6M11 -3L16 -6", 3);
      solid(pen, "M-5 11Q4 7 13 11L4 20Z", palette.orange, [7, 20]);
    },
    hat(pen) {
      solid(pen, round(0, -22, 46, 10), "#f8d06a", [-32, -12]);
      solid(pen, "M-24 -24Q-24 -50 0 -50Q24 -50 24 -24Q0 -16 -24 -24Z", "#ffdf8a", [-50, -18]);
      pen.path("M-24 -28Q0 -19 24 -28", { line: palette.pink, lineWidth: 7 });
      blossom(20, -30, 0.8)(pen);
    },
    right(pen) {
      solid(pen, "M-14 -26H16L11 8H-9Z", "#ffb03a", [-26, 8]);
      solid(pen, round(1, -26, 16, 5), "#ffe14d", [-31, -21]);
      // The straw begins at y -28, within the drink's surface, and comes last, so it seems to
      // stand in the glass.
      cord(pen, "M6 -28L14 -48", palette.red, 4);
    },
  },
  // 糖果阿尔法: made of sweets
  30006: {
    ...golden[14170],
    color: "#ffd1ec",
    ring: "#f06fb8",
    head(pen) {
      cord(pen, "M0 -28V-42", "#ffffff", 5);
      solid(pen, round(0, -52, 13), "#f06fb8", [-65, -39]);
      pen.path("M0 -52a4 4 0 0 1 7 3a8 8 0 0 1 -15 -2", { line: "#ffffff", lineWidth: 3.5 });
      for (const side of [-1, 1]) {
        // Each wrapper end is drawn pointing up and then turned outward by 90 degrees, so it
        // reaches from x 38 to 56 on its side.
        pen.within(38 * side, 0, 1, 90 * side, () =>
          solid(pen, "M-12 0L-16 -18H16L12 0Z", "#7ce0d3", [-18, 0]),
        );
      }
      // Block and gleam have the measures of golden[14170], as does the screen in `face`. They are
      // copies, so a change to the robot's head must be repeated here.
      solid(pen, block(-36, -32, 72, 60, 28), "#ffe6f4", [-32, 28]);
      gleam(pen, "M-24 -16Q-18 -25 -6 -26");
    },
    face(pen) {
      pen.box(-25, -14, 56, 30, 15, { fill: "#6b2d5c" });
      pen.path("M-16 4Q-9 -8 -2 4M10 4Q17 -8 24 4", { line: "#ffe98a", lineWidth: 5 });
    },
  },
  // 树桩: what is left of a hero under a spell. Of birch: a brown log walks on the road
  15001: {
    color: "#6a9c78",
    ring: "#f2f4ee",
    head(pen) {
      solid(pen, "M-34 -22V16L-42 28H42L34 16V-22Z", "#f2f4ee", [-22, 28]);
      pen.path("M-32 -6H-24M-34 14H-22M32 -4H26M34 22H22", { line: "#4a4f5e", lineWidth: 5 });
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
    // An empty function is not the same as leaving `hands` out: it takes the place of both hands
    // and paints nothing, so the stump has none.
    hands() {},
  },
  // 黏液团: a lump that is in the way
  15002: {
    color: "#6fbf2e",
    ring: "#a6e85a",
    head(pen) {
      solid(
        pen,
        "M-38 28Q-46 4 -30 -10Q-24 -34 2 -34Q28 -34 33 -10Q48 4 42 28Q30 20 22 28Q10 18 0 28Q-12 18 -22 28Q-30 22 -38 28Z",
        "#9be04a",
        [-34, 28],
      );
      gleam(pen, "M-24 -10Q-20 -24 -6 -27");
    },
    face(pen) {
      pen.path("M-16 -1H-4M10 -1H22", { line: ink, lineWidth: 5 });
      pen.ellipse(3, 12, 6, 5, { fill: ink });
    },
    hands() {},
  },
} satisfies Looks;
