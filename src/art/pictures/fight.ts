/*
 * Supplies the small pictures of a fight, such as hearts, signs, life bars, rings for tower levels
 * and castles. Functions that take a color serve several variants, so the full and the lost heart
 * keep the same outline. Many are drawn in coordinates from 0 to about 100 and handed to icon;
 * bars, rings, the button and the red frame set their own width and height. The record at the end
 * gives them their names.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { rounded, shade } from "../shade";
import { icon, round, sign, solid } from "../shapes";
import { silver } from "../skeletons/fight";
import { palette, SHADOW } from "../style";

const { ink } = palette;

/** Where the wind-up toys come from. */
const chest = (pen: Pen): void => {
  const wood = "#a678e8";
  solid(pen, "M10 44V26Q10 6 50 6Q90 6 90 26V44Z", wood, [6, 44]);
  pen.path("M18 44V30Q20 15 50 15Q80 15 82 30V44Z", { fill: "#2a2154" });
  solid(pen, "M6 44H94V84Q94 92 86 92H14Q6 92 6 84Z", wood, [44, 92]);
  for (const x of [16, 74]) pen.box(x, 44, 10, 48, 0, { fill: palette.yellow });
  solid(pen, round(50, 62, 11), palette.yellow, [51, 73]);
  pen.path("M50 58V67", { line: ink, lineWidth: 5 });
};

/** What a player has to keep them from. */
const castle = (color: Color) => (pen: Pen) => {
  const stone = "#fff1d6";
  // The towers go first: their inner edges, at 28 and 72, lie behind the wall, which runs from 26
  // to 74.
  for (const x of [17, 83]) {
    solid(pen, `M${x - 11} 92V42H${x + 11}V92Z`, stone, [42, 92]);
    solid(pen, `M${x - 16} 44L${x} 16L${x + 16} 44Z`, color, [16, 44]);
  }
  solid(pen, "M26 92V52H34V60H44V52H56V60H66V52H74V92Z", stone, [52, 92]);
  pen.path("M50 54V10", { line: ink, lineWidth: 7 });
  solid(pen, "M50 8L76 17L50 28Z", color, [8, 28]);
  pen.path("M38 92V80Q38 68 50 68Q62 68 62 80V92Z", { fill: "#7a4a2a", line: ink, lineWidth: 5 });
};

/**
 * The borders equal the corner radius of 8, so the round ends lie wholly within them and a plain
 * middle of 16 remains. Change the radius and the borders must follow.
 */
const bar = (fill: Color): PictureData => ({
  width: 32,
  height: 16,
  borders: [8, 8, 8, 8],
  source(pen) {
    pen.box(0, 0, 32, 16, 8, { fill });
    pen.box(5, 3, 22, 3, 1.5, { fill: "#ffffff", alpha: 0.5 });
  },
});

/** Of a tower's level, from 2 on: each is wider than the one before. */
const levelColors: readonly Color[] = [
  palette.green,
  palette.blue,
  palette.violet,
  palette.red,
  "#eef2ff",
  palette.yellow,
];

/**
 * A level adds 3.5 to the width: level 2 is 59 wide, level 7, the last of the six colors, 76.5.
 * The picture is 6 wider and 4 higher, which leaves room for the shadow.
 */
function levelRing(level: number, color: Color): PictureData {
  const [height, outline] = [17, 2];
  const width = 52 + 3.5 * level;
  return {
    width: width + 6,
    height: height + 4,
    source(pen) {
      // For level 2 both the centre and the radius come to 32.5, so the shadow just fills the
      // picture's width of 65; downwards it ends at 21, the full height.
      pen.ellipse(width / 2 + 3, height - 2, width / 2 + 3, 6, { fill: ink, alpha: SHADOW.alpha });
      pen.within(3, 0, 1, 0, () => {
        pen.box(0, 0, width, height, height / 2, { fill: ink });
        const [inner, high] = [width - 2 * outline, height - 2 * outline];
        pen.box(outline, outline, inner, high, high / 2, { fill: shade(color, -0.2) });
        // 2 shorter than the box beneath, whose other shade shows as a lower edge.
        pen.box(outline, outline, inner, high - 2, high / 2 - 1, { fill: color });
        pen.box(outline + 5, outline + 1, inner - 10, 2, 1, { fill: "#ffffff", alpha: 0.45 });
        pen.box(outline + 7, high - 2, 0.22 * width, 2.5, 1, { fill: "#ffffff", alpha: 0.7 });
      });
    },
  };
}

