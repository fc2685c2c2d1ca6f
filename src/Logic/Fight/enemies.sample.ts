/*
 * Samples of the enemies' figures: every look at two sizes with its picture, and a row of a
 * hundred real enemies, which needs the tables loaded first.
 */
import { enemyLooks } from "@/art/enemies";
import type { Samples } from "@/dev/samples";
import { addNode, Component, Skeleton } from "@/engine";
import { picture } from "@/kit";
import { LoadTable } from "@/Table/table";
import { Enemy } from "./Enemy";

const ids = Object.keys(enemyLooks);

/** Shows what a crowd costs: two kinds in turn, on two layers. */
class OnlyForTest extends Component {
  override async start(): Promise<void> {
    await LoadTable();
    for (let i = 0; i < 100; i++) {
      const enemy = Enemy.create(i % 2 ? 9 : 8, i, 100, 100);
      // The node may have been destroyed while the tables loaded. Either failure ends the whole
      // row.
      if (!enemy || !this.valid) return;
      enemy.node.x = 10 * i - 320;
      // Neighbours alternate between the layers 1 and 100, so the two kinds are interleaved in the
      // row but not in the drawing order.
      this.node.addChild(enemy.node, i % 2 ? 100 : 1);
    }
  }
}

export default {
  /** Large, as they are on the board, and on pictures. */
  walking(scene) {
    for (const [i, id] of ids.entries()) {
      // Five to a row: the figure with i = 7 stands at x = 65 + 2 * 125 = 315 and y = 960 - 145 =
      // 815.
      const [x, y] = [65 + (i % 5) * 125, 960 - Math.floor(i / 5) * 145];
      const small = id.length > 2 ? 0.95 : 0.55;
      for (const place of [
        { x, y, scale: 0.85 },
        { x: 50 + (i % 7) * 88, y: 330 - Math.floor(i / 7) * 130, scale: small },
      ]) {
        const figure = addNode(scene, place).add(Skeleton);
        figure.setData(`spine/enemy/${id}`);
        figure.play("walk_0", true);
      }
      picture(scene, `enemy/${id}`, { x: 20 + i * 33, y: 1105, width: 33, height: 33 });
    }
  },
  "a hundred in a row"(scene) {
    addNode(scene, { x: 320, y: 560 }).add(OnlyForTest);
  },
} satisfies Samples;
