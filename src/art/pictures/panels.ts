import type { PictureData } from "@/engine";
import { rounded, shade } from "../shade";
import { LINE, palette, RADIUS, SHADOW } from "../style";

const SIZE = 96;
const EDGE = 36;

function tab(color: string): PictureData {
  return {
    width: 64,
    height: 64,
    borders: [28, 28, 28, 28],
    source(pen) {
      pen.box(0, 0, 64, 64, RADIUS + LINE, { fill: palette.ink });
      pen.box(LINE, LINE, 64 - 2 * LINE, 64 - 2 * LINE, RADIUS, { fill: rounded(color, 0, 64) });
    },
  };
}

/** A shadow that grows towards one side. */
const shadow = (...to: [x: number, y: number]): PictureData => ({
  width: 16,
  height: 16,
  smooth: true,
  source(pen) {
    const dark = shade(palette.ink, -0.4);
    pen.box(0, 0, 16, 16, 0, { fill: { from: [0, 0], to, colors: [`${dark}00`, `${dark}c0`] } });
  },
});

const panels: Readonly<Record<string, PictureData>> = {
  /** What a window's content stands on. */
  "UI/panel": {
    width: SIZE,
    height: SIZE,
    borders: [EDGE, EDGE, EDGE, EDGE],
    source(pen) {
      const { height, alpha } = SHADOW;
      const high = SIZE - height;
      pen.box(0, height, SIZE, high, RADIUS + 8, { fill: palette.ink, alpha });
      pen.box(0, 0, SIZE, high, RADIUS + 8, { fill: palette.ink });
      pen.box(LINE, LINE, SIZE - 2 * LINE, high - 2 * LINE, RADIUS + 4, { fill: palette.rim });
      const rim = LINE + 5;
      const fill = palette.panel;
      pen.box(rim, rim, SIZE - 2 * rim, high - 2 * rim, RADIUS, { fill });
    },
  },
  /** A field or row on a panel. */
  "UI/inset": {
    width: 64,
    height: 64,
    borders: [28, 28, 28, 28],
    source(pen) {
      pen.box(0, 0, 64, 64, RADIUS, { fill: palette.ink });
      pen.box(0, 4, 64, 60, RADIUS, { fill: palette.inset });
    },
  },
  /** Explains a thing beside it, on whatever ground. */
  "UI/bubble": {
    width: 80,
    height: 80,
    borders: [32, 32, 32, 36],
    source(pen) {
      const { height, alpha } = SHADOW;
      const high = 80 - height;
      pen.box(0, height, 80, high, RADIUS + 6, { fill: palette.ink, alpha });
      pen.box(0, 0, 80, high, RADIUS + 6, { fill: palette.ink });
      pen.box(LINE, LINE, 80 - 2 * LINE, high - 2 * LINE, RADIUS + 2, { fill: palette.rim });
      const rim = LINE + 3;
      pen.box(rim, rim, 80 - 2 * rim, high - 2 * rim, RADIUS - 1, { fill: palette.inset });
    },
  },
  /** The ribbon that carries a window's title. */
  "UI/ribbon": {
    width: 96,
    height: 76,
    borders: [36, 36, 36, 36],
    source(pen) {
      pen.box(0, SHADOW.height, 96, 70, 35, { fill: palette.ink, alpha: SHADOW.alpha });
      pen.box(0, 0, 96, 70, 35, { fill: palette.ink });
      pen.box(LINE, LINE, 96 - 2 * LINE, 70 - 2 * LINE, 31, {
        fill: rounded(palette.yellow, LINE, 66),
      });
    },
  },
  /** One of several pages, and the one that shows. */
  "UI/tab": tab(palette.inset),
  "UI/tab_on": tab(palette.yellow),
  /** Where an area that scrolls goes on. */
  "UI/more_below": shadow(0, 16),
  "UI/more_right": shadow(16, 0),
  /** Plain white, to be tinted: the veil behind a pop-up. */
  "UI/popImg": {
    width: 4,
    height: 4,
    smooth: true,
    source: (pen) => pen.box(0, 0, 4, 4, 0, { fill: "#ffffff" }),
  },
};

export default (path: string) => panels[path] ?? null;
