import type { Component, Node } from "@/engine";
import type { Lesson } from "./Lesson";

/** In seconds. */
const RETRY = 0.1;

/**
 * Looks for a node by its name, or by a path such as "uiNode/btnBuild", until it is there and
 * shows: the screen that holds it may still be on its way. The search ends with the lesson; `owner`
 * keeps the time.
 */
export function locateNode(
  owner: Component,
  lesson: Lesson,
  scene: Node,
  path: string,
  found: (node: Node) => void,
  failed: (reason: string) => void,
): void {
  const look = lesson.whileItLasts(() => {
    if (!scene.valid) {
      failed("locateNode root is not valid");
      return;
    }
    const node = scene.find(path, true);
    if (node) found(node);
    else owner.scheduleOnce(() => look(), RETRY);
  });
  look();
}
