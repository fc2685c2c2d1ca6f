/*
 * Draws small scenes that each explain one lesson, looked up by path. An entry picks a sky color
 * and a drawing, and scene hands both to banner with a hill in a darker tone of that sky. The
 * helpers move the pen to a fixed spot before they draw, and later calls cover earlier ones.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { banner } from "../banner";
import { bosses } from "../enemies/bosses";
import { shade } from "../shade";
import { cord, round, solid } from "../shapes";
import { palette } from "../style";
import { standing } from "./portraits";

const STAR = "M0 -15L4.5 -5L15 -4L7 3.5L9 14L0 8.5L-9 14L-7 3.5L-15 -4L-4.5 -5Z";

/**
 * Draws nothing when standing has no picture for the id, so a wrong number leaves a gap instead of
 * an error. Boss ids are checked by the compiler.
 */
const hero = (pen: Pen, id: number, x: number, scale = 0.62): void =>
  pen.within(x, 136, scale, 0, () => standing(`spine/hero/${id}`)?.(pen));

const boss = (pen: Pen, id: keyof typeof bosses): void =>
  pen.within(126, 92, 0.58, 0, () => bosses[id].body(pen));

const star = (pen: Pen, x: number, y: number): void =>
  pen.within(x, y, 1, 0, () => solid(pen, STAR, palette.yellow, [-15, 14]));

/** A bent arrow from one to the other. */
const arrow = (pen: Pen, color: Color): void => {
  // The line ends at (62, 40), inside the triangle of the head, which is drawn afterwards and
  // hides that end.
  cord(pen, "M116 44Q86 16 62 40", color, 7);
  solid(pen, "M46 54L50 28L74 44Z", color, [28, 54]);
};

const scene = (sky: Color, draw: (pen: Pen) => void): PictureData =>
  banner({ width: 168, height: 156, sky, hills: [[112, 18, shade(sky, -0.35)]], scene: draw });

/** What the lessons are about. */
const lessons: Readonly<Record<string, PictureData>> = {
  "Aiguide/yxjc_tb_3": scene("#7fd0ff", (pen) => {
    hero(pen, 13040, 84, 0.8);
    for (const [x, y] of [
      [36, 42],
      [84, 26],
      [132, 42],
    ] as const)
      star(pen, x, y);
  }),
  "Aiguide/yxjc_tb_8": scene("#8fdc9a", (pen) => {
    hero(pen, 11010, 46);
    hero(pen, 11010, 122);
    arrow(pen, palette.yellow);
  }),
  "Aiguide/yxjc_tb_9": scene("#ffb45e", (pen) => {
    boss(pen, 101);
    for (const x of [66, 80]) cord(pen, `M${x} 28Q${x + 12} 44 ${x} 60`, palette.yellow, 5);
    hero(pen, 20001, 40);
  }),
  "Aiguide/yxjc_tb_6": scene("#b5a0f0", (pen) => {
    boss(pen, 105);
    hero(pen, 15001, 44, 0.7);
  }),
  "Aiguide/yxjc_tb_5": scene("#5f86d8", (pen) => {
    boss(pen, 106);
    hero(pen, 11004, 44);
    // Has to follow the hero: at an alpha of 0.6 the hero shows through the block, whose middle,
    // 12 + 64 / 2, is the hero's x of 44.
    pen.box(12, 62, 64, 78, 12, { fill: "#c8f0ff", alpha: 0.6, line: "#ffffff", lineWidth: 4 });
  }),
  "Aiguide/yxjc_tb_7": scene("#9a5a78", (pen) => {
    boss(pen, 107);
    hero(pen, 11004, 44);
    pen.path(round(44, 104, 30), { line: palette.red, lineWidth: 6 });
    pen.path("M44 66V88M44 120V142M6 104H28M60 104H82", { line: palette.red, lineWidth: 6 });
  }),
};

export default lessons;
