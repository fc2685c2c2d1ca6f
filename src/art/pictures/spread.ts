import type { Color, PictureData } from "@/engine";
import { rounded, shade } from "../shade";
import { solid } from "../shapes";
import { LINE, palette, RADIUS } from "../style";
import { standing } from "./portraits";

const WIDTH = 540;
/** There is room below the heroes for what can be done about it. */
const HEIGHT = 780;

interface Poster {
  readonly title: string;
  readonly text: string;
  readonly color: Color;
  /** From the one at the back to the one in front: a hero, the place of its feet, its size. */
  readonly heroes: readonly (readonly [id: number, x: number, y: number, scale: number])[];
}

/** Heroes before a burst of light, and above them what it is about. */
const poster = ({ title, text, color, heroes }: Poster): PictureData => ({
  width: WIDTH,
  height: HEIGHT,
  source(pen) {
    pen.box(0, 0, WIDTH, HEIGHT, RADIUS + LINE, { fill: palette.ink });
    const [wide, high] = [WIDTH - 2 * LINE, HEIGHT - 2 * LINE];
    const light = rounded(color, 0, HEIGHT, 0.25);
    pen.box(LINE, LINE, wide, high, RADIUS, { fill: light });
    const [x, y] = [WIDTH / 2, 350];
    for (let i = 0; i < 12; i++) {
      pen.within(x, y, 1, i * 30, () =>
        pen.path("M0 0L-34 -255H34Z", { fill: shade(color, 0.6), alpha: 0.35 }),
      );
    }
    pen.ellipse(x, 560, 232, 44, { fill: palette.ink, alpha: 0.3 });
    for (const [id, left, feet, scale] of heroes)
      pen.within(left, feet, scale, 0, () => standing(`spine/hero/${id}`)?.(pen));
    const ribbon = "M20 44H520L500 84L520 124H20L40 84Z";
    solid(pen, ribbon, palette.red, [44, 124], 6);
    const outline = { line: palette.ink, lineWidth: 12 };
    pen.text(title, x, 84, 54, { ...outline, fill: "#ffffff" });
    pen.text(text, x, 164, 30, { ...outline, lineWidth: 8, fill: palette.highlight });
  },
});

const posters: Readonly<Record<string, PictureData>> = {
  "PlayerSpreadView/summon": poster({
    title: "新英雄登场",
    text: "限时召唤，概率提升",
    color: palette.violet,
    // The new hero steps up on the screen.
    heroes: [],
  }),
  "PlayerSpreadView/dlzs_tp_3": poster({
    title: "巅峰赛",
    text: "选拔进行中，冲击冠军",
    color: palette.blue,
    heroes: [
      [12000, 125, 480, 1.9],
      [13040, 415, 480, 1.9],
      [11010, 270, 565, 2.4],
    ],
  }),
  "PlayerSpreadView/dlzs_tp_4": poster({
    title: "大逃杀",
    text: "坚持到最后的人就是赢家",
    color: palette.orange,
    heroes: [
      [11001, 130, 480, 1.8],
      [11020, 398, 480, 1.8],
      [12041, 270, 565, 2.4],
    ],
  }),
};

export default posters;
