/*
 * Draws what an alliance's study shows: study goods, what bosses leave behind, the lamp on books
 * for a stage, and the back of a card. The two records are looked up by whole path, whereas a
 * stage is worked out from the number in its path, which sets the height of the pile, the colors
 * of its covers and the flame. Parts are painted from back to front, so that later ones hide loose
 * ends.
 */
import type { Pen, PictureData } from "@/engine";
import { shade } from "../shade";
import { block, cord, gleam, icon, round, sign, solid } from "../shapes";
import { palette, toyColors } from "../style";

const PAPER = "#fff3d6";

function lines(pen: Pen, x: number, y: number, lengths: readonly number[]): void {
  for (const [i, length] of lengths.entries()) {
    pen.path(`M${x} ${y + 12 * i}h${length}`, { line: shade(PAPER, -0.45), lineWidth: 5 });
  }
}

/** What alliances study with. */
const study: Readonly<Record<string, PictureData>> = {
  "ItemIcon/study_notes": icon((pen) =>
    pen.within(50, 50, 1, -8, () => {
      // Turns 8 degrees back against the tilt of -8 around it, so the rear sheet stands straight
      // and peeps out behind the front one.
      pen.within(4, 4, 1, 8, () =>
        solid(pen, block(-32, -40, 64, 80, 6), shade(PAPER, -0.2), [-40, 40]),
      );
      solid(pen, block(-34, -42, 64, 80, 6), PAPER, [-42, 60]);
      lines(pen, -22, -24, [40, 40, 28, 36]);
    }),
  ),
  "ItemIcon/study_scroll": icon((pen) => {
    // The sheet goes first because the rods, at 8 to 23 and 78 to 93, have to cover its ends at 18
    // and 82.
    solid(pen, "M20 18H80V82H20Z", PAPER, [18, 100]);
    lines(pen, 30, 38, [40, 40, 26]);
    for (const y of [8, 78]) {
      solid(pen, block(6, y + 3, 88, 9, 4), palette.red, [y + 3, y + 12]);
      solid(pen, block(14, y, 72, 15, 7), palette.blue, [y, y + 15]);
    }
  }),
  "ItemIcon/study_book": icon((pen) => {
    solid(pen, block(16, 6, 68, 88, 9), shade(palette.violet, -0.2), [6, 94]);
    // The front cover ends at 78 and hides the top of the pages, which leaves 78 to 88 in sight
    // before the back cover's edge.
    solid(pen, block(22, 72, 60, 16, 5), PAPER, [66, 90]);
    solid(pen, block(16, 6, 68, 72, 9), palette.violet, [6, 78]);
    pen.path("M29 9V75", { line: shade(palette.violet, -0.35), lineWidth: 5 });
    sign(pen, "star", 56, 41, palette.violet, 1.05);
    gleam(pen, "M38 14H58", 5);
  }),
};

/** What bosses leave behind, each in its own color. */
const materials: Readonly<Record<string, PictureData>> = {
  "ItemIcon/study_tooth": icon((pen) => {
    solid(pen, "M20 14C36 24 64 24 80 14C92 44 62 74 46 94C42 70 8 50 20 14Z", PAPER, [14, 94]);
    pen.path("M20 14C36 24 64 24 80 14C82 20 82 27 80 33C64 42 36 42 18 33C17 27 18 20 20 14Z", {
      fill: palette.red,
    });
    gleam(pen, "M30 46Q32 56 40 66");
  }),
  "ItemIcon/study_badge": icon((pen) => {
    solid(pen, "M30 4H70V44L50 56L30 44Z", palette.red, [4, 56]);
    pen.path("M50 6V50", { line: PAPER, lineWidth: 9 });
    solid(pen, round(50, 66, 28), palette.grey, [38, 94]);
    sign(pen, "star", 50, 65, palette.grey, 0.85);
    gleam(pen, "M31 57Q36 47 45 44", 4);
  }),
  "ItemIcon/study_pendulum": icon((pen) => {
    // Painted first, so that the bar and the weight cover both ends of the cord.
    cord(pen, "M50 8L62 62", palette.yellow, 6);
    solid(pen, block(28, 3, 44, 14, 7), palette.violet, [3, 17]);
    solid(pen, round(65, 70, 23), palette.yellow, [47, 93]);
    pen.path(round(65, 70, 12), { fill: shade(palette.yellow, -0.25) });
    pen.path("M14 46Q14 70 30 84", { line: palette.softText, lineWidth: 5, alpha: 0.8 });
    gleam(pen, "M49 64Q52 56 60 53", 4);
  }),
  "ItemIcon/study_ember": icon((pen) => {
    solid(pen, "M50 4C56 24 84 34 78 64H24C16 42 40 32 50 4Z", palette.orange, [4, 70]);
    pen.path("M51 30C54 42 66 48 62 64H40C34 50 48 44 51 30Z", { fill: palette.highlight });
    solid(pen, "M12 72L28 54L50 62L74 54L90 74L76 94H24Z", "#5b5468", [54, 94]);
    pen.path("M30 76L46 70L58 82L74 74", { line: palette.orange, lineWidth: 5 });
  }),
  "ItemIcon/study_sprout": icon((pen) => {
    cord(pen, "M50 92Q46 66 52 44", palette.green, 8);
    solid(pen, "M52 48C50 18 74 8 94 10C96 34 80 52 52 48Z", palette.green, [8, 50]);
    solid(pen, "M48 62C46 38 26 30 6 34C6 56 24 70 48 62Z", shade(palette.green, 0.15), [30, 68]);
    pen.path("M58 42Q70 28 84 20M42 56Q30 46 18 44", {
      line: shade(palette.green, -0.35),
      lineWidth: 4,
    });
    solid(pen, "M24 94Q50 74 76 94Z", "#a8703a", [80, 94]);
  }),
  "ItemIcon/study_scale": icon((pen) => {
    const ice = "#8fe3ff";
    solid(pen, "M50 4L84 30L78 70L50 96L22 70L16 30Z", ice, [4, 96]);
    pen.path("M50 4L62 44L50 96L38 44Z", { fill: shade(ice, 0.5) });
    pen.path("M16 30L38 44L22 70M84 30L62 44L78 70", { line: shade(ice, -0.3), lineWidth: 4 });
    gleam(pen, "M27 32L42 20");
  }),
  "ItemIcon/study_sickle": icon((pen) => {
    cord(pen, "M30 94L58 26", "#a8703a", 10);
    solid(pen, "M60 8C32 2 12 16 6 44C24 28 42 26 62 36Z", palette.grey, [4, 44]);
    solid(pen, round(60, 22, 14), palette.violet, [8, 36]);
    gleam(pen, "M20 26Q32 14 46 14", 4);
  }),
  "ItemIcon/study_slime": icon((pen) => {
    solid(pen, "M36 22V42L14 78Q12 94 28 94H72Q88 94 86 78L64 42V22Z", "#d8f4ff", [22, 94]);
    pen.path("M25 66Q40 58 50 66T75 66L83 80Q84 90 72 90H28Q16 90 17 80Z", { fill: palette.green });
    pen.path(`${round(40, 78, 5)}${round(60, 74, 4)}${round(52, 54, 4)}`, {
      fill: shade(palette.green, 0.5),
    });
    solid(pen, block(32, 10, 36, 14, 6), palette.orange, [10, 24]);
    gleam(pen, "M38 46L26 66", 4);
  }),
};

