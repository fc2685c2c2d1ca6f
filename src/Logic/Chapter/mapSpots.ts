// The pictures of the maps are drawn around them.
import type { Vec2 } from "@/engine/geometry";

/**
 * Where the passes of a chapter lie, from the middle of its map, the first at the bottom. Between
 * two that lie above each other there is room for a name and a pointer.
 */
export const passSpots: readonly Vec2[] = [
  { x: -190, y: -486 },
  { x: -20, y: -444 },
  { x: 160, y: -392 },
  { x: 190, y: -224 },
  { x: 10, y: -188 },
  { x: -180, y: -122 },
  { x: -170, y: 46 },
  { x: 14, y: 82 },
  { x: 190, y: 148 },
  { x: 0, y: 248 },
];

/** More than any screen shows. */
export const MAP_SIZE = { width: 640, height: 1560 } as const;
