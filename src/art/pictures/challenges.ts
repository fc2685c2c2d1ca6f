/*
 * Draws the pictures around the challenges: wide banners that lead on, striped grounds to put
 * words on, and small icons numbered by their place in a list. Banners are given a sky, hills and
 * a scene, while icons are put together from small helpers for cards, coins, purses and figures.
 * Heroes, bosses and lands come from other modules, so a change there shows here as well. All of
 * it ends up in one table, filled as the module loads.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { banner } from "../banner";
import { chapterLands } from "../chapterLands";
import { bosses } from "../enemies/bosses";
import { lands } from "../lands";
import { shade } from "../shade";
import { block, cord, gleam, icon, round, sign, solid } from "../shapes";
import { LINE, palette } from "../style";
import { standing } from "./portraits";

const { ink } = palette;
const HEIGHT = 170;

/**
 * The figure is looked up by its path; if there is none, nothing is drawn and its place stays
 * empty.
 */
const hero = (pen: Pen, id: number, x: number, y: number, scale: number): void =>
  pen.within(x, y, scale, 0, () => standing(`spine/hero/${id}`)?.(pen));

/** The ways that lead on from the page. */
const hub: Readonly<Record<string, PictureData>> = {
  "challenge/chapters": banner({
    width: 604,
    height: HEIGHT,
    sky: "#7fd0ff",
    hills: [[108, 26, chapterLands[1].ground]],
    scene(pen) {
      // The same entry gives the hills their color above, so both have to change together for road
      // and plants to suit the ground.
      const { road, plant, landmark } = chapterLands[1];
      const way = "M236 150Q330 152 380 138T462 132";
      pen.path(way, { line: shade(road, -0.3), lineWidth: 26 });
      pen.path(way, { line: road, lineWidth: 18 });
      for (const [x, y, size] of [
        [300, 116, 0.8],
        [552, 134, 0.8],
        [390, 112, 0.7],
      ] as const) {
        pen.within(x, y, size, 0, () => plant(pen));
      }
      // Comes after the road, whose end at 462, 132 it is meant to cover.
      pen.within(466, 138, 0.74, 0, () => landmark(pen));
    },
  }),
  "challenge/arena": banner({
    width: 298,
    height: HEIGHT,
    sky: "#ffb45e",
    hills: [[108, 26, "#d98a4a"]],
    scene(pen) {
      // The stage goes first, as both heroes stand on it at 144. Its span is the middle of 142
      // less and plus the 15 of its half height.
      solid(pen, round(212, 142, 74, 15), "#ffe1a0", [127, 157], 6);
      hero(pen, 13040, 184, 144, 0.62);
      hero(pen, 11010, 244, 144, 0.62);
    },
  }),
  "challenge/raid": banner({
    width: 298,
    height: HEIGHT,
    sky: "#8a4a9c",
    hills: [[108, 26, lands[7]?.ground ?? ink]],
    scene(pen) {
      pen.ellipse(220, 150, 64, 11, { fill: "#ff8a2a" });
      pen.ellipse(220, 149, 46, 6, { fill: "#ffd24a" });
      pen.within(220, 114, 0.74, 0, () => bosses[109].body(pen));
    },
  }),
};

/** Behind a challenge: stripes that leave its words in peace. */
const ground = (color: Color): PictureData =>
  banner({
    width: 604,
    height: 150,
    sky: shade(color, -0.25),
    scene(pen) {
      for (const x of [370, 460, 550]) {
        // Each stripe leans 70 to the left on its way down, so the first reaches 370 - 70 = 300
        // and the left half of the 604 stays plain. The 142 is the height of 150 less 4 at both
        // ends.
        pen.path(`M${x} ${LINE}h44l-70 142h-44Z`, { fill: "#ffffff", alpha: 0.08 });
      }
    },
  });

/**
 * Laid out around 0, so that it turns about its own middle, which lies at x, y.
 */
const card = (pen: Pen, x: number, y: number, angle: number, color: Color): void =>
  pen.within(x, y, 1, angle, () => {
    solid(pen, block(-19, -26, 38, 52, 8), color, [-26, 26], 4);
    pen.ellipse(0, -3, 10, 10, { fill: shade(color, -0.3) });
  });

