/*
 * Checks `Skeleton` with a figure of two bones and one piece: the order of its events, its clock,
 * and where pieces and hung nodes come to stand. The three listeners write into `heard`, which
 * `beforeEach` empties, and the tests compare that list after running some time. Tests that call
 * `heard.splice(0)` take out what was heard so far, so that the next comparison covers only what
 * is new.
 */
import { beforeEach, expect, test } from "vitest";
import { emptyScene, expectError, run } from "@/testing/stage";
import { stepFrame } from "../frame";
import { addNode } from "../layout";
import { Picture } from "../resource/Picture";
import { addSource } from "../resource/resources";
import { Skeleton } from "./Skeleton";
import { SkeletonData } from "./SkeletonData";

/**
 * The width is what tells one picture from another in the tests; nothing is drawn.
 */
const picture = (width: number) => new Picture({ width, height: 10, source: () => {} });

/**
 * At rest the head is at y 10 + 30 = 40, and the face 5 to the right of it. `nod` turns only the
 * body, so whatever else moves does so through its parent.
 */
const data = new SkeletonData({
  bones: { body: { y: 10 }, head: { parent: "body", y: 30 } },
  pieces: { face: { bone: "head", picture: picture(1), x: 5 } },
  animations: {
    idle: { duration: 0.5, bones: {} },
    nod: {
      duration: 0.2,
      bones: {
        body: [
          { at: 0, angle: 0 },
          { at: 0.2, angle: 90 },
        ],
      },
    },
  },
  skins: { gold: { face: picture(2) } },
});

let figure: Skeleton;
let heard: string[];

beforeEach(() => {
  figure = addNode(emptyScene()).add(Skeleton);
  figure.data = data;
  heard = [];
  figure.whenStarted = (name) => heard.push(`start ${name}`);
  figure.whenCompleted = (name) => heard.push(`complete ${name}`);
  figure.whenEnded = (name) => heard.push(`end ${name}`);
});

/**
 * Reads the piece from the node's look, thus what would be drawn, and not from the data.
 */
function face() {
  const { look } = figure.node;
  if (look?.kind !== "figure") throw new Error("No figure is shown");
  return look.pieces[0]!;
}

test("plays one after the other, and completes at every end and every round", async () => {
  figure.play("nod");
  figure.queue("idle", true);
  expect(heard).toEqual(["start nod"]);
  await run(0.2);
  expect(heard.splice(0)).toEqual(["start nod", "complete nod", "end nod", "start idle"]);
  await run(1);
  expect(heard.splice(0)).toEqual(["complete idle", "complete idle"]);
  // The looped `idle` has just begun a round, so it takes 0.5 seconds to finish that one and `nod`
  // another 0.2, which makes the 0.7 below.
  figure.queue("nod");
  await run(0.7);
  expect(heard).toEqual(["complete idle", "end idle", "start nod", "complete nod", "end nod"]);
});

// `play` within `whenCompleted` changes what is current, so the end of `nod` is not told, not even
// to the listener just set. `idle` starts at about 0.2 and lasts 0.5: still running at 0.6, over
// by 0.8.
test("a listener may drop itself and play something else, which completes in its own time", async () => {
  figure.whenCompleted = () => {
    figure.whenCompleted = null;
    figure.play("idle");
    figure.whenEnded = (name) => heard.push(`over: ${name}`);
  };
  figure.play("nod");
  await run(0.6);
  expect(heard).toEqual(["start nod", "start idle"]);
  await run(0.2);
  expect(heard).toEqual(["start nod", "start idle", "over: idle"]);
});

// Without data the duration is 0, but a play doesn't advance in the frame it was started in, so
// the end is heard only after the next one.
test("a missing animation lasts one frame, also without any data", async () => {
  figure.data = null;
  figure.play("nod");
  expect(heard).toEqual(["start nod"]);
  await run();
  expect(heard).toEqual(["start nod", "complete nod", "end nod"]);
});

test("its time runs at its own rate, stands still while paused or hidden", async () => {
  figure.play("idle");
  figure.timeScale = 2;
  await run(0.1);
  figure.paused = true;
  await run(1);
  figure.paused = false;
  figure.node.active = false;
  await run(1);
  figure.node.active = true;
  await run(0.1);
  expect(heard).toEqual(["start idle"]);
  await run(0.05);
  expect(heard).toContain("complete idle");
});

test("pieces and hung nodes move with their bones", async () => {
  const hung = figure.nodeAt("head")!;
  expect([face().x, face().y, hung.x, hung.y]).toEqual([5, 40, 0, 40]);
  figure.play("nod");
  await run(0.2);
  // With the body turned by 90 degrees, the head's offset (0, 30) becomes (-30, 0), which puts it
  // at (-30, 10). The face's (5, 0) becomes (0, 5), hence (-30, 15).
  expect([face().x, face().y, hung.x, hung.y].map(Math.round)).toEqual([-30, 15, -30, 10]);
  expect(figure.nodeAt("head")).toBe(hung);
  expect(figure.nodeAt("tail")).toBeNull();
});

test("a skin changes the pictures; new data takes over what plays", async () => {
  figure.play("idle", true);
  figure.skin = "gold";
  expect(face().picture.width).toBe(2);
  figure.skin = "unknown";
  expect(face().picture.width).toBe(1);
  const parts = { ...data.parts, animations: { idle: { duration: 0.1, bones: {} } } };
  // The play keeps its time and isn't begun again, so no second start is heard. With the new
  // length of 0.1, two rounds fit into 0.2 seconds.
  figure.data = new SkeletonData(parts);
  expect([figure.has("nod"), figure.durationOf("idle")]).toEqual([false, 0.1]);
  await run(0.2);
  expect(heard).toEqual(["start idle", "complete idle", "complete idle"]);
});

test("what is played while the data are on their way begins when they have arrived", async () => {
  let arrive = (_: SkeletonData) => {};
  addSource(SkeletonData, {
    // The path `slow` stays pending until the test calls `arrive`; any other path fails.
    find: (path) => () =>
      path === "slow" ? new Promise((resolve) => (arrive = resolve)) : Promise.reject(path),
    list: () => [],
  });
  figure.setData("slow");
  figure.play("idle");
  // A whole second, twice the length of `idle`, passes without completing it, since time stands
  // still while data are awaited.
  for (let i = 0; i < 60; i++) stepFrame(1 / 60);
  expect(heard).toEqual(["start idle"]);
  arrive(data);
  await run(0.4);
  expect(heard).toEqual(["start idle"]);
  await run(0.1);
  expect(heard).toContain("complete idle");
  // Failed data leave the figure with none, so `nod` has no length and completes within 0.1
  // seconds, where the old data would have needed 0.2.
  figure.setData("broken");
  expectError(/broken/);
  figure.play("nod");
  await run(0.1);
  expect(heard).toContain("complete nod");
});
