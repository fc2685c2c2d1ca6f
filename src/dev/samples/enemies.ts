/*
 * Shows each enemy three times for comparison: walking at board size, walking in a smaller grid
 * below, and as a flat picture in a row at the top.
 */
import { enemyLooks } from "@/art/enemies";
import { addNode, Skeleton } from "@/engine";
import { picture } from "@/prefab/kit";
import type { Samples } from "../samples";

const ids = Object.keys(enemyLooks);

export default {
  /** Large, as they are on the board, and on pictures. */
  walking(scene) {
    for (const [i, id] of ids.entries()) {
      // Four to a row, going down: index 5 lands at x 245, y 740.
      const [x, y] = [90 + (i % 4) * 155, 930 - Math.floor(i / 4) * 190];
      // Ids of one character are shrunk more.
      const small = id.length > 1 ? 0.95 : 0.55;
      for (const place of [
        { x, y, scale: 1.2 },
        { x: 65 + (i % 5) * 128, y: 255 - Math.floor(i / 5) * 115, scale: small },
      ]) {
        const figure = addNode(scene, place).add(Skeleton);
        figure.setData(`spine/enemy/${id}`);
        figure.play("walk_0", true);
      }
      picture(scene, `enemy/${id}`, { x: 25 + i * 48, y: 1100, width: 48, height: 48 });
    }
  },
} satisfies Samples;
