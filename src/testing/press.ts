import { Button, type Node, runningScene, ScrollView, screen } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { middleOf, run, tap, textOf } from "./stage";

/* As players find their way: by what they read. */

/** Seconds. Fights, for instance, take their time to end. */
const PATIENCE = 60;

/**
 * Taps the button that reads so, of several the one drawn last, as soon as it is there, and waits
 * for what comes of it. What is further down a list is pulled into sight.
 */
export async function press(words: string): Promise<void> {
  for (let waited = 0; ; waited++) {
    try {
      tap(pullIntoSight(buttonThatReads(words)));
      break;
    } catch (error) {
      if (waited === PATIENCE) throw error;
      await run(1);
    }
  }
  await run(1);
}

function buttonThatReads(words: string): Node {
  const button = runningScene()
    ?.getAllBelow(Button)
    .findLast(({ node, interactable }) => {
      if (!node.activeInTree || !interactable) return false;
      const isBeside = Math.abs(middleOf(node).x - screen.width / 2) > screen.width / 2;
      return !isBeside && textOf(node).replaceAll("\n", "").includes(words);
    });
  if (!button) throw new Error(`No button reads "${words}"`);
  return button.node;
}

function pullIntoSight(node: Node): Node {
  for (const view of runningScene()?.getAllBelow(ScrollView) ?? [])
    if (view.direction === "vertical" && node.isWithin(view.node))
      view.scrollTo({ y: view.offset.y + middleOf(view.node).y - middleOf(node).y });
  return node;
}

/** Closes all that is open, by its own buttons. */
export async function leavePopups(): Promise<void> {
  const popup = () =>
    runningScene()?.children.findLast((node) => node.active && node.get(PopLayer));
  for (let waited = 0; popup(); waited++) {
    if (waited === PATIENCE) throw new Error(`"${popup()?.name}" can't be left`);
    const exit = popup()
      ?.getAllBelow(Button)
      .find(({ node }) => node.activeInTree && /clos|确 定/.test(node.name + textOf(node)));
    if (exit) tap(exit.node);
    await run(1);
  }
}
