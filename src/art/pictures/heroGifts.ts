/*
 * Paints the artwork of the hero gifts: wide banners, round shop offers, and the boxes, cards and
 * cells that come in four qualities. Small drawings such as `gift`, `jar`, `key` and `comb` work
 * on a field of about 100 by 100, and `offer` or `energyBox` scales them into place. `byQuality`
 * turns one drawing into a numbered series, and its results are spread into the exported record.
 * `banner` is exported too, for other pictures of the same layout.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { shade } from "../shade";
import { block, gleam, icon, round, type Sign, sign, solid } from "../shapes";
import { LINE, palette, qualityColors, RADIUS } from "../style";
import { card } from "./heroIllustrate";
import { standing } from "./portraits";

/* The hero gifts: their offers in the shop, what stands above each, and what it is played with. */

const { ink } = palette;
const [WIDTH, HEIGHT] = [550, 190];

/**
 * The position is the quality, from 0 on, and ends up in the paths. `signs` is read by the same
 * index, so both lists should stay equally long.
 */
const qualities = [palette.grey, qualityColors.blue, palette.violet, qualityColors.golden] as const;

function rays(pen: Pen, x: number, y: number): void {
  // 360 / 24 gives 15 rays. A ray opens about 15 degrees, which leaves gaps of about 9 between
  // them.
  for (let angle = 0; angle < 360; angle += 24) {
    pen.within(x, y, 1, angle, () => pen.path("M0 0L-11 -84H11Z", { fill: "#ffe27a", alpha: 0.3 }));
  }
}

type Figure = readonly [hero: string, x: number, y: number, scale: number];

/** Heroes in a light, at the right; the left is for texts. */
export const banner = (color: Color, figures: readonly Figure[] = []): PictureData => ({
  width: WIDTH,
  height: HEIGHT,
  // Light, shadow and heroes are layered in this order. Without figures it stops after the rays,
  // so no shadow lies on an empty stage.
  source(pen) {
    card(pen, WIDTH, HEIGHT, color);
    rays(pen, 430, 104);
    if (figures.length === 0) return;
    pen.ellipse(430, 164, 112, 13, { fill: ink, alpha: 0.35 });
    // Painted in list order, so the hero meant to stand in front goes last, as the larger middle
    // one does in the banner of three.
    for (const [id, x, y, scale] of figures) {
      // The lookup happens while painting. A hero for whom `standing` gives nothing is left out,
      // and the others still appear.
      pen.within(x, y, scale, 0, () => standing(`spine/hero/${id}`)?.(pen));
    }
  },
});

function gift(pen: Pen, color: Color): void {
  // The lid overlaps the box from 44 to 50, the ribbon crosses both, and the bow covers the
  // ribbon's upper end.
  solid(pen, block(14, 44, 72, 44, 8), color, [44, 88], 4);
  solid(pen, block(8, 28, 84, 22, 7), shade(color, 0.15), [28, 50]);
  pen.path("M50 28V88", { line: palette.yellow, lineWidth: 13 });
  solid(pen, "M50 27Q22 30 24 14Q28 0 50 27Q72 0 76 14Q78 30 50 27Z", palette.yellow, [4, 30]);
  gleam(pen, "M18 36H34", 4);
}

/** A jar that glows with energy. */
function jar(pen: Pen, color: Color): void {
  solid(pen, "M30 24Q10 36 12 60Q14 90 50 90T88 60Q90 36 70 24Z", shade(color, 0.35), [24, 90], 4);
  pen.path("M17 56Q34 48 50 56T83 56Q84 84 50 84T17 56Z", { fill: color });
  // The lid reaches down to 26 and so closes the jar, whose glass begins at 24.
  solid(pen, block(26, 10, 48, 16, 6), palette.orange, [10, 26]);
  sign(pen, "bolt", 50, 58, color, 0.9);
  gleam(pen, "M22 44Q24 36 32 32", 4);
}

