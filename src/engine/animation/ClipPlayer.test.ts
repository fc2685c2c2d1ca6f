/*
 * Checks `ClipPlayer` on a small tree, a banner with a title two levels down, by playing clips,
 * letting time run and comparing the nodes with the values reckoned from the key frames.
 * `beforeEach` builds the tree anew, so nothing carries over between tests. The end of a play is
 * gathered in `finished`, calls of clip events in the `calls` of `Banner`.
 */
import { beforeEach, expect, test } from "vitest";
import { emptyScene, expectError, run } from "@/testing/stage";
import { Component } from "../Component";
import { cloneNode } from "../clone";
import { addNode } from "../layout";
import type { Node } from "../Node";
import { Clip } from "./Clip";
import { ClipPlayer } from "./ClipPlayer";

class Banner extends Component {
  calls: string[] = [];
  arrived(): void {
    this.calls.push("arrived");
  }
  left(): void {
    this.calls.push("left");
  }
}

/**
 * The title's first stretch jumps, so its opacity stays 0 until 0.5 and is 100 from there. The
 * events lie on the very first and very last moment, where a wrong comparison would lose them.
 */
const slide = new Clip(
  1,
  {
    ".": [
      { at: 0, x: 0, toNext: "linear" },
      { at: 1, x: 100 },
    ],
    "panel/title": [
      { at: 0, opacity: 0, scale: 2, active: false, toNext: "jump" },
      { at: 0.5, opacity: 100, scale: 1, active: true },
      { at: 1, opacity: 200 },
    ],
  },
  { events: { arrived: 0, left: 1 } },
);
const turn = new Clip(
  0.2,
  {
    ".": [
      { at: 0, angle: 0, toNext: "linear" },
      { at: 0.2, angle: 90 },
    ],
  },
  { loop: true },
);

let node: Node;
let title: Node;
let player: ClipPlayer;
let finished: string[];

beforeEach(() => {
  node = addNode(emptyScene(), { name: "banner" });
  title = addNode(addNode(node, { name: "panel" }), { name: "title" });
  node.add(Banner);
  player = node.add(ClipPlayer);
  // The order matters: `slide` comes first, which makes it the clip that `play()` takes without a
  // name.
  player.clips = { slide, turn };
  finished = [];
  player.whenFinished = (clip) => finished.push(clip);
});

test("the default clip moves the nodes it names, and finishes once", async () => {
  player.play();
  // The first frame is applied within the call to `play`, before any time has run.
  expect([title.scaleX, title.opacity, title.active]).toEqual([2, 0, false]);
  await run(0.25);
  expect([node.x, title.opacity].map(Math.round)).toEqual([25, 0]);
  await run(0.25);
  expect([node.x, title.opacity].map(Math.round)).toEqual([50, 100]);
  expect([title.scaleX, title.active]).toEqual([1, true]);
  expect(finished).toEqual([]);
  await run(2);
  expect([node.x, title.opacity, player.time]).toEqual([100, 200, 1]);
  expect(finished).toEqual(["slide"]);
});

// The clips change different properties, so neither overwrites the other. After 0.5 seconds the
// loop of 0.2 is 0.1 into its third round, hence 45 degrees. What is replaced doesn't report its
// end, and a loop has none.
test("two clips play together; another play ends both", async () => {
  player.play("slide");
  player.play("turn", { together: true });
  await run(0.5);
  expect([node.x, node.angle].map(Math.round)).toEqual([50, 45]);
  player.play("turn");
  await run(1);
  expect(Math.round(node.x)).toBe(50);
  expect(finished).toEqual([]);
});

test("a clip runs backwards, at any speed, and its time can be set", async () => {
  player.play("slide", { backwards: true });
  player.speed = 2;
  await run(0.1);
  // 0.1 seconds at speed 2 are 0.2 done, and backwards from 1 that is 0.8. Setting the time to 0.3
  // then makes 0.7 done, so 0.3 seconds remain at normal speed.
  expect(player.time).toBeCloseTo(0.8);
  player.time = 0.3;
  expect(node.x).toBeCloseTo(30);
  player.speed = 0;
  await run(1);
  player.speed = 1;
  await run(0.2);
  expect(finished).toEqual([]);
  await run(0.1);
  expect([node.x, finished]).toEqual([0, ["slide"]]);
});

test("events call a component's operation, but not those that a jump leaves out", async () => {
  const { calls } = node.get(Banner)!;
  player.play();
  await run(0.5);
  expect(calls.splice(0)).toEqual(["arrived"]);
  await run(0.5);
  expect(calls.splice(0)).toEqual(["left"]);
  player.play();
  // Moves the play to 0.9 before its first step, so the event at 0 lies behind it and only the one
  // at 1 is still met.
  player.time = 0.9;
  await run(0.5);
  expect(calls).toEqual(["left"]);
});

test("a missing clip finishes in the next frame, never within the call", async () => {
  player.play("nothing");
  expect(finished).toEqual([]);
  await run();
  expect(finished).toEqual(["nothing"]);
});

// The lookup happens when `play` shows the first frame, and the failure is remembered, so later
// frames don't report it again.
test("a clip that names a missing node says so and moves the others", async () => {
  player.clips = { slide: new Clip(0.1, { titel: [], ".": [{ at: 0, y: 5 }] }) };
  player.play();
  expectError(/no "titel" below "banner"/);
  await run(0.2);
  expect([node.y, finished]).toEqual([5, ["slide"]]);
});

// The clone is outside the tree when it is told to play, so the play is only noted; `addChild`
// enables the player, which then shows it. The original title stays active because the clone looks
// up its own nodes.
test("what plays before its node is shown starts from the first frame there", () => {
  const waiting = cloneNode(node);
  waiting.get(ClipPlayer)!.play();
  node.parent!.addChild(waiting);
  expect([waiting.find("title")!.active, title.active]).toEqual([false, true]);
});
