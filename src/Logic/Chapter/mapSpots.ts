// The pictures of the maps are drawn around them.
import type { Vec2 } from "@/engine/geometry";

/** Where the passes of a chapter lie, from the middle of its map, the first at the bottom. */
export const passSpots: readonly Vec2[] = [
  { x: -190, y: -462 },
  { x: -20, y: -420 },
  { x: 160, y: -362 },
  { x: 190, y: -228 },
  { x: 10, y: -186 },
  { x: -180, y: -112 },
  { x: -170, y: 34 },
  { x: 14, y: 76 },
  { x: 190, y: 150 },
  { x: 0, y: 268 },
];

/** More than any screen shows. */
export const MAP_SIZE = { width: 640, height: 1560 } as const;
