import { events } from "./Dispatcher";
import { enterInSteps } from "./entering";
import { Prefab } from "./layout";
import { activateInSteps, endDestroyed, endInSteps } from "./life";
import type { Node } from "./Node";
import { preload } from "./resource/preload";
import { load, type Progress } from "./resource/resources";
import { SCREEN_RESIZED, screen } from "./screen";
import { atOnce, overFrames, type Steps } from "./steps";

let running: Node | null = null;
const persistent = new Set<Node>();

/** The root of the scene that runs, or null before the first one. */
export function runningScene(): Node | null {
  return running;
}

const pathOf = (name: string): string => `scene/${name}`;

/** Loads what a scene needs ahead of the change. Fails like `loadScene`. */
export async function preloadScene(name: string, progress?: Progress): Promise<void> {
  progress?.(0, 1);
  if (!(await preload(Prefab, pathOf(name)))) throw new Error(`There is no scene "${name}"`);
  progress?.(1, 1);
}

export interface SceneChange {
  /** Something lies over it. So the change may take several frames, and nothing stands still. */
  covered?: boolean;
}

/**
 * Ends the running scene and opens another, between two frames. Completes after the
 * new scene's load hooks and before its start hooks.
 */
export async function loadScene(
  name: string,
  { covered = false }: SceneChange = {},
): Promise<Node> {
  const layout = await load(Prefab, pathOf(name));
  return overFrames(openScene(name, layout, covered));
}

function* openScene(name: string, layout: Prefab, covered: boolean): Steps<Node> {
  const scene = (yield* layout.build()).node;
  scene.name = name;
  scene.setAnchor(0, 0);
  scene.setSize(screen.width, screen.height);
  if (!covered) {
    runScene(scene);
    return scene;
  }
  // Meanwhile only what lies over the change is drawn.
  const content = [...scene.children];
  for (const node of content) node._waits = true;
  yield* enterInSteps(enterScene(scene));
  for (const node of content) node._waits = false;
  scene._drawn?.regrouped();
  return scene;
}

/** Runs a scene made in code. */
export function runScene(scene: Node): void {
  atOnce(enterScene(scene));
}

function* enterScene(scene: Node): Steps<void> {
  const old = running;
  running = scene;
  events.on(SCREEN_RESIZED, () => scene.setSize(screen.width, screen.height), scene);
  if (old) {
    // Off the old scene without a word: for the node and its listeners nothing happens.
    for (const node of persistent) {
      if (node.destroyed) persistent.delete(node);
      else if (node.parent === old) node._moveQuietly(scene);
    }
    yield* endInSteps(old);
    endDestroyed();
  }
  // Another one may have taken its place meanwhile.
  if (running !== scene) return;
  yield* activateInSteps(scene);
}

/** Ends the running scene and what was kept across scenes. */
export function endScenes(): void {
  persistent.clear();
  running?.destroy();
  endDestroyed();
  running = null;
}

/** Keeps a child of the scene through all scene changes, listeners and timers included. */
export function keepAcrossScenes(node: Node): void {
  persistent.add(node);
  if (!node.parent && running) running.addChild(node);
}

/** From now on the node ends with its scene, like any other. */
export function letGo(node: Node): void {
  persistent.delete(node);
}
