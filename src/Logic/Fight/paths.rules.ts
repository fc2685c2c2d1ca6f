// The server has no use for the rest of the engine layer.
import { distance, type Vec2 } from "@/engine/geometry";

/*
 * Where things stand on the board, for the client that shows it and the server that reckons with
 * it. The player's own half lies below the middle line, the other's is its mirror image.
 */

export const COLUMNS = 5;
export const ROWS = 3;
export const CELL = 80;
export const MIDDLE_LINE = 636;
/** From the middle line to where the land begins. */
export const SHORE = 38;

/** The middle of the cells. */
export const TRAY = 383;

const FIRST_CELL: Vec2 = { x: 160, y: TRAY + CELL };

/** The middle of each cell, row by row from the middle line. */
export const ownCells: readonly Vec2[] = Array.from({ length: ROWS * COLUMNS }, (_, cell) => ({
  x: FIRST_CELL.x + CELL * (cell % COLUMNS),
  y: FIRST_CELL.y - CELL * Math.floor(cell / COLUMNS),
}));

/** Up, along the middle line and down again. */
export const ownPath: readonly Vec2[] = [
  { x: 76, y: 262 },
  { x: 76, y: 548 },
  { x: 564, y: 548 },
  { x: 564, y: 262 },
];

const mirror = ({ x, y }: Vec2): Vec2 => ({ x, y: 2 * MIDDLE_LINE - y });

export const otherCells: readonly Vec2[] = ownCells.map(mirror);
export const otherPath: readonly Vec2[] = ownPath.map(mirror);

/** In a raid all come from the boss, who stands at the left end of the middle line. */
export const ownRaidPath: readonly Vec2[] = [{ x: 76, y: MIDDLE_LINE }, ...ownPath.slice(1)];
export const otherRaidPath: readonly Vec2[] = ownRaidPath.map(mirror);

/** How far it is to each corner of a path from the one before. */
export const stretchesOf = (path: readonly Vec2[]): number[] =>
  path.map((corner, i) => distance(path[i - 1] ?? corner, corner));

export const lengthOf = (stretches: readonly number[]): number =>
  stretches.reduce((sum, length) => sum + length, 0);

/** How far an enemy walks. */
export const pathLength: number = lengthOf(stretchesOf(ownPath));
export const raidPathLength: number = lengthOf(stretchesOf(ownRaidPath));
