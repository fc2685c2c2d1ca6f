// The picture of the land is drawn around them.
import type { Vec2 } from "@/engine/geometry";
import { MIDDLE_LINE } from "../paths.rules";

/* In a battle of many, the other players' faces take the place of the other's half. */

const COLUMNS = 7;
const ROWS = 5;
export const SEAT = { width: 82, height: 70 } as const;

/** The middle of the field. */
export const FIELD: Vec2 = { x: 320, y: MIDDLE_LINE + 253 };
export const FIELD_SIZE = { width: COLUMNS * SEAT.width, height: ROWS * SEAT.height } as const;

/** From the middle of the field, row by row from the top. */
export const seats: readonly Vec2[] = Array.from({ length: ROWS * COLUMNS }, (_, seat) => ({
  x: ((seat % COLUMNS) - (COLUMNS - 1) / 2) * SEAT.width,
  y: ((ROWS - 1) / 2 - Math.floor(seat / COLUMNS)) * SEAT.height,
}));
