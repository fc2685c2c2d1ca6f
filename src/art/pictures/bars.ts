/*
 * Makes the trough of a bar and the colored fills for it, chosen by path; a fill is 24 high, the
 * trough's 32 less INSET above and below.
 */
import type { PictureData } from "@/engine";
import { rounded } from "../shade";
import { palette } from "../style";

const HEIGHT = 32;
const INSET = 4;

const colors: Readonly<Record<string, string>> = {
  yellow: palette.yellow,
  green: palette.green,
  blue: palette.blue,
  red: palette.red,
};

/** "UI/bar" is the empty trough; "UI/bar_green" and so on fill it. */
export default function bar(path: string): PictureData | null {
  if (path === "UI/bar") {
    return {
      width: 48,
      height: HEIGHT,
      borders: [20, 0, 20, 0],
      source(pen) {
        pen.box(0, 0, 48, HEIGHT, HEIGHT / 2, { fill: palette.ink });
        // Starts 3 lower, at 7, and is 21 high, so it still ends at 28 and the ink is thicker on
        // top.
        pen.box(INSET, INSET + 3, 40, HEIGHT - 2 * INSET - 3, 10, { fill: palette.inset });
      },
    };
  }
  // Becomes false without the prefix and undefined for an unknown color; both lead to null.
  const color = path.startsWith("UI/bar_") && colors[path.slice(7)];
  if (!color) return null;
  const height = HEIGHT - 2 * INSET;
  return {
    width: 36,
    height,
    borders: [12, 0, 12, 0],
    source(pen) {
      pen.box(0, 0, 36, height, height / 2, { fill: rounded(color, 0, height) });
      pen.box(8, 4, 20, 5, 2.5, { fill: "#ffffff", alpha: 0.55 });
    },
  };
}
