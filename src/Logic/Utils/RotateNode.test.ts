/*
 * Checks by world positions how a child moves on a turning node.
 */
import { expect, test } from "vitest";
import { addNode } from "@/engine";
import { emptyScene, run } from "@/testing/stage";
import { RotateNode } from "./RotateNode";

// 1.8 seconds at 50 degrees make a quarter turn clockwise, taking the child from (400, 500) to
// (300, 400).
test("what lies on a turning node goes round with it, upright", async () => {
  const node = addNode(emptyScene(), { x: 300, y: 500 });
  const child = addNode(node, { x: 100 });
  node.add(RotateNode);
  await run(1.8);
  const { x, y } = child.toWorld(0, 0);
  const above = child.toWorld(0, 10);
  expect([x, y, above.x - x, above.y - y].map(Math.round)).toEqual([300, 400, 0, 10]);
});