const flames = [palette.orange, palette.blue, palette.violet];
const BOOKS = 4;

/** "alliance/study/3": a lamp on books, one more for each stage, whose flame changes with each pile. */
function stage(path: string): PictureData | null {
  const [, number] = /^alliance\/study\/(\d+)$/.exec(path) ?? [];
  // Stage 0 passes, since the text "0" is not empty; "alliance/study/card" has no digits and gives
  // null.
  if (!number) return null;
  const reached = Number(number);
  // The pile starts anew after four stages: stage 4 has four books, stage 5 has one. Stage 6 gives
  // 1 + 5 % 4 = 2 books.
  const books = reached === 0 ? 0 : 1 + ((reached - 1) % BOOKS);
  // The 3 is the number of flames, so both have to change together. Stage 6 takes flame 1, blue,
  // and stage 13 is back at orange. Stage 0 needs its own case, since its index would come out as
  // -1.
  const flame = reached === 0 ? palette.grey : flames[Math.floor((reached - 1) / BOOKS) % 3]!;
  return icon((pen) => {
    // Where the pile ends and the lamp stands. Four books put it at 50 and the tip of the flame at
    // 4; a fifth would lift the tip to -7, out of the picture.
    const top = 94 - 11 * books;
    if (reached > 0) pen.path(round(50, top - 26, 24), { fill: palette.highlight, alpha: 0.35 });
    for (let i = 0; i < books; i++) {
      const width = 84 - 12 * ((i * 2) % 3);
      const y = 94 - 11 * (i + 1);
      // Moves on one color for each stage and three for each book; the remainder keeps the index
      // inside the list.
      const cover = toyColors[(reached + 3 * i) % toyColors.length]!;
      solid(pen, block(50 - width / 2, y, width, 11, 3), cover, [y, y + 11]);
      pen.path(`M${50 - width / 2 + 14} ${y + 5.5}H${50 + width / 2 - 6}`, {
        line: PAPER,
        lineWidth: 3,
      });
    }
    const y = top - 24;
    solid(pen, `M50 ${y - 22}Q70 ${y} 60 ${y + 14}H40Q30 ${y} 50 ${y - 22}Z`, flame, [
      y - 22,
      y + 14,
    ]);
    solid(pen, block(32, top - 11, 36, 9, 4), palette.yellow, [top - 11, top - 2]);
  });
}

/** Face down, in last week's pool. */
const card: PictureData = {
  width: 94,
  height: 114,
  source: (pen) => {
    solid(pen, block(5, 5, 84, 104, 12), palette.violet, [5, 109]);
    pen.path(block(13, 13, 68, 88, 7), { line: shade(palette.violet, 0.5), lineWidth: 3 });
    solid(pen, round(47, 57, 25), shade(palette.violet, -0.25), [32, 82]);
    sign(pen, "star", 47, 56, palette.violet, 0.8);
    gleam(pen, "M16 12H40", 4);
  },
};

/**
 * The records answer for whole paths and the function for numbered stages; the card has a record
 * of its own because stage gives null for it.
 */
export default [study, materials, stage, { "alliance/study/card": card }];
