/*
 * Shows the four coin icons twice, above without a given size and below at 50 by 50.
 */
import type { Node } from "@/engine";
import { picture } from "@/prefab/kit";
import type { Samples } from "../samples";
import { pictureAt } from "@/art/pictures";

const names = import.meta.glob("../../art/pictures/*.ts");
export default {
  icons(scene: Node) {
    const list = ["gold", "peak_coin", "arena_coin", "farm_coin"];
    // Counts places for both grids, which break after five and ten icons.
    let i = 0;
    for (const name of list) {
      picture(scene, `ItemIcon/${name}`, { x: 70 + (i % 5) * 125, y: 1060 - Math.floor(i / 5) * 125 });
      picture(scene, `ItemIcon/${name}`, { x: 50 + (i % 10) * 62, y: 300 - Math.floor(i / 10) * 62, width: 50, height: 50 });
      i++;
    }
  },
} satisfies Samples;
