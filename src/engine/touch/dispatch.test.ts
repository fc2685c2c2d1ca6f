/*
 * Plays fingers on small trees of nodes and checks who hears what, and in which order. Nodes write
 * each event they hear into a shared log, which is emptied whenever it is read, so a check sees
 * what came since the last one. Touches enter through the same functions that the view calls; the
 * hit test picks the target in the running scene, and the finger then tells the nodes on its
 * trail. Nodes are placed by their centre, so a box at x 100 covers 50 to 150.
 */
import { beforeEach, expect, test } from "vitest";
import { emptyScene, run } from "@/testing/stage";
import { addNode, type NodeOptions } from "../layout";
import type { Node } from "../Node";
import type { NodeEvents } from "../nodeEvents";
import { InputBlocker } from "../widget/InputBlocker";
import { touchCancel, touchEnd, touchMove, touchStart } from "./dispatch";

let scene: Node;
let log: string[] = [];

beforeEach(() => {
  scene = emptyScene("scene");
  log = [];
});

const UP = ["touch-start", "touch-move", "touch-end", "touch-cancel"] as const;
const DOWN = ["capture:touch-start", "capture:touch-end", "capture:touch-cancel"] as const;

/** Writes down what a node hears: "name: start". */
function hear(node: Node, ...names: readonly (keyof NodeEvents)[]): Node {
  for (const name of names) {
    // The name is shortened for the log: "capture:touch-start" becomes "capture:start".
    node.on(name, () => log.push(`${node.name}: ${name.replace("touch-", "")}`));
  }
  return node;
}

/** A node of 100 x 100 that hears touches on their way up. */
function box(parent: Node, name: string, options: NodeOptions = {}): Node {
  // The options are spread last, so a test can override the size.
  return hear(addNode(parent, { width: 100, height: 100, name, ...options }), ...UP);
}

function heard(): string[] {
  const lines = log;
  log = [];
  return lines;
}

/**
 * Who hears a touch begin here. It is cancelled at once, so that no finger stays down, and the
 * lines of the cancel are filtered out.
 */
function starts(x: number, y: number): string[] {
  touchStart(0, x, y);
  touchCancel(0);
  return heard().filter((line) => line.endsWith("start"));
}

test("the node drawn last takes the touch, seen or not; plain and hidden ones let it pass", () => {
  box(scene, "late", { x: 100, y: 100 });
  // Covers x 100 to 200, half of each neighbour. Its `z` lifts it above "last", which was added
  // later.
  const high = box(scene, "high", { x: 150, y: 100, z: 0.5, opacity: 0 });
  box(scene, "last", { x: 200, y: 100 });
  // Lies over "late" and "last", but listens to no touch event, so the search passes it by.
  addNode(scene, { x: 150, y: 100, width: 500, height: 500 });
  expect(starts(120, 100)).toEqual(["high: start"]);
  expect(starts(180, 100)).toEqual(["high: start"]);
  high.zIndex = -1;
  expect(starts(120, 100)).toEqual(["late: start"]);
  expect(starts(180, 100)).toEqual(["last: start"]);
  high.active = false;
  // Just beyond the right edge of "late", which ends at 150, so that "last" alone is left.
  expect(starts(150.5, 100)).toEqual(["last: start"]);
});

test("a scene's root is touched everywhere in the window, beside the stage too", () => {
  hear(scene, "capture:touch-start");
  expect(starts(-300, 20)).toEqual(["scene: capture:start"]);
});

test("a touch goes down from the root, then up from the target, and can be stopped anywhere", () => {
  const outer = hear(box(scene, "outer", { x: 100, y: 100 }), ...DOWN);
  const inner = hear(box(outer, "inner"), ...DOWN);
  const all = ["outer: capture:start", "inner: capture:start", "inner: start", "outer: start"];
  expect(starts(100, 100)).toEqual(all);

  for (const [node, name, count] of [
    [outer, "capture:touch-start", 1],
    [inner, "capture:touch-start", 2],
    [inner, "touch-start", 3],
  ] as const) {
    // The listener goes after one use, so the next round starts without it. `count` includes the
    // line of the stopping node itself, whose logging listener was added earlier.
    node.once(name, (touch) => touch.stop());
    expect(starts(100, 100)).toEqual(all.slice(0, count));
  }
});

test("move and end go to where the touch began; who has the finger inside hears the end", () => {
  const list = box(scene, "list", { x: 100, y: 100, height: 300 });
  box(list, "cell");
  box(scene, "other", { x: 300, y: 100 });
  const points: unknown[] = [];
  list.on("touch-end", ({ start, previous, point, target }) => {
    points.push(start, previous, point, target.name);
  });
  touchStart(0, 100, 100);
  // Outside the cell, which covers y 50 to 150, but inside the list, which reaches from -50 to
  // 250. A move is told regardless of that; at the end it decides between end and cancel.
  touchMove(0, 100, 180);
  touchEnd(0, 100, 200);
  // The first two lines are the starts.
  expect(heard().slice(2)).toEqual(["cell: move", "list: move", "cell: cancel", "list: end"]);
  expect(points).toEqual([{ x: 100, y: 100 }, { x: 100, y: 180 }, { x: 100, y: 200 }, "cell"]);
  touchStart(0, 100, 100);
  // Outside cell and list, so both hear a cancel. "other" lies under the finger but hears nothing,
  // as the touch didn't begin on it.
  touchEnd(0, 300, 100);
  expect(heard().slice(2)).toEqual(["cell: cancel", "list: cancel"]);
});

