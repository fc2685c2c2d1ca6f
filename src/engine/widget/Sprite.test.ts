/*
 * Feeds sprites from a picture source whose loads end only when a test says so. Each loader leaves
 * its resolver in `arrivals`, and a test calls these in the order it wants to try. Each test gets
 * a new sprite in an empty scene, while the source and the map serve the whole module.
 */
import { beforeEach, expect, test } from "vitest";
import { emptyScene, expectError, run } from "@/testing/stage";
import { addNode } from "../layout";
import { Picture } from "../resource/Picture";
import { addSource } from "../resource/resources";
import { ProgressBar } from "./ProgressBar";
import { Sprite } from "./Sprite";

const arrivals = new Map<string, () => void>();
addSource(Picture, {
  find: (path) => {
    const size = { small: 10, large: 90 }[path];
    if (!size) return null;
    return () =>
      new Promise((resolve) => {
        const picture = new Picture({ width: size, height: size, source: "" });
        arrivals.set(path, () => resolve(picture));
      });
  },
  list: () => [],
});

let sprite: Sprite;
beforeEach(() => {
  sprite = addNode(emptyScene()).add(Sprite);
});

test("a node takes its picture's size, each time, until it is given one", () => {
  sprite.picture = new Picture({ width: 10, height: 20, source: "" });
  sprite.picture = new Picture({ width: 30, height: 40, source: "" });
  expect([sprite.node.width, sprite.node.height]).toEqual([30, 40]);
  // The 0 differs from the sprite's own width of 30, so it counts as given, and `??` keeps it
  // where null would yield to 50.
  sprite.node.width = 0;
  sprite.picture = new Picture({ width: 50, height: 60, source: "" });
  expect([sprite.node.width, sprite.node.height]).toEqual([0, 60]);
});

test("the picture asked for last shows, in whatever order they arrive", async () => {
  sprite.setTexture("small");
  sprite.setTexture("large");
  arrivals.get("large")?.();
  // `wanted` has moved on from "small", so the picture that comes late is dropped.
  arrivals.get("small")?.();
  await run();
  expect(sprite.picture?.path).toBe("large");
  expectError(/There is no picture "missing"/);
  await sprite.setTexture("");
  await sprite.setTexture("missing");
  expect(sprite.picture?.path).toBe("large");
});

test("a progress bar keeps to its length, also with another bar in its place", () => {
  const bar = sprite.node.add(ProgressBar);
  sprite.node.width = 200;
  bar.bar = sprite;
  const widths = [0.5, 2, -1, Number.NaN].map((progress) => {
    bar.progress = progress;
    return sprite.node.width;
  });
  expect(widths).toEqual([100, 200, 0, 0]);
  bar.progress = 0.25;
  const other = addNode(sprite.node, { width: 80 }).add(Sprite);
  bar.bar = other;
  // A quarter of the kept length of 200, not of the 80 that the new bar brought along.
  expect([bar.length, other.node.width]).toEqual([200, 50]);
});
