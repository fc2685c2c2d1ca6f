/*
 * Draws the banners and tabs of activities from small emblems. An emblem is a function that paints
 * within about 100 by 100 units; `banner` places it, enlarged, on a colored ground, and `icon`
 * makes the tab from the same function, so a change to an emblem shows in both. The table
 * `emblems` is turned into records by path at the end, which is the form in which pictures are
 * looked up. Shapes are painted back to front, so the order of calls decides what hides what.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { rounded, shade } from "../shade";
import { block, cord, gleam, icon, round, sign, solid } from "../shapes";
import { LINE, palette, RADIUS } from "../style";
import { slice } from "../wheel";

/** On a page's banner, and on its tab. */
type Emblem = (pen: Pen) => void;

const WIDTH = 580;
/**
 * The size of a banner. An emblem enlarged to 128 and placed at 20 ends at 148, which leaves 20
 * below it as well.
 */
const HEIGHT = 168;

/** Behind the words at the top of a page: its emblem stands on the left. */
const banner = (color: Color, emblem: Emblem): PictureData => ({
  width: WIDTH,
  height: HEIGHT,
  source(pen) {
    pen.box(0, 0, WIDTH, HEIGHT, RADIUS, { fill: palette.ink });
    // Inset by `LINE` on every side, so the ink box beneath shows as an edge of that width.
    const room = [LINE, LINE, WIDTH - 2 * LINE, HEIGHT - 2 * LINE, RADIUS - 2] as const;
    pen.box(...room, { fill: rounded(color, 0, HEIGHT, 0.2) });
    const ground = HEIGHT - LINE;
    // Four low hills, each 120 wide and 30 high. Their centers are 94 apart, so neighbors overlap
    // by 26 and look denser there, being half transparent. The first begins at 160, to the right
    // of the emblem, and they stand on the inner edge so as not to cover the ink.
    for (const x of [220, 314, 408, 502])
      pen.path(`M${x - 60} ${ground}A60 30 0 0 1 ${x + 60} ${ground}Z`, {
        fill: shade(color, 0.15),
        alpha: 0.5,
      });
    pen.within(20, 20, 1.28, 0, () => emblem(pen));
  },
});

/** A coin that grows out of a pot. */
const growFund: Emblem = (pen) => {
  // Ink 12 wide under green 6 wide leaves an edge of 3 on either side. The coin later hides the
  // top of the stem, and the pot's rim begins where it ends, at 62.
  pen.path("M50 62V34", { line: palette.ink, lineWidth: 12 });
  pen.path("M50 62V34", { line: palette.green, lineWidth: 6 });
  for (const side of [-1, 1])
    solid(
      pen,
      `M50 56Q${50 + 26 * side} 58 ${50 + 30 * side} 36Q${50 + 6 * side} 36 50 56Z`,
      palette.green,
      [36, 58],
    );
  solid(pen, round(50, 24, 19), palette.yellow, [5, 43]);
  sign(pen, "star", 50, 24, palette.yellow, 0.5);
  solid(pen, block(24, 62, 52, 12, 4), palette.red, [62, 74]);
  solid(pen, "M28 74H72L66 96H34Z", palette.red, [74, 96]);
  gleam(pen, "M36 80L38 90", 4);
};

/** A star that wears a crown. */
const starVip: Emblem = (pen) => {
  solid(
    pen,
    "M50 22L62 47L90 51L70 70L75 97L50 84L25 97L30 70L10 51L38 47Z",
    palette.yellow,
    [22, 97],
  );
  // The crown reaches down to 30 and is drawn second, so it covers the star's tip at 22.
  solid(pen, "M32 30L28 6L41 16L50 2L59 16L72 6L68 30Z", palette.violet, [2, 30]);
  gleam(pen, "M24 56L40 52", 5);
};

/** Two who share a coin. */
const coopFund: Emblem = (pen) => {
  for (const [x, color] of [
    [30, palette.blue],
    [70, palette.green],
  ] as const) {
    // The bodies span 8 to 52 and 48 to 92, so they overlap by 4 in the middle; the coin, drawn
    // last, lies over that seam.
    solid(pen, `M${x - 22} 78Q${x - 22} 46 ${x} 46Q${x + 22} 46 ${x + 22} 78Z`, color, [46, 78]);
    solid(pen, round(x, 28, 16), "#ffd9b0", [12, 44]);
  }
  solid(pen, round(50, 74, 21), palette.yellow, [53, 95]);
  sign(pen, "star", 50, 74, palette.yellow, 0.55);
};

