import type { Color } from "@/engine";
import type { Draw } from "../heroes/look";
import { shade } from "../shade";
import { both, cord, gleam, round, solid } from "../shapes";
import { palette } from "../style";

const { ink } = palette;

/** A sprite is a dumpling of 76 by 70 around the origin, with the ground 38 below. */
export interface SpriteLook {
  readonly body: Draw;
  readonly eyes: Draw;
  /** In place of the eyes, when it is happy. */
  readonly joy: Draw;
  /** Sways behind the body. */
  readonly crown: Draw;
  /** Of what flies around it when it jumps for joy. */
  readonly glitter: Color;
}

const DUMPLING =
  "M0 -35C23 -35 38 -14 38 6C38 26 24 35 0 35C-24 35 -38 26 -38 6C-38 -14 -23 -35 0 -35Z";

function dumpling(color: Color, belly: Color, feet = shade(color, -0.15)): Draw {
  return (pen) => {
    both((side) => solid(pen, round(15 * side, 33, 10, 6), feet, [27, 39]));
    solid(pen, DUMPLING, color, [-35, 35]);
    pen.ellipse(0, 22, 24, 11, { fill: belly, alpha: 0.75 });
    both((side) => pen.ellipse(26 * side, 13, 7, 4.5, { fill: palette.red, alpha: 0.45 }));
    gleam(pen, "M-28 -6Q-24 -20 -13 -26", 5);
  };
}

const twoEyes: Draw = (pen) => {
  both((side) => {
    pen.ellipse(15 * side, 0, 6.5, 9, { fill: ink });
    pen.ellipse(15 * side + 2.2, -3.5, 2.6, 3.4, { fill: "#ffffff" });
    pen.ellipse(15 * side - 2, 4, 1.6, 1.8, { fill: "#ffffff", alpha: 0.8 });
  });
};

const laughing: Draw = (pen) => {
  both((side) =>
    pen.path(`M${15 * side - 7} 3Q${15 * side} -9 ${15 * side + 7} 3`, {
      line: ink,
      lineWidth: 4.5,
    }),
  );
  pen.path("M-7 7H7Q6 18 0 18Q-6 18 -7 7Z", { fill: "#b5304f", line: ink, lineWidth: 3 });
};

const smile: Draw = (pen) => pen.path("M-4.5 10Q0 15 4.5 10", { line: ink, lineWidth: 3.2 });

const stack =
  (...draws: readonly Draw[]): Draw =>
  (pen) => {
    for (const draw of draws) draw(pen);
  };

export const spriteLooks = {
  /** With a sprout, from the meadow. */
  default: {
    body: stack(dumpling("#ffe27d", "#fffbe0"), smile),
    eyes: twoEyes,
    joy: laughing,
    crown(pen) {
      cord(pen, "M0 -30Q-1 -40 1 -46", "#57b83f", 4);
      solid(pen, "M1 -45C-8 -66 -26 -64 -33 -54C-26 -42 -10 -38 1 -45Z", "#7fdc4f", [-64, -40]);
      solid(pen, "M1 -45C6 -70 24 -72 33 -62C30 -48 14 -40 1 -45Z", "#7fdc4f", [-70, -40]);
    },
    glitter: "#fff3a8",
  },
  /** With a water lily, from the pond. */
  pond: {
    body: stack(dumpling("#6fd3f2", "#e6fbff", "#3fa9d8"), smile),
    eyes: twoEyes,
    joy: laughing,
    crown(pen) {
      solid(pen, "M-30 -34Q-26 -48 0 -48T30 -34Q20 -24 0 -24T-30 -34Z", "#4fc46a", [-48, -24]);
      for (const angle of [-52, 52, -26, 26, 0]) {
        pen.within(0, -42, 1, angle, () =>
          solid(pen, "M0 2Q-10 -12 0 -27Q10 -12 0 2Z", "#ff9ccb", [-27, 2]),
        );
      }
    },
    glitter: "#d8f8ff",
  },
  /** With a single eye, from who knows where. */
  eye: {
    body: stack(dumpling("#a678f2", "#d9c4ff", "#6b43c4"), (pen) => {
      pen.path("M-8 23Q0 28 8 23", { line: ink, lineWidth: 3.2 });
      pen.path("M3 26L5.5 31L8 24Z", { fill: "#ffffff" });
    }),
    eyes(pen) {
      solid(pen, round(0, 0, 17, 16), "#fffbe8", [-16, 16]);
      pen.ellipse(1, 1, 10, 11, { fill: "#e8482f" });
      pen.ellipse(1, 1, 4, 9, { fill: ink });
      pen.ellipse(5, -5, 3.4, 3.8, { fill: "#ffffff" });
    },
    joy(pen) {
      pen.path("M-17 5Q0 -17 17 5", { line: ink, lineWidth: 5.5 });
    },
    crown(pen) {
      both((side) => {
        solid(
          pen,
          `M${12 * side} -28Q${12 * side} -46 ${27 * side} -54Q${32 * side} -36 ${26 * side} -22Z`,
          "#ffcf5c",
          [-54, -22],
        );
        solid(
          pen,
          `M${30 * side} 2Q${44 * side} -20 ${62 * side} -20Q${58 * side} -10 ${61 * side} -2Q${52 * side} -4 ${50 * side} 8Q${42 * side} 4 ${32 * side} 14Z`,
          "#6b43c4",
          [-20, 14],
        );
      });
    },
    glitter: "#ffb0e6",
  },
} as const satisfies Record<string, SpriteLook>;

export type SpriteKind = keyof typeof spriteLooks;

/** All of it, as it stands still. */
export const wholeSprite = ({ crown, body, eyes }: SpriteLook): Draw => stack(crown, body, eyes);
