import { addPart, type Node, ProgressBar, type Sprite } from "@/engine";
import { picture } from "@/kit/picture";

/** The bar over an enemy, with a layer for each picture, from the lowest up. */
export function healthBar(root: Node, width: number, height: number, layers: readonly string[]) {
  root.setSize(width, height);
  picture(root, "fight/hp_ground", { width: width + 4, height: height + 4, fit: "sliced" });
  const bars: Sprite[] = [];
  const progressBar = addPart(root, ProgressBar, { width, height }, (_, bar) => {
    for (const path of layers) {
      const place = { x: -width / 2, anchor: [0, 0.5], width, height } as const;
      bars.push(picture(bar, path, { ...place, fit: "sliced", active: bars.length === 0 }));
    }
    return { bar: bars[0]! };
  });
  // The component fills them in an order of its own.
  const [bar1, bar3, bar4, bar5, bar2] = bars;
  return { progressBar, bar1: bar1!, bar2, bar3, bar4, bar5 };
}