function key(pen: Pen): void {
  // The shaft starts at 42, inside the ring, which reaches to 28 + 22 = 50 and is painted over it.
  solid(pen, "M42 44H90V56H84V68H74V56H66V64H56V56H42Z", palette.yellow, [44, 68]);
  solid(pen, `${round(28, 50, 22)}${round(28, 50, 9)}`, palette.yellow, [28, 72]);
  // Filled separately, so the hole is dark however a path of two circles gets filled.
  pen.path(round(28, 50, 9), { fill: ink });
  gleam(pen, "M14 44Q18 34 28 33", 4);
}

/**
 * `r` is the distance from the middle to a corner, and corners point left and right. 0.87
 * approximates half the square root of 3, which makes the sides equal: for r = 44 the flat edges
 * lie 38.28 above and below the middle.
 */
const hexagon = (x: number, y: number, r: number): string =>
  `M${x - r} ${y}L${x - r / 2} ${y - 0.87 * r}H${x + r / 2}L${x + r} ${y}L${x + r / 2} ${y + 0.87 * r}H${x - r / 2}Z`;

function comb(pen: Pen): void {
  for (const [x, y, color] of [
    [50, 26, palette.yellow],
    [26, 46, palette.blue],
    [74, 46, palette.violet],
    [50, 66, palette.teal],
  ] as const) {
    // Half the height is 0.87 * 19 = 16.5, rounded up to 17 for the shading.
    solid(pen, hexagon(x, y, 19), color, [y - 17, y + 17]);
  }
}

const offer = (color: Color, thing: (pen: Pen) => void): PictureData =>
  icon((pen) => {
    solid(pen, round(50, 50, 47), color, [3, 97]);
    // Fits a drawing of 100 by 100 into the disc: x runs from 14 to 86, y from 12 to 84.
    pen.within(14, 12, 0.72, 0, () => thing(pen));
  }, 156);

// --- The energy boxes ---

const [BOX, BOX_HEIGHT] = [250, 236];

const energyBox = (color: Color): PictureData => ({
  width: BOX,
  height: BOX_HEIGHT,
  source(pen) {
    card(pen, BOX, BOX_HEIGHT, shade(color, -0.55));
    pen.ellipse(BOX / 2, 178, 66, 11, { fill: ink, alpha: 0.4 });
    // The jar's middle lands on 50 + 1.5 * 50 = 125, half of BOX.
    pen.within(50, 22, 1.5, 0, () => jar(pen, color));
  },
});

const frame = (width: number, height: number, color: Color): PictureData => ({
  width,
  height,
  source(pen) {
    // A line reaches half its width to both sides, so an inset of 5 keeps the full 10 inside the
    // picture.
    pen.box(5, 5, width - 10, height - 10, RADIUS, { line: color, lineWidth: 10 });
  },
});

// --- The treasure ---

const signs: readonly Sign[] = ["tower", "leaf", "star", "crown"];

/** The back of a card in its frame. */
const treasureBox = (color: Color, mark: Sign): PictureData => ({
  width: 116,
  height: 104,
  source(pen) {
    card(pen, 116, 104, color);
    // The same distance, LINE + 7, on all four sides: 102 is 116 - 14, and 90 is 104 - 14.
    pen.box(LINE + 7, LINE + 7, 102 - 2 * LINE, 90 - 2 * LINE, RADIUS - 6, {
      line: shade(color, 0.4),
      lineWidth: 3,
    });
    sign(pen, mark, 58, 52, color, 1.25);
  },
});

// --- The skynet ---

const [CELL, CELL_HEIGHT] = [98, 86];

/**
 * Hands every drawing the same outline, so that a filled cell, its border and its selection fit
 * when laid over one another.
 */
const cell = (draw: (pen: Pen, path: string) => void): PictureData => ({
  width: CELL,
  height: CELL_HEIGHT,
  source: (pen) => draw(pen, hexagon(CELL / 2, CELL_HEIGHT / 2, 44)),
});

/**
 * Calls both functions once per quality with its index. A path built from `twmf_k${i}` gives the
 * keys ending in k0 to k3.
 */
