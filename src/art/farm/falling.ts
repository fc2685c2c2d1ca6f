import type { BoneFrame, Picture, SkeletonParts } from "@/engine";
import { HEIGHT, WIDTH } from "./scenery";

/* Petals, leaves and snow. */

const EDGE = HEIGHT / 2 + 20;

interface Fall {
  readonly pictures: readonly Picture[];
  /** Seconds of a round, in which each takes the place of the one below it. */
  readonly seconds: number;
  /** Columns across the screen, and how many fall above each other: the fewer, the faster. */
  readonly columns: number;
  readonly rows: number;
  /** To either side. */
  readonly sway: number;
  /** Turns and tumbles. */
  readonly tumbles?: boolean;
  readonly sizes: readonly number[];
}

interface Falling extends Pick<SkeletonParts, "bones" | "pieces"> {
  readonly movement: Readonly<Record<string, readonly BoneFrame[]>>;
}

/** Goes on forever, although a round is short: what falls in a column looks alike. */
export function falling(
  name: string,
  { pictures, seconds, columns, rows, sway, tumbles = false, sizes }: Fall,
): Falling {
  const bones: Record<string, object> = {};
  const pieces: Record<string, SkeletonParts["pieces"][string]> = {};
  const movement: Record<string, readonly BoneFrame[]> = {};
  const step = (2 * EDGE) / rows;
  for (let column = 0; column < columns; column++) {
    const x = ((column + 0.5) / columns - 0.5) * WIDTH;
    const late = step * ((column * 0.618) % 1);
    const side = column % 2 === 0 ? 1 : -1;
    const picture = pictures[column % pictures.length];
    const scale = sizes[column % sizes.length] ?? 1;
    if (!picture) continue;
    for (let row = 0; row <= rows; row++) {
      const bone = `${name}${column}_${row}`;
      const y = EDGE + step * (1 - row) - late;
      bones[bone] = { x };
      pieces[bone] = { bone, picture, scale };
      movement[bone] = [
        { at: 0, y, angle: 0, toNext: "linear" },
        { at: 0, x: 0, scaleY: 1 },
        { at: seconds / 4, x: sway * side },
        { at: seconds / 2, scaleY: tumbles ? 0.25 : 1 },
        { at: (3 * seconds) / 4, x: -sway * side },
        { at: seconds, x: 0, y: y - step, angle: tumbles ? 360 * side : 0, scaleY: 1 },
      ];
    }
  }
  return { bones, pieces, movement };
}
