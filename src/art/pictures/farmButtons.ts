/*
 * Draws the buttons of the farm's screen and the marks on it. Each entry of the table is a plain
 * drawing function, and the export wraps it in an icon and puts "farm/button/" before its key, so
 * renaming a key renames the picture. Sprites, the mushroom house and the basket are shared
 * helpers, placed and scaled by the pen. The two hearts are added separately, because they differ
 * in nothing but color.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { mushroomHouse } from "../farm/rooms";
import { type SpriteKind, spriteLooks, wholeSprite } from "../farm/sprites";
import { rounded, shade } from "../shade";
import { block, cord, gleam, icon, round, solid } from "../shapes";
import { palette } from "../style";
import { turning } from "./farmNests";
import { person } from "./lobby";

/* What leads on from the farm's screen, and the marks on it. */

const { ink, yellow, red, green, violet } = palette;
const WOOD = "#c98449";

const sprite = (pen: Pen, kind: SpriteKind, x: number, y: number, size: number): void =>
  pen.within(x, y, size, 0, () => wholeSprite(spriteLooks[kind])(pen));

/**
 * One outline serves both states, so a button that changes from one to the other doesn't jump.
 */
const HEART = "M50 90C10 62 6 40 14 26C24 10 42 14 50 32C58 14 76 10 86 26C94 40 90 62 50 90Z";

const heart = (color: Color): PictureData =>
  icon((pen) => {
    solid(pen, HEART, color, [14, 90], 3);
    gleam(pen, "M22 40Q22 27 32 24", 7);
  });

const STRAW = "#efb551";

function basket(pen: Pen): void {
  solid(pen, "M10 54H90L80 88Q79 93 73 93H27Q21 93 20 88Z", STRAW, [54, 93]);
  pen.path("M18 66H82M21 78H79M34 58L37 90M50 58V90M66 58L63 90", {
    line: shade(STRAW, -0.4),
    lineWidth: 3.5,
  });
  // The rim comes last and covers the upper ends of the weave.
  solid(pen, block(5, 48, 90, 13, 6), shade(STRAW, 0.2), [48, 61]);
}