const heart = (color: Color): PictureData =>
  icon((pen) => {
    const shape = "M50 90C6 58 2 30 16 17C30 4 46 14 50 26C54 14 70 4 84 17C98 30 94 58 50 90Z";
    solid(pen, shape, color, [10, 90], 5);
    pen.path("M20 34Q22 24 31 23", { line: "#ffffff", lineWidth: 7, alpha: 0.7 });
  });

const star = (color: Color) =>
  icon((pen) => {
    solid(pen, "M50 4L63 35L96 38L71 60L79 93L50 75L21 93L29 60L4 38L37 35Z", color, [4, 93]);
  }, 60);

/** The large round button that builds. */
const buildButton: PictureData = {
  width: 210,
  height: 120,
  source(pen) {
    pen.box(0, 8, 210, 112, 34, { fill: ink, alpha: SHADOW.alpha });
    pen.box(0, 0, 210, 112, 34, { fill: ink });
    // This box is 10 taller than the bright one on it and shows below as the button's thickness.
    // The bright one's gradient runs from 5 to 97, its own top and bottom.
    pen.box(5, 5, 200, 102, 29, { fill: shade(palette.yellow, -0.35) });
    pen.box(5, 5, 200, 92, 29, { fill: rounded(palette.yellow, 5, 97) });
    pen.box(24, 13, 162, 8, 4, { fill: "#ffffff", alpha: 0.5 });
  },
};

const finger = (pen: Pen): void => {
  const hand =
    "M38 4Q50 2 50 16V44Q60 38 64 46Q74 42 77 51Q88 50 88 62V74Q88 98 62 98H52Q40 98 32 86L14 62Q10 52 20 50Q26 49 32 58L34 60V14Q34 5 38 4Z";
  solid(pen, hand, "#ffe3c4", [2, 98]);
};

function flag(pen: Pen, color: Color): void {
  // The thick dark line leaves a rim of 4 on both sides of the wood. The cloth comes last and
  // covers part of the pole's edge.
  pen.path("M24 96V8", { line: ink, lineWidth: 14 });
  pen.path("M24 94V10", { line: "#d9a066", lineWidth: 6 });
  solid(pen, "M28 10Q52 0 70 12Q82 20 92 12V52Q80 62 66 52Q50 42 28 52Z", color, [6, 58]);
}

function robot(pen: Pen, color: Color): void {
  // The antenna comes first, so that ball and head cover its two ends.
  pen.path("M50 24V10", { line: ink, lineWidth: 9 });
  solid(pen, round(50, 10, 7), palette.yellow, [3, 17]);
  solid(
    pen,
    "M26 22H74Q90 22 90 38V66Q90 82 74 82H26Q10 82 10 66V38Q10 22 26 22Z",
    color,
    [22, 82],
  );
  solid(pen, "M28 36H72Q78 36 78 42V56Q78 62 72 62H28Q22 62 22 56V42Q22 36 28 36Z", ink, [36, 62]);
  for (const x of [37, 63]) pen.path(round(x, 49, 6), { fill: "#ffffff" });
}

/** Red that comes in from all edges of a half. */
const hurt: PictureData = {
  width: 640,
  height: 400,
  source(pen) {
    // Twelve frames, 6 thick and 6 apart, lie edge to edge: the first covers 0 to 6, the last 66
    // to 72. Their opacity falls from 0.85 to about 0.07, so the red fades inwards and the middle
    // stays clear.
    for (let i = 0; i < 12; i++) {
      const edge = 3 + 6 * i;
      const line = { line: palette.red, lineWidth: 6, alpha: 0.85 * (1 - i / 12) };
      pen.box(edge, edge, 640 - 2 * edge, 400 - 2 * edge, 10, line);
    }
  },
};

/**
 * The rings are spread in from levelColors: its first entry belongs to level 2, so the six colors
 * give fight/ring_2 to fight/ring_7, and another color would add the next level.
 */