/** A letter to a friend. */
const invites: Emblem = (pen) => {
  solid(pen, block(8, 24, 84, 60, 8), "#f4f1ff", [24, 84]);
  pen.path("M12 30L50 60L88 30", { line: palette.ink, lineWidth: 5 });
  // The seal sits over the tip of the flap at 50, 60, and so has to come after the lines.
  solid(pen, round(50, 62, 17), palette.red, [45, 79]);
  sign(pen, "heart", 50, 63, palette.red, 0.5);
};

/**
 * The path of one horn, mirrored around x = 50 by a side of -1 or 1. For 1 it starts at 66, 30 and
 * its tip is at 90, 4.
 */
const horn = (side: number): string =>
  `M${50 + 16 * side} 30Q${50 + 44 * side} 28 ${50 + 40 * side} 4Q${50 + 26 * side} 14 ${50 + 8 * side} 20Z`;

/** The head of something large, in the color of its skin. */
const monster = (pen: Pen, color: Color): void => {
  // Horns come before the head, which then covers their roots.
  for (const side of [-1, 1]) solid(pen, horn(side), "#f1e4c6", [4, 30]);
  solid(
    pen,
    "M16 46Q16 18 50 18Q84 18 84 46Q84 66 74 76Q64 90 50 90Q36 90 26 76Q16 66 16 46Z",
    color,
    [18, 90],
  );
  for (const side of [-1, 1]) {
    // The inner corner of each eye is at 48 and the outer one at 38, that is higher, which makes
    // the look angry.
    pen.path(
      `M${50 + 8 * side} 48L${50 + 28 * side} 38Q${50 + 26 * side} 56 ${50 + 12 * side} 55Z`,
      { fill: palette.yellow, line: palette.ink, lineWidth: 3 },
    );
  }
  pen.path("M30 68H70L64 78L57 70L50 80L43 70L36 78Z", {
    fill: "#ffffff",
    line: palette.ink,
    lineWidth: 3,
  });
};

const worldBoss: Emblem = (pen) => monster(pen, palette.green);

/** Two have come to fight it. */
const raidBoss: Emblem = (pen) => {
  for (const side of [-1, 1]) {
    // For side 1 the blade runs from 8, 6 to 84, 86, and its guard crosses it near that lower end.
    // The other sword is the mirror image.
    cord(pen, `M${50 - 42 * side} 6L${50 + 34 * side} 86`, "#dfe6f5", 7);
    cord(pen, `M${50 + 24 * side} 92L${50 + 42 * side} 74`, palette.orange, 6);
  }
  // Drawn last, to hide where the blades cross. At 0.76 of its size the head needs an offset of 12
  // to stay centered on 50.
  pen.within(12, 8, 0.76, 0, () => monster(pen, palette.red));
};

/** A hero's card with a crown. */
const legendGame: Emblem = (pen) => {
  pen.within(22, 22, 0.9, -0.2, () => solid(pen, block(0, 0, 50, 70, 8), palette.violet, [0, 70]));
  solid(pen, block(34, 16, 52, 74, 8), palette.yellow, [16, 90]);
  // The darker field leaves a frame of 8 on each side of the card: 34 + 8 = 42 and 52 - 16 = 36.
  pen.box(42, 24, 36, 58, 5, { fill: shade(palette.yellow, -0.25) });
  sign(pen, "crown", 60, 52, palette.yellow, 0.75);
  gleam(pen, "M40 24V40", 4);
};

/** A calendar's sheet, with a coin on it. */
const cumulativeRecharge: Emblem = (pen) => {
  solid(pen, block(8, 14, 74, 76, 10), "#ffffff", [14, 90]);
  // The upper corners have the same radius of 10 as the sheet below, so the red strip follows its
  // outline; its lower edge is straight.
  solid(pen, "M18 14H72a10 10 0 0 1 10 10V36H8V24a10 10 0 0 1 10 -10Z", palette.red, [14, 36]);
  for (const x of [28, 62]) solid(pen, block(x - 4, 5, 8, 18, 4), palette.grey, [5, 23]);
  // Only one day in the second row, since the coin fills the rest of it.
  for (const [x, y] of [
    [24, 50],
    [45, 50],
    [66, 50],
    [24, 70],
  ] as const)
    pen.box(x - 7, y - 6, 14, 12, 3, { fill: palette.softText });
  solid(pen, round(68, 72, 25), palette.yellow, [47, 97]);
  sign(pen, "star", 68, 72, palette.yellow, 0.7);
};

