/*
 * Fills one table as the module loads: frames for a won and a lost fight, and a round badge for
 * each kind of fight. A badge gets its number from its place in the list of kinds, so that order
 * is all that ties a number to its sign.
 */
import type { Color, PictureData } from "@/engine";
import { rounded } from "../shade";
import { icon, round, type Sign, sign, solid } from "../shapes";
import { palette, RADIUS } from "../style";

const { red, green, violet, blue, orange, yellow, teal, pink, grey } = palette;

/**
 * Also the top border of the frame, so the head should keep its height when the frame is
 * stretched.
 */
const HEAD = 64;

/** What a fight's record stands on: its colored head says how it ended. */
const frame = (color: Color): PictureData => ({
  width: 64,
  height: 120,
  borders: [28, HEAD, 28, 28],
  source(pen) {
    pen.box(0, 0, 64, 120, RADIUS, { fill: palette.ink });
    pen.box(0, 0, 64, 116, RADIUS, { fill: rounded(color, 0, HEAD) });
    // Begins 4 above HEAD and ends at 116 like the colored box beneath. Its lower corners have 20
    // written out, so a change of RADIUS has to be repeated here.
    pen.path(`M0 ${HEAD - 4}H64V96a20 20 0 0 1 -20 20H20a20 20 0 0 1 -20 -20Z`, {
      fill: "#4a52bd",
    });
  },
});

const duel = [red, "sword"] as const;
const cooperation = [green, "tower"] as const;
const raid = [violet, "skull"] as const;
/**
 * Takes the six places from 16 to 21.
 */
const lesson = [blue, "play"] as const;

/** In the order of the fight kinds' numbers. */
const kinds: readonly (readonly [Color, Sign])[] = [
  duel,
  duel,
  cooperation,
  [orange, "star"],
  duel,
  cooperation,
  duel,
  cooperation,
  [grey, "sword"],
  duel,
  cooperation,
  [red, "skull"],
  raid,
  raid,
  raid,
  raid,
  ...Array.from({ length: 6 }, () => lesson),
  [teal, "compass"],
  [teal, "skull"],
  [yellow, "crown"],
  [orange, "sword"],
  [pink, "burst"],
];

const badge = ([color, what]: readonly [Color, Sign]): PictureData =>
  icon((pen) => {
    solid(pen, round(50, 50, 44), color, [6, 94]);
    sign(pen, what, 50, 50, color, 1.35);
  });

export default {
  "battleLog/won": frame("#35b46a"),
  "battleLog/lost": frame("#d0566f"),
  ...Object.fromEntries(kinds.map((kind, number) => [`fightType/${number}`, badge(kind)])),
} satisfies Readonly<Record<string, PictureData>>;
