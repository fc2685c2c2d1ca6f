import { Button, EditBox, type Node, runningScene, screen, type Vec2 } from "@/engine";
import { nodesAt } from "@/engine/touch/hitTest";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { middleOf, run, tap } from "@/testing/stage";
import { drawn } from "./Sight";

/* What a player can touch, whatever it is. */

/** Nothing lies on top of it. */
export function isInReach(node: Node): boolean {
  const { x, y } = middleOf(node);
  const isOnScreen = x > 0 && y > 0 && x < screen.width && y < screen.height;
  return isOnScreen && nodesAt({ x, y }).some((at) => at.isWithin(node));
}

export function buttons(): Node[] {
  const scene = runningScene();
  if (!scene) return [];
  return [...drawn(scene)].filter(
    (node) => (node.get(Button) || node.get(EditBox)) && isInReach(node),
  );
}

/** The topmost comes last. */
export function popups(): Node[] {
  const scene = runningScene();
  scene?.sortChildren();
  return (
    scene?.children.filter((node) => node.active && node.get(PopLayer)?.isClosing === false) ?? []
  );
}

const EXIT = /close|back$|cancel|return|exit|quit|no$/i;

const buttonsOf = (screenful: Node): Node[] => buttons().filter((node) => node.isWithin(screenful));

/** Where a player would try to get out, the likeliest first. */
export function waysOut(screenful: Node): Vec2[] {
  const { width, height } = screen;
  const beside = [
    { x: width / 2, y: 8 },
    { x: width / 2, y: height - 8 },
    { x: 8, y: height / 2 },
  ];
  const exits = buttonsOf(screenful).filter(({ name }) => EXIT.test(name));
  return [...exits.map(middleOf), ...beside];
}

/** False if there is no way out. Some tell a story first, some have pages to turn. */
export async function leave(screenful: Node, isThere: () => boolean): Promise<boolean> {
  for (let patience = 1; patience <= 10; patience += 3) {
    for (const place of [...waysOut(screenful), ...buttonsOf(screenful).map(middleOf)]) {
      for (let i = 0; i < patience && isThere(); i++) {
        tap(place);
        await run(0.4);
      }
    }
    await run(1);
    if (!isThere()) return true;
  }
  return false;
}
