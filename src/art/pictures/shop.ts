/*
 * Builds the shop's packs by repeating one picture from another module in a heap, either loose or
 * in a crate. pieceOf turns such a picture into a draw function centered on the origin, heap
 * places copies of it, and loose and crated wrap the result as an icon. The record at the end
 * picks piece, heap and color for each path; cards, the bonus label and the glow are drawn
 * directly.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { rounded, shade } from "../shade";
import { block, icon, solid } from "../shapes";
import { LINE, palette, RADIUS } from "../style";
import coins from "./coins";
import gems from "./gems";
import tickets from "./tickets";

/**
 * Where a piece's center goes, how large it is and how far it is turned; without an angle it stays
 * upright.
 */
type Place = readonly [x: number, y: number, scale: number, angle?: number];

/** Packs grow from a handful to a mountain: later pieces lie before earlier ones. */
const heaps: readonly (readonly Place[])[] = [
  [
    [34, 56, 0.5, -14],
    [66, 58, 0.54, 12],
  ],
  [
    [50, 36, 0.46],
    [28, 62, 0.48, -16],
    [72, 62, 0.48, 14],
    [50, 68, 0.54],
  ],
  [
    [36, 32, 0.42, -12],
    [64, 32, 0.42, 12],
    [20, 58, 0.42, -20],
    [80, 58, 0.42, 20],
    [50, 52, 0.5],
    [34, 74, 0.48, -8],
    [67, 74, 0.48, 8],
  ],
];

/** What the larger packs come in. */
function crate(pen: Pen, color: Color): void {
  solid(pen, block(10, 54, 80, 38, 6), color, [54, 92]);
  for (const y of [66, 79]) pen.path(`M14 ${y}H86`, { line: shade(color, -0.3), lineWidth: 3 });
  for (const x of [16, 76])
    solid(pen, block(x, 54, 8, 38, 2), shade(palette.yellow, -0.15), [54, 92]);
}

type Draw = (pen: Pen) => void;

/** What another picture shows, around the point (0, 0). */
const pieceOf = (picture?: PictureData): Draw => {
  const source = picture?.source;
  // The shift brings the point (50, 50) to the origin, so that a heap's scale and angle act around
  // the middle of the piece. A picture that is absent, or whose source is no function, draws
  // nothing.
  return (pen) => typeof source === "function" && pen.within(-50, -50, 1, 0, () => source(pen));
};

const heap = (pen: Pen, draw: Draw, places: readonly Place[]): void => {
  for (const [x, y, scale, angle = 0] of places) pen.within(x, y, scale, angle, () => draw(pen));
};

const loose = (draw: Draw, size: number) => icon((pen) => heap(pen, draw, heaps[size] ?? []), 130);

/**
 * Pulls the heap together and lifts it so that it fits the crate. The first place of the smallest
 * heap, 34, 56 at scale 0.5, becomes 37.2, 40 at 0.425, with its angle kept.
 */
const crated = (draw: Draw, size: number, color: Color) =>
  icon((pen) => {
    const places = heaps[size] ?? [];
    const raised = places.map(
      ([x, y, scale, angle]): Place => [50 + 0.8 * (x - 50), y - 16, 0.85 * scale, angle],
    );
    // The pieces go before the crate, whose front then hides their lower parts and makes them seem
    // to lie inside.
    heap(pen, draw, raised);
    crate(pen, color);
  }, 130);

/**
 * These are looked up once, while the module loads, so the three imported records must be filled
 * by then.
 */
const diamond = pieceOf(gems["ItemIcon/diamond"]);
const coin = pieceOf(coins["ItemIcon/gold"]);
const voucher = pieceOf(tickets["ItemIcon/voucher"]);

/** The ground of a gift bag: a bright card with a ribbon tied around it. */
const bag = (color: Color): PictureData => ({
  width: 120,
  height: 120,
  borders: [34, 34, 34, 34],
  source(pen) {
    pen.box(0, 0, 120, 120, RADIUS, { fill: palette.ink });
    // The 112 is written out and leaves equal margins only while LINE is 4.
    pen.box(LINE, LINE, 112, 112, RADIUS - LINE, { fill: shade(color, 0.35) });
    pen.box(8, 8, 104, 104, RADIUS - 8, { fill: rounded(shade(color, -0.25), 8, 112, 0.2) });
  },
});

/**
 * The number in a path is not the index of a heap: gold2 takes heap 2, while diamonds2 takes heap
 * 1. The index must be 0 to 2, as any other gives an empty heap.
 */
const shop: Readonly<Record<string, PictureData>> = {
  "shop/diamonds1": loose(diamond, 0),
  "shop/diamonds2": loose(diamond, 1),
  "shop/diamonds3": loose(diamond, 2),
  "shop/diamonds4": crated(diamond, 0, "#c98a4b"),
  "shop/diamonds5": crated(diamond, 1, palette.violet),
  "shop/diamonds6": crated(diamond, 2, palette.red),
  "shop/gold1": loose(coin, 0),
  "shop/gold2": loose(coin, 2),
  "shop/gold3": crated(coin, 2, palette.violet),
  "shop/vouchers1": loose(voucher, 0),
  "shop/vouchers2": loose(voucher, 1),
  "shop/vouchers3": loose(voucher, 2),
  "shop/vouchers4": crated(voucher, 2, palette.violet),
  /** Tells what a first purchase brings besides. */
  "shop/bonus": {
    width: 250,
    height: 62,
    source(pen) {
      solid(pen, block(6, 6, 238, 50, 14), palette.red, [6, 56]);
    },
  },
  /** Behind goods that have no frame. */
  "shop/glow": {
    width: 124,
    height: 124,
    source(pen) {
      // The discs overlap, so the glow gathers toward the middle: 1 - 0.88 × 0.84 × 0.8 is about
      // 0.41 there, against 0.12 at the rim.
      for (const [radius, alpha] of [
        [60, 0.12],
        [48, 0.16],
        [36, 0.2],
      ] as const)
        pen.ellipse(62, 62, radius, radius, { fill: palette.rim, alpha });
    },
  },
  "shop/bag_blue": bag(palette.blue),
  "shop/bag_green": bag(palette.green),
  "shop/bag_violet": bag(palette.violet),
  "shop/bag_orange": bag(palette.orange),
};

export default shop;
