import { Button, EditBox, type Node, runningScene, screen, type Vec2 } from "@/engine";
import { nodesAt } from "@/engine/touch/hitTest";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { middleOf, run, tap } from "@/testing/stage";
import { drawn } from "./Sight";

/* What a player can touch, whatever it is. */

/** Nothing lies on top of them. */
export function buttons(): Node[] {
  const scene = runningScene();
  if (!scene) return [];
  return [...drawn(scene)].filter((node) => {
    if (!node.get(Button) && !node.get(EditBox)) return false;
    const { x, y } = middleOf(node);
    const isOnScreen = x > 0 && y > 0 && x < screen.width && y < screen.height;
    return isOnScreen && nodesAt({ x, y }).some((at) => at.isWithin(node));
  });
}

export const popups = (): Node[] =>
  runningScene()?.children.filter(
    (node) => node.active && node.get(PopLayer)?.isClosing === false,
  ) ?? [];

const isOnTop = (popup: Node): boolean => popups().at(-1) === popup;

const EXIT = /close|back$|cancel|return|exit|quit|no$/i;

/** Where a player would try to get out of a pop-up, the likeliest first. */
function waysOut(popup: Node): Vec2[] {
  const { width, height } = screen;
  const beside = [
    { x: width / 2, y: 8 },
    { x: width / 2, y: height - 8 },
    { x: 8, y: height / 2 },
  ];
  const inside = buttons().filter((node) => node.isWithin(popup));
  const exits = inside.filter(({ name }) => EXIT.test(name));
  const others = inside.filter((node) => !exits.includes(node));
  return [...exits.map(middleOf), ...beside, ...others.map(middleOf)];
}

/** False if there is no way out. Some tell a story first, some have pages to turn. */
async function leave(popup: Node): Promise<boolean> {
  for (let patience = 1; patience <= 10; patience += 3) {
    for (const place of waysOut(popup)) {
      for (let i = 0; i < patience && isOnTop(popup); i++) {
        tap(place);
        await run(0.4);
      }
    }
    await run(1);
    if (!isOnTop(popup)) return true;
  }
  return false;
}

/** However many wait for their turn. */
const MOST_POPUPS = 100;

/** Closes all that is open, or opens by itself. Answers the pop-up that can't be left. */
export async function leaveAll(): Promise<Node | null> {
  for (let quiet = 0, left = 0; quiet < 2; quiet++) {
    const popup = popups().at(-1);
    if (popup) {
      // Two may lead to each other for ever.
      if (left++ === MOST_POPUPS || !(await leave(popup))) return popup;
      quiet = -1;
    } else await run(0.5);
  }
  return null;
}
