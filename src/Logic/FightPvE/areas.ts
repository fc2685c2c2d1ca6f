import type { Vec2 } from "@/engine";
import { COLUMNS, ROWS } from "@/Logic/Fight/paths.rules";

/** Where a boss strikes, and which of the figure's animations covers it. */
export interface Area {
  readonly place: Vec2;
  readonly animation: "idle" | "idle_hang" | "idle_lie";
}

/** A whole row or column is struck at once, other cells one by one. */
export function areasOf(cells: readonly number[], grid: readonly Vec2[]): Area[] {
  const sorted = cells.toSorted((one, other) => one - other);
  const places = sorted.flatMap((cell) => grid[cell] ?? []);
  const [first, last] = [places[0], places.at(-1)];
  if (!first || !last) return [];
  const middle = { x: (first.x + last.x) / 2, y: (first.y + last.y) / 2 };
  if (places.length === COLUMNS && first.y === last.y)
    return [{ place: middle, animation: "idle_hang" }];
  if (places.length === ROWS && places.every(({ x }) => x === first.x))
    return [{ place: middle, animation: "idle_lie" }];
  return places.map((place) => ({ place, animation: "idle" }));
}