const pictures: Readonly<Record<string, PictureData>> = {
  "fight/silver": icon((pen) => pen.within(50, 52, 1, 0, () => silver(pen))),
  "fight/heart": heart(palette.red),
  "fight/hurt": hurt,
  "fight/heart_lost": heart("#4b4f80"),
  "fight/star": star(palette.yellow),
  "fight/build": buildButton,
  "fight/finger": icon(finger, 110),
  "fight/flag": icon((pen) => flag(pen, palette.orange)),
  "fight/white_flag": icon((pen) => flag(pen, "#ffffff")),
  "fight/robot": icon((pen) => robot(pen, palette.blue)),
  "fight/robot_on": icon((pen) => robot(pen, palette.green)),
  "fight/emotes": icon((pen) => {
    const bubble = "M50 4Q96 4 96 44Q96 84 50 84H42L22 98V78Q4 68 4 44Q4 4 50 4Z";
    solid(pen, bubble, palette.yellow, [4, 96]);
    for (const x of [35, 65]) pen.ellipse(x, 36, 6, 9, { fill: ink });
    pen.path("M30 54H70Q66 74 50 74Q34 74 30 54Z", { fill: "#a8323e", line: ink, lineWidth: 5 });
  }),
  /** Over what isn't heard. */
  "fight/silent": icon((pen) => {
    solid(pen, round(50, 50, 42), palette.red, [8, 92]);
    pen.path("M30 30L70 70M70 30L30 70", { line: "#ffffff", lineWidth: 14 });
  }),
  "fight/clock": icon((pen) => {
    solid(pen, round(50, 52, 38), "#ffffff", [14, 90]);
    pen.path("M50 30V54L66 62", { line: ink, lineWidth: 9 });
  }),
  "fight/swords": icon((pen) => {
    // The same sword twice, a quarter turn apart about the middle, makes the crossed pair.
    for (const angle of [0, 90]) {
      pen.within(50, 50, 2.1, angle, () => sign(pen, "sword", 0, 0, "#8fa4d8", 1));
    }
  }),
  "fight/hp": bar("#5ce35a"),
  "fight/hp_boss": bar(palette.red),
  "fight/shield_1": bar("#58b6ff"),
  "fight/shield_2": bar(palette.violet),
  "fight/shield_3": bar(palette.yellow),
  "fight/shield_4": bar(palette.orange),
  "fight/hp_ground": {
    width: 32,
    height: 16,
    borders: [8, 8, 8, 8],
    // Size, borders and radius match those of bar, so both have the same outline; change them
    // together.
    source: (pen) => pen.box(0, 0, 32, 16, 8, { fill: ink }),
  },
  ...Object.fromEntries(
    levelColors.map((color, i) => [`fight/ring_${i + 2}`, levelRing(i + 2, color)]),
  ),
  "fight/duck": icon((pen) => {
    pen.ellipse(50, 82, 46, 9, { fill: "#ffffff", alpha: 0.55 });
    solid(pen, "M8 46Q26 60 44 46Q92 40 88 64Q82 82 50 82Q14 82 8 46Z", palette.yellow, [40, 82]);
    solid(pen, "M80 28L100 33L80 41Z", palette.orange, [28, 41]);
    solid(pen, round(66, 31, 20), palette.yellow, [11, 51]);
    pen.ellipse(71, 27, 4, 5, { fill: ink });
    pen.path("M28 62Q42 70 54 58", { line: ink, lineWidth: 5 });
  }, 66),
  "fight/leaf": icon((pen) => {
    pen.path("M50 50L92 32A46 28 0 1 1 70 22Z", { line: "#d8f6ff", lineWidth: 10 });
    pen.path("M50 50L92 32A46 28 0 1 1 70 22Z", { fill: "#43b65a" });
    pen.path("M50 50L12 52M50 50L34 72M50 50L66 72M50 50L28 32", { line: "#2f9a54", lineWidth: 4 });
    solid(pen, "M26 44L30 26L38 36L46 22L52 36L62 28L60 44Q44 54 26 44Z", palette.pink, [22, 48]);
  }, 62),
  "fight/chest": icon(chest, 84),
  "fight/castle_own": icon(castle(palette.blue), 92),
  "fight/castle_other": icon(castle(palette.red), 92),
  "fight/castle_partner": icon(castle(palette.orange), 92),
  /** Points along the way of the enemies, to the right. */
  "fight/way": icon((pen) => {
    solid(pen, "M20 12L52 12L84 50L52 88L20 88L50 50Z", "#ffe14d", [12, 88]);
  }, 40),
};

export default pictures;
