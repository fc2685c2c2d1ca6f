/*
 * Builds the nodes that FlyKnifeStage works on and hands it the references. The part starts
 * inactive and has an InputBlocker on its root. The stars and the progress bar hang from one
 * common node, so they share its origin and move with it.
 */
import { addNode, addPart, InputBlocker, type Node, prefab, Sprite } from "@/engine";
import { amount, headline, label, picture, progressBar, strong } from "@/kit";
import { FlyKnifeStage } from "./FlyKnifeStage";

/** Beyond the edges of any screen: a touch anywhere throws, and none closes the window. */
const EVERYWHERE = { width: 2000, height: 3000 } as const;

const knifePrefab = prefab(Sprite, {}, () => ({}));

export function flyKnifeStage(parent: Node): FlyKnifeStage {
  return addPart(parent, FlyKnifeStage, { ...EVERYWHERE, active: false }, (_, root) => {
    root.add(InputBlocker);
    picture(root, "FlyKnife/ground");
    const bar = addNode(root, { y: 400 });
    // A function, because each flag needs a star of its own. No x is given, so all three begin at
    // the same place.
    const flag = () => picture(bar, "FlyKnife/star", { width: 48, height: 48, z: 1 }).node;
    const knifeParent = addNode(root);
    // The waiting knife stands at y -400, which is 500 below this centre.
    const targetNode = addNode(root, { y: 100, width: 300, height: 300 });
    const spTarget = targetNode.add(Sprite);
    return {
      targetNode,
      spTarget,
      knife: addNode(root, { y: -400 }).add(Sprite),
      knifeParent,
      knifePrefab,
      lbStage: label(root, { ...headline, y: 500 }),
      progress: progressBar(bar, { width: 480, color: "yellow" }),
      lbHit: label(root, { ...strong, x: -240, y: 442, align: "left" }),
      lbScore: label(root, { ...amount, x: 240, y: 442, align: "right" }),
      flag1: flag(),
      flag2: flag(),
      flag3: flag(),
    };
  });
}
