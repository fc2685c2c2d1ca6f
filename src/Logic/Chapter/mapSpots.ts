// The pictures of the maps are drawn around them.
import type { Vec2 } from "@/engine/geometry";

/** Where the passes of a chapter lie, from the middle of its map, the first at the bottom. */
export const passSpots: readonly Vec2[] = [
  { x: -190, y: -486 },
  { x: -20, y: -444 },
  { x: 160, y: -386 },
  { x: 190, y: -252 },
  { x: 10, y: -210 },
  { x: -180, y: -136 },
  { x: -170, y: 10 },
  { x: 14, y: 52 },
  { x: 190, y: 126 },
  { x: 0, y: 244 },
];

/** More than any screen shows. */
export const MAP_SIZE = { width: 640, height: 1560 } as const;