/** A present with a trophy on it. */
const seasonGift: Emblem = (pen) => {
  solid(pen, block(12, 46, 76, 48, 6), palette.red, [46, 94]);
  // The lid is 6 wider than the box on either side and is drawn over its upper edge.
  solid(pen, block(6, 34, 88, 18, 6), palette.red, [34, 52]);
  // Runs from 37 to 91, 3 short of the lid's top and the box's bottom, so their outlines stay
  // visible.
  pen.box(43, 37, 14, 54, 2, { fill: palette.yellow });
  solid(pen, round(50, 26, 21), palette.yellow, [5, 47]);
  sign(pen, "crown", 50, 26, palette.yellow, 0.6);
};

/** A bag of riches for each day. */
const valuePack: Emblem = (pen) => {
  solid(pen, "M34 28Q8 54 12 80Q14 94 30 94H70Q86 94 88 80Q92 54 66 28Z", palette.violet, [28, 94]);
  solid(pen, "M34 26L26 8L42 13L50 6L58 13L74 8L66 26Z", palette.violet, [6, 26]);
  // The band covers the gap between the bag, which begins at 28, and its ruffle, which ends at 26.
  pen.path("M32 28H68", { line: palette.ink, lineWidth: 12 });
  pen.path("M32 28H68", { line: palette.yellow, lineWidth: 6 });
  sign(pen, { letter: "7" }, 50, 62, palette.violet, 0.9);
};

/** Coins that pile up, and a gift for them. */
const cumulativeGift: Emblem = (pen) => {
  // From the bottom up, so that each coin lies on the one below and hides its upper half.
  for (const y of [84, 72, 60])
    solid(pen, round(32, y, 25, 12), palette.yellow, [y - 12, y + 12], 5);
  solid(pen, block(42, 46, 50, 46, 6), palette.red, [46, 92]);
  solid(pen, block(38, 34, 58, 16, 5), palette.red, [34, 50]);
  pen.box(62, 36, 10, 54, 0, { fill: palette.highlight });
  for (const side of [-1, 1])
    solid(
      pen,
      `M67 34Q${67 + 6 * side} 10 ${67 + 24 * side} 18Q${67 + 26 * side} 32 67 34Z`,
      palette.yellow,
      [12, 34],
    );
};

/** A wheel of four colors, with a hand that stops it. */
const diamondLottery: Emblem = (pen) => {
  const colors = [palette.blue, palette.violet, palette.teal, palette.pink];
  solid(pen, round(50, 54, 42), palette.yellow, [12, 96]);
  // Colors are turned to 45, 135, 225 and 315 degrees. With a radius of 34 on a disc of 42 they
  // leave a yellow rim of 8.
  for (const [i, color] of colors.entries())
    pen.within(50, 54, 1, 90 * i + 45, () => pen.path(slice(34, 4), { fill: color }));
  // The hub covers the point where the colors meet, and the hand reaches over the rim down to 28;
  // both have to come after the colors.
  solid(pen, round(50, 54, 12), "#ffffff", [42, 66]);
  solid(pen, "M38 4H62L50 28Z", palette.red, [4, 28]);
};

/** Two cards that open doors. */
const paidCards: Emblem = (pen) => {
  pen.within(10, 22, 1, -0.15, () => solid(pen, block(0, 0, 70, 46, 8), palette.green, [0, 46]));
  solid(pen, block(18, 42, 74, 48, 8), palette.blue, [42, 90]);
  // The stripe has square ends, but starts at 52, below the card's round corners, which end at 50,
  // so nothing sticks out.
  pen.box(18, 52, 74, 10, 0, { fill: palette.ink });
  sign(pen, "star", 74, 76, palette.blue, 0.45);
};

/** By the last piece of their paths. */
/** A phone that got a message. */
const phone: Emblem = (pen) => {
  solid(pen, block(22, 6, 52, 88, 10), palette.blue, [6, 94]);
  pen.box(29, 17, 38, 60, 4, { fill: "#e8f4ff" });
  pen.ellipse(48, 85, 4, 4, { fill: "#e8f4ff" });
  solid(pen, round(74, 26, 18), palette.green, [8, 44]);
  pen.path("M65 26L72 33L84 20", { line: "#ffffff", lineWidth: 6 });
};

