/*
 * Runs actions on a node in an otherwise empty scene and compares its numbers with values worked
 * out by hand. The flow is the same throughout: `runAction` starts a description, `run` lets
 * frames of 1/60 second pass, and the node or a recording array is read afterwards. Node and scene
 * are made anew before each test, so nothing carries over. The table covers single moves, easing
 * and groups; the tests after it cover leftover time, pausing, stopping, tags and errors.
 */
import { beforeEach, expect, test } from "vitest";
import { emptyScene, expectError, run } from "@/testing/stage";
import { Component } from "../Component";
import { addNode } from "../layout";
import type { Node } from "../Node";
import type { Action } from "./Action";
import { call, delay, tween, tweenNumber, until } from "./basics";
import { easeIn, easeInOut, easeInOutCircular, easeOut } from "./easing";
import { parallel, repeat, repeatForever, sequence } from "./groups";
import { bezierTo, fadeTo, moveBy, moveTo, rotateBy, rotateTo, scaleBy, scaleTo } from "./moves";
import { findAction, runAction, stopActions } from "./running";

let node: Node;

// No start value is a default, so "to" and "by" give different results: `scaleTo` 3 ends at 3,
// while `scaleBy` 2 ends at 4.
beforeEach(() => {
  node = addNode(emptyScene(), { x: 10, y: 20, scale: 2, angle: 30, opacity: 200 });
});

const push = (seconds: number, x: number) => moveBy(seconds, { x });
/**
 * First control point of the curve. Half way, y is (20 + 3 * 120 + 3 * 120 + 20) / 8 = 95.
 */
const up = { x: 10, y: 120 };

// Easing bends the time of the whole action, not of each step: in "eased whole", half time gives
// 0.5 ** 2 = 0.25 seconds of the sequence, half of its first push, so x is 10 + 4 = 14.
test.each<[string, Action, (node: Node) => number, half: number, end: number]>([
  ["move to", moveTo(1, { x: 110 }), (it) => it.x, 60, 110],
  ["what a move leaves out stays", moveTo(1, { x: 110 }), (it) => it.y, 20, 20],
  ["move by", moveBy(1, { y: 100 }), (it) => it.y, 70, 120],
  ["curve", bezierTo(1, up, { x: 110, y: 120 }, { x: 110, y: 20 }), (it) => it.y, 95, 20],
  ["scale to", scaleTo(1, 3, 4), (it) => it.scaleY, 3, 4],
  ["scale by", scaleBy(1, 2), (it) => it.scaleX, 3, 4],
  ["rotate to", rotateTo(1, 90), (it) => it.angle, 60, 90],
  ["rotate by", rotateBy(1, 90), (it) => it.angle, 75, 120],
  ["fade", fadeTo(1, 0), (it) => it.opacity, 100, 0],
  ["slow start", easeIn(2, push(1, 100)), (it) => it.x, 35, 110],
  ["slow end", easeOut(2, push(1, 100)), (it) => it.x, 85, 110],
  ["slow start and end", easeInOut(3, push(1, 100)), (it) => it.x, 60, 110],
  ["eased whole", easeIn(2, sequence(push(0.5, 8), push(0.5, 100))), (it) => it.x, 14, 118],
  ["circular", easeInOutCircular(sequence(push(0.5, 8), push(0.5, 9))), (it) => it.x, 18, 27],
  ["at once", parallel(push(0.5, 8), push(1, 100)), (it) => it.x, 68, 118],
  ["again", repeat(4, push(0.25, 10)), (it) => it.x, 30, 50],
])("%s: half way and at the end", async (_, action, read, half, end) => {
  runAction(node, action);
  await run(0.5);
  expect(read(node)).toBeCloseTo(half);
  await run(0.5);
  // Exact, unlike the half-way check, because a tween's last step gets a progress of exactly 1.
  expect(read(node)).toBe(end);
});

test("the time that one step leaves over of a frame goes to the next", async () => {
  let over = false;
  // Each delay lasts one and a half frames. With leftovers passed on, 40 of them take 60 frames;
  // rounded up one by one they would take 80.
  const steps = Array.from({ length: 40 }, () => delay(0.025));
  runAction(
    node,
    sequence(
      delay(-1),
      ...steps,
      call(() => (over = true)),
    ),
  );
  await run(59 / 60);
  expect(over).toBe(false);
  await run(1 / 60);
  expect(over).toBe(true);
});

test("relative moves add up", async () => {
  runAction(node, push(0.2, 50));
  await run(0.1);
  runAction(node, push(0.2, 50));
  await run(0.2);
  expect(node.x).toBeCloseTo(110);
});

