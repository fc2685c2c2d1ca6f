import type { Color, Pen } from "@/engine";
import { block, cord, gleam, round, solid } from "../shapes";
import { palette } from "../style";
import { looks } from ".";
import type { Draw } from "./look";
import { crescent, flame } from "./white";

/** What a hand holds is drawn above it. */
const held =
  (draw: Draw): Draw =>
  (pen) =>
    pen.within(0, 18, 1, 0, () => draw(pen));

const heldBy = (hero: number): Draw => held((pen) => looks[hero]?.right?.(pen));

const turned =
  (angle: number, draw: Draw): Draw =>
  (pen) =>
    pen.within(0, 0, 1, angle, () => draw(pen));

/** With its tail behind it. */
const fire = turned(-90, held(flame));

const ball =
  (color: Color, radius = 15): Draw =>
  (pen) => {
    solid(pen, round(0, 0, radius), color, [-radius, radius]);
    gleam(pen, "M-8 -5Q-6 -10 0 -10", 4);
  };

const drop =
  (color: Color): Draw =>
  (pen) => {
    solid(pen, "M-30 0Q-10 -15 4 -15A15 15 0 0 1 4 15Q-10 15 -30 0Z", color, [-15, 15]);
    gleam(pen, "M-4 -7Q2 -9 7 -7", 4);
  };

const note: Draw = (pen) => {
  cord(pen, "M-8 12V-18L14 -22V8", "#ffffff", 5);
  for (const [x, y] of [
    [-13, 13],
    [9, 9],
  ] as const) {
    solid(pen, round(x, y, 8, 6), "#ffffff", [y - 6, y + 6]);
  }
};

const petals = (pen: Pen, color: Color, middle: Color): void => {
  for (let angle = 0; angle < 360; angle += 60) {
    pen.within(0, 0, 1, angle, () => solid(pen, round(0, -14, 7, 10), color, [-24, -4]));
  }
  solid(pen, round(0, 0, 8), middle, [-8, 8]);
};

/** They fly straight, from the left to the right. */
const straight: Readonly<Record<number, Draw>> = {
  // 波波
  11002(pen) {
    pen.ellipse(0, 0, 19, 19, { fill: "#d8f8ff", alpha: 0.55 });
    cord(pen, round(0, 0, 19), "#8fe6ff", 3);
    gleam(pen, "M-11 -6Q-8 -13 0 -13", 5);
  },
  // 艾比
  11004: turned(90, heldBy(11004)),
  // 大壮
  11030: turned(90, (pen) => looks[11030]?.hands?.(pen)),
  // 小椒
  11050: fire,
  // 雷克
  12000: turned(90, heldBy(12000)),
  // 红菱
  12010(pen) {
    cord(pen, "M-32 0H20", "#c98a54", 4);
    solid(pen, "M34 0L14 -10V10Z", "#dfe7ff", [-10, 10]);
    solid(pen, "M-24 0L-32 -10H-42L-34 0L-42 10H-32Z", palette.red, [-10, 10]);
  },
  // 小蝎
  12080: drop("#b6f04a"),
  // 噗噗
  12090: drop("#7fd9ff"),
  // 多多
  12110: note,
  // 墨白
  13000: drop("#3a3f5e"),
  // 胶胶
  13010: drop("#8fe36a"),
  // 独眼船长
  13050: ball("#4a4f78"),
  // 蜗蜗
  13070: drop("#c9a0f0"),
  // 焰焰
  14050: fire,
  // 曜, awake
  14041: fire,
  // 小龙, in the egg
  14090: ball("#8fdc7a", 13),
  // and out of it
  14091: fire,
  // 锡兵
  14130(pen) {
    solid(pen, "M-18 -8H6Q20 -6 22 0Q20 6 6 8H-18Z", "#c3cdea", [-8, 8]);
    pen.path("M-12 -7V7", { line: "#e4403f", lineWidth: 5 });
  },
  // 阿尔法
  14170(pen) {
    solid(pen, block(-28, -7, 56, 14, 7), "#27cfe0", [-7, 7]);
    pen.path("M-18 0H18", { line: "#ffffff", lineWidth: 5 });
  },
};

/** They whirl, as what is thrown does. */
const whirling: Readonly<Record<number, Draw>> = {
  // 露娜
  11010: (pen) =>
    pen.within(-2, 46, 1, 0, () => solid(pen, crescent, palette.highlight, [-68, -24])),
  // 铃兰
  13020: (pen) => petals(pen, "#ffffff", "#8fdc7a"),
  // 双双
  13030: (pen) => looks[13030]?.hands?.(pen),
  // 小葵
  13080: (pen) => petals(pen, palette.yellow, "#c98a4a"),
  // 曜
  14040(pen) {
    for (let angle = 0; angle < 360; angle += 45) {
      pen.within(0, 0, 1, angle, () =>
        solid(pen, "M-6 -13L0 -27L6 -13Z", palette.orange, [-27, -13]),
      );
    }
    solid(pen, round(0, 0, 14), palette.yellow, [-14, 14]);
  },
};

/** What a hero shoots: what the right hand holds, where there is nothing better. */
export function shotOf(hero: number): { draw: Draw; whirls: boolean } {
  const flying = straight[hero];
  if (flying) return { draw: flying, whirls: false };
  const { right, color = palette.yellow } = looks[hero] ?? {};
  return { draw: whirling[hero] ?? (right ? held(right) : ball(color)), whirls: true };
}