/** A knife in a target. */
const flyKnife: Emblem = (pen) => {
  // The largest ring first, or it would hide the smaller ones. Each shape's top and bottom follow
  // from its radius: 14 and 98 for 42.
  for (const [r, color] of [
    [42, palette.red],
    [29, "#ffffff"],
    [16, palette.red],
  ] as const)
    solid(pen, round(44, 56, r), color, [56 - r, 56 + r]);
  // Blade and handle lie on one diagonal, where x + y is 100; the point ends 2 from the middle of
  // the target in both directions.
  cord(pen, "M46 54L76 24", "#dfe6f5", 9);
  cord(pen, "M78 22L92 8", palette.orange, 9);
};

/** A day that is ticked off. */
const signIn: Emblem = (pen) => {
  solid(pen, block(12, 16, 76, 76, 10), "#ffffff", [16, 92]);
  // Shaped to the sheet's round corners of 10. The tick below stays clear of it, as the strip ends
  // at 38.
  solid(pen, "M22 16H78a10 10 0 0 1 10 10V38H12V26a10 10 0 0 1 10 -10Z", palette.blue, [16, 38]);
  for (const x of [32, 68]) solid(pen, block(x - 4, 6, 8, 20, 4), palette.grey, [6, 26]);
  cord(pen, "M32 64L46 78L70 50", palette.green, 10);
};

/** A screen that plays something, with a gift for whoever watches. */
const advertSignIn: Emblem = (pen) => {
  solid(pen, block(6, 14, 84, 60, 8), palette.violet, [14, 74]);
  pen.path("M36 28L64 44L36 60Z", { fill: "#ffffff" });
  // Comes after the screen, whose lower right corner it overlaps.
  solid(pen, block(54, 62, 40, 32, 5), palette.red, [62, 94]);
  pen.box(70, 64, 8, 28, 0, { fill: palette.yellow });
};

/** A lantern for the new year. */
const springSignIn: Emblem = (pen) => {
  // The cords reach under the caps, which are drawn last: the upper cord ends at 16 while its cap
  // covers 12 to 23, the lower one begins at 84 under a cap from 77 to 88.
  cord(pen, "M50 4V16", palette.yellow, 5);
  cord(pen, "M50 84V98", palette.yellow, 6);
  solid(pen, round(50, 50, 42, 34), palette.red, [16, 84]);
  for (const width of [14, 30])
    pen.ellipse(50, 50, width, 31, { line: palette.yellow, lineWidth: 3, alpha: 0.7 });
  solid(pen, block(32, 12, 36, 11, 4), palette.yellow, [12, 23]);
  solid(pen, block(32, 77, 36, 11, 4), palette.yellow, [77, 88]);
};

/**
 * The key ends both paths, `Activity/` and `Activity/tab/`. The color is only for the banner's
 * ground; the tab gets the emblem alone.
 */
const emblems: Readonly<Record<string, readonly [Color, Emblem]>> = {
  growFund: ["#3f8f6b", growFund],
  starVip: ["#5a48b8", starVip],
  diamondLottery: ["#2f6fb0", diamondLottery],
  cumulativeGift: ["#3d78c4", cumulativeGift],
  cumulativeRecharge: ["#b0506a", cumulativeRecharge],
  seasonGift: ["#a8663a", seasonGift],
  coopFund: ["#2f7f9e", coopFund],
  invites: ["#b8557a", invites],
  worldBoss: ["#4a7a3a", worldBoss],
  raidBoss: ["#9a3d4a", raidBoss],
  legendGame: ["#7a4fc0", legendGame],
  paidCards: ["#3a6fb8", paidCards],
  phone: ["#2f8f8a", phone],
  flyKnife: ["#8a4a3a", flyKnife],
  signIn: ["#3a7fc0", signIn],
  advertSignIn: ["#3f8f8a", advertSignIn],
  springSignIn: ["#b03a48", springSignIn],
};

/**
 * Each entry of the table gives two pictures. Those written out below don't fit that pattern: the
 * value pack's banner has a path unlike its tab's, and `cardLvGift` has a banner with an empty
 * emblem and no tab here. They follow the spread, so they would win over an equal path from the
 * table.
 */
export default {
  ...Object.fromEntries(
    Object.entries(emblems).flatMap(([name, [color, emblem]]) => [
      [`Activity/${name}`, banner(color, emblem)],
      [`Activity/tab/${name}`, icon(emblem)],
    ]),
  ),
  "Activity/sevendayvaluepack/mrcz_beijing": banner("#7346b0", valuePack),
  "Activity/tab/valuePack": icon(valuePack),
  // A hero stands on it.
  "Activity/cardLvGift": banner("#8a4fc0", () => {}),
} satisfies Record<string, PictureData>;