const coin = (pen: Pen, x: number, y: number, size = 13): void => {
  // The span follows the size: a coin of 13 at a height of 22 runs from 9 to 35.
  solid(pen, round(x, y, size), "#d9e2f5", [y - size, y + size], 3);
  pen.ellipse(x, y, size * 0.55, size * 0.55, { fill: "#a9b6d6" });
};

const purse = (pen: Pen, color: Color): void => {
  solid(pen, "M34 34Q8 54 14 76Q20 92 50 92T86 76Q92 54 66 34Z", color, [34, 92]);
  solid(pen, "M34 32L24 14Q38 20 50 12Q62 20 76 14L66 32Z", shade(color, 0.15), [12, 32]);
  // Drawn last of the three, at 33, to hide the gap between the neck, which ends at 32, and the
  // bag, which starts at 34.
  cord(pen, "M32 33H68", palette.yellow, 5);
  gleam(pen, "M26 68Q26 56 36 48");
};

const crossedOut = (pen: Pen): void => {
  // Both ink strokes come before both red ones; finishing the ring first would lay the bar's ink
  // across its red.
  pen.path(round(50, 50, 38), { line: ink, lineWidth: 16 });
  pen.path("M24 24L76 76", { line: ink, lineWidth: 16 });
  pen.path(round(50, 50, 38), { line: palette.red, lineWidth: 8 });
  pen.path("M24 24L76 76", { line: palette.red, lineWidth: 8 });
};

/**
 * Draws the whole standing figure with its origin near the lower edge, at 50, 90; path lacks the
 * leading "spine/".
 */
const face = (pen: Pen, path: string): void =>
  pen.within(50, 90, 0.74, 0, () => standing(`spine/${path}`)?.(pen));

/** By the ids of the challenges. */
const icons: readonly ((pen: Pen) => void)[] = [
  (pen) => {
    purse(pen, palette.orange);
    sign(pen, { letter: "2" }, 50, 64, palette.orange, 0.8);
  },
  (pen) => {
    card(pen, 30, 54, -14, "#eef1ff");
    card(pen, 70, 54, 14, "#eef1ff");
    // The upright card comes last to lie over the two tilted ones, and the heart is placed on it.
    card(pen, 50, 48, 0, "#eef1ff");
    sign(pen, "heart", 50, 45, palette.red, 0.7);
  },
  (pen) => {
    for (const [x, y] of [
      [24, 22],
      [62, 16],
      [82, 42],
      [42, 46],
      [18, 62],
      [66, 70],
      [40, 82],
    ] as const) {
      coin(pen, x, y);
    }
  },
  (pen) => face(pen, "hero/20001"),
  (pen) => face(pen, "hero/13040"),
  (pen) => {
    cord(pen, "M30 92V14", "#b87a44", 7);
    solid(pen, "M34 12H84L70 30L84 48H34Z", palette.green, [12, 48]);
    sign(pen, { letter: "1" }, 54, 31, palette.green, 0.6);
  },
  (pen) => {
    // The coins come before the purse, whose neck covers their lower parts, so they seem to stick
    // out of it.
    coin(pen, 30, 18);
    coin(pen, 70, 18);
    coin(pen, 50, 12);
    purse(pen, palette.teal);
  },
  (pen) => {
    card(pen, 50, 50, 0, "#4cbef4");
    crossedOut(pen);
  },
];

/**
 * The icons' list starts at 0 and the ids at 1, so its first drawing becomes "challenge/1". Moving
 * one in the list changes the id it belongs to.
 */
const pictures: Readonly<Record<string, PictureData>> = {
  ...hub,
  ...Object.fromEntries(icons.map((draw, i) => [`challenge/${i + 1}`, icon(draw)])),
  /** A defeat, and the place for one that may still come. */
  "challenge/loss": icon((pen) => {
    pen.path("M26 26L74 74M74 26L26 74", { line: ink, lineWidth: 30 });
    pen.path("M26 26L74 74M74 26L26 74", { line: palette.red, lineWidth: 17 });
  }, 32),
  "challenge/chance": icon((pen) => {
    pen.ellipse(50, 50, 40, 40, { fill: ink, alpha: 0.45 });
  }, 32),
  "challenge/ground_1": ground(palette.orange),
  "challenge/ground_2": ground(palette.teal),
  "challenge/ground_3": ground(palette.violet),
  "challenge/ground_4": ground(palette.pink),
};

export default pictures;
