import type { Color, Pen, PictureData } from "@/engine";
import { shade } from "../shade";
import { block, round, type Sign, sign, solid } from "../shapes";
import { LINE, palette } from "../style";
import { frameColors } from "./quality";

/* What is laid over an item or stuck to its edge. */

/** Of the frame around an item. */
const SIZE = 120;

const { ink } = palette;

function overlay(draw: (pen: Pen) => void): PictureData {
  return { width: SIZE, height: SIZE, source: draw };
}

function veil(pen: Pen): void {
  pen.box(2, 2, SIZE - 4, SIZE - 4, 26, { fill: ink, alpha: 0.6 });
}

function lock(pen: Pen): void {
  pen.path("M46 56V44a14 14 0 0 1 28 0V56", { line: ink, lineWidth: 17 });
  pen.path("M46 56V44a14 14 0 0 1 28 0V56", { line: "#d5dcf2", lineWidth: 9 });
  solid(pen, block(36, 54, 48, 36, 9), palette.yellow, [54, 90]);
  pen.path("M60 64a5 5 0 0 1 3 9l1 7h-8l1 -7a5 5 0 0 1 3 -9Z", { fill: ink });
}

/** Stands around the frame. */
function ring(pen: Pen, color: Color): void {
  for (const [line, lineWidth] of [
    [ink, 16],
    [color, 9],
    [shade(color, 0.6), 3],
  ] as const) {
    pen.box(8, 8, SIZE - 16, SIZE - 16, 21, { line, lineWidth });
  }
}

function badge(pen: Pen, what: Sign, x: number, y: number, radius: number, color: Color): void {
  solid(pen, round(x, y, radius), color, [y - radius, y + radius]);
  sign(pen, what, x, y, color, radius / 28);
}

/** Two characters on a little flag. */
function tag(text: string, color: Color): PictureData {
  return {
    width: 64,
    height: 38,
    source(pen) {
      solid(pen, block(LINE, LINE, 64 - 2 * LINE, 38 - 2 * LINE, 10), color, [LINE, 38 - LINE]);
      sign(pen, { letter: text }, 32, 19, color, 0.52);
    },
  };
}

const marks: Readonly<Record<string, PictureData>> = {
  /** Stretched, it covers things of any size. */
  "UI/veil": { ...overlay(veil), borders: [30, 30, 30, 30] },
  "UI/lock": overlay(lock),
  "UI/item_locked": overlay((pen) => {
    veil(pen);
    lock(pen);
  }),
  "UI/item_received": overlay((pen) => {
    veil(pen);
    badge(pen, "check", 60, 60, 27, palette.green);
  }),
  "UI/item_claimable": overlay((pen) => ring(pen, palette.yellow)),
  /** What is looked at; a tick would call it done. */
  "UI/item_chosen": overlay((pen) => ring(pen, palette.text)),
  "UI/item_selected": overlay((pen) => {
    ring(pen, palette.green);
    badge(pen, "check", 100, 20, 16, palette.green);
  }),
  "UI/item_tick": {
    width: 60,
    height: 60,
    source: (pen) => badge(pen, "check", 30, 30, 24, palette.green),
  },
  "UI/tag_new": tag("新", palette.red),
  /** Of the card that did most in a fight. */
  "UI/tag_best": tag("最佳", palette.orange),
  "UI/tag_skin": tag("皮肤", palette.pink),
  "UI/tag_claim": tag("领取", palette.green),
  /** Of a first purchase. */
  "UI/tag_double": tag("双倍", palette.red),
};

const qualities = Object.values(frameColors);

function itemMark(path: string): PictureData | null {
  const [, quality] = /^ItemIcon\/tip_zixuan_([0-3])$/.exec(path) ?? [];
  if (quality) return tag("自选", qualities[Number(quality)]!);
  return null;
}

export default [marks, itemMark];
