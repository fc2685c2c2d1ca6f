/*
 * Spreads eight items on a clock that the work itself moves, so the size of each slice is exact.
 */
import { expect, test } from "vitest";
import { clock, emptyScene, expectError, run } from "@/testing/stage";
import { Component } from "./Component";
import { addNode } from "./layout";
import { spread } from "./spread";

class Page extends Component {}

/** Work that takes 0.4 milliseconds an item. */
function page() {
  const done: string[] = [];
  const owner = addNode(emptyScene()).add(Page);
  const over = spread(owner, "abcdefgh", (item, index) => {
    clock.moveTo(clock.now() + 0.0004);
    done.push(`${item}${index}`);
    if (item === "b") throw new Error("no b");
  });
  expectError(/no b/);
  return { owner, done, over };
}

test("the first slice is done at once, the rest in the frames that follow", async () => {
  const { done, over } = page();
  // The budget of 1 millisecond is checked after each item: 0.4 and 0.8 are within it, 1.2 ends
  // the slice. The error at "b" is caught and stops nothing.
  expect(done).toEqual(["a0", "b1", "c2"]);
  await run();
  expect(done).toHaveLength(6);
  await run();
  await over;
  expect(done.at(-1)).toBe("h7");
});

test("the work rests while its owner is hidden and ends with it", async () => {
  const { owner, done } = page();
  owner.node.active = false;
  await run(0.1);
  expect(done).toHaveLength(3);
  owner.node.active = true;
  await run();
  emptyScene();
  await run(0.1);
  // Three at once and three in the one frame shown; "g" and "h" go undone with the old scene.
  expect(done).toHaveLength(6);
});