test("one description runs on several nodes, each from where it stands", async () => {
  const other = addNode(node, { x: 1 });
  const jump = sequence(push(0.1, 5), push(0.1, -2));
  runAction(node, jump);
  runAction(other, jump);
  await run(0.2);
  runAction(other, jump);
  await run(0.2);
  // Each run nets 3: `node` goes from 10 to 13, `other` from 1 to 7 in two runs. A child's x is
  // relative to its parent, so the parent's move doesn't show in it.
  expect([node.x, other.x]).toEqual([13, 7]);
});

test("actions stand still with their node, and end when it leaves for good", async () => {
  const scene = node.parent!;
  runAction(node, push(1, 100));
  await run(0.5);
  node.active = false;
  await run(0.5);
  node.active = true;
  // `detach` keeps the halted action, so it resumes at 60 once the node is back;
  // `removeFromParent` below ends it, and x stays at 85.
  node.detach();
  await run(0.5);
  expect(node.x).toBeCloseTo(60);
  scene.addChild(node);
  await run(0.25);
  expect(node.x).toBeCloseTo(85);
  node.removeFromParent();
  scene.addChild(node);
  await run(0.25);
  expect(node.x).toBeCloseTo(85);
});

test("an action started within a frame counts from the next one", async () => {
  class Starter extends Component {
    override start(): void {
      runAction(this.node, push(0.1, 60));
    }
  }
  node.add(Starter);
  await run();
  expect(node.x).toBe(10);
  await run();
  // One of six frames has counted: 60 / 6 = 10.
  expect(node.x).toBeCloseTo(20);
});

test("a running action is found by its tag, changes speed, stands still, is stopped", async () => {
  runAction(node, push(1, 100), { tag: "walk", startAt: 0.5 });
  runAction(node, moveBy(1, { y: 100 }));
  // `startAt` takes effect at once, before any frame has passed.
  expect(node.x).toBeCloseTo(60);
  const walk = findAction(node, "walk")!;
  walk.speed = 0;
  await run(0.1);
  walk.speed = 2;
  await run(0.1);
  // At double speed, 0.1 seconds moves x by 20; y kept its own pace for 0.2 seconds.
  expect([node.x, node.y].map(Math.round)).toEqual([80, 40]);
  stopActions(node, "walk");
  expect(findAction(node, "walk")).toBeNull();
  await run(0.1);
  expect([node.x, node.y].map(Math.round)).toEqual([80, 50]);
  stopActions(node);
  await run(0.1);
  expect(Math.round(node.y)).toBe(50);
});

test("an action of one's own hears of its end once, early or not", async () => {
  const ends: string[] = [];
  const shake = (name: string) =>
    tween(0.1, (it, atEnd) => {
      atEnd(() => ends.push(name));
      return (t) => {
        it.y = 5 * t;
      };
    });
  runAction(node, shake("done"));
  runAction(node, sequence(delay(0.05), shake("stopped")), { tag: 1 });
  await run(0.1);
  stopActions(node, 1);
  // Finds both runs already over, so neither name may be pushed a second time.
  stopActions(node);
  await run(0.1);
  expect(ends).toEqual(["done", "stopped"]);
});

test("an action may say itself when it is done", async () => {
  const seen: number[] = [];
  // `push` returns the new length, so the third frame is the last.
  const count = until(() => (elapsed) => seen.push(Math.round(elapsed * 60)) === 3);
  runAction(
    node,
    sequence(
      count,
      tweenNumber(1 / 60, 0, 7, (value) => seen.push(value)),
    ),
  );
  await run(0.1);
  // The 0 shows that the next step begins with no time left over; its 7 follows a frame later.
  expect(seen).toEqual([1, 2, 3, 0, 7]);
});

test("what takes no time repeats once a frame", async () => {
  let calls = 0;
  runAction(node, repeatForever(call(() => calls++)));
  await run(0.1);
  // A call hands back all the time it was given, so repeating until the frame is used up would
  // never end.
  expect(calls).toBe(6);
});

test("a call may stop the sequence it belongs to", async () => {
  let after = false;
  runAction(
    node,
    sequence(
      call(() => stopActions(node)),
      call(() => (after = true)),
    ),
  );
  await run(0.1);
  expect(after).toBe(false);
});

test("an error ends only the call it happens in", async () => {
  const faulty = tween(1 / 60, () => () => {
    throw new Error("boom");
  });
  runAction(node, sequence(faulty, push(0.1, 10)));
  expectError(/boom/);
  await run(0.2);
  // The faulty tween still ends on time, and the push after it adds its 10.
  expect(node.x).toBe(20);
});
