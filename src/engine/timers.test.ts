/*
 * Drives component timers by frames and process timers by moving the clock, and checks when
 * callbacks come and what they are given. Each test gets a fresh component and an empty list, into
 * which the callbacks write, often the elapsed time as a count of frames: 6 stands for 0.1 s.
 * Component timers need frames and a node that is on, while `after` and `every` follow the clock
 * alone.
 */
import { beforeEach, expect, test } from "vitest";
import { clock, emptyScene, expectError, run } from "@/testing/stage";
import { Component } from "./Component";
import { after, every, now, wallClock } from "./clock";
import { addNode } from "./layout";

class Owner extends Component {}

let owner: Owner;
let calls: number[];
/** Keeps the seconds that each call gets, in frames. */
const note = (dt: number) => calls.push(Math.round(dt * 60));

beforeEach(() => {
  owner = addNode(emptyScene()).add(Owner);
  calls = [];
});

test.each<[string, interval: number, repeat?: number, delay?: number, expected?: number[]]>([
  ["every frame", 0, 2, undefined, [1, 1, 1]],
  ["at an interval, the first after one interval", 0.1, undefined, undefined, [6, 6, 6, 6, 6]],
  ["a number of times after the first", 0.1, 1, undefined, [6, 6]],
  ["first after a delay", 0.1, 1, 0.2, [12, 6]],
])("%s", async (_, interval, repeat, delay, expected) => {
  owner.schedule(note, interval, repeat, delay);
  await run(0.5);
  expect(calls).toEqual(expected);
});

test("what a call is late by is taken off the next wait, but missed calls are dropped", async () => {
  // The first call comes in frame 2, 0.0133 s late, so the next wait is 0.0067 s instead of 0.02
  // s. That makes 5 calls in 6 frames, and 50 in 60.
  owner.schedule(note, 0.02);
  await run(1);
  expect(calls).toHaveLength(50);
  // Replaces the timer above, since the callback is the same. Some 16 runs fall due within a
  // frame, but a frame makes one call: 6 in 0.1 s.
  owner.schedule(note, 0.001);
  calls = [];
  await run(0.1);
  expect(calls).toHaveLength(6);
});

test("scheduling again starts anew, and one call ends it", async () => {
  owner.schedule(note, 0.1);
  await run(0.05);
  // The 0.05 s already waited are forgotten: the single call comes 0.1 s from here.
  owner.schedule(note, 0.1);
  await run(0.1);
  expect(calls).toEqual([6]);
  owner.unschedule(note);
  await run(0.5);
  expect(calls).toEqual([6]);
});

test("a callback may schedule itself again, and end another that is due", async () => {
  const other = () => calls.push(0);
  const self = (dt: number) => {
    note(dt);
    // Both are due in the same frame. `self` was set first, so `other` is removed before its turn
    // and its 0 isn't written.
    owner.unschedule(other);
    if (calls.length < 3) owner.scheduleOnce(self, 0.1);
  };
  owner.scheduleOnce(self, 0.1);
  owner.scheduleOnce(other, 0.1);
  await run(1);
  expect(calls).toEqual([6, 6, 6]);
});

test("timers stand still while the node is hidden and end with it", async () => {
  owner.scheduleOnce(note, 0.1);
  await run(0.05);
  owner.node.active = false;
  await run(1);
  owner.node.active = true;
  await run(0.05);
  // 6 and not 66: the hidden second counts neither towards the wait nor towards the elapsed time.
  expect(calls).toEqual([6]);
  owner.schedule(note);
  owner.node.destroy();
  await run(0.5);
  // The 1 comes after `destroy()`: the timer still gets one frame, then nothing more.
  expect(calls).toEqual([6, 1]);
});

test("process timers and clocks run on while the page is hidden and no frame comes", () => {
  const start = [now(), wallClock()];
  after(2, () => calls.push(2));
  const cancel = after(1, () => calls.push(1));
  const stop = every(0.5, () => {
    calls.push(0);
    if (calls.length === 3) stop();
  });
  owner.schedule(note);
  cancel();
  // A single jump still makes the calls due on the way, in order of time: at 0.5, 1 and 1.5 s,
  // then at 2 s.
  clock.moveTo(now() + 10);
  expect(calls).toEqual([0, 0, 0, 2]);
  expect([now() - start[0]!, wallClock() - start[1]!]).toEqual([10, 10000]);
});

test("an error in a timer ends only that call", async () => {
  owner.schedule(() => {
    note(0);
    throw new Error("late");
  }, 0.1);
  const stop = every(0.1, () => {
    throw new Error("early");
  });
  expectError(/late/);
  expectError(/early/);
  await run(0.2);
  // No component owns this timer, so nothing else here would end it.
  stop();
  expect(calls).toEqual([0, 0]);
});
