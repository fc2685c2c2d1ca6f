/*
 * Draws both states of a switch with one function; they differ in color and in the place of the
 * knob.
 */
import type { PictureData } from "@/engine";
import { rounded } from "../shade";
import { LINE, palette } from "../style";

const WIDTH = 112;
const HEIGHT = 56;
/**
 * Half the height rounds the ends fully and is also the knob's distance from its end: 28 when off,
 * 112 - 28 = 84 when on.
 */
const RADIUS = HEIGHT / 2;

/** A pill with a knob at the end that it was pushed to. */
function pill(color: string, knobAt: number): PictureData {
  return {
    width: WIDTH,
    height: HEIGHT,
    source(pen) {
      const inner = HEIGHT - 2 * LINE;
      pen.box(0, 0, WIDTH, HEIGHT, RADIUS, { fill: palette.ink });
      pen.box(LINE, LINE, WIDTH - 2 * LINE, inner, inner / 2, { fill: color });
      const size = RADIUS - LINE;
      pen.ellipse(knobAt, RADIUS, size + LINE / 2, size + LINE / 2, { fill: palette.ink });
      pen.ellipse(knobAt, RADIUS, size - 2, size - 2, { fill: rounded("#ffffff", 8, 48, 0.08) });
    },
  };
}

const switches: Readonly<Record<string, PictureData>> = {
  "UI/switch_on": pill(palette.green, WIDTH - RADIUS),
  "UI/switch_off": pill(palette.grey, RADIUS),
};

export default switches;