test("what is clipped off can't be touched, nor is a finger inside there", () => {
  const view = addNode(scene, { x: 100, y: 100, width: 100, height: 100 });
  view.clips = true;
  box(view, "goods", { y: 60 });
  // The goods reach from y 110 to 210, but the view shows only 50 to 150: 170 hits the node and
  // misses its visible part.
  expect(starts(100, 170)).toEqual([]);
  touchStart(0, 100, 130);
  touchEnd(0, 100, 170);
  expect(heard()).toEqual(["goods: start", "goods: cancel"]);
});

test("a blocker keeps touches from all beneath it, and above it from all but the way down", () => {
  box(scene, "beneath", { x: 100, y: 100 });
  const layer = hear(box(scene, "layer", { x: 100, y: 100, width: 500 }), "capture:touch-start");
  const panel = addNode(layer, { name: "panel", width: 100, height: 100 });
  const blocker = panel.add(InputBlocker);
  // The panel listens to nothing; its blocker alone makes it the target. The way down passes
  // through "layer", but the way up ends at the panel.
  expect(starts(100, 100)).toEqual(["layer: capture:start"]);
  hear(panel, "touch-start");
  box(panel, "inner", { width: 10 });
  expect(starts(100, 100)).toEqual(["layer: capture:start", "inner: start", "panel: start"]);
  blocker.enabled = false;
  expect(starts(100, 100).at(-1)).toBe("layer: start");
});

test("a node that shares its touches lets those beneath have them, too; nobody hears them twice", () => {
  hear(scene, ...UP);
  const beneath = box(scene, "beneath", { x: 100, y: 100 });
  box(scene, "hint", { x: 100, y: 100, width: 400 }).sharesTouches = true;
  // The scene is an ancestor of both targets. It is told along with the first, hence before
  // "beneath", and left out of the second trail.
  expect(starts(100, 100)).toEqual(["hint: start", "scene: start", "beneath: start"]);
  beneath.destroy();
  // With nothing else to end it, the search now finds the scene as a target, too. It is skipped,
  // as it already stands on the trail of "hint".
  expect(starts(100, 100)).toEqual(["hint: start", "scene: start"]);
});

test("whoever takes a touch over has the nodes inside it cancelled and goes on hearing it", () => {
  const page = box(scene, "page", { x: 100, y: 100, width: 300, height: 300 });
  const list = box(page, "list", { width: 200, height: 200 });
  const cell = box(list, "cell");
  hear(cell, "touch-over");
  // Taken over on the way down, before the cell's turn: the cell hears its cancel at once, and the
  // way up then starts at the list instead of the cell.
  list.once("capture:touch-move", (touch) => touch.takeOver(list));
  touchStart(0, 100, 100);
  heard();
  touchMove(0, 100, 101);
  expect(heard()).toEqual(["cell: cancel", "cell: over", "list: move", "page: move"]);
  touchEnd(0, 100, 100);
  expect(heard()).toEqual(["list: end", "page: end"]);
});

test("touches pass by a closed tree; one that was under way is cancelled there", () => {
  const outer = box(scene, "outer", { x: 100, y: 100 });
  const list = addNode(outer);
  box(list, "cell");
  touchStart(0, 100, 100);
  list.touchable = false;
  heard();
  touchMove(0, 101, 100);
  touchEnd(0, 100, 100);
  // The cell misses the move without a word, and learns at the end, by a cancel, that it has lost
  // the touch.
  expect(heard()).toEqual(["outer: move", "cell: cancel", "outer: end"]);
  expect(starts(100, 100)).toEqual(["outer: start"]);
  list.touchable = true;
  expect(starts(100, 100)).toEqual(["cell: start", "outer: start"]);
});

test("each finger has its own touch; one that starts anew has lost its end", () => {
  box(scene, "left", { x: 100, y: 100 });
  box(scene, "right", { x: 300, y: 100 });
  touchStart(1, 100, 100);
  touchStart(2, 300, 100);
  touchEnd(1, 100, 100);
  // Finger 2 is still down on "right". Its old touch is cancelled before the new one begins, hence
  // "right: cancel" ahead of "left: start".
  touchStart(2, 100, 100);
  touchEnd(3, 100, 100);
  expect(heard()).toEqual([
    "left: start",
    "right: start",
    "left: end",
    "right: cancel",
    "left: start",
  ]);
  // The map of fingers outlives the scene of a test, so the one still down is lifted here.
  touchCancel(2);
});

// The last column is what the removed node still hears when the finger lifts: nothing once it is
// destroyed, a cancel while it is valid but out of the running tree.
test.each<[string, (node: Node) => void, string[]]>([
  ["destroyed", (node) => node.destroy(), []],
  ["detached", (node) => node.detach(), ["tower: cancel"]],
  ["switched off", (node) => (node.active = false), ["tower: cancel"]],
])(
  "a node that is %s under the finger doesn't end the touch for those above it",
  async (_, remove, last) => {
    const board = box(scene, "board", { x: 100, y: 100 });
    const tower = box(board, "tower");
    touchStart(0, 100, 100);
    remove(tower);
    await run();
    heard();
    touchMove(0, 110, 100);
    touchEnd(0, 110, 100);
    expect(heard()).toEqual(["board: move", ...last, "board: end"]);
  },
);

test("a touch is over for everybody, even when somebody stopped its end", () => {
  const page = box(scene, "page", { x: 100, y: 100 });
  hear(box(page, "card"), "touch-over");
  page.on("capture:touch-end", (touch) => touch.stop());
  touchStart(0, 100, 100);
  heard();
  touchEnd(0, 100, 100);
  // The stop on the way down keeps the end from the card, but "touch-over" goes out separately
  // afterwards and ignores it.
  expect(heard()).toEqual(["card: over"]);
});
