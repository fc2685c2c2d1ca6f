/*
 * Paints two banners of the same size and landscape, one for neighbours and one for gifts. Both
 * spread the shared land settings into banner() and add a scene of their own, built mainly from
 * props of the farm pictures and set down through place. In both, the flowers come last and so lie
 * in front.
 */
import type { Pen, PictureData } from "@/engine";
import { banner } from "../banner";
import { mushroomHouse } from "../farm/rooms";
import { cloud } from "../farm/scenery";
import { themes } from "../farm/themes";
import type { Draw } from "../heroes/look";
import { cord, round, solid } from "../shapes";
import { palette } from "../style";
import { appleTree } from "./farmMeadow";

/* What stands above the lists of friends' farms and of gifts. Sprites hop about in their middle. */

const place = (pen: Pen, draw: Draw, x: number, y: number, size: number): void =>
  pen.within(x, y, size, 0, () => draw(pen));

function flowers(pen: Pen): void {
  // Odd places sit 5 lower, and three kinds of litter take turns: the fifth flower, at 388, stands
  // at 148 and is of the second kind. Where the theme has no such kind, the optional call leaves a
  // gap.
  for (const [i, x] of [150, 206, 262, 330, 388, 436].entries())
    pen.within(x, 148 + 5 * (i % 2), 0.8, 0, () => themes[24].litter[i % 3]?.(pen));
}

/** From door to door. */
function street(pen: Pen): void {
  for (let i = 0; i < 8; i++) {
    // Half a sine wave over seven steps: the end stones, at 146 and 433, lie at 128 and the middle
    // ones sag to almost 140.
    const [x, y] = [146 + 41 * i, 128 + 12 * Math.sin((Math.PI * i) / 7)];
    pen.ellipse(x, y + 3, 15, 6, { fill: "#5fae3f" });
    pen.ellipse(x, y, 15, 6, { fill: "#f6ecd6" });
  }
}

const land = {
  width: 580,
  height: 170,
  sky: "#7fd0ff",
  hills: [
    [86, 16, "#b5ea8c"],
    [112, -10, "#86d95a"],
  ],
} as const;

export default {
  "farm/bg/neighbours": banner({
    ...land,
    scene(pen) {
      place(pen, cloud(), 180, 42, 0.5);
      place(pen, cloud(), 400, 34, 0.6);
      place(pen, appleTree, 30, 128, 0.5);
      place(pen, appleTree, 552, 128, 0.5);
      place(pen, appleTree, 172, 104, 0.32);
      place(pen, appleTree, 410, 106, 0.32);
      place(pen, mushroomHouse, 52, 36, 0.98);
      place(pen, mushroomHouse, 430, 36, 0.98);
      street(pen);
      flowers(pen);
    },
  }),
  "farm/bg/gifts": banner({
    ...land,
    scene(pen) {
      place(pen, cloud(), 110, 46, 0.5);
      place(pen, cloud(), 470, 40, 0.6);
      place(pen, appleTree, 44, 130, 0.62);
      place(pen, appleTree, 536, 130, 0.62);
      // Balloons: each sprite holds two.
      for (const [x, y, hand, color] of [
        [132, 56, 168, palette.red],
        [164, 36, 168, palette.yellow],
        [416, 36, 412, palette.violet],
        [448, 56, 412, palette.blue],
      ] as const) {
        // The string starts 2 below the balloon, whose lower edge is at y + 18; both of a pair end
        // at the same hand.
        cord(pen, `M${x} ${y + 20}Q${x} ${y + 44} ${hand} 124`, "#ffffff", 1);
        solid(pen, round(x, y, 15, 18), color, [y - 18, y + 18]);
      }
      flowers(pen);
    },
  }),
} satisfies Record<string, PictureData>;
