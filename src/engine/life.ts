import type { Component } from "./Component";
import { events } from "./Dispatcher";
import { isEntering } from "./entering";
import type { Node } from "./Node";
import { atOnce, type Steps } from "./steps";

/*
 * The course of a life: a tree enters the scene (arrange, load, enable), starts before its
 * first frame, is updated each frame, leaves (disable) and ends (destroy).
 * Hooks may change the tree at any point, so every step looks again at what still holds.
 */

let starting: Component[] = [];
/** In order of enabling. Those that left stand as null until the next frame closes the gaps. */
let updating: (Component | null)[] = [];
let gaps = false;
let marked: (Node | Component)[] = [];

/** Runs the load hooks of a whole tree, parents first, then its enable hooks. */
export function activate(top: Node): void {
  arrange(top);
  const waiting: Node[] = [];
  load(top, waiting);
  while (waiting.length > 0) loadNext(waiting);
  enable(top);
}

/** The same for a large tree. Its start hooks wait until all of it is enabled. */
export function* activateInSteps(top: Node): Steps<void> {
  arrange(top);
  const waiting: Node[] = [];
  load(top, waiting);
  while (waiting.length > 0) {
    yield;
    loadNext(waiting);
  }
  waiting.push(top);
  while (waiting.length > 0) {
    yield;
    enableNext(waiting);
  }
}

/** Outer boxes are known before inner ones follow them, and those before a row adds them up. */
function arrange(node: Node): void {
  node._arranged = true;
  for (const component of node.components) component._arrange?.();
  for (const child of node.children) if (child.active) arrange(child);
  for (const component of node.components) component._arrangeAfterChildren?.();
}

/** Runs the load hooks of one node and has its children wait for theirs, the first one on top. */
function load(node: Node, waiting: Node[]): void {
  node._live = true;
  for (const component of [...node.components]) {
    component._call("onLoad");
    if (!node._live) return;
  }
  for (let i = node.children.length - 1; i >= 0; i--) waiting.push(node.children[i]!);
}

/** A hook may have hidden or moved the node since, or have loaded it by adding it anew. */
function loadNext(waiting: Node[]): void {
  const node = waiting.pop();
  if (!node?.active || node._live || !node.parent?._live) return;
  // A hook has added or shown it only now.
  if (!node._arranged) arrange(node);
  load(node, waiting);
}

function enable(top: Node): void {
  const waiting = [top];
  while (waiting.length > 0) enableNext(waiting);
}

function enableNext(waiting: Node[]): void {
  const node = waiting.pop();
  if (!node?._live) return;
  for (const component of [...node.components]) {
    if (component.enabled && component._loaded) turnOn(component);
    if (!node._live) return;
  }
  for (let i = node.children.length - 1; i >= 0; i--) waiting.push(node.children[i]!);
}

export function deactivate(node: Node): void {
  if (!node._live) return;
  node._live = false;
  node._arranged = false;
  for (const component of [...node.components]) turnOff(component);
  if (node.children.length === 0) return;
  for (const child of [...node.children]) deactivate(child);
}

export function turnOn(component: Component): void {
  if (component._on || component._ended) return;
  component._on = true;
  component._call("onEnable");
  if (!component._on) return;
  if (component._started) keepUpdated(component);
  else starting.push(component);
}

function keepUpdated(component: Component): void {
  if (component._slot >= 0 || !(component.update || component.lateUpdate)) return;
  component._slot = updating.push(component) - 1;
}

export function turnOff(component: Component): void {
  if (!component._on) return;
  component._on = false;
  if (component._slot >= 0) {
    updating[component._slot] = null;
    component._slot = -1;
    gaps = true;
  }
  component._call("onDisable");
}

/** Runs the start hooks that are due, those that they bring about included. */
export function startComponents(): void {
  if (isEntering()) return;
  while (starting.length > 0) {
    const due = starting;
    starting = [];
    for (const component of due) {
      if (!component._on || component._started) continue;
      component._started = true;
      component._call("start");
      if (component._on) keepUpdated(component);
    }
  }
}

/* The two loops are written out: a hook looked up by a variable name costs three times as much. */

export function updateComponents(dt: number): void {
  if (gaps) closeGaps();
  const { length } = updating;
  for (let i = 0; i < length; i++) {
    const component = updating[i];
    if (!component?.update) continue;
    try {
      component.update(dt);
    } catch (error) {
      component._report(error, "update");
    }
  }
}

function closeGaps(): void {
  gaps = false;
  updating = updating.filter((component) => component !== null);
  updating.forEach((component, slot) => {
    if (component) component._slot = slot;
  });
}

export function lateUpdateComponents(dt: number): void {
  const { length } = updating;
  for (let i = 0; i < length; i++) {
    const component = updating[i];
    if (!component?.lateUpdate) continue;
    try {
      component.lateUpdate(dt);
    } catch (error) {
      component._report(error, "lateUpdate");
    }
  }
}

export function markForDestruction(node: Node): void {
  if (node._marked) return;
  node._marked = true;
  marked.push(node);
}

export function destroyComponent(component: Component): void {
  if (component._marked) return;
  component._marked = true;
  marked.push(component);
}

/** Ends everything that was destroyed, and what its hooks destroy in turn. */
export function endDestroyed(): void {
  while (marked.length > 0) {
    const due = marked;
    marked = [];
    for (const thing of due) {
      if ("components" in thing) atOnce(endInSteps(thing));
      else endComponent(thing);
    }
  }
}

/** Turns the whole tree off at once; its destroy hooks may take several frames. */
export function* endInSteps(top: Node): Steps<void> {
  if (top._ended) return;
  top._marked = true;
  deactivate(top);
  const waiting: Node[] = [];
  runDestroyHooks(top, waiting);
  while (waiting.length > 0) {
    yield;
    const node = waiting.pop()!;
    // A hook may have taken it off, to live on.
    if (node.parent?._marked) runDestroyHooks(node, waiting);
  }
  top.detach();
  waiting.push(top);
  while (waiting.length > 0) {
    yield;
    finish(waiting.pop()!, waiting);
  }
}

/** Parents first, so that a hook finds its children whole and can take some of them off. */
function runDestroyHooks(node: Node, waiting: Node[]): void {
  node._marked = true;
  for (const component of [...node.components]) {
    // Destroyed on its own meanwhile.
    if (component._ended) continue;
    component._marked = true;
    component._end();
  }
  for (let i = node.children.length - 1; i >= 0; i--) waiting.push(node.children[i]!);
}

function finish(node: Node, waiting: Node[]): void {
  node._ended = true;
  node._stopActions?.();
  events.offOwner(node);
  for (const child of node.children) waiting.push(child);
}

function endComponent(component: Component): void {
  if (component._ended) return;
  turnOff(component);
  component._end();
  const components = component.node.components as Component[];
  components.splice(components.indexOf(component), 1);
}