const drawings: Readonly<Record<string, (pen: Pen) => void>> = {
  /** A stall that opens at night. */
  market(pen) {
    solid(pen, block(16, 40, 68, 50, 8), "#8f6ad9", [40, 90]);
    solid(pen, block(26, 48, 48, 28, 5), "#38246e", [48, 76]);
    solid(pen, "M54 54a10 10 0 1 0 8 16a12 12 0 0 1 -8 -16Z", yellow, [54, 72]);
    solid(pen, block(10, 76, 80, 15, 6), "#b193f0", [76, 91]);
    // Five half rounds of 17.6 make 88, the way back from x = 94 to x = 6 along the lower edge of
    // the awning.
    const scallops = "a8.8 9 0 0 1 -17.6 0".repeat(5);
    solid(pen, `M18 10H82L94 38V42${scallops}V38Z`, violet, [10, 52]);
    // These are the second and the fourth of five stripes. At the top one is 64 / 5 = 12.8 wide,
    // so they start at 18 + 12.8 = 30.8 and 18 + 38.4 = 56.4; at the bottom, with 17.6 each, at
    // 23.6 and 58.8.
    for (const [top, bottom] of [
      [30.8, 23.6],
      [56.4, 58.8],
    ] as const)
      pen.path(`M${top} 10h12.8L${bottom + 17.6} 38v4a8.8 9 0 0 1 -17.6 0v-4Z`, {
        fill: rounded("#ffe9a0", 10, 52),
      });
  },
  gift(pen) {
    solid(pen, "M50 30Q24 34 20 18T50 28Q76 4 80 18T50 30Z", yellow, [8, 32]);
    solid(pen, block(12, 44, 76, 48, 8), green, [44, 92]);
    solid(pen, block(5, 28, 90, 22, 7), green, [28, 50]);
    // The ribbon crosses both box and lid, so it has to follow them.
    pen.box(42, 30, 16, 60, 0, { fill: rounded(yellow, 30, 90) });
    solid(pen, "M73 54L92 74H82V92H64V74H54Z", "#ffffff", [54, 92]);
  },
  /** A brush that has just painted. */
  skins(pen) {
    solid(
      pen,
      "M50 12C80 12 96 32 94 54C92 70 76 66 68 68C56 72 66 86 52 90C26 94 6 74 6 52C6 28 26 12 50 12Z",
      "#ffdfa8",
      [12, 90],
    );
    for (const [x, y, color] of [
      [30, 34, red],
      [54, 27, yellow],
      [76, 41, green],
      [22, 57, palette.blue],
      [36, 75, violet],
    ] as const) {
      pen.ellipse(x, y, 8, 7, { fill: color, line: ink, lineWidth: 3 });
    }
  },
  /** A notebook. */
  records(pen) {
    solid(pen, block(18, 8, 66, 84, 9), palette.orange, [8, 92], 2);
    solid(pen, block(30, 17, 46, 66, 4), "#fffbe8", [17, 83]);
    // The last line stops at 56 instead of 68, as the end of a text does.
    for (const y of [32, 45, 58, 71])
      pen.path(`M38 ${y}H${y === 71 ? 56 : 68}`, { line: "#a9b0d6", lineWidth: 5 });
    // The rings reach over the left edge of the cover at x = 18, half outside and half on it.
    for (const y of [24, 42, 60, 78]) cord(pen, `M13 ${y}H27`, "#dfe7f7", 4);
  },
  /** Somebody looks in. */
  visitors(pen) {
    solid(pen, "M14 92V34Q14 8 50 8T86 34V92Z", WOOD, [8, 92]);
    // The view is laid into the wooden frame, first sky, then grass, and the visitor comes last to
    // stand in front of both.
    pen.path("M24 92V38Q24 18 50 18T76 38V92Z", { fill: "#8fe0ff" });
    pen.path("M24 92V72Q50 62 76 72V92Z", { fill: "#7fd94f" });
    pen.within(11, 13, 0.78, 0, () => person(pen, 50, 48, "#7a4a2b", red));
  },
  friends(pen) {
    sprite(pen, "pond", 70, 52, 0.58);
    sprite(pen, "default", 36, 66, 0.72);
    solid(
      pen,
      "M76 98C56 86 58 72 66 72Q73 72 76 79Q79 72 86 72C94 72 96 86 76 98Z",
      red,
      [72, 98],
    );
  },
  /** Where the sprites live. */
  home: mushroomHouse,
  /** A basket full of sprites. */
  harvest(pen) {
    sprite(pen, "default", 31, 38, 0.54);
    sprite(pen, "default", 69, 38, 0.54);
    // Drawn after the sprites, so that they look out from behind the rim.
    basket(pen);
  },
  /** Into the basket with it. */
  pick(pen) {
    // Here the basket comes first and 6 lower, since the sprite is still above it and must not be
    // covered.
    pen.within(0, 6, 1, 0, () => basket(pen));
    sprite(pen, "default", 50, 36, 0.5);
    // The factor mirrors the strokes around x = 50: 18 and 82, 8 and 92.
    for (const side of [-1, 1])
      pen.path(`M${50 + 32 * side} 18V36M${50 + 42 * side} 28V40`, {
        line: "#ffffff",
        lineWidth: 5,
      });
  },
  flip: (pen) => turning(pen, palette.orange),
  follow(pen) {
    solid(pen, "M50 6L63 34L94 38L71 59L77 90L50 75L23 90L29 59L6 38L37 34Z", yellow, [6, 90], 3);
    gleam(pen, "M24 42L42 39L48 26", 5);
  },
  /** At whose farm sprites lie about. */
  pickable(pen) {
    sprite(pen, "default", 46, 62, 0.9);
    // The red mark overlaps the sprite at the upper right, so it follows it.
    solid(pen, round(78, 24, 19), red, [5, 43]);
    pen.path("M78 13V25M78 34V34.5", { line: "#ffffff", lineWidth: 7 });
  },
};

/** "farm/button/market" and so on. */
export default {
  ...Object.fromEntries(
    Object.entries(drawings).map(([name, draw]) => [`farm/button/${name}`, icon(draw)]),
  ),
  "farm/button/like": heart("#ffffff"),
  "farm/button/liked": heart(red),
} satisfies Record<string, PictureData>;
