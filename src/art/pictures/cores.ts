import type { Color, Pen, PictureData } from "@/engine";
import { CYAN, gem } from "../gem";
import { rounded, shade } from "../shade";
import { block, gleam, icon, round, sign, solid } from "../shapes";
import { palette } from "../style";
import { standing } from "./portraits";
import { frameColors } from "./quality";

const STEEL = "#8d98c4";

/** What drives a toy: a glowing gem in a cogwheel. */
function core(pen: Pen, color: Color): void {
  for (let angle = 0; angle < 360; angle += 45) {
    pen.within(50, 50, 1, angle, () => solid(pen, block(-8, -46, 16, 20, 4), STEEL, [-60, 0]));
  }
  solid(pen, round(50, 50, 36), STEEL, [14, 86]);
  pen.ellipse(50, 50, 30, 30, { fill: shade(STEEL, -0.45) });
  gem(pen, color);
}

/** A case with a handle. */
export const coreBox = (size?: number): PictureData =>
  icon((pen) => {
    pen.path("M34 24V14H66V24", { line: palette.ink, lineWidth: 16 });
    pen.path("M34 24V14H66V24", { line: shade(STEEL, -0.2), lineWidth: 8 });
    solid(pen, block(6, 24, 88, 62, 12), palette.red, [24, 86], 6);
    solid(pen, "M6 50V62H94V50Z", STEEL, [46, 66]);
    pen.within(16, 21, 0.68, 0, () => gem(pen, CYAN));
    gleam(pen, "M17 34H30", 5);
  }, size);

const others: Readonly<Record<string, PictureData>> = {
  "ItemIcon/core_box": coreBox(),
  "ItemIcon/random_core": icon((pen) => {
    core(pen, palette.yellow);
    sign(pen, { letter: "?" }, 50, 50, palette.yellow, 1);
  }),
};

const colors = [CYAN, "#ff7c6b", "#8ee04e"];
const qualities = Object.values(frameColors);

/** Cores stand on a diamond, not on a square as everything else does. */
function diamond(color: Color): PictureData {
  const corners = (inset: number) =>
    `M60 ${inset}L${120 - inset} 60L60 ${120 - inset}L${inset} 60Z`;
  return {
    width: 120,
    height: 120,
    source(pen) {
      for (const [line, lineWidth] of [
        [palette.ink, 16],
        [shade(color, -0.25), 8],
        [color, 4],
      ] as const) {
        pen.path(corners(10), { line, lineWidth });
      }
      pen.path(corners(16), { fill: rounded(shade(color, -0.3), 0, 120, 0.25) });
    },
  };
}

/** The number of the core's place on its card. */
function place(color: Color, number: string): PictureData {
  return {
    width: 40,
    height: 40,
    source(pen) {
      solid(pen, round(20, 20, 15), color, [5, 35]);
      sign(pen, { letter: number }, 20, 21, color, 0.5);
    },
  };
}

/** Whose core it is can be seen at once: the hero looks over it. */
function ofHero(pen: Pen, color: Color, hero: (pen: Pen) => void): void {
  pen.within(50, 112, 0.98, 0, () => hero(pen));
  pen.within(60, 60, 0.36, 0, () => core(pen, color));
}

/** "core/11010/2" is the second core of that card. */
function coreAt(path: string): PictureData | null {
  const [, part, quality, slot = ""] =
    /^CollectCore\/core_(lingxing|level)_([0-3])(?:_([123]))?$/.exec(path) ?? [];
  const ground = qualities[Number(quality)];
  if (ground) return part === "level" ? place(ground, slot) : diamond(ground);
  const [, card, own] = /^core\/(\d+)\/([123])$/.exec(path) ?? [];
  const color = colors[Number(own) - 1];
  const hero = color && standing(`spine/hero/${card}`);
  return hero ? icon((pen) => ofHero(pen, color, hero)) : null;
}

export default [others, coreAt];
