import { enemyLooks } from "@/art/enemies";
import type { Samples } from "@/dev/samples";
import { addNode, Skeleton } from "@/engine";
import { picture } from "@/kit";
import { Enemy } from "./Enemy";

const ids = Object.keys(enemyLooks);

export default {
  /** Large, as they are on the board, and on pictures. */
  walking(scene) {
    for (const [i, id] of ids.entries()) {
      const [x, y] = [90 + (i % 4) * 155, 930 - Math.floor(i / 4) * 190];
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
  /** Two kinds in turn, on two layers: what a crowd costs. */
  "a hundred in a row"(scene) {
    const row = addNode(scene, { x: 320, y: 560 });
    for (let i = 0; i < 100; i++) {
      const enemy = Enemy.create(i % 2 ? 9 : 8, i, 100, 100);
      if (!enemy) continue;
      enemy.node.x = 10 * i - 320;
      row.addChild(enemy.node, i % 2 ? 100 : 1);
    }
  },
} satisfies Samples;
