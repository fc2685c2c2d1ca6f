import { onError } from "@/engine/errors";
import { stepFrame } from "@/engine/frame";
import type { Vec2 } from "@/engine/geometry";
import { Node } from "@/engine/Node";
import { loadsInFlight } from "@/engine/resource/resources";
import { runningScene, runScene } from "@/engine/scenes";
import { screen } from "@/engine/screen";
import { touchEnd, touchMove, touchStart } from "@/engine/touch/dispatch";
import { isStrayTap } from "@/engine/touch/doubleTap";
import { nodesAt } from "@/engine/touch/hitTest";
import { type TextRequest, useTextInput } from "@/engine/touch/textInput";
import { Label } from "@/engine/widget/Label";
import { RichText } from "@/engine/widget/RichText";
import { clock } from "./clock";
import { eachFile, runner } from "./eachFile";

/*
 * Runs the client without drawing, on a clock that the test moves.
 * Every helper throws when there is nothing to act on.
 */

const FRAME = 1 / 60;

export { clock };

const errors: string[] = [];
let expected: RegExp[] = [];
let allowed: RegExp[] = [];

onError((error, where) => errors.push(`${where}: ${error}`));

/** For errors that may come or not. */
export function allowError(pattern: RegExp): void {
  allowed.push(pattern);
}

/** Without it, an error in any hook, listener, timer or action fails the test. */
export function expectError(pattern: RegExp): void {
  expected.push(pattern);
}

// What is still being opened would open on the screen of the next test.
runner.afterTest.push(settle);

runner.afterTest.push(() => {
  const known = [...expected, ...allowed];
  const surprises = errors.filter((error) => !known.some((pattern) => pattern.test(error)));
  const missing = expected.filter((pattern) => !errors.some((error) => pattern.test(error)));
  errors.length = 0;
  expected = [];
  allowed = [];
  if (surprises.length > 0) throw new Error(`Unhandled: ${surprises.join("\n")}`);
  if (missing.length > 0) throw new Error(`Expected but never came: ${missing.join(", ")}`);
});

/** An empty scene, running; the common start for tests of widgets and screens. */
export function emptyScene(name = "TestScene"): Node {
  const scene = new Node(name);
  scene.setAnchor(0, 0);
  scene.setSize(screen.width, screen.height);
  runScene(scene);
  return scene;
}

/** Lets everything that waits complete: promises, loads, module imports. */
export async function settle(): Promise<void> {
  do await completions();
  while (await runner.importsSettled());
}

async function completions(): Promise<void> {
  do await new Promise((resolve) => setImmediate(resolve));
  while (loadsInFlight() > 0 || held > 0);
}

let held = 0;

/** Time stands still during work that takes real time, such as the hashing of a password. */
export async function holdTime<T>(work: T): Promise<Awaited<T>> {
  held++;
  try {
    return await work;
  } finally {
    held--;
  }
}

/**
 * Moves time on, frame by frame; between two frames all that is pending completes. `frame`: how long
 * each takes.
 */
export async function run(seconds = FRAME, frame = FRAME): Promise<void> {
  await settle();
  const end = clock.now() + seconds;
  while (end - clock.now() > 1e-9) {
    const before = clock.now();
    clock.moveTo(Math.min(end, before + frame));
    await settle();
    stepFrame(clock.now() - before);
    await settle();
  }
}

/** The first active node of a name or path in the running scene. */
export function find(path: string): Node {
  const node = runningScene()?.find(path, true);
  if (!node) throw new Error(`There is no "${path}" on the screen`);
  return node;
}

function shown(target: Node | string): Node {
  const node = typeof target === "string" ? find(target) : target;
  if (!node.activeInTree) throw new Error(`"${node.name}" is not on the screen`);
  return node;
}

export function middleOf(node: Node): Vec2 {
  const { x, y, width, height } = node.box;
  return node.toWorld(x + width / 2, y + height / 2);
}

/** A place counts as it is: whatever lies there gets the touch. */
type Target = Node | string | Vec2;

/** Where a finger touches a node: its middle. Another node on top of it is an error. */
function touchPoint(target: Target): Vec2 {
  if (typeof target !== "string" && !(target instanceof Node)) return target;
  const node = shown(target);
  const point = middleOf(node);
  const touched = nodesAt(point);
  if (!touched.some((other) => other.isWithin(node) || node.isWithin(other))) {
    const reason = touched[0] ? `"${touched[0].name}" lies on top` : "nothing there listens";
    throw new Error(`"${node.name}" can't be touched: ${reason}`);
  }
  return point;
}

let fingers = 0;

/** Puts a finger on a node, as many at once as you like. Returns what lifts it again. */
export function hold(target: Target): () => void {
  const { x, y } = touchPoint(target);
  const finger = ++fingers;
  touchStart(finger, x, y);
  return () => touchEnd(finger, x, y);
}

export function tap(target: Target): void {
  hold(target)();
}

/** As the browser does: the second of two quick taps is left out if it isn't meant for what it hits. */
export function tapInHaste(target: Target): void {
  const point = touchPoint(target);
  if (!isStrayTap(point)) tap(point);
}

/** Drags from the middle of a node in ten steps, one a frame; `held`: seconds before the first. */
export async function drag(target: Target, dx: number, dy: number, held = 0): Promise<void> {
  const { x, y } = touchPoint(target);
  const finger = ++fingers;
  touchStart(finger, x, y);
  await run(held);
  for (let step = 1; step <= 10; step++) {
    touchMove(finger, x + (dx * step) / 10, y + (dy * step) / 10);
    await run();
  }
  touchEnd(finger, x + dx, y + dy);
}

/** The same to the middle of another node, after holding long enough for a card to come loose. */
export async function carry(from: Node | string, to: Node, held = 0.4): Promise<void> {
  const start = touchPoint(from);
  const end = middleOf(to);
  await drag(from, end.x - start.x, end.y - start.y, held);
  await run();
}

let keyboard: TextRequest | null = null;
eachFile(() =>
  useTextInput((request) => {
    keyboard = request;
    return () => {
      keyboard = null;
    };
  }),
);

/** Taps an edit box and replaces its text. A line break at the end is the return key. */
export function typeText(target: Node | string, text: string): void {
  tap(target);
  const request = keyboard;
  if (!request) throw new Error(`"${shown(target).name}" takes no text`);
  const returns = text.endsWith("\n") && !request.multiline;
  request.changed(returns ? text.slice(0, -1) : text);
  if (returns) request.returned();
  else request.closed();
}

/** All texts that a node and the active ones below it show, in order, joined by line breaks. */
export function textOf(target: Node | string): string {
  return textsIn(shown(target)).join("\n");
}

function textsIn(node: Node): string[] {
  const below = node.children.filter((child) => child.active).flatMap(textsIn);
  if (node.get(RichText)) return [below.join("")];
  const text = node.get(Label)?.text;
  return text ? [text, ...below] : below;
}
