/*
 * Checks that the drift of the picture is its speed multiplied by time.
 */
import { expect, test } from "vitest";
import { addNode, Sprite } from "@/engine";
import { emptyScene, run } from "@/testing/stage";
import { InfiniteBg } from "./InfiniteBg";

test.each([
  [0.05, 0.5],
  [0, 0],
])("at speed %d the picture has drifted by %d of its size after ten seconds", async (speed, by) => {
  const sprite = addNode(emptyScene()).add(Sprite);
  sprite.node.add(InfiniteBg).speed = speed;
  await run(10);
  // 0.05 * 10 = 0.5, but summed up frame by frame, so only close.
  expect(sprite.effect?.time).toBeCloseTo(by);
});