const byQuality = (
  path: (quality: number) => string,
  draw: (color: Color, quality: number) => PictureData,
): Record<string, PictureData> =>
  Object.fromEntries(qualities.map((color, i) => [path(i), draw(color, i)]));

const pictures: Readonly<Record<string, PictureData>> = {
  "HeroIllustrate/pop/yxtj_qd_tupian": banner("#7a4fd0", [
    ["14130", 362, 158, 0.95],
    ["14090", 500, 158, 0.95],
    ["14040", 431, 168, 1.2],
  ]),
  "HeroIllustrate/energyBox/ylnlh_beijing": banner("#2b8f86"),
  "HeroIllustrate/HeroGiftTreasure/sgzbz_beijing": banner("#b0632c", [
    ["14070", 374, 160, 0.92],
    ["14170", 472, 160, 0.92],
  ]),
  "HeroIllustrate/Skynet/twmf_beijing": banner("#3a5fc4", [
    ["14010", 374, 160, 0.92],
    ["14092", 468, 160, 0.92],
  ]),

  /** By gift: its offer in the shop. */
  "HeroIllustrate/giftButtpns/1": offer("#7a4fd0", (pen) => {
    gift(pen, palette.red);
    // The badge reaches 110, past the gift's own field, but `offer` brings that to 14 + 0.72 * 110
    // = 93.2, still inside the icon.
    solid(pen, round(86, 86, 24), palette.green, [62, 110]);
    sign(pen, "check", 86, 86, palette.green, 0.8);
  }),
  "HeroIllustrate/giftButtpns/2": offer("#3a5fc4", (pen) =>
    pen.within(-6, -2, 1.12, 0, () => comb(pen)),
  ),
  "HeroIllustrate/giftButtpns/3": offer("#b0632c", key),
  "HeroIllustrate/giftButtpns/4": offer("#2b8f86", (pen) => jar(pen, palette.yellow)),

  /** Carries what is left of a price. */
  "HeroIllustrate/discount": {
    width: 88,
    height: 56,
    source(pen) {
      solid(pen, "M4 4H84V44L72 36L60 44L48 36L36 44L24 36L12 44L4 38Z", palette.red, [4, 44]);
    },
  },

  "HeroIllustrate/energyBox/ylnlh_biaoti": icon((pen) => jar(pen, palette.yellow), 150),
  ...byQuality((i) => `HeroIllustrate/energyBox/ylnlh_nlh_${i}`, energyBox),
  "HeroIllustrate/energyBox/ylnlh_nlh_zhihui": {
    width: BOX,
    height: BOX_HEIGHT,
    // Uses the outer corner radius of `card`, so this veil covers a box right up to its rounded
    // corners.
    source: (pen) =>
      pen.box(0, 0, BOX, BOX_HEIGHT, RADIUS + LINE, { fill: "#565a72", alpha: 0.75 }),
  },
  "HeroIllustrate/energyBox/ylnlh_nlh_xuanzhong": frame(BOX, BOX_HEIGHT, palette.highlight),

  "HeroIllustrate/HeroGiftTreasure/key": icon(key, 56),
  ...byQuality(
    (i) => `HeroIllustrate/HeroGiftTreasure/sgzbz_kp_${i}`,
    (color, i) => treasureBox(shade(color, -0.25), signs[i] ?? "star"),
  ),

  ...byQuality(
    (i) => `HeroIllustrate/Skynet/twmf_k${i}_1`,
    (color) => cell((pen, path) => solid(pen, path, shade(color, -0.55), [5, 81])),
  ),
  ...byQuality(
    (i) => `HeroIllustrate/Skynet/twmf_k${i}`,
    (color) => cell((pen, path) => pen.path(path, { line: color, lineWidth: 4 })),
  ),
  "HeroIllustrate/Skynet/twmf_xuanzhong": cell((pen, path) => {
    // The wider ink line goes first and shows 2.5 on either side of the bright one.
    pen.path(path, { line: ink, lineWidth: 12 });
    pen.path(path, { line: palette.highlight, lineWidth: 7 });
  }),
};

export default pictures;
