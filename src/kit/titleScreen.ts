import {
  Align,
  addNode,
  delay,
  easeIn,
  easeInOut,
  easeOut,
  moveBy,
  type Node,
  repeatForever,
  rotateBy,
  runAction,
  scaleTo,
  sequence,
} from "@/engine";
import { label } from "./label";
import { hills, sky } from "./landscape";
import { picture } from "./picture";
import { heading } from "./texts";

/**
 * What the scenes before the lobby stand on: the landscape, the three towers and the name.
 * Answers the towers.
 */
export function titleScreen(root: Node): Node {
  sky(root);
  const rays = picture(root, "StartScene/rays", { x: 320, y: 560 });
  runAction(rays.node, repeatForever(rotateBy(40, 360)));
  addLogo(root);

  hills(root, 90);
  hills(root);
  // Above what the scenes ask for.
  const towers = addNode(root);
  addTower(towers, "red", 112, 375, 0.95);
  addTower(towers, "blue", 528, 375, 0.95);
  addTower(towers, "yellow", 320, 350, 1.25);
  return towers;
}

/** The name of the game on four blocks, which hop one after the other. */
function addLogo(root: Node): void {
  const logo = addNode(root, { width: 600, height: 150 });
  logo.add(Align).edges = { centerX: 0, top: 110 };
  label(logo, { text: "叠得越高，守得越牢", y: -125, ...heading });
  for (const [i, angle] of [5, -3, 3, -5].entries()) {
    const place = { x: (i - 1.5) * 146, y: i % 2 === 0 ? 8 : -8, angle };
    const { node } = picture(logo, `StartScene/block_${i}`, place);
    const up = easeOut(2, moveBy(0.2, { y: 26 }));
    const down = easeIn(2, moveBy(0.2, { y: -26 }));
    runAction(node, repeatForever(sequence(delay(0.5 + i * 0.15), up, down, delay(3 - i * 0.15))));
  }
}

/** It breathes, each at its own pace. */
function addTower(root: Node, color: string, x: number, y: number, size: number): void {
  const place = { x, y, width: 200 * size, height: 300 * size, anchor: [0.5, 0] } as const;
  const { node } = picture(root, `StartScene/tower_${color}`, place);
  const breathe = sequence(scaleTo(0.7 * size, 1.03, 0.96), scaleTo(0.7 * size, 1));
  runAction(node, repeatForever(easeInOut(2, breathe)));
}
