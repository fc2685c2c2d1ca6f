import type { Pen, PictureData } from "@/engine";
import { banner } from "../banner";
import { mushroomHouse } from "../farm/rooms";
import { cloud } from "../farm/scenery";
import { themes } from "../farm/themes";
import { leafyTree } from "../farm/trees";
import { cord, round, solid } from "../shapes";
import { palette } from "../style";

/* What stands above the lists of friends' farms and of gifts. Sprites hop about in their middle. */

const SIZE = { width: 580, height: 170 } as const;
const GRASS = "#86d95a";

const tree = leafyTree("#4fb84f", "#a5693a", (pen) =>
  solid(pen, round(0, 0, 5.5), palette.red, [-6, 6]),
);

type Place = readonly [x: number, y: number, size: number];

const each = (pen: Pen, places: readonly Place[], draw: (pen: Pen) => void): void => {
  for (const [x, y, size] of places) pen.within(x, y, size, 0, () => draw(pen));
};

function flowers(pen: Pen): void {
  for (const [i, x] of [150, 206, 262, 330, 388, 436].entries())
    pen.within(x, 148 + 5 * (i % 2), 0.8, 0, () => themes[24].litter[i % 3]?.(pen));
}

/** From door to door. */
function street(pen: Pen): void {
  for (let i = 0; i < 8; i++) {
    const [x, y] = [146 + 41 * i, 128 + 12 * Math.sin((Math.PI * i) / 7)];
    pen.ellipse(x, y + 3, 15, 6, { fill: "#5fae3f" });
    pen.ellipse(x, y, 15, 6, { fill: "#f6ecd6" });
  }
}

const land = {
  ...SIZE,
  sky: "#7fd0ff",
  hills: [
    [86, 16, "#b5ea8c"],
    [112, -10, GRASS],
  ],
} as const;

export default {
  "farm/bg/neighbours": banner({
    ...land,
    scene(pen) {
      each(
        pen,
        [
          [180, 42, 0.5],
          [400, 34, 0.6],
        ],
        cloud(),
      );
      each(
        pen,
        [
          [30, 128, 0.5],
          [552, 128, 0.5],
          [172, 104, 0.32],
          [410, 106, 0.32],
        ],
        tree,
      );
      each(
        pen,
        [
          [52, 36, 0.98],
          [430, 36, 0.98],
        ],
        mushroomHouse,
      );
      street(pen);
      flowers(pen);
    },
  }),
  "farm/bg/gifts": banner({
    ...land,
    scene(pen) {
      each(
        pen,
        [
          [110, 46, 0.5],
          [470, 40, 0.6],
        ],
        cloud(),
      );
      each(
        pen,
        [
          [44, 130, 0.62],
          [536, 130, 0.62],
        ],
        tree,
      );
      // Each sprite holds two of them.
      for (const [x, y, hand, color] of [
        [132, 56, 168, palette.red],
        [164, 36, 168, palette.yellow],
        [416, 36, 412, palette.violet],
        [448, 56, 412, palette.blue],
      ] as const) {
        cord(pen, `M${x} ${y + 20}Q${x} ${y + 44} ${hand} 124`, "#ffffff", 1);
        solid(pen, round(x, y, 15, 18), color, [y - 18, y + 18]);
      }
      flowers(pen);
    },
  }),
} satisfies Record<string, PictureData>;
